/*
 * Tests how requests to the servers turn answers into results: lists, one-time passwords,
 * payments, profile checks, notices and courses. Most tests replace `fetch` through `answerWith`,
 * call a function and compare its result; `asked` then shows what was sent. Much of it is about
 * telling a refusal, a failing status and a lost connection apart, since callers act differently
 * on each.
 */
import {beMember, sandbox} from '../../test/app';
import {plain} from './device/store';
import {hasCourse} from './lessons/hasCourse';
import {checkOtp, getOTPmobile, smsapi} from './member/otp';
import {ProfileVerifyStatus} from './member/profile';
import {getUserStatus} from './member/user';
import {getLinkButtonName, noticeAudience} from './messages/notices';
import {setNagadGetway, setRechargeBox} from './money/gateways';
import {DynamicValueCheck, getDailyTrxStatus} from './money/askLimits';
import {getEarningData, getSpecialRechargePack, getTV, setReacts} from './servers/lists';

/** Answers the next requests with this. */
function answerWith(body: unknown, status = 200) {
  // Each call gets a fresh `Response`, as a body can be read only once. Leaving `body` undefined
  // sends none at all, which a status such as 204 demands.
  globalThis.fetch = jest.fn(async () => new Response(body === undefined ? null : JSON.stringify(body), {status}));
}
/**
 * Reads the latest call, so `fetch` must still be the mock that `answerWith` put there.
 */
const asked = () => (globalThis.fetch as jest.Mock).mock.calls.at(-1) as [address: string, init?: {body?: string}];

test('a list gives its rows or "done", and `ask` tells an empty page from a failure', async () => {
  answerWith([{id: 1}]);
  expect(await getTV()).toEqual([{id: 1}]);
  answerWith([]);
  expect(await getTV()).toBe('done');
  expect(await getTV.ask()).toEqual([]);
  // The rows are fine but the status isn't: the plain call says 'done' as for an empty page, while
  // `ask` rejects.
  answerWith([{id: 1}], 500);
  expect(await getTV()).toBe('done');
  await expect(getTV.ask()).rejects.toThrow();
  answerWith({message: 'no list'});
  expect(await getEarningData(0, 1, 'after', 'payout')).toBe('done');
  // This list answers an object that holds no rows with an empty array, not with 'done'.
  expect(await getSpecialRechargePack(0, '', 'gp', 'minute')).toEqual([]);
  // An answer that breaks off.
  globalThis.fetch = jest.fn(async () => new Response('[{"id": 1}, {"id"'));
  // JSON cut off in its second row must reject, not pass for a list of one.
  await expect(getTV.ask()).rejects.toThrow();
  answerWith({id: 5, reacts: 'like'});
  expect(await setReacts({userId: 1, newsFeedId: 5, react: 'like'}, '/api/newsFeed/reacts')).toEqual({id: 5, reacts: 'like'});
});

test('a one-time password remembers its number only when it was sent', async () => {
  answerWith({success: 0});
  expect(await smsapi('01711111111', 'registration_otp', '123')).toBe(false);
  expect(await getOTPmobile()).toBeNull();
  // No device code is stored yet, so the address ends in the word null.
  expect(asked()[0]).toMatch(/smsapiupdate\?mobile=01711111111&msg=registration_otp&reason=setotp&uniqueCode=null$/);
  answerWith({success: '1'});
  // The text '1' counts as success, just like the number.
  expect(await smsapi('01711111111', 'registration_otp', '123')).toBe(true);
  expect(await getOTPmobile()).toBe('01711111111');
  answerWith('no record', 500);
  expect(await smsapi('01711111111', 'cash_out')).toBe(false);
  globalThis.fetch = () => Promise.reject(new TypeError());
  // A failing status gives false, but a request that never got through gives undefined.
  expect(await smsapi('01711111111', 'cash_out')).toBeUndefined();
});

