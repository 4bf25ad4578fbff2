/*
 * Drives the money forms through the rendered app against the sandbox, which stands in for the
 * server and keeps the balances, SMS and movements that the tests read back. The main table holds
 * one row per way to move, withdraw or buy points, and a single test body walks each row through
 * opening, typing, submitting, the OTP and the question, then compares the request, the ledger,
 * the message and the final route. Further tests reuse those rows for a member with an incomplete
 * profile, or run lists of amounts and numbers against the limits. The sandbox state is changed
 * before the app opens wherever the first screen has to see the change.
 */
import {act} from '@testing-library/react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type, type Role} from '../../test/app';
import {goBack} from '../core/routes/openRoute';

/**
 * Flattens each movement to kind and amount, so that one toEqual checks what was booked, how often
 * and in which order. A transfer of 300 reads 'earningToUser 300', and a second booking of it
 * would show up as an additional entry.
 */
const ledger = () => sandbox.state.movements.map(({kind, amount}) => `${kind} ${amount}`);
const SUBMIT = 'সাবমিট করুন';

/**
 * What is typed and what is sent are kept as a pair: the account number goes in with Bengali
 * digits, ১২৩৪৫৬, and the request must carry 123456. Change one of the two constants and the other
 * has to follow.
 */
const bank = {'ব্যাংক নাম': 'City Bank', 'ব্রাঞ্চ নাম': 'Gulshan', 'একাউন্ট নাম': 'Demo', 'একাউন্ট নাম্বার': '১২৩৪৫৬'};
const account = {bankName: 'City Bank', branchName: 'Gulshan', accountName: 'Demo', accountNumber: '123456'};

/**
 * One row of the table. Fields left out have a meaning of their own: without submit the button is
 * the Bengali one, without otp no SMS may go out, without moves the ledger must stay empty, and
 * without after the route must contain Balance.
 */
type Form = {
  as: Role;
  /**
   * The route and, where it needs them, its parameters, spread into openApp right after the role.
   */
  open: Parameters<typeof go>;
  /**
   * Captions pressed in this order before anything is typed, for forms that appear only after a
   * choice such as the bank or the kind of payment.
   */
  before?: string[];
  texts: Record<string, string>;
  submit?: string;
  /**
   * The purpose the sandbox records with the SMS, not the code itself; the code typed is the same
   * in each row.
   */
  otp?: string;
  /**
   * False for forms that send without a YES. It counts as true when left out, so a new form is
   * expected to ask unless its row says otherwise.
   */
  asks?: boolean;
  /** Part of the request's address, and what it carries besides the user and the token. */
  request: string;
  /**
   * Compared through objectContaining, so a row lists just the fields that matter and a wrong
   * value in one of them still fails. Amounts are strings here because they are sent as strings.
   */
  body: object;
  /**
   * Left out for the two top-up requests, which are only applied for: the server takes them
   * without booking a movement, and the test then insists on an empty ledger.
   */
  moves?: string;
  says: string;
  /** Where it ends if not at a balance: one step back. */
  after?: string;
};
/**
 * Several forms live on the one CustomerBalanceEarning route and are told apart by its form
 * parameter. The cast names a single form merely to satisfy the type; the string given is passed
 * on unchanged, so a misspelt name is not caught by the compiler.
 */
const move = (form: string): Parameters<typeof go> => ['CustomerBalanceEarning', {form: form as 'earningToUser'}];
const DONE = 'Fund Transfer Successfully!..';
const CHEERS = 'Cheers Success!, Fund Transfer Successfully!..';
const TAKEN = 'আপনার উইথড্র রিকুয়েস্ট টি সফল হয়েছে।';

