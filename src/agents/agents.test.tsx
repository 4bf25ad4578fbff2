/*
 * Drives the desk's screens through whole payments against the sandbox, first as the requester,
 * then as the member who takes the request, and checks both what is shown and what the sandbox has
 * stored. The customer is member 1001 and the associate 1002, and points() lists them in that
 * order. The status goes from 0 for waiting over 1 for taken and 2 for proved to 3 for received,
 * or to 4 for under review until it is settled. Tests change sandbox.state directly where somebody
 * else acts behind the app's back.
 */
import {act, fireEvent, userEvent} from '@testing-library/react-native';
import {getPendingResultAsync, type ImagePickerResult} from 'expo-image-picker';
import {AppState} from 'react-native';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type, type Role} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {goBack} from '../core/routes/openRoute';
import {fileAddress} from '../core/servers/servers';
import {Image} from '../core/ui/Image';

// Each pick gives the same slip, and no earlier photo is pending unless a test says so.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///slip.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// The picked address leads to no real file, so a Blob with the photo's type and name is sent in
// its place.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const [RECEIVED, MISSED] = ['পেয়েছি', 'পাইনি'];

/** Begins without requests but for those that a test makes. */
const waiting = {requester: 1001, amount: 2000, status: 0, balances: {}, at: new Date().toISOString()};
const number = {operator: 'bKash', number: '01711111111'};
/**
 * Clears the requests before the app opens, so tests that need some set them afterwards and then
 * go to the list.
 */
const openDesk = async (as: Exclude<Role, 'guest'>, ...route: Parameters<typeof go> | []) => {
  sandbox.state.cashRequests = [];
  await openApp(as, ...route);
};
const hold = async () => {
  fireEvent(screen.getByText('LONG PRESS'), 'longPress');
  await settle();
};
/**
 * Reads the state anew at each call, so it gives the newest request as it stands now; there has to
 * be one.
 */
const request = () => sandbox.state.cashRequests.at(-1)!;
const points = () => sandbox.state.members.map(({points}) => points.balanceSecondary);
const isOpen = (tab: string) => screen.queryAllByRole('tab', {name: tab, selected: true}).length > 0;
const account = {'Your Account Name': 'Demo', 'Your Account Number': '123456', 'Branch Name': 'Gulshan', Amount: '2000'};
const slip = {
  'Your Branch Name*': 'Banani',
  'Your Bank Account Name*': 'Payer',
  'Your Bank Account Number*': '654321',
  'Paid Amount*': '2000',
};

test('money comes to a bank account, and the points move once', async () => {
  await openDesk('customer', 'UserWithdrawTab');
  await press('City Bank');
  await type(account);
  await press('PROCEED', 'OK');
  // The 2,000 leave the requester's 20,000 as soon as the request is made, and nobody has them
  // yet.
  expect([request().status, points()]).toEqual([0, [18_000, 20_000, 20_000]]);
  expect([isOpen('Processing'), shown(/গ্রহণের জন্য অপেক্ষমাণ আছে/)]).toEqual([true, true]);

  await hand('associate', 'AgentDepositTab');
  await press('CITY BANK', 'YES', 'OK');
  await press('ডিপোজিট করুন');
  expect([shown('Gulshan'), shown('123456')]).toEqual([true, true]);
  await type(slip);
  await press('Attach Deposit slip', 'গ্যালারি', 'SEND REQUEST', 'OK');
  expect(request()).toMatchObject({status: 2, taker: 1002, given: {aBranchName: 'Banani', aAccountNumber: '654321', paidAmount: '2000'}});
  expect(shown('অপেক্ষা করুন')).toBe(true);

  await hand('customer', 'UserWithdrawTab', {tab: 'Processing'});
  await press('পেমেন্ট প্রূফ দেখুন');
  expect(screen.UNSAFE_getAllByType(Image).map(({props}) => props.source.uri)).toContain(
    fileAddress('bKashNagad', request().given.image as string),
  );
  await press('OK', RECEIVED);
  // It pays for good, and there may be others in the list.
  expect(shown(/ ৳ 2,000, .+ 654321 → City Bank 123456$/)).toBe(true);
  await press('YES', 'OK');
  // The taker gets the 2,000 only now: 20,000 become 22,000 while the requester stays at 18,000,
  // so the sum is 60,000 again.
  expect([request().status, points()]).toEqual([3, [18_000, 22_000, 20_000]]);
  expect(shown(/টাকা আপনার ব্যাংক একাউন্টে জমা হয়েছে/)).toBe(true);
  await hand('associate', 'AgentDepositTab', {tab: 'History'});
  expect(shown(/টাকা ব্যালেন্স যুক্ত হয়েছে/)).toBe(true);
  await go('TransactionHistoryScreen');
  expect([shown('+৳ 2,000'), shown('৳ 22,000')]).toEqual([true, true]);
});

