/*
 * Plays withdrawals through the app's screens against a sandbox server: a member asks, an agent
 * takes the request, pays it and attaches a receipt, and the member sees who paid. The state is
 * seeded before openApp draws a screen; from then on the tests press captions and compare what is
 * shown with the sandbox's state and the calls it was sent. sandbox.trouble disturbs a named call,
 * to see how the app settles a step whose answer it didn't get. Some tests change a row behind the
 * open screen, so that the app acts on a stale list.
 */
import {fireEvent} from '@testing-library/react-native';
import {getPendingResultAsync, type ImagePickerResult} from 'expo-image-picker';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {Image} from '../core/ui/Image';
import {settings} from '../settings';

// The gallery gives the same slip at each launch, and by default no picture is left over from an
// earlier run.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///slip.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// The blob's text stands for the picture, so a test can read 'picture' back from the stored file
// and know that the upload arrived under the name the record gives.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const account = {'ব্যাংক নাম': 'City Bank', 'ব্রাঞ্চ নাম': 'Gulshan', 'একাউন্ট নাম': 'Demo', 'একাউন্ট নাম্বার': '700700700'};
const isOpen = (tab: string) => screen.queryAllByRole('tab', {name: tab, selected: true}).length > 0;
const held = (pocket: 'balanceShopping' | 'drive') => sandbox.state.members[2].points[pocket];
/**
 * Looks the row up at each call, so an expectation reads its present status and agent.
 */
const request = () => sandbox.state.wallet.withdrawals[0];

/** One withdrawal to a bank alone, which waits for an agent unless a test says otherwise. */
function begin(more: object = {}) {
  const {wallet, business} = sandbox.state;
  // A seeded row serves as the template for the other columns, so the seed has to hold an open
  // bank withdrawal from the balance.
  const first = wallet.withdrawals.find(({from, channel, status}) => from === 'balance' && channel === 'Bank' && !status)!;
  // With 1000 asked and a charge of 30, the agent pays 970, the sum the tests expect everywhere.
  // `more` is spread last, so a test can override any column, such as status 3 with agent 1003 for
  // a request the staff agent has already taken.
  wallet.withdrawals = [{...first, id: 900, uid: 1001, amount: 1000, charge: 30, accountNumber: '700700700', ...more}];
  // The associate serves others, too.
  business.agents[1002] = {cpoint: 1};
}
const pay = async () => {
  await press('SUCCESS');
  await type({'Sender Bank Name*': 'Brac Bank', 'Amount*': '970'});
  await press('Attach Payment Screenshot', 'গ্যালারি', 'SUBMIT');
};

test("an agent pays a member's withdrawal, and the member sees who did and the receipt", async () => {
  // Another channel keeps the seeded row 900 out of the way: the request paid below is the one
  // made here, with id 901.
  begin({channel: 'Nagad'});
  await openApp('associate', 'EarningWithdrawFromBankScreen');
  await type({...account, 'পরিমান*': '1000'});
  await press('সাবমিট করুন');
  await type({OTP: '123456'});
  await press('YES');

  await hand('staff', 'CpAgentDashboardTab');
  expect([shown('700700700'), shown('৳ 970')]).toEqual([true, true]);
  await press('ACCEPT', 'YES', 'OK');
  expect([isOpen('Processing'), shown('700700700')]).toEqual([true, true]);
  await pay();
  const [{body}] = asked('AgentPaymentSend');
  expect(body).toMatchObject({id: 901, username: 'Demo Associate', rec_amount: 970, sender_bank_name: 'Brac Bank', sender_amount: '970'});
  // The record must name the very file that was uploaded, and the agent's pocket grows by the 970
  // paid, not by the 1000 asked.
  expect([await sandbox.state.files[body.image].text(), held('balanceShopping')]).toEqual(['picture', 970]);
  await press('OK', 'History');
  expect([shown('700700700'), shown('SUCCESS')]).toEqual([true, true]);

  await hand('associate', 'WithdrawScreen');
  await press('ব্যাংক', 'বিস্তারিত');
  expect(shown('Demo Staff')).toBe(true);
  await press('দেখুন');
  // The member's picture address ends in the name the agent's record carried, which ties the two
  // ends together.
  expect(screen.UNSAFE_getAllByType(Image).map(({props}) => props.source.uri)).toContain(
    `${settings.web}/shopapp/cashpoint_withdraw/${body.image}`,
  );
});