// prettier-ignore
const forms: Record<string, Form> = {
  'earning to voucher points': {
    as: 'customer', open: move('earningToPayout'), texts: {পরিমাণ: '100'},
    request: 'fundTransfer', body: {earningToPayout: '100'}, moves: 'earningToPayout 100', says: DONE,
  },
  'earning to recharge points': {
    as: 'customer', open: move('earningToCosting'), texts: {'Enter Amount': '290'}, submit: 'MOVE FUND',
    request: 'fundTransfer', body: {earningToCosting: '290'}, moves: 'earningToCosting 290', says: DONE,
  },
  'recharge to voucher points': {
    as: 'customer', open: move('payoutToCosting'), texts: {'Enter Amount': '1000'}, submit: 'MOVE FUND',
    request: 'fundTransfer', body: {payoutToCosting: '1000'}, moves: 'payoutToCosting 1000', says: DONE,
  },
  'earning points to a user': {
    as: 'customer', open: move('earningToUser'), texts: {'Mobile Number': '01722222222', 'Enter Amount': '300'}, submit: 'TRANSFER', otp: 'earning_send_balance',
    request: 'fundTransfer', body: {earningToUser: '300', earningToUserMobile: '01722222222'}, moves: 'earningToUser 300', says: DONE,
  },
  'voucher points to a user\'s recharge points': {
    as: 'customer', open: move('payoutToCostingUser'), texts: {'Mobile Number': '01722222222', 'Enter Amount': '5'}, submit: 'TRANSFER', otp: 'voucher_send_balance',
    request: 'fundTransfer', body: {payoutToCostingUserValue: '5', payoutToCostingUserMobile: '01722222222'}, moves: 'payoutToCostingUser 5', says: DONE,
  },
  'voucher points to a user': {
    as: 'customer', open: move('payoutToPayoutUser'), texts: {'Mobile Number': '01722222222', 'Enter Amount': '5'}, submit: 'TRANSFER', otp: 'voucher_send_balance',
    request: 'fundTransfer', body: {payoutToPayoutUserValue: '5', payoutToPayoutUserMobile: '01722222222'}, moves: 'payoutToPayoutUser 5', says: DONE,
  },
  'cash at an outlet': {
    as: 'customer', open: move('userSendtocashPoint'), texts: {'আউটলেট নাম্বার': '50001', পরিমাণ: '10'}, otp: 'cash_send_balance',
    request: 'fundTransfer', body: {earningToUser: '10', earningToUserOutlet: 1003}, moves: 'userSendtocashPoint 10', says: DONE,
  },
  'to bKash': {
    as: 'customer', open: ['EarningWithdrawFrombKashScreen'], texts: {'বিকাশ নাম্বার লিখুন*': '01711000000', 'পরিমান*': '999'}, otp: 'bkash_withdraw',
    request: 'bKashWithdrawFromEarning', body: {bKashamount: '999', bKashNumber: '01711000000'}, moves: 'bKash withdraw 999', says: TAKEN,
  },
  'to Nagad, with a verified profile': {
    as: 'associate', open: ['EarningWithdrawFromNagadScreen'], texts: {'নগদ নাম্বার লিখুন*': '01711000000', 'পরিমান*': '1000'}, otp: 'nagad_withdraw',
    request: 'nagadWithdrawFromEarning', body: {bKashamount: '1000', bKashNumber: '01711000000'}, moves: 'Nagad withdraw 1000', says: TAKEN,
  },
  'to a bank account': {
    as: 'associate', open: ['EarningWithdrawFromBankScreen'], texts: {...bank, 'পরিমান*': '1000'}, otp: 'bank_withdraw',
    request: 'UserEarningBalanceWithdrawFromBank', body: {...account, bankAmount: '1000'}, moves: 'Bank withdraw 1000', says: TAKEN,
  },
  'to one of four banks': {
    as: 'associate', open: ['WithdrawBankScreen'], before: ['City Bank'], submit: 'PROCEED', otp: 'withdraw_bank',
    texts: {'Branch Name': 'Gulshan', 'Account Name': 'Demo', 'Account Number': '123456', 'Withdraw Amount': '5000'},
    request: 'bankWithdrawFromEarning', body: {...account, bankAmount: '5000'}, moves: 'Bank withdraw 5000', says: 'Withdraw money Successfully.., Processing Time taken 3 to 5 business days 😉',
  },
  'points for a bKash payment': {
    as: 'customer', open: ['TopupScreen'], before: ['bKash'], submit: 'SEND REQUEST', texts: {'Your bKash Number*': '01711000000', 'Amount*': '500', 'Transection ID*': 'AB1'},
    request: 'topup', body: {bKashamount: '500', trnxId: 'AB1', bKashNumber: '01711000000'}, says: 'Successfully send.. Processing Time taken 3 to 5 business days 😉',
  },
  'points for cash at the office': {
    as: 'customer', open: ['TopupScreen'], before: ['OFFICE CASH'], submit: 'SEND REQUEST', texts: {'Your Account Number*': '12', 'Amount*': '500', 'Reference ID*': 'AB1'},
    request: 'topup', body: {officeAmount: '500', trnxId: 'AB1', accountNumber: '12'}, says: 'Successfully send.. Processing Time taken 3 to 5 business days 😉',
  },
  'an associate\'s points to voucher points': {
    as: 'associate', open: ['BalanceEarningToMoveVoucherScreen'], texts: {পরিমাণ: '999'}, asks: false,
    request: 'fundTransfer', body: {earningToPayout: '999'}, moves: 'earningToPayout 999', says: 'উপার্জিত পয়েন্টস ভাউচারে ব্যালেন্স ট্রান্সফার সফল হয়েছে।',
  },
  'an associate\'s points to Qelm points': {
    as: 'associate', open: ['BalanceEarningToMoveQelmVoucherScreen'], texts: {পরিমাণ: '1000'}, asks: false,
    request: 'earningToQelmBalance', body: {earningToPayout: '1000'}, moves: 'earningToQelm 1000', says: 'Success, Successfull',
  },
  'cash at a cash point': {
    as: 'associate', open: ['BalanceEarningToCashoutCashPointScreen'], before: ['নির্বাচন করুন', 'ব্যাংক'], otp: 'cash_out',
    texts: {'ক্যাশ পয়েন্ট নাম্বার': '50001', 'টাকার পরিমাণ': '250', ...bank},
    request: 'fundTransfer', body: {...account, earningToUser: '250', earningToUserOutlet: 1003, paymentMethod: 'bank', paymentNumber: 0},
    moves: 'userSendtocashPoint 250', says: TAKEN,
  },
  'voucher points to bKash': {
    as: 'customer', open: ['PayoutWithdrawFrombKashScreen'], texts: {'বিকাশ নাম্বার লিখুন*': '01711000000', 'পরিমান*': '999'}, otp: 'bkash_voucher_withdraw',
    request: 'bKashWithdrawFromPayout', body: {bKashamount: '999', bKashNumber: '01711000000'}, moves: 'bKash withdraw 999', says: TAKEN, after: 'Home',
  },
  'voucher points to Nagad, with a verified profile': {
    as: 'associate', open: ['PayoutWithdrawFromNagadScreen'], texts: {'নগদ নাম্বার লিখুন*': '01711000000', 'পরিমান*': '1000'}, otp: 'nagad_voucher_withdraw',
    request: 'nagadWithdrawFromPayout', body: {bKashamount: '1000', bKashNumber: '01711000000'}, moves: 'Nagad withdraw 1000', says: TAKEN, after: 'Home',
  },
  'voucher points to a bank account': {
    as: 'associate', open: ['PayoutWithdrawFromBankScreen'], texts: {...bank, 'পরিমান*': '1000'}, otp: 'bank_voucher_withdraw',
    request: 'bankWithdrawFromPayout', body: {...account, bankAmount: '1000'}, moves: 'Bank withdraw 1000', says: TAKEN, after: 'Home',
  },
  'all recharge points to voucher points': {
    as: 'associate', open: ['BalanceRecharge'], before: ['রিচার্জ পয়েন্টস ভাউচারে নিয়ে যান'], texts: {পরিমাণ: '6000'}, asks: false,
    request: 'fundTransfer', body: {payoutToCosting: '6000'}, moves: 'payoutToCosting 6000', says: DONE,
  },
  'an associate\'s recharge points to voucher points': {
    as: 'associate', open: ['BalanceRechargePoint'], before: ['Move'], texts: {'Enter Amount': '1000'}, submit: 'MOVE FUND',
    request: 'fundTransfer', body: {payoutToCosting: '1000'}, moves: 'payoutToCosting 1000', says: CHEERS,
  },
  'earning points to voucher points, from the recharge points': {
    as: 'associate', open: ['BalanceRechargePoint'], before: ['উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান'], texts: {'Enter Amount': '250'}, submit: 'MOVE FUND',
    request: 'fundTransfer', body: {earningToPayout: '250'}, moves: 'earningToPayout 250', says: CHEERS,
  },
  'cash at any outlet': {
    as: 'associate', open: ['BalanceRechargePoint'], before: ['উপার্জিত পয়েন্টস ক্যাশ করুন'], texts: {'Outlet Number': '50001', 'Enter Amount': '250'}, submit: 'SUBMIT',
    otp: 'cash_send_balance_two', request: 'fundTransfer', body: {earningToUser: '250', earningToUserOutlet: 1003}, moves: 'userSendtocashPoint 250', says: CHEERS,
  },
  'merchant points to a user\'s recharge points': {
    as: 'associate', open: ['BalanceRechargeMerchant'], before: ['রিচার্জ পয়েন্টস সেন্ড করুন'], texts: {'রিচার্জ পয়েন্টস মোবাইল নাম্বার': '01711111111', পরিমাণ: '20'},
    otp: 'merchant_send_balance', request: 'fundTransfer', body: {merchantToPointUserValue: '20', merchantToPointUserMobile: '01711111111'}, moves: 'merchantToPoint 20', says: CHEERS,
  },
  'the subscription fee': {
    as: 'associate', open: ['CouponBalanceSendForm'], texts: {'কাস্টমার মোবাইল নাম্বার লিখুন*': '+880 1711-111111'}, submit: 'SUBMIT', otp: 'subscription_fee_send',
    request: 'fundTransfer', body: {couponToCouponUserValue: '50', couponToCouponUserMobile: '01711111111'}, moves: 'couponToCouponUser 50',
    says: 'আপনার সাবসক্রিপশন ফি সফল ভাবে সেন্ড হয়েছে!..',
  },
  'a power card': {
    as: 'associate', open: ['SendPowerCard'], texts: {'Customer Account Mobile Number*': '01711111111'}, submit: 'SEND REQUEST', otp: 'send_power_card',
    request: 'sendPowerCard', body: {mobileNumber: '01711111111'}, moves: 'power card 1350', says: 'Send money Successfully!.. Refresh your balance page.. 😉',
  },
};

