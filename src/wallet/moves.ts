/*
 * Describes, as data for `transfer`, how points move between a member's own balances, to another
 * user or to the owner of an outlet. A description names the balance that is spent, the fields to
 * type, the checks on them and the call that posts the move. Checks are pairs of a condition that
 * has to hold and the text for when it doesn't. Customers and associates partly share paths on the
 * server but differ in limits and wording, so many descriptions are built by spreading a common
 * part first and replacing keys after it.
 */
import {isCustomer, type UserRecord} from '../core/member/session';
import {ownerOf} from '../core/money/withdrawalParts';
import {readAmount} from '../core/money/amounts';
import {moveByDevice, moveByToken, openPocket} from '../core/money/points';
import {transfer, type Facts} from '../core/money/transfer';
import {CheckOutletShopNumber} from '../core/places/outlets';
import type {Checks} from '../core/ui/Form';
import {isMobile} from '../core/ui/mobileNumber';
import {toast} from '../core/ui/toast';

const amount = (label: string) => ({name: 'amount', label}) as const;
const receiver = {name: 'mobile', label: 'Mobile Number', kind: 'phone'} as const;
const english = {close: 'CLOSE', submit: 'TRANSFER'};
const question = {title: 'Fund Transfer', text: 'Are you sure want to transfer your fund?'};
const done = () => toast.done('Fund Transfer Successfully!..');
/**
 * `kind` becomes the last part of the path, so it has to keep the server's spelling. The names in
 * the body differ from path to path and aren't derived here.
 */
const send = (kind: string, user: UserRecord, body: object) => moveByToken(`/api/fundTransfer/${kind}`, user, body);

/**
 * Takes 290 or more out of a balance of at least 300, and more than 9 has to stay. With 300, an
 * amount of 290 leaves 10 and passes, while 291 leaves 9 and fails. `earningToUser` takes the
 * first pair out by its position, so the order matters.
 */
const earningRules = (least: string, {amount, balance}: Facts): Checks => [
  [balance >= 300, 'Not Valid!. Your Earning balance less then 300 Taka!👎'],
  [amount >= 290, least],
  [balance - amount > 9, 'Not Valid!. Your Earning balance must have 10 Taka!👎'],
];
/**
 * Unlike earnings, voucher points can be spent to the last one: 500 of 500 leaves 0 and passes,
 * 501 fails.
 */
const voucherRules = ({amount, balance}: Facts): Checks => [
  [balance > 0, 'Not Valid!. Your Payout balance is 0 Taka!👎'],
  [amount > 0, 'Amount is not Valid!.👎'],
  [balance - amount >= 0, 'Not Valid!. Your Transfer balance limit exceed!👎'],
];

/** From voucher points to another user, into the points that `kind` names. */
const voucherTo = (kind: 'payoutToCostingUser' | 'payoutToPayoutUser', title: string) =>
  transfer({
    title,
    from: 'balancePayout',
    fields: [receiver, amount('Enter Amount')],
    ...english,
    checks: ({mobile}, facts) => [[isMobile(mobile), 'Not Valid!. Mobile Number is Not Valid!'], ...voucherRules(facts)],
    otp: 'voucher_send_balance',
    question,
    // Both keys are built from `kind`: 'payoutToPayoutUser' gives payoutToPayoutUserValue and
    // payoutToPayoutUserMobile. The same word is the path, so the two can't drift apart.
    send: (typed, user) => send(kind, user, {[`${kind}Value`]: typed.amount, [`${kind}Mobile`]: typed.mobile}),
    done,
  });