test('a request that is given back goes to another agent, and whoever is too late hears of it', async () => {
  begin({status: 3, agent: 1003});
  await openApp('staff', 'CpAgentDashboardTab', {tab: 'Processing'});
  await press('CANCEL', 'YES', 'CLOSE');
  expect([isOpen('Request'), shown('700700700'), request().agent]).toEqual([true, true, undefined]);
  // Another agent takes the request while this screen still offers it. ACCEPT is then refused, and
  // since the request isn't among this agent's taken ones, the refusal is shown.
  Object.assign(request(), {status: 3, agent: 1002});
  await press('ACCEPT', 'YES');
  expect(shown(/এখন আর করা যাবে না/)).toBe(true);
  await press('NO');
  expect([shown('700700700'), request().agent]).toEqual([false, 1002]);
});

test('what an agent has taken or paid shows though the answer was lost', async () => {
  begin();
  await openApp('staff', 'CpAgentDashboardTab');
  // The server does the step but its answer is lost, so the app has to find out by itself that the
  // request is now the agent's.
  sandbox.trouble('lost answer', 'CashpointRequestAccept', 1);
  await press('ACCEPT', 'YES');
  expect([isOpen('Processing'), shown('700700700')]).toEqual([true, true]);
  // A photo that doesn't arrive proves nothing, and what was typed stays.
  sandbox.trouble('no answer', 'AgentPaymentUpload', 1);
  await pay();
  // The upload failed in the form's prepare step, so no record followed it, and the form is still
  // open with its text.
  expect([asked('AgentPaymentSend'), screen.getByLabelText('Sender Bank Name*').props.value]).toEqual([[], 'Brac Bank']);
  sandbox.trouble('lost answer', 'AgentPaymentSend', 1);
  await press('SUBMIT');
  // The payment's answer was lost, but the request stands in the served list, so the form ends as
  // a success.
  expect([request().status, held('balanceShopping'), shown('Successfull')]).toEqual([4, 970, true]);
  expect(shown('700700700')).toBe(false);
});

test('what the server refuses because it has it already counts as done', async () => {
  begin();
  await openApp('staff', 'CpAgentDashboardTab');
  // The network has sent the first try twice.
  Object.assign(request(), {status: 3, agent: 1003});
  // This ACCEPT is refused, because agent 1003 has the request already. The app finds it in that
  // agent's taken list and treats the refusal as success.
  await press('ACCEPT', 'YES', 'OK');
  expect([isOpen('Processing'), shown('700700700')]).toEqual([true, true]);
  sandbox.trouble('lost answer', 'AgentPaymentSend', 1);
  // The look into the history fails as well, so the first try can't be settled and the form stays
  // for a second one.
  sandbox.trouble('no answer', 'CashpointHistory', 1);
  await pay();
  fireEvent.press(screen.getByText('ঠিক আছে'));
  await settle();
  await press('SUBMIT', 'YES');
  // The second try is refused, then found in the history. The pocket holds 970, not 1940: the
  // payment counted once.
  expect([shown('Successfull'), held('balanceShopping')]).toEqual([true, 970]);
  // Each try names a receipt of its own.
  expect(new Set(asked('AgentPaymentSend').map(({body}) => body.image)).size).toBe(2);
});

test('a payment goes out with a bank, a plain amount and a receipt alone', async () => {
  begin({status: 3, agent: 1003});
  await openApp('staff', 'CpAgentDashboardTab', {tab: 'Processing'});
  await press('SUCCESS');
  // The rows build on each other: what one types stays for the next, so each mends the last
  // mistake and meets the next rule. A lone space counts as no bank name, and the last row fails
  // only for want of a photo.
  for (const [typed, says] of [
    [{'Sender Bank Name*': ' ', 'Amount*': '970'}, /Enter Your Bank Name/],
    [{'Sender Bank Name*': 'Brac Bank', 'Amount*': '12abc'}, 'সঠিক পরিমাণ লিখুন।'],
    [{'Amount*': '0'}, /Paid Amount is Not Valid/],
    [{'Amount*': '970'}, /screenshot is Empty/],
  ] as const) {
    await type(typed);
    await press('SUBMIT');
    // `says` stands in both lists so that a failure names the message that was missing.
    expect([says, shown(says)]).toEqual([says, true]);
  }
  // The photo and the record both go to cashpointpost, so an empty list proves that neither was
  // sent.
  expect(asked('cashpointpost')).toEqual([]);
});