// Object.entries turns each row into a name and a form; the name fills %s in the title, which is
// why the callback ignores its first argument. Defaults for the optional fields are set in the
// destructuring, once for the whole table.
test.each(Object.entries(forms))(
  '%s',
  async (_, {as, open, before = [], texts, submit = SUBMIT, otp, asks = true, request, body, moves, says, after}) => {
    // Must come before openApp, so that the app starts with these figures. No amount in the table
    // is above 6000, and the case that moves all recharge points types exactly 6000, the whole
    // balance. Object.assign overwrites these four fields and leaves the other points of each
    // member as they were.
    sandbox.state.members.forEach(({points}) =>
      Object.assign(points, {balance: 6000, balancePayout: 6000, preRegBalance: 6000, balanceCoupon: 1350}),
    );
    await openApp(as, ...open);
    await press(...before);
    await type(texts);
    await press(submit);
    // Submitting alone must have sent exactly one SMS with the right purpose, or none for a form
    // without an OTP. Comparing the whole list also catches an SMS sent twice.
    expect(sandbox.state.sms.map(({purpose}) => purpose)).toEqual(otp ? [otp] : []);
    if (otp) {
      // A wrong code goes first: it has to be refused in words and must not let the request out.
      // No button is pressed after either code, as the form acts on the sixth digit by itself.
      await type({OTP: '000000'});
      expect([shown('OTP is not matched'), asked(request)]).toEqual([true, []]);
      await type({OTP: '123456'});
    }
    // Up to here nothing may have been sent, even with the right OTP; only YES releases the
    // request. For a row with asks set to false, the submit button or the code has already done
    // so, and the checks below apply at once.
    if (asks) {
      expect(asked(request)).toEqual([]);
      await press('YES');
    }
    // The list must have exactly one element, so a request that went out twice fails here even if
    // the ledger booked it once.
    expect(asked(request).map(seen => seen.body)).toEqual([expect.objectContaining(body)]);
    expect(ledger()).toEqual(moves ? [moves] : []);
    expect(shown(says)).toBe(true);
    // A string given to toMatch is looked for as a part, as the pattern is: 'Home' or Balance
    // anywhere in the route name will do, for instance CustomerBalanceEarning.
    expect(here()).toMatch(after ?? /Balance/);
    // An emptied form complains of nothing.
    expect(shown(/শুধু সংখ্যায় লিখুন/)).toBe(false);
  },
);