test('a one-time password counts, though the phone has got another code since', async () => {
  // The first round sends without a stored code, the second with 'first'. Both switch to 'second'
  // before checking, and the password must still be accepted.
  for (const code of [null, 'first']) {
    if (code) await plain.set('tokenid', code);
    await smsapi('01711111111', 'cash_out');
    await plain.set('tokenid', 'second');
    expect(await checkOtp('123456')).toMatchObject({success: 1});
  }
});

test('payments and recharges carry what their scripts want', async () => {
  answerWith({geturl: 'https://pay.example'});
  expect(await setNagadGetway(5, 100, 2)).toEqual({geturl: 'https://pay.example'});
  // The caller passes only user, amount and purchase type; `voucherid` is added by the function.
  expect(JSON.parse(asked()[1]!.body!)).toMatchObject({voucherid: 67, uid: 5, amount: 100, purchaseType: 2});
  answerWith({success: 'some_other_code'});
  const recharge = {uid: 5, number: '01711111111', amount: 20, operator: 'gp', type: 'Prepaid'} as const;
  // An unfamiliar code is handed on unchanged, so that the caller can deal with it.
  expect(await setRechargeBox(recharge)).toEqual({success: 'some_other_code'});
  expect(JSON.parse(asked()[1]!.body!)).toMatchObject({...recharge, token: null});
  await plain.set('tokenid', 'device');
  answerWith({}, 500);
  expect(await setRechargeBox(recharge)).toBeNull();
  // The token goes out even though the answer fails: null before, 'device' once it's stored.
  expect(JSON.parse(asked()[1]!.body!).token).toBe('device');
});

test('what concerns the signed-in user is never asked for a guest', async () => {
  const answers = [
    getUserStatus(),
    DynamicValueCheck('earning_move_voucher', 'amount'),
    getDailyTrxStatus('accounts_voucher'),
    ProfileVerifyStatus(),
  ];
  expect(await Promise.all(answers)).toEqual([null, undefined, undefined, undefined]);
  // Empty results alone wouldn't prove it; no request may have been seen either.
  expect(sandbox.seen).toEqual([]);
});

test('the profile gate answers open, or what to tell, or nothing', async () => {
  await beMember('customer');
  expect(await ProfileVerifyStatus()).toEqual([expect.any(String), 1]);
  answerWith({success: 1});
  expect([await ProfileVerifyStatus(), await getDailyTrxStatus('accounts_voucher')]).toEqual([true, true]);
  answerWith({success: 0});
  expect(await getDailyTrxStatus('accounts_voucher')).toBe(false);
  // No answer is no leave to go on without the gate.
  globalThis.fetch = () => Promise.reject(new TypeError());
  // Undefined must stay distinct from the false of a refusal and the true of an open gate.
  expect([await ProfileVerifyStatus(), await getDailyTrxStatus('accounts_voucher')]).toEqual([undefined, undefined]);
});

test('small look-ups', () => {
  // 5 and 19 have captions, while 0 and 20 give an empty text.
  expect([0, 5, 19, 20].map(getLinkButtonName)).toEqual(['', 'আউটলেট থেকে কেনাকাটা করে করুন', 'বিস্তারিত জানতে ভিজিট করুন', '']);
  const user = {id: 1, number: '', userName: ''};
  expect(noticeAudience(null)).toEqual([0]);
  // Group 0 is there even for a guest; status 1 with both flags adds 2, 3 and 4.
  expect(noticeAudience({...user, status: 1, tOutlet: 1, tVendor: 'yes'})).toEqual([0, 2, 3, 4]);
  expect(noticeAudience({...user, status: 2})).toEqual([0]);
});

test.each([
  [true, true],
  [1, true],
  ['1', true],
  ['true', false],
  ['paid', false],
  [0, false],
  [null, false],
])('the server’s %j for the course means %j', async (courseCheck, bought) => {
  // Only true, 1 and '1' count as bought. A mere check for truthiness would let 'true' and 'paid'
  // through.
  answerWith({courseCheck});
  expect(await hasCourse(1001)).toBe(bought);
});