/** What the customer's earning screen can open in its sheet. */
export const customerMoves = {
  earningToPayout: transfer({
    title: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান',
    from: 'balance',
    fields: [amount('পরিমাণ')],
    notes: ['2% চার্জ প্রযোজ্য*'],
    // The balance has to be larger than the amount, not equal to it: 99 of 100 passes, 100 of 100
    // doesn't.
    checks: (_, {amount, balance, user}) => [
      [balance > amount, 'অপর্যাপ্ত ব্যালেন্স।👎'],
      [amount >= 10 && isCustomer(user), 'সর্বনিম্ন 10 টাকা ভাউচারে নিয়ে যেতে পারবেন।👎'],
    ],
    question,
    send: (typed, user) => send('earningToPayout', user, {earningToPayout: typed.amount}),
    done,
  }),

  earningToCosting: transfer({
    title: 'Earning to Recharge Point',
    from: 'balance',
    fields: [amount('Enter Amount')],
    close: 'CLOSE',
    submit: 'MOVE FUND',
    checks: (_, facts) => earningRules('Minimum move amount 290 Taka.👎', facts),
    question,
    send: (typed, user) => send('earningToCosting', user, {earningToCosting: typed.amount}),
    done,
  }),

  payoutToCosting: transfer({
    title: 'Recharge Point to Voucher',
    from: 'preRegBalance',
    fields: [amount('Enter Amount')],
    notes: ['2% Bonus will be Deducted'],
    close: 'CLOSE',
    submit: 'MOVE FUND',
    checks: (_, facts) => voucherRules(facts),
    question,
    // `rechargeToVoucher` below posts the same body to the same path, so a change to either
    // belongs in both. The associates' move of that name in `businessMoves` is spread from this
    // one and follows by itself.
    send: (typed, user) => send('payoutToCosting', user, {payoutToCosting: typed.amount}),
    done,
  }),

  earningToUser: transfer({
    title: 'Earning to Nearest User',
    from: 'balance',
    fields: [receiver, amount('Enter Amount')],
    ...english,
    // Takes the first earning rule off the list so that the test for one's own number can stand
    // between it and the others. A rule put in front of `earningRules` would land in the place of
    // `enough`.
    checks({mobile}, facts) {
      const [enough, ...rest] = earningRules('Minimum transfer amount 290 Taka.👎', facts);
      return [
        [isMobile(mobile), 'Not Valid!. Mobile Number is not valid!👎'],
        enough,
        [mobile !== facts.user.number, 'Why are you trying to your self!.👎'],
        ...rest,
      ];
    },
    otp: 'earning_send_balance',
    question,
    send: (typed, user) => send('earningToUser', user, {earningToUser: typed.amount, earningToUserMobile: typed.mobile}),
    done,
  }),

  userSendtocashPoint: transfer({
    title: 'উপার্জিত পয়েন্টস ক্যাশ করুন',
    from: 'balance',
    fields: [{name: 'outlet', label: 'আউটলেট নাম্বার', kind: 'digits'}, amount('পরিমাণ')],
    // Looks up whose outlet the typed number is, with a text of its own for each way that it can
    // fail. What it finds reaches `send` as the third argument.
    find: ({outlet}, user) =>
      ownerOf(outlet, user, {
        wrong: 'আউটলেট নাম্বার টি সঠিক নয়!',
        unable: 'এই আউটলেটটি ক্যাশ পয়েন্ট এর অন্তর্ভুক্ত নয়।',
        own: 'নিজের আউটলেট থেকে নিজে ক্যাশ করা যাবে না।',
      }),
    // Here the whole balance may go, as `>=` lets 10 of 10 pass.
    checks: (_, {amount, balance, user}) => [
      [balance >= amount, 'Insufficient Balance!👎'],
      [amount >= 10, 'Minimum withdraw 10 TK.👎'],
      [isCustomer(user), 'Only Customer User Can Withdraw.👎'],
    ],
    otp: 'cash_send_balance',
    question,
    // The body carries the owner that `find` came back with, not the outlet number that was typed.
    // Its keys start with earningToUser although the path is another.
    send: (typed, user, owner) => send('userSendtocashPoint', user, {earningToUser: typed.amount, earningToUserOutlet: owner}),
    done,
  }),

  payoutToCostingUser: voucherTo('payoutToCostingUser', 'Voucher to Recharge Point User'),
  payoutToPayoutUser: voucherTo('payoutToPayoutUser', 'Voucher to User'),
};