/**
 * Keys into the table above, letter for letter, since a name that is not there gives undefined and
 * the destructuring throws. The test below presses the default button and enters no OTP, so only
 * rows without a submit of their own fit in this list.
 */
const verified = [
  'voucher points to a bank account',
  "an associate's points to Qelm points",
  'all recharge points to voucher points',
  "merchant points to a user's recharge points",
];

test.each(verified)('%s, never without a verified profile', async form => {
  const {as, open, before = [], texts, request} = forms[form];
  // The second member is the one signed in as the associate. Both names refer to the sandbox's own
  // objects, so the assignments below change the server's state and not a copy.
  const [, {user, points}] = sandbox.state.members;
  // Taking the nominee away is what makes the profile incomplete.
  user.nominee = null;
  // Enough for the row that types 6000, so that the refusal comes from the profile and not from a
  // balance that is too low.
  points.preRegBalance = 6000;
  await openApp(as, ...open);
  await press(...before);
  await type(texts);
  await press(SUBMIT);
  // The profile is checked before anything leaves: neither an SMS nor the request may have gone
  // out when the message appears.
  expect([shown('আপনার প্রোফাইল ১০০% কমপ্লিট করুন'), sandbox.state.sms, asked(request)]).toEqual([true, [], []]);
});

/** Forms by the texts that stay, then what is typed on top and what the first failing check says; null where all pass. */
// prettier-ignore
const rules: [name: string, open: Parameters<typeof go>, rest: Record<string, string>, cases: [typed: Record<string, string>, says: string | null][]][] = [
  ['to bKash', ['EarningWithdrawFrombKashScreen'], {'বিকাশ নাম্বার লিখুন*': '01711000000'}, [
    [{'বিকাশ নাম্বার লিখুন*': '0171100000', 'পরিমান*': '500'}, 'আপনার বিকাশ নাম্বারটি সঠিক নয়।'],
    [{'বিকাশ নাম্বার লিখুন*': '017110000001', 'পরিমান*': '500'}, 'আপনার বিকাশ নাম্বারটি সঠিক নয়।'],
    [{'পরিমান*': '6000'}, 'অপর্যাপ্ত ব্যালেন্স।'],
    [{'পরিমান*': '249.99'}, 'সর্বনিম্ন 250 টাকা উত্তোলন করতে পারবেন।'],
    [{'পরিমান*': ''}, 'সর্বনিম্ন 250 টাকা উত্তোলন করতে পারবেন।'],
    [{'পরিমান*': '5990'}, 'আপনার একাউন্টে সর্বনিম্ন 10 টাকা থাকতে হবে।'],
    [{'পরিমান*': '1000'}, 'আপনার প্রোফাইল ১০০% কমপ্লিট করুন'],
  ]],
  ['to a bank', ['EarningWithdrawFromBankScreen'], bank, [
    [{'ব্যাংক নাম': 'ab'}, 'ব্যাংক নামটি সঠিক নয়।'],
    [{'একাউন্ট নাম্বার': '12345'}, 'একাউন্ট নাম্বারটি সঠিক নয়।'],
    [{'পরিমান*': ''}, 'উত্তোলনের পরিমাণ দিন।'],
    [{'পরিমান*': '999'}, 'সর্বনিম্ন 1000 টাকা উত্তোলন করতে হবে।'],
    [{'পরিমান*': '1000'}, 'আপনার প্রোফাইল ১০০% কমপ্লিট করুন'],
  ]],
  ['earning points to a user', move('earningToUser'), {'Mobile Number': '01722222222'}, [
    [{'Mobile Number': '01711111111', 'Enter Amount': '300'}, 'Why are you trying to your self!.👎'],
    [{'Enter Amount': '289'}, 'Minimum transfer amount 290 Taka.👎'],
    [{'Enter Amount': '5991'}, 'Not Valid!. Your Earning balance must have 10 Taka!👎'],
    [{'Enter Amount': '5990'}, null],
  ]],
  ['cash at an outlet', move('userSendtocashPoint'), {পরিমাণ: '10'}, [
    [{'আউটলেট নাম্বার': '123'}, 'আউটলেট নাম্বার টি সঠিক নয়!'],
    [{'আউটলেট নাম্বার': '1234'}, 'এই আউটলেটটি ক্যাশ পয়েন্ট এর অন্তর্ভুক্ত নয়।'],
    [{'আউটলেট নাম্বার': '50002'}, 'নিজের আউটলেট থেকে নিজে ক্যাশ করা যাবে না।'],
    [{'আউটলেট নাম্বার': '50001', পরিমাণ: '9'}, 'Minimum withdraw 10 TK.👎'],
    // A refused amount leaves the number as it was typed, so that the next look-up finds the same outlet.
    [{'আউটলেট নাম্বার': '50001', পরিমাণ: '6000'}, null],
  ]],
  ['voucher points to bKash', ['PayoutWithdrawFrombKashScreen'], {'বিকাশ নাম্বার লিখুন*': '01711000000'}, [
    [{'পরিমান*': '30000'}, 'অপর্যাপ্ত ব্যালেন্স।👎'],
    [{'পরিমান*': '25001'}, 'বিকাশের মাধ্যমে সর্বোচ্চ 25000 টাকা উত্তোলন করতে পারবেন।👎'],
    [{'পরিমান*': '249'}, 'সর্বনিম্ন 250 টাকা উত্তোলন করতে পারবেন।👎'],
    [{'পরিমান*': '1000'}, 'আপনার প্রোফাইল ১০০% কমপ্লিট করুন'],
  ]],
];

