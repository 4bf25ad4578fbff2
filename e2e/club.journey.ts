/*
 * Follows a club application through refusal, correction and approval to joining an event. The
 * member's side runs through the screens, while the decisions are sent straight to the club's API
 * in the sandbox. After each decision the page is reloaded so that it shows the new status. The
 * stored application is compared before and after the correction to see which pictures changed.
 */
import assert from 'node:assert/strict';
import {settings} from '../src/settings';
import {journey} from './journey';

journey(
  'a customer applies for the club, corrects what was turned down, and joins an event',
  'customer',
  '/businessClub',
  async (page, sandbox) => {
    const press = (name: string | RegExp) => page.getByRole('button', {name}).filter({visible: true}).first().click();
    const give = async (label: string, file: string) => {
      // The wait starts before the press, as a file chooser that opens earlier than the wait would
      // be missed.
      const picker = page.waitForEvent('filechooser');
      await press(label);
      await (await picker).setFiles(file);
      // The button for removing the picture appears once the form has taken it, so the next step
      // can't run ahead.
      await page.getByRole('button', {name: `${label}: ছবিটি বাদ দিন`}).waitFor();
    };
    const decide = async (query: string) => assert.equal((await sandbox.fetch(new Request(`${settings.clubApi}/${query}`))).status, 200);
    const form = 'বিজনেজ ক্লাব এপ্লিকেশন ফর্ম';
    const [front, back] = ['NID কার্ডের ছবি দিন: Front', 'NID কার্ডের ছবি দিন: back'];

    await press(form);
    await give('আপনার প্রোফাইল পিক দিন', 'assets/logo.png');
    await give(front, 'assets/banner/buy-sell.png');
    await give(back, 'assets/banner/on-demand.png');
    const texts = {নাম: 'Nadia', 'পূর্ণাঙ্গ ঠিকানা ': 'Sylhet', 'মোবাইল নাম্বার': '01711111111', ইমেল: 'nadia@example.com'};
    // One label ends in a space, which an accessible name doesn't keep, hence the trim.
    for (const [label, text] of Object.entries(texts)) await page.getByRole('textbox', {name: label.trim(), exact: true}).fill(text);
    await press('Submit');
    await page.getByText('আপনার আবেদন টি বর্তমানে প্রক্রিয়াধীন রয়েছে!').waitFor();
    await press('OK');
    // The live record, not a copy: the checks further down read from it what the later requests
    // have changed.
    const mine = sandbox.state.clubMembers.at(-1)!;
    assert.deepEqual([mine.name, sandbox.state.files[`club/${mine.nid_back}`].size > 1000], ['Nadia', true]);

    await decide(`eventMembers-change-status?Type=cancel&id=${mine.id}&reason=The+front+is+blurred`);
    // Keeps the old file names, as the correction overwrites them in the record. Only the front is
    // given anew, so its name must differ and the back's stay the same.
    const {nid_front, nid_back} = mine;
    await page.reload();
    await press(form);
    await page.getByText('The front is blurred').waitFor();
    await press('আবেদন টি আপডেট করুন');
    await give(front, 'assets/banner/on-demand.png');
    await press('Submit');
    await press('OK');
    assert.deepEqual([mine.status, mine.nid_back, mine.nid_front === nid_front], [0, nid_back, false]);

    await decide(`eventMembers-change-status?Type=accept&id=${mine.id}`);
    await page.reload();
    await press('Business Meet-up 3');
    await press('আমি আগ্রহি');
    await press('YES');
    await page.getByText('আপনার আবেদন টি প্রক্রিয়াধীন রয়েছে').waitFor();
    await page.goBack();
    await page.getByText('ইভেন্ট গ্যালারি').waitFor();
    // An accepted member is no longer offered the application form.
    assert.equal(await page.getByRole('button', {name: form}).count(), 0);
  },
);