test('money comes to a Nagad number; what was not received is under review until the platform settles it', async () => {
  await openDesk('customer', 'NagadAgentRequest');
  // Country code, space and dash have to go: the body below has 01711111111.
  await type({'Nagad Personal Number': '+880 1711-111111'});
  await press('5000', 'SUBMIT');
  // 1% of 5,000, which the requester gets back at the end.
  expect(shown('50.00 TK')).toBe(true);
  // A tap is over before the button is held.
  await userEvent.press(screen.getByText('LONG PRESS'));
  await settle();
  expect(points()[0]).toBe(20_000);
  const button = screen.getByText('LONG PRESS');
  // Two holds before anything settles must make one request; the count of 1 below proves it.
  fireEvent(button, 'longPress');
  fireEvent(button, 'longPress');
  await settle();
  const [{body}] = asked('bkashNagadAgentRequest');
  expect(body).toEqual({
    agentId: 1001,
    number: '01711111111',
    amount: 5000,
    operator: 'Nagad',
    type: 'Send Money',
    trxId: expect.stringMatching(/^\w{15}$/),
    agentNumber: '01711111111',
  });
  expect([shown(body.trxId), points()[0]]).toEqual([true, 15_000]);
  await press('OK');
  expect([shown('WAITING'), sandbox.state.cashRequests.length]).toEqual([true, 1]);

  await hand('associate', 'UserDashboardTab');
  await press('ACCEPT', 'YES', 'OK', 'SUCCESS');
  await type({'Sender Number*': '01722222222'});
  // A photo proves the request for which it was taken.
  await press('Attach Screenshot', 'গ্যালারি', 'CLOSE', 'SUCCESS', 'SUBMIT');
  expect(asked('uploadFile')).toEqual([]);
  await type({'Sender Number*': '01722222222'});
  await press('Attach Screenshot', 'গ্যালারি');
  // The sandbox does the work, but its answer never arrives. The status is 2 after a single
  // upload, so the form has to find out from the request itself instead of sending again.
  sandbox.trouble('lost answer', 'uploadFile', 1);
  await press('SUBMIT', 'OK');
  expect([request().status, asked('uploadFile').length, shown('যাচাই করা হচ্ছে')]).toEqual([2, 1, true]);

  await hand('customer', 'NagadAgentRequest', {tab: 'Processing'});
  await press(RECEIVED);
  // Another one of the same sum may have come to this number.
  expect(shown(/ ৳ 5,000, 01722222222 → 01711111111$/)).toBe(true);
  await press('NO', MISSED, 'YES', 'CLOSE');
  expect([request().status, shown('DOUBLE CHECKING')]).toEqual([4, true]);
  await sandbox.fetch(new Request(`http://localhost:4100/settle?request=${request().id}&status=5`));
  await press('History');
  // The requester ends at 15,000 + 50 = 15,050 and the taker at 20,000 + 4,950 = 24,950, so the 50
  // from above come out of the taker's part.
  expect([shown('SUCCESS'), points()]).toEqual([true, [15_050, 24_950, 20_000]]);
  await hand('associate', 'UserDashboardTab', {tab: 'History'});
  expect(shown(/\(4950\) টাকা জমা হয়েছে/)).toBe(true);
});

test('an empty answer to a new request is a yes', async () => {
  await openDesk('customer', 'BkashAgentRequest');
  await type({'bKash Personal Number': '01711111111'});
  await press('2000', 'SUBMIT');
  const {fetch} = globalThis;
  // Answers this one call with an empty body and a 200 status, and lets the others through to the
  // sandbox.
  globalThis.fetch = (...request) =>
    String(request[0]).includes('bkashNagadAgentRequest') ? Promise.resolve(new Response('')) : fetch(...request);
  await hold();
  expect([shown('Request Successful!'), shown('ফলাফল জানা যায়নি')]).toEqual([true, false]);
});

test('a new request whose answer is lost shows under "Processing"', async () => {
  await openDesk('customer', 'BkashAgentRequest');
  await type({'bKash Personal Number': '01711111111'});
  await press('2000', 'SUBMIT');
  // The request is made although the app can't know: the points below are down to 18,000.
  sandbox.trouble('lost answer', 'bkashNagadAgentRequest', 1);
  await hold();
  expect(shown('ফলাফল জানা যায়নি')).toBe(true);
  await press('হিস্ট্রি দেখুন');
  expect([shown('WAITING'), points()[0]]).toEqual([true, 18_000]);
  // Back leads to the first tab, then out of the desk.
  await act(async () => goBack());
  expect([here(), isOpen('Request')]).toEqual(['BkashAgentRequest', true]);
  // The second of two quick taps doesn't.
  await act(async () => goBack());
  expect(here()).toBe('BkashAgentRequest');
  await settle(450);
  await act(async () => goBack());
  expect(here()).toBe('Home');
});