// All cases of a form run one after another on the same open screen, so their order counts. A case
// that passes sends an SMS, and a refused case expects none so far; hence a case with null can
// only stand last.
test.each(rules)('%s: what may be sent', async (_, open, rest, cases) => {
  // The amounts in the cases are measured against these two balances. With 6000, sending 5990 to a
  // user leaves 10 and passes while 5991 is refused; the bKash form already refuses 5990. With
  // 30000 voucher points, asking for all 30000 is refused for the balance, and 25001 for the upper
  // limit.
  Object.assign(sandbox.state.members[0].points, {balance: 6000, balancePayout: 30000});
  // Gives the outlet to the signed-in customer, whose id is 1001, so that the case with 50002
  // meets the rule against cashing at one's own outlet.
  sandbox.state.outlets.find(({shopNumber}) => shopNumber === '50002')!.uid = 1001;
  await openApp('customer', ...open);
  for (const [typed, says] of cases) {
    // What is typed for the case wins over the texts that stay, and those are typed anew each
    // time, so a bad number from one case does not spoil the next. A field named in neither keeps
    // what the case before left in it.
    await type({...rest, ...typed});
    // Two forms share the route CustomerBalanceEarning but not the button; only the one that sends
    // to a user has a mobile number among its texts.
    await press(open[0] === 'CustomerBalanceEarning' && 'Mobile Number' in rest ? 'TRANSFER' : SUBMIT);
    if (says) expect(screen.getByText(says)).toBeTruthy();
    // The message stands on both sides only to name the failing case in the output; the count is
    // what is checked.
    expect([says, sandbox.state.sms.length]).toEqual([says, says ? 0 : 1]);
  }
  // Even the cases that passed went no further than the SMS, as no code is typed here, so nothing
  // may be booked.
  expect(ledger()).toEqual([]);
});