/** An associate's moves, within the server's limits; larger ones need a verified profile. */
const associateMove = {
  from: 'balance',
  fields: [amount('পরিমাণ')],
  // Limits and messages are read by position, and the messages don't stand in the order of the
  // checks. What is left has to be more than `kept`: if that were 10 and `least` 100, a balance of
  // 110 would fail for an amount of 100 and 111 would pass.
  checks: (_: unknown, {amount, balance, limit: [least, kept], message: [tooLittleLeft, tooLittle, tooPoor]}: Facts): Checks => [
    [balance > amount, tooPoor],
    [amount >= least, tooLittle],
    [balance - amount > kept, tooLittleLeft],
  ],
  // True from the third limit upwards. It is written as a negation because a comparison with a
  // missing limit is false: without that limit the answer is true, the strict side, where `amount
  // >= leastVerified` would give false.
  gate: ({amount, limit: [, , leastVerified]}: Facts) => !(amount < leastVerified),
  refusal: (message: string) => `Wrong, ${message}`,
  next: () => openPocket('balance'),
} as const;

/**
 * `limits` names the set whose numbers and texts the shared checks read as `limit` and `message`.
 * A set for these checks needs its parts in the order that `associateMove` takes them apart.
 */
export const associateToVoucher = transfer({
  ...associateMove,
  title: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান',
  limits: 'earning_move_voucher',
  notes: ['2% চার্জ প্রযোজ্য*'],
  send: (typed, user) => send('earningToPayout', user, {earningToPayout: typed.amount}),
  done: () => toast.done('উপার্জিত পয়েন্টস ভাউচারে ব্যালেন্স ট্রান্সফার সফল হয়েছে।', {title: 'ব্যালেন্স ট্রান্সফার'}),
});

export const associateToQelm = transfer({
  ...associateMove,
  title: 'উপার্জিত পয়েন্টস QELM ভাউচারে নিয়ে যান',
  limits: 'earning_move_qelm_voucher',
  // This path lies outside /api/fundTransfer, so it goes by `moveByDevice` and not by the local
  // `send`. The amount still travels under the key earningToPayout.
  send: (typed, user) => moveByDevice('qelmapi/earningToQelmBalance?EarningToQelm=1', user, {earningToPayout: typed.amount}, 'token'),
  // An answer without a message would otherwise show the word undefined after the comma.
  done: (_, {message}) => toast.done(`Success, ${message ?? ''}`, {title: 'ব্যালেন্স ট্রান্সফার'}),
});

/** The way that everybody has from the page of their recharge points. */
export const rechargeToVoucher = transfer({
  title: 'রিচার্জ পয়েন্টস ভাউচারে নিয়ে যান',
  from: 'preRegBalance',
  fields: [amount('পরিমাণ')],
  notes: ['2.4% চার্জ প্রযোজ্য*'],
  checks: (_, {amount, balance}) => [
    [amount > 0, 'টাকার পরিমান দিন👎'],
    [balance >= amount, 'অপর্যাপ্ত ব্যালেন্স👎'],
  ],
  // Holds for any amount, where an associate's gate depends on the third limit.
  gate: () => true,
  send: (typed, user) => send('payoutToCosting', user, {payoutToCosting: typed.amount}),
  done,
});

/**
 * The spread of `english` has to come first, since `submit` replaces the label that it brings. A
 * move that spreads `business` can replace the label once more, as `earningToCash` does.
 */
const business = {
  ...english,
  submit: 'MOVE FUND',
  question,
  refusal: (message: string) => `Wrong, ${message}`,
  done: () => toast.done('Cheers Success!, Fund Transfer Successfully!..', {title: 'Successful'}),
} as const;
/**
 * Leaves the conditions as they are and only puts the prefix before the texts: 'Insufficient
 * Balance.👎' becomes 'Wrong Input, Insufficient Balance.👎'.
 */
const wrongInput = (checks: Checks): Checks => checks.map(([passes, text]) => [passes, `Wrong Input, ${text}`]);