test('of two members who take one request, one is told so, and so is who cancels too late', async () => {
  await openDesk('associate');
  // Number 3 is the associate's own, for the cancelling below; the others are there to be taken.
  sandbox.state.cashRequests = [
    {...waiting, id: 1, kind: 'bank', given: {uBankName: 'City Bank'}},
    {...waiting, id: 2, kind: 'wallet', given: number},
    {...waiting, id: 3, kind: 'wallet', requester: 1002, given: number},
    // One that names no bank spoils nobody's list.
    {...waiting, id: 4, kind: 'bank', given: {}},
  ];
  const takeAll = () => sandbox.state.cashRequests.forEach(request => Object.assign(request, {status: 1, taker: 1003}));
  // The taking happens in the state alone, after the list has been shown, so the buttons on the
  // screen are out of date when they are pressed. Afterwards the requests are open again for the
  // next list.
  const late = async (...steps: string[]) => {
    takeAll();
    await press(...steps);
    // All four must still belong to 1003: neither a late taking nor a late cancelling may
    // overwrite that.
    expect([shown('Another User already accepted!'), sandbox.state.cashRequests.map(({taker}) => taker)]).toEqual([
      true,
      [1003, 1003, 1003, 1003],
    ]);
    await press('CLOSE');
    sandbox.state.cashRequests.forEach(request => Object.assign(request, {status: 0, taker: undefined}));
  };
  await go('AgentDepositTab');
  await late('CITY BANK', 'YES');
  expect(shown('CITY BANK')).toBe(false);
  await go('UserDashboardTab');
  await late('ACCEPT', 'YES');
  await go('BkashAgentRequest', {tab: 'Processing'});
  await late('CANCEL', 'YES');
  expect(shown('Processing bKash Request')).toBe(true);
});

test('whoever has taken a request gets to it though the answer was lost, and sees what happens while another app is open', async () => {
  await openDesk('associate');
  sandbox.state.cashRequests = [{...waiting, id: 1, kind: 'wallet', given: number}];
  await go('UserDashboardTab');
  sandbox.trouble('lost answer', 'bnUserRequestAccept', 1);
  await press('ACCEPT', 'YES');
  // The taking did reach the sandbox, so the member lands under "Processing", where the proof is
  // given, and isn't left with an error.
  expect([request().taker, isOpen('Processing'), shown('SUCCESS')]).toEqual([1002, true, true]);
  request().status = 4;
  // Plays the way to another app and back by calling every listener that was registered with
  // AppState, first with background, then with active.
  for (const state of ['background', 'active'] as const)
    await act(async () => jest.mocked(AppState.addEventListener).mock.calls.forEach(([, hear]) => hear(state)));
  await settle();
  expect(shown('ডবল চেক করা হচ্ছে')).toBe(true);
});

test('what was typed to prove a payment is still there after a tap beside the form, and nobody calls a lost answer a failure', async () => {
  await openDesk('associate');
  sandbox.state.cashRequests = [1, 2].map(id => ({...waiting, id, kind: 'wallet', status: 1, taker: 1002, given: number}));
  await go('UserDashboardTab', {tab: 'Processing'});
  // Opens the form of the request at that place and returns the sender's number that it begins
  // with.
  const prove = async (place: number) => {
    fireEvent.press(screen.getAllByText('SUCCESS')[place]);
    await settle();
    return screen.getByLabelText('Sender Number*').props.value;
  };
  await prove(0);
  await type({'Sender Number*': '01722222222'});
  await press('Attach Screenshot', 'গ্যালারি', 'বন্ধ করুন');
  // A draft belongs to its request: the second form starts empty, and the first still has its
  // number.
  expect(await prove(1)).toBe('');
  await press('বন্ধ করুন');
  expect(await prove(0)).toBe('01722222222');
  // Unlike after a lost answer, the request stays unproved: the form closes, but both cards still
  // offer SUCCESS at the end.
  sandbox.trouble('no answer', 'uploadFile', 1);
  await press('SUBMIT');
  expect(shown('ফলাফল জানা যায়নি')).toBe(true);
  await press('তালিকা দেখুন');
  expect([screen.queryByLabelText('Sender Number*'), screen.getAllByText('SUCCESS').length]).toEqual([null, 2]);
});