test('what was typed for one way to be paid is gone when another is chosen', async () => {
  await openApp('associate', 'BalanceEarningToCashoutCashPointScreen');
  await press('নির্বাচন করুন', 'বিকাশ');
  await type({' বিকাশ নাম্বার': '01711000000'});
  // The chooser now carries the chosen name as its caption, so the first press opens it again and
  // the second picks the other way.
  await press('বিকাশ', 'নগদ');
  expect(screen.getByLabelText(' নগদ নাম্বার').props.value).toBe('');
});

test('a form shows what there is to spend at each return', async () => {
  await openApp('customer', 'EarningWithdrawFrombKashScreen');
  expect(shown('৳ 5,000')).toBe(true);
  // Changed behind the app's back, in the sandbox alone: the form can show 5,100 only if it asks
  // for the balance again on return, and not if it keeps the 5,000 from its first opening.
  sandbox.state.members[0].points.balance = 5100;
  await go('Contact');
  // Called directly and not through a helper, so it needs act for React to apply the updates
  // before settle waits for the rest.
  await act(async () => goBack());
  await settle();
  expect(shown('৳ 5,100')).toBe(true);
});

test("without the server's limits nothing goes on", async () => {
  await openApp('customer', 'EarningWithdrawFrombKashScreen');
  // Just one request fails. The limits are fetched on submitting, so the first press stops without
  // an SMS although 500 is a valid amount, and the second gets its limits and goes on with the
  // same text.
  sandbox.trouble('no JSON', 'ValidationResponseCheck', 1);
  await type({'বিকাশ নাম্বার লিখুন*': '01711000000', 'পরিমান*': '500'});
  await press(SUBMIT);
  expect([shown(/কিছুক্ষণ পর আবার চেষ্টা করুন/), sandbox.state.sms]).toEqual([true, []]);
  await press(SUBMIT);
  expect(sandbox.state.sms).toHaveLength(1);
});