/** What an associate's page of recharge points can open in its sheet. */
export const businessMoves = {
  rechargeToVoucher: {
    ...customerMoves.payoutToCosting,
    // This entry is spread from a finished transfer and doesn't pass through `transfer` again, so
    // the parameters need their types written out. The rules equal the customer's; only the texts
    // get the prefix.
    checks: (_: unknown, facts: Facts) => wrongInput(voucherRules(facts)),
    refusal: business.refusal,
    done: business.done,
  },

  earningToVoucher: transfer({
    ...business,
    title: 'Move Earning to Voucher',
    from: 'balance',
    fields: [amount('Enter Amount')],
    notes: ['2% Charge Applicable*'],
    // With a balance of 260, moving 250 leaves 10 and passes; with 259 it leaves 9 and fails the
    // last pair.
    checks: (_, {amount, balance}) =>
      wrongInput([
        [balance > amount, 'Insufficient Balance.👎'],
        [amount >= 250, 'Minimum move amount 250 Taka.👎'],
        [balance - amount > 9, 'Your Earning balance must have 10 Taka!👎'],
      ]),
    send: (typed, user) => send('earningToPayout', user, {earningToPayout: typed.amount}),
  }),

  earningToCash: transfer({
    ...business,
    title: 'Cash Point Withdraw Balance',
    from: 'balance',
    fields: [{name: 'outlet', label: 'Outlet Number', kind: 'digits'}, amount('Enter Amount')],
    submit: 'SUBMIT',
    find({outlet}, user) {
      const wrong = 'Outlet Number is not valid!';
      // Whether the outlet pays cash is for the server to say.
      return ownerOf(outlet, user, {wrong, unable: wrong, own: 'Why try to your own outlet number? '}, CheckOutletShopNumber);
    },
    // No remainder is asked for, so 250 of 250 passes. The least amount is 250, against 10 for a
    // customer.
    checks: (_, {amount, balance}) => [
      [balance >= amount, 'Insufficient Balance!👎'],
      [amount >= 250, 'Minimum withdraw 250 TK.👎'],
    ],
    otp: 'cash_send_balance_two',
    // The same path and body as the customer's `userSendtocashPoint`; what differs is the name
    // under `otp`, the least amount and the lookup of the outlet.
    send: (typed, user, owner) => send('userSendtocashPoint', user, {earningToUser: typed.amount, earningToUserOutlet: owner}),
  }),
};

/** Merchant points become the recharge points of whoever has the number. */
export const merchantToPoint = transfer({
  title: 'রিচার্জ পয়েন্টস সেন্ড করুন',
  intro: '(সেন্ড রিচার্জ পয়েন্ট একাউন্ট)',
  from: 'balanceMerchant',
  fields: [{name: 'mobile', label: 'রিচার্জ পয়েন্টস মোবাইল নাম্বার', kind: 'phone'}, amount('পরিমাণ')],
  // What is typed may have two decimals, and 2 % of it has two more.
  notes: typed => [`( ${Number(((readAmount(typed.amount) ?? 0) * 1.02).toFixed(4))} টাকা ) চার্জ প্রজোয্য (2%)`],
  limits: 'recharge_merchant_to_point_send',
  // The four messages stand in the reverse order of the four limits: the first limit, `digits`,
  // goes with the last message. The bounds differ too: the balance has to be above `floor`, while
  // what is left may equal `kept`, which `associateMove` doesn't allow.
  checks: ({mobile}, {amount, balance, limit: [digits, floor, least, kept], message: [tooLittleLeft, tooLittle, tooPoor, wrongNumber]}) => [
    [isMobile(mobile) && mobile.length >= digits, wrongNumber],
    [balance > floor, tooPoor],
    [amount >= least, tooLittle],
    [balance - amount >= kept, tooLittleLeft],
  ],
  gate: () => true,
  otp: 'merchant_send_balance',
  question,
  send: (typed, user) => send('merchantToPoint', user, {merchantToPointUserValue: typed.amount, merchantToPointUserMobile: typed.mobile}),
  done: business.done,
});
