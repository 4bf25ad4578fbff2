/*
 * Puts 47 withdrawals into the sandbox's wallet and lets an agent settle the oldest of their own
 * through the dashboard. Just the first and the last of them belong to agent 1003, so the list
 * must pass over 45 of agent 1002 to show both. The payment form is then sent with a bank, an
 * amount and a screenshot, and the stored record is checked.
 */
import assert from 'node:assert/strict';
import {journey} from './journey';

journey(
  'an agent finds an old request of theirs among those of others, and proves that it is paid',
  'staff',
  '/CpAgentDashboardTab',
  async (page, sandbox) => {
    const {wallet} = sandbox.state;
    const [first] = wallet.withdrawals.filter(({from, channel}) => from === 'balance' && channel === 'Bank');
    const taken = (id: number, agent: number, accountNumber: string) => ({
      ...first,
      id,
      agent,
      accountNumber,
      status: 3,
      amount: 1000,
      charge: 30,
    });
    // Two pages behind another one, which alone doesn't fill the screen.
    wallet.withdrawals = [
      taken(1, 1003, '700700700'),
      ...Array.from({length: 45}, (_, place) => taken(place + 2, 1002, '111')),
      taken(50, 1003, '700700701'),
    ];
    await page.getByRole('tab', {name: 'Processing'}).click();
    await page.getByText('700700700').waitFor();
    assert.equal(await page.getByText('111', {exact: true}).count(), 0);

    // The second button belongs to withdrawal 1, as the list shows 50 before it.
    await page.getByRole('button', {name: 'SUCCESS'}).nth(1).click();
    await page.getByLabel('Sender Bank Name*').fill('Brac Bank');
    // The amount of 1000 less the charge of 30.
    await page.getByLabel('Amount*').fill('970');
    const picker = page.waitForEvent('filechooser');
    await page.getByRole('button', {name: 'Attach Payment Screenshot'}).click();
    await page.getByRole('button', {name: 'গ্যালারি'}).click();
    await (await picker).setFiles('assets/banner/bn-agent.jpg');
    await page.getByRole('button', {name: 'SUBMIT'}).click();
    await page.getByText('Successfull').waitFor();
    // Withdrawal 1 has moved from status 3 to 4 and names a stored file, while 50 is still at 3.
    const [{status, image}] = wallet.withdrawals;
    assert.deepEqual([status, wallet.withdrawals.at(-1)!.status, image! in sandbox.state.files], [4, 3, true]);
  },
);