test('what didn’t come to the bank is told to be under review, as its list does', async () => {
  await openDesk('customer');
  sandbox.state.cashRequests = [
    {...waiting, id: 1, kind: 'bank', status: 2, taker: 1002, given: {uBankName: 'City Bank', aBankName: 'City Bank'}},
  ];
  await go('UserWithdrawTab', {tab: 'Processing'});
  await press(MISSED, 'YES');
  // Two places say it, the message and the request in the list, and the word Cancelled must not
  // appear at all.
  expect([request().status, screen.getAllByText(/আমরা ডবল চেক করে দেখছি/).length, shown(/Cancelled/)]).toEqual([4, 2, false]);
});

test('a list says that it holds nothing, though the servers send what isn’t its own', async () => {
  await openDesk('customer');
  sandbox.state.cashRequests = [{...waiting, id: 1, kind: 'wallet', given: number, balances: {operator: 'Nagad'} as object}];
  await go('BkashAgentRequest', {tab: 'Processing'});
  // The call is checked too, or a list that never loaded would pass for an empty one.
  expect([asked('getBkashAgentHistory').length > 0, shown('কোনো রিকুয়েস্ট নেই'), shown('WAITING')]).toEqual([true, true, false]);
});

test('a photo that a closed app left behind proves no other request', async () => {
  await openDesk('associate');
  sandbox.state.cashRequests = [1, 2].map(id => ({...waiting, id, kind: 'wallet', status: 1, taker: 1002, given: number}));
  await go('UserDashboardTab', {tab: 'Processing'});
  const attach = async (place: number) => {
    fireEvent.press(screen.getAllByText('SUCCESS')[place]);
    await settle();
    await press('Attach Screenshot', 'গ্যালারি');
    // Of the pictures on the screen the attached one is found by its local address, which begins
    // with file:.
    const shownPhoto = screen
      .UNSAFE_getAllByType(Image)
      .map(({props}) => props.source.uri)
      .find(uri => uri?.startsWith('file:'));
    await press('CLOSE');
    return shownPhoto;
  };
  await attach(0);
  const left = {canceled: false, assets: [{uri: 'file:///left.png'}]} as ImagePickerResult;
  // Each of the two attachings below meets this leftover. The first follows attach(0), so the
  // photo may be the other request's and the fresh slip is used. The second follows attach(1), so
  // the leftover is this request's own and is taken.
  jest.mocked(getPendingResultAsync).mockResolvedValueOnce(left).mockResolvedValueOnce(left);
  expect([await attach(1), await attach(1)]).toEqual(['file:///slip.png', 'file:///left.png']);
});

describe('what is wrong is said, and nothing goes out', () => {
  // The amounts lie one beside the limit: 1,999 for 2,000, 999 for 1,000, 4,999 for 5,000, and
  // 20,001 for a balance of 20,000.
  const cases: [string, Parameters<typeof go>, Record<string, string>, says: string][] = [
    ['a short number', ['BkashAgentRequest'], {'bKash Personal Number': '0171111111'}, 'Mobile Number Must be 11 disit!'],
    ['a number of no operator', ['BkashAgentRequest'], {'bKash Personal Number': '01211111111'}, 'Mobile number is Invalid!'],
    ['too little by bKash', ['BkashAgentRequest'], {'bKash Personal Number': '01711111111', Amount: '1999'}, 'Minimum Amount 2000 TK!'],
    ['too little by Nagad', ['NagadAgentRequest'], {'Nagad Personal Number': '01711111111', Amount: '999'}, 'Minimum Amount 1000 TK!'],
    ['more than there is', ['NagadAgentRequest'], {'Nagad Personal Number': '01711111111', Amount: '20001'}, 'Insufficient Balance!'],
    ['a short branch', ['UserWithdrawTab'], {...account, 'Branch Name': 'Gu'}, 'Not Valid!. Your Branch Name is not valid!👎'],
    [
      'a short account number',
      ['UserWithdrawTab'],
      {...account, 'Your Account Number': '12345'},
      'Not Valid!. Your Account Number is not valid!👎',
    ],
    ['too little for an agent', ['UserWithdrawTab'], {...account, Amount: '4999'}, '5000 Taka Minimum Withdraw!.👎'],
    ['more than there is, to a bank', ['UserWithdrawTab'], {...account, Amount: '20001'}, 'Insufficient Balance!.👎'],
  ];
  test.each(cases)('%s', async (_, route, texts, says) => {
    // Staff can't ask a bank for less than 5,000, while the customer above could ask for 2,000.
    await openDesk('staff', ...route);
    const toBank = route[0] === 'UserWithdrawTab';
    if (toBank) await press('City Bank');
    for (const [label, text] of Object.entries(texts)) fireEvent.changeText(screen.getAllByLabelText(label)[0], text);
    await press(toBank ? 'PROCEED' : 'SUBMIT');
    expect([shown(says), sandbox.state.cashRequests]).toEqual([true, []]);
  });
});