test('a receipt that a closed app left behind proves no request of the other desk with the same number', async () => {
  // The drive desk gets a copy of this row below, so both desks have a request 900 and only the
  // desk tells them apart.
  begin({status: 3, agent: 1003});
  sandbox.state.payers.drive = [{...request(), from: 'drive'}];
  sandbox.state.business.agents[1003] = {cpoint: 1, drivewithdraw: 1};
  // Attaches a picture, returns the address of the one the form shows, and closes the form without
  // sending.
  const attach = async () => {
    await press('SUCCESS', 'Attach Payment Screenshot', 'গ্যালারি');
    const receipt = screen
      .UNSAFE_getAllByType(Image)
      .map(({props}) => props.source.uri)
      .find(uri => uri?.startsWith('file:'));
    await press('CLOSE');
    return receipt;
  };
  await openApp('staff', 'CpAgentDashboardTab', {tab: 'Processing'});
  await attach();
  await go('DriveAgentDashboardTab', {tab: 'Processing'});
  const left = {canceled: false, assets: [{uri: 'file:///left.png'}]} as ImagePickerResult;
  jest.mocked(getPendingResultAsync).mockResolvedValueOnce(left).mockResolvedValueOnce(left);
  // The first time the left-over picture is passed over, because the last pick was for the cash
  // point's request 900. By the second time the last pick was for this drive request, so the
  // left-over is taken.
  expect([await attach(), await attach()]).toEqual(['file:///slip.png', 'file:///left.png']);
});

test('nobody but its agents sees a desk, and each agent only their own', async () => {
  await openApp('customer', 'CpAgentDashboardTab');
  // The right comes only after the first screen was drawn, and 0 for the other desk counts as no
  // right there.
  sandbox.state.business.agents[1001] = {cpoint: 1, drivewithdraw: 0};
  expect([shown('Request'), asked('CashpointRequestHistory')]).toEqual([false, []]);
  await go('DriveAgentDashboardTab');
  expect([shown('Request'), asked('DriveWithdrawRequestHistory')]).toEqual([false, []]);
  await go('CpAgentDashboardTab');
  expect([isOpen('Request'), shown('ACCEPT')]).toEqual([true, true]);
});

test.each([
  ['CpAgentWithdrawTab', 'balanceShopping', /^Balance/],
  ['DriveAgentWithdrawTab', 'drive', 'DriveAgentDashboardTab'],
] as const)('%s: agents withdraw what they hold, and the history tells when the answer is lost', async (route, pocket, next) => {
  sandbox.state.members[2].points[pocket] = 3000;
  // With no older withdrawals, the PENDING row in the history can only be the one made here.
  sandbox.state.payers.own = [];
  await openApp('staff', route);
  const withdraw = async () => {
    await type({...account, 'পরিমান*': '1000'});
    await press('সাবমিট করুন');
    await type({OTP: '123456'});
    await press('YES');
  };
  // 3000 - 2990 leaves exactly 10, which isn't more than the 10 to be kept, so the form refuses.
  await type({...account, 'পরিমান*': '2990'});
  await press('সাবমিট করুন');
  expect(shown('আপনার একাউন্টে সর্বনিম্ন 10 টাকা থাকতে হবে।')).toBe(true);
  sandbox.trouble('lost answer', 'AgentBalanceWithdrawFromBank', 1);
  await withdraw();
  await press('হিস্ট্রি দেখুন');
  // The answer was lost, yet the history shows the request and 1000 has left the pocket: 3000
  // became 2000.
  expect([here(), isOpen('History'), shown('PENDING'), shown(/SUCCESS/), held(pocket)]).toEqual([route, true, true, false, 2000]);
  await press('Request');
  await withdraw();
  // This time the answer arrives, so the form leads on to `next`, and the pocket falls to 1000.
  expect([here(), held(pocket)]).toEqual([expect.stringMatching(next), 1000]);
});
