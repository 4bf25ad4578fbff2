/*
 * Answers requests about a member's points: it moves them between pockets and members, takes
 * withdrawals and lists what has happened. Transfers and withdrawals build an order that move
 * books on the shared state, and a refused move becomes a message about the balance. A withdrawal
 * also leaves a row in state.wallet, where the lists of withdrawals find it. Pocket histories
 * aren't stored: they're worked out backwards from the present balance and the ledger, so points
 * that change without a movement shift the older balances shown. Limits and filters compare the
 * ledger's raw kinds, so these are turned into readable text last.
 */
import {done, memberOf, refused, spending, withDeviceCode, withToken, type Answers, type Ask} from './answers';
import type {Member, Pocket} from './demoMembers';
import {cashPoints} from './outlets';
import {hoursAgo, memberById, pageOf, SHORT, stamp} from './records';
import {move, type Movement, type State} from './state';

/**
 * The open record at the end lets a row carry further fields of the form, such as the bank's,
 * whose types nobody checks. The charge is part of the amount, not on top of it.
 */
export type Withdrawal = {
  id: number;
  uid: number;
  from: Pocket;
  channel: string;
  amount: number;
  charge: number;
  receiver: string;
  status: number;
  msg: string;
  at: string;
  /** Who pays it, once somebody has taken it, and the receipt that shows it. */
  agent?: number;
  /**
   * In the seeded rows it comes with status 4, while an agent is there from status 3 on.
   */
  image?: string;
} & Record<string, unknown>;

/**
 * Days before now, so the seeded dates move along with the clock.
 */
const ago = (days: number) => hoursAgo(24 * days);

/** What a withdrawal costs, as the forms say. */
const chargeOf = (from: Pocket, channel: string, amount: number) =>
  amount * (from === 'balancePayout' ? 0.015 : channel === 'Bank' ? 0.03 : 0.02);

/**
 * Gives each member the same 102 withdrawals: 45, 7 and 24 by channel from balance, and 4, 0 and
 * 22 from balancePayout. The empty list for Nagad shows what a history without rows looks like.
 * Members must already be known, as gate and rows are made from their ids.
 */
export const seedWallet = (members: readonly {id: number}[]) => ({
  /** 0: the leadership video is still to be watched; 1: withdrawals are open; 2: the course comes first. */
  gate: Object.fromEntries(members.map(({id}) => [id, 0])) as Record<number, number>,
  withdrawals: members.flatMap(({id: uid}) =>
    (['balance', 'balancePayout'] as const).flatMap((from, pocket) =>
      ['bKash', 'Nagad', 'Bank'].flatMap((channel, kind) =>
        Array.from(
          {
            length: [
              [45, 7, 24],
              [4, 0, 22],
            ][pocket][kind],
          },
          (_, row): Withdrawal => {
            // Grows with the row, from 300 to 2500 in the longest list of 45, so neighbouring rows
            // can be told apart.
            const amount = 300 + row * 50;
            // Each list has a block of 100 ids, so none may grow beyond 100 rows. The first Bank
            // row from balancePayout gets 300 + 200 + 1 = 501. Ids repeat from member to member,
            // so a seeded row is identified by its uid and id together.
            const id = pocket * 300 + kind * 100 + row + 1;
            // Just bank withdrawals from balance go through an agent, so they alone reach the
            // statuses 3 and 4.
            const byAgent = from === 'balance' && channel === 'Bank';
            // Runs through the statuses in turn, so each page shows a mixture. Row 4 of the
            // agents' list has status 4 and id 205, which brings both an agent and the picture
            // slip-205.jpg; row 3 has an agent but no picture yet.
            const status = row % (byAgent ? 5 : 3);
            return {
              id,
              uid,
              from,
              channel,
              amount,
              charge: chargeOf(from, channel, amount),
              receiver: '01711000000',
              bankName: 'City Bank',
              branchName: 'Gulshan',
              accountName: 'Demo',
              accountNumber: '1234567890',
              status,
              msg: row % 3 === 2 ? 'একাউন্ট নাম্বার সঠিক নয়' : '',
              at: ago(50 - row),
              // Nobody serves themselves.
              ...(status > 2 && {agent: uid === 1003 ? 1002 : 1003}),
              ...(status === 4 && {image: `slip-${id}.jpg`}),
            };
          },
        ),
      ),
    ),
  ),
  /** Subscription fees as associates have reported them. */
  fees: [] as {number: string; amount: string}[],
  topups: [] as Record<string, unknown>[],
});

// prettier-ignore
const limits: Record<string, {amount: number[]; message: string[]}> = {
  ...Object.fromEntries(
    [['bkash', 'বিকাশ'], ['nagad', 'নগদ']].map(([key, name]) => [
      `earning_withdraw_${key}`,
      {
        amount: [25000, 250, 10, 999],
        message: [
          'আপনার একাউন্টে সর্বনিম্ন 10 টাকা থাকতে হবে।', 'সর্বনিম্ন 250 টাকা উত্তোলন করতে পারবেন।', 'সর্বোচ্চ 25000 টাকা উত্তোলন করতে পারবেন।',
          'অপর্যাপ্ত ব্যালেন্স।', `আপনার ${name} নাম্বারটি সঠিক নয়।`,
        ],
      },
    ]),
  ),
  earning_withdraw_bank: {
    amount: [10, 1000],
    message: [
      'সর্বনিম্ন 1000 টাকা উত্তোলন করতে হবে।', 'আপনার একাউন্টে সর্বনিম্ন 10 টাকা থাকতে হবে।', 'অপর্যাপ্ত ব্যালেন্স।', 'উত্তোলনের পরিমাণ দিন।',
      'একাউন্ট নাম্বারটি সঠিক নয়।', 'একাউন্ট নামটি সঠিক নয়।', 'ব্রাঞ্চ নামটি সঠিক নয়।', 'ব্যাংক নামটি সঠিক নয়।',
    ],
  },
  // The forms' notes name these.
  ...Object.fromEntries(
    ['cashpoint_agent_withdraw_bank', 'drive_agent_withdraw_bank'].map(key => [
      key,
      {
        amount: [3, 3, 3, 6, 1000, 10],
        message: [
          'আপনার একাউন্টে সর্বনিম্ন 10 টাকা থাকতে হবে।', 'সর্বনিম্ন 1000 টাকা উত্তোলন করতে হবে।', 'অপর্যাপ্ত ব্যালেন্স।', 'একাউন্ট নাম্বারটি সঠিক নয়।',
          'একাউন্ট নামটি সঠিক নয়।', 'ব্রাঞ্চ নামটি সঠিক নয়।', 'ব্যাংক নামটি সঠিক নয়।',
        ],
      },
    ]),
  ),
  voucher_manual_send: {
    amount: [99, 10],
    message: [
      'পেমেন্টের স্ক্রিনশট দিন।', 'ট্রানজেকশন আইডি ১০ অক্ষরের হতে হবে।', '৯৯ টাকার বেশি পরিমাণ লিখুন।', 'ট্রানজেকশন আইডি লিখুন।', 'প্রেরকের নাম্বারটি সঠিক নয়।',
      'সকল তথ্য দিন।',
    ],
  },
  ...Object.fromEntries(
    ['earning_move_voucher', 'earning_move_qelm_voucher'].map(key => [
      key,
      {amount: [10, 10, 1000], message: ['আপনার একাউন্টে সর্বনিম্ন 10 টাকা থাকতে হবে।', 'সর্বনিম্ন 10 টাকা নিয়ে যেতে পারবেন।', 'অপর্যাপ্ত ব্যালেন্স।']},
    ]),
  ),
  ...Object.fromEntries(
    ['voucher_request_bank', 'recharge_point_request_bank', 'recharge_merchant_request_bank'].map(key => [
      key,
      {
        amount: [8, 99],
        message: [
          'রিটার্ন এন্ড রিফান্ড পলিসি তে সম্মতি দিন।', 'ব্যাংক স্লিপের ছবি দিন।', 'সর্বনিম্ন 100 টাকার পয়েন্টস কিনতে পারবেন।', 'আপনার ব্যাংক একাউন্ট নাম্বারটি সঠিক নয়।',
          'আপনার ব্যাংক একাউন্টের নাম লিখুন।', 'ব্রাঞ্চ নাম লিখুন।', 'দয়া করে লগইন করুন।',
        ],
      },
    ]),
  ),
  recharge_merchant_to_point_send: {
    amount: [11, 10, 20, 10],
    message: ['আপনার একাউন্টে সর্বনিম্ন 10 টাকা থাকতে হবে।', 'সর্বনিম্ন 20 টাকা সেন্ড করতে পারবেন।', 'অপর্যাপ্ত মার্চেন্ট পয়েন্টস।', 'মোবাইল নাম্বারটি সঠিক নয়।'],
  },
};

/**
 * What a caller decides about a movement. Without a `to` the points leave the pocket and reach no
 * other.
 */
type Order = Omit<Movement, 'id' | 'at'>;

/** Moves points as the second API server does, and answers with what is left. */
function moved(state: State, {points}: Member, order: Order) {
  // Nothing may be answered as done before move has agreed. The balances are read after it, from
  // the member's own points, so they show what is left only if move changes that same object.
  if (!move(state, order)) return {code: 400, message: SHORT};
  return {code: 200, message: 'Successfull', balance: points.balance, balancePayout: points.balancePayout};
}

/**
 * Shared by the transfers, the power card and the check of a number, so they refuse an unknown
 * number in the same words.
 */
const NOBODY = 'এই নাম্বারে কোনো একাউন্ট নেই';
/**
 * Compares the text exactly: a number with a country code or a space finds nobody.
 */
const byNumber = ({members}: State, number: string) => members.find(({user}) => user.number === number);

/** How often a customer can get the subscription fee. */
const MOST_FEES = 2;
/**
 * Counts fees received, whoever sent them. A power card goes to the same pocket under another kind
 * and so doesn't count.
 */
const feesOf = ({movements}: State, {user}: Member) =>
  movements.filter(({kind, to}) => kind === 'couponToCouponUser' && to?.[0] === user.id).length;

/** Where the points of each kind of transfer come from and go to. */
const transfers: Record<string, (uid: number, body: Ask['body'], state: State) => Omit<Order, 'kind'> | string> = {
  // In these three both pockets belong to the sender, and the amount comes in a field with the
  // transfer's own name.
  earningToCosting: (uid, body) => ({from: [uid, 'balance'], to: [uid, 'preRegBalance'], amount: Number(body.earningToCosting)}),
  earningToPayout: (uid, body) => ({from: [uid, 'balance'], to: [uid, 'balancePayout'], amount: Number(body.earningToPayout)}),
  // Takes from preRegBalance and adds to balancePayout, the direction that its text in told gives
  // as well. The key alone suggests the opposite.
  payoutToCosting: (uid, body) => ({from: [uid, 'preRegBalance'], to: [uid, 'balancePayout'], amount: Number(body.payoutToCosting)}),
  earningToUser: toUser('balance', 'balance', 'earningToUser', 'earningToUserMobile'),
  payoutToCostingUser: toUser('balancePayout', 'preRegBalance', 'payoutToCostingUserValue', 'payoutToCostingUserMobile'),
  payoutToPayoutUser: toUser('balancePayout', 'balancePayout', 'payoutToPayoutUserValue', 'payoutToPayoutUserMobile'),
  merchantToPoint: toUser('balanceMerchant', 'preRegBalance', 'merchantToPointUserValue', 'merchantToPointUserMobile'),
  // The limit is checked before an order exists. With two fees received, 2 >= 2 refuses the third.
  // An unknown number passes this check, and toUser then refuses it.
  couponToCouponUser(uid, body, state) {
    const receiver = byNumber(state, body.couponToCouponUserMobile);
    if (receiver && feesOf(state, receiver) >= MOST_FEES) return 'সর্বোচ্চ ২ বার পাঠাতে পারবেন';
    return toUser('balanceCoupon', 'balanceCoupon', 'couponToCouponUserValue', 'couponToCouponUserMobile')(uid, body, state);
  },
  // The outlet is named by its owner's uid and has to be in the present list of cash points. The
  // amount is in earningToUser, the field that the transfer to a member uses too.
  userSendtocashPoint: (uid, body, state) =>
    cashPoints(state).some(point => point.uid === Number(body.earningToUserOutlet))
      ? {from: [uid, 'balance'], ...toOwner(state, Number(body.earningToUserOutlet)), amount: Number(body.earningToUser)}
      : 'ক্যাশ পয়েন্ট পাওয়া যায়নি',
};

/** Most outlets belong to nobody here, and what is sent to them is gone. */
const toOwner = (state: State, uid: number): Partial<Order> => (memberById(state, uid) ? {to: [uid, 'balanceShopping']} : {});

/**
 * Makes a transfer to the member with a given number; `amount` and `mobile` are names of body
 * fields, not values. It has to stay a function declaration: transfers calls it while the module
 * loads, before this line is reached, and a const would throw there.
 */
function toUser(from: Pocket, to: Pocket, amount: string, mobile: string): (typeof transfers)[string] {
  return (uid, body, state) => {
    const receiver = byNumber(state, body[mobile]);
    // Sending to oneself is refused only within one pocket. From balancePayout to one's own
    // preRegBalance, for example, is a real movement and goes through.
    if (!receiver) return NOBODY;
    // The history would tell of points that never left.
    if (receiver.user.id === uid && from === to) return 'নিজের নাম্বারে পাঠানো যাবে না';
    return {from: [uid, from], to: [receiver.user.id, to], amount: Number(body[amount])};
  };
}

/** Takes a withdrawal: the points go at once, the money follows later. */
function withdraw(state: State, member: Member, channel: string, body: Ask['body'], from: Pocket = 'balance') {
  // The charge isn't taken from the pocket separately. For 1000 to a bank from balance, 1000
  // points go, the charge is 30 and the lists show 970 to be received.
  const uid = member.user.id;
  // The forms for phone channels and for banks name the amount differently, and the first one
  // present counts.
  const amount = Number(body.bKashamount ?? body.bankAmount);
  // Points are moved before the row is written, so a refused withdrawal leaves no trace in the
  // list. The kind, such as 'Bank withdraw', must match its key in told.
  const answer = moved(state, member, {from: [uid, from], amount, kind: `${channel} withdraw`});
  if (answer.code !== 200) return answer;
  // Continues after the highest id of all members, so new ids are unique: after the seeded 522
  // comes 523. The list must not be empty, since Math.max of nothing is -Infinity.
  const id = Math.max(...state.wallet.withdrawals.map(row => row.id)) + 1;
  // The body is spread first, so the values worked out here win over fields of the same name that
  // the request brings. Its other fields stay on the row, where fullRow looks for the bank
  // details.
  state.wallet.withdrawals.push({
    ...body,
    rt: undefined,
    id,
    uid,
    from,
    channel,
    amount,
    charge: chargeOf(from, channel, amount),
    receiver: String(body.bKashNumber ?? ''),
    status: 0,
    msg: '',
    at: new Date().toISOString(),
  });
  // Adds the number to the answer of the move, which already holds the balances after it.
  return {...answer, trxId: `W${id}`};
}

/** The second API server's withdrawals, by where the money goes and where the points come from. */
// prettier-ignore
const withdrawing: Answers = Object.fromEntries(
  [['bKash', 'bKash'], ['nagad', 'Nagad'], ['bank', 'Bank']].flatMap(([way, channel]) =>
    ([['Earning', 'balance'], ['Payout', 'balancePayout']] as const).map(([name, from]) => [
      `POST /api/withdraw/${way}WithdrawFrom${name}`,
      spending(({state, body}, member) => withdraw(state, member, channel, body, from)),
    ]),
  ),
);

/**
 * The uid may come as text from a query, hence the conversion. Filtering comes before paging, so
 * `last` refers to a row of this same list.
 */
const withdrawalsOf = (state: State, uid: unknown, channel: string, last: unknown, from: Pocket = 'balance') =>
  pageOf(
    state.wallet.withdrawals.filter(row => row.uid === Number(uid) && row.channel === channel && row.from === from),
    last,
  );

/**
 * Finds the pocket for the tableName that a history request sends.
 */
const pockets: Record<string, Pocket> = {
  accounts_earning: 'balance',
  accounts_voucher: 'balancePayout',
  accounts_qelm: 'qelm',
  accounts_recharge_point: 'preRegBalance',
  accounts_recharge_merchant: 'balanceMerchant',
  accounts_subs_fee: 'balanceCoupon',
};

/** What has moved in a member's pocket: the ledger's rows, and before them 30 days of small income. */
function movements(state: State, {user, points}: Member, pocket: Pocket) {
  // Owner and pocket must both match. A transfer between a member's own pockets therefore appears
  // in two histories, as a loss in one and a gain in the other.
  const mine = (place?: [number, Pocket]) => place?.[0] === user.id && place[1] === pocket;
  // Relies on the ledger being in order of time, oldest first. Adding 100 keeps these ids clear of
  // the invented rows, which use 1 to 30.
  const recent = state.movements
    .filter(({from, to}) => mine(from) || mine(to))
    .map(({id, from, amount, kind, at}) => ({id: id + 100, change: mine(from) ? -amount : amount, kind, at}));
  // Starts at today's balance and is taken back row by row further down.
  let balance = points[pocket];
  // No balance was ever below 0.
  const income = Math.min(25, Math.floor((balance - recent.reduce((sum, {change}) => sum + change, 0)) / 30));
  // The income is what the pocket held before the ledger's first row, spread over 30 days and at
  // most 25 a day. With 400 now and recent changes of -200, it held 600, so each day brings 20 and
  // the history begins at 0. Below 30 points there's less than one a day, and these rows are left
  // out.
  const early = Array.from({length: income > 0 ? 30 : 0}, (_, row) => ({
    id: row + 1,
    change: income,
    kind: 'রেফার কমিশন',
    at: ago(31 - row),
  }));
  // Goes from the newest row to the oldest, and must, because each row's `old` is the next one's
  // `new`. With 400 now and a change of -200, the row reads old 600, new 400. The amount loses its
  // sign, so the direction shows only in these two.
  return [...early, ...recent].reverse().map(({id, change, kind, at}) => {
    const after = balance;
    balance -= change;
    return {id, description: kind, amount: Math.abs(change), username: user.userName, number: user.number, old: balance, new: after, at};
  });
}

/** What members read of the ledger's own words. */
const told: Record<string, string> = {
  earningToPayout: 'উপার্জিত পয়েন্টস থেকে ভাউচার পয়েন্টস',
  earningToCosting: 'উপার্জিত পয়েন্টস থেকে রিচার্জ পয়েন্টস',
  earningToQelm: 'উপার্জিত পয়েন্টস থেকে QELM ভাউচার পয়েন্টস',
  earningToUser: 'উপার্জিত পয়েন্টস সেন্ড',
  payoutToCosting: 'রিচার্জ পয়েন্টস থেকে ভাউচার পয়েন্টস',
  payoutToCostingUser: 'রিচার্জ পয়েন্টস সেন্ড',
  payoutToPayoutUser: 'ভাউচার পয়েন্টস সেন্ড',
  merchantToPoint: 'মার্চেন্ট পয়েন্টস সেন্ড',
  couponToCouponUser: 'সাবসক্রিপশন ফি সেন্ড',
  userSendtocashPoint: 'ক্যাশ পয়েন্টে উত্তোলন',
  'bKash withdraw': 'বিকাশে উত্তোলন',
  'Nagad withdraw': 'নগদে উত্তোলন',
  'Bank withdraw': 'ব্যাংকে উত্তোলন',
  'power card': 'পাওয়ার কার্ড সেন্ড',
  'gateway purchase': 'পয়েন্টস ক্রয়',
};

/**
 * Gives the date under both names that the two servers use; each row function then blanks the one
 * it doesn't want.
 */
const when = (at: string) => {
  const {date, time} = stamp(at);
  return {date, dateF: date, time};
};
/**
 * Kinds without an entry in told, such as the invented income, are already readable and stay as
 * they are. `dateF` is set to undefined after the spread, so JSON leaves it out.
 */
const mainRow = ({old, new: after, at, description, ...row}: ReturnType<typeof movements>[number]) => ({
  ...row,
  description: told[description] ?? description,
  old_bl: old,
  new_bl: after,
  ...when(at),
  dateF: undefined,
});
/**
 * The second server's spelling of the same row: oldBl and newBl, with dateF in place of date.
 */
const secondRow = ({old, new: after, at, description, ...row}: ReturnType<typeof movements>[number]) => ({
  ...row,
  description: told[description] ?? description,
  oldBl: old,
  newBl: after,
  ...when(at),
  date: undefined,
});

/** The kinds of movements that the second API server lists. */
const kinds: Record<string, Pocket> = {
  payout: 'balancePayout',
  rechargepoint: 'preRegBalance',
  rechargepoint_merchant: 'balanceMerchant',
  powercard: 'balanceCoupon',
  bnagenttrx: 'balanceSecondary',
};

/** Those at cash points: what a member has cashed out there or, as one, has given to customers; and what customers have cashed out at the member's. */
const atCashPoints: Partial<Record<string, [pocket: Pocket, kind: string, gives: boolean][]>> = {
  cashpoint: [
    ['balance', 'userSendtocashPoint', true],
    ['balancePayout', 'ভাউচার পয়েন্টস সেন্ড', true],
  ],
  cashpointcash: [['balanceShopping', 'userSendtocashPoint', false]],
};

/**
 * The link comes as long as the gate isn't 1, so for 0 and 2 alike.
 */
const video = ({state}: Ask, {user}: Member) => {
  const watchstatus = state.wallet.gate[user.id];
  const link = {id: 7, link: 'leadership', title: 'লিডারশিপ ভিডিও', videolength: 5, linktype: 'youtube'};
  return {watchstatus, leadership_verify_status: 1, ...(watchstatus !== 1 && {link})};
};

/** Who pays it. */
const agentOf = (state: State, {agent, image}: Withdrawal) => {
  // Without an agent this gives undefined, and spreading that into a row adds nothing.
  const user = agent && memberById(state, agent)?.user;
  return user && {username: user.userName, number: user.number, image};
};
// prettier-ignore
const fullRow = (state: State) => (row: Withdrawal) => ({
  id: row.id, amount: row.amount, charge: row.charge, rec_amount: row.amount - row.charge, receiver: row.receiver, bank_name: row.bankName,
  account_name: row.accountName, account_number: row.accountNumber, branch_name: row.branchName, status: row.status, msg: row.msg, ...when(row.at),
  ...agentOf(state, row),
});

/** Earning points: transfers, withdrawals, what they need to be allowed, and the histories of all points. */
export const wallet: Answers = {
  'GET validation/ValidationResponseCheck': ({query}) => (limits[query.type] ? done(limits[query.type]) : refused('')),

  'POST /api/fundTransfer/:kind': spending(({state, params, body}, member) => {
    // A transfer gives either an order or the text of a refusal, and an unknown kind ends as a
    // refusal too. The kind is added here, so the ledger holds exactly the key that feesOf, told
    // and atCashPoints look for.
    const order = transfers[params.kind]?.(member.user.id, body, state) ?? 'Unknown transfer';
    return typeof order === 'string' ? {code: 400, message: order} : moved(state, member, {...order, kind: params.kind});
  }),
  'POST qelmapi/earningToQelmBalance': withDeviceCode(({state, body}, {user}) => {
    // The amount arrives as earningToPayout, though the points go to the qelm pocket.
    const order: Order = {from: [user.id, 'balance'], to: [user.id, 'qelm'], amount: Number(body.earningToPayout), kind: 'earningToQelm'};
    return move(state, order) ? done() : refused(SHORT);
  }),

  ...withdrawing,
  'POST cashpointpost?UserEarningBalanceWithdrawFromBank': withDeviceCode(({state, body}, member) => {
    // Same withdrawal as the second server's, from the default pocket balance, but its code is
    // turned into this server's kind of answer and the balances are dropped.
    const {code, message} = withdraw(state, member, 'Bank', body);
    return code === 200 ? done() : refused(message);
  }),
  'POST /api/topup/:way': spending(({state, body, params}) => {
    // A transaction id is accepted once, whichever way or member it came from. The report is just
    // kept: no points move here.
    if (state.wallet.topups.some(({trnxId}) => trnxId === body.trnxId)) return {code: 400, message: 'This transaction was sent before'};
    state.wallet.topups.push({...body, way: params.way});
    return {code: 200, message: 'Successfull'};
  }),

  'GET url/leadershipvideo': withToken(video),
  'GET url/completeleadershipvideo': withToken((ask, member) => {
    // Opened before the answer is built, so that already says 1 and has no link.
    ask.state.wallet.gate[member.user.id] = 1;
    return video(ask, member);
  }),

  'POST /api/withdrawHistory': ({state, body}) =>
    withdrawalsOf(state, body.userId, body.fetchType, body.fetchId).map(row => ({
      ...row,
      recAmount: row.amount - row.charge,
      ...when(row.at),
    })),
  'GET cashpoint?CashpointEarningBankWithdrawHistory': ({state, query}) =>
    done({withdrawHistory: withdrawalsOf(state, query.uid, 'Bank', query.lastid).map(fullRow(state))}),
  'GET tutorial?getVoucherPointWithdrawData': ({state, query}) =>
    done({earnings: withdrawalsOf(state, query.uid, query.wtype, query.getVoucherPointWithdrawData, 'balancePayout').map(fullRow(state))}),
  'GET other?getTransectionHistoryData': ask =>
    done({accountsHistory: pageOf(movements(ask.state, memberOf(ask)!, pockets[ask.query.tableName]), ask.query.lastid).map(mainRow)}),
  'POST /api/accountHistory': ask => {
    // `fetchType` chooses between the cash point lists and a plain pocket history. An empty cash
    // point list stays empty: the fallback is for types that atCashPoints doesn't know.
    const {fetchType, fetchId} = ask.body;
    const all = (pocket: Pocket) => movements(ask.state, memberOf(ask)!, pocket);
    // The comparison reads as (new < old) === gives, so `true` keeps points that went out and
    // `false` those that came in. It needs the raw kinds, so secondRow may run only afterwards.
    const rows =
      atCashPoints[fetchType]?.flatMap(([pocket, kind, gives]) =>
        all(pocket).filter(row => row.description === kind && row.new < row.old === gives),
      ) ?? all(kinds[fetchType]);
    return pageOf(rows, fetchId).map(secondRow);
  },

  'POST /api/sendPowerCard': spending(({state, body}, member) => {
    // The price is fixed here, and the body names just the receiver.
    const receiver = byNumber(state, body.mobileNumber);
    if (!receiver) return {code: 400, message: NOBODY};
    return moved(state, member, {
      from: [member.user.id, 'balanceCoupon'],
      to: [receiver.user.id, 'balanceCoupon'],
      amount: 1350,
      kind: 'power card',
    });
  }),
  'GET other?getUserRegistrationStatus': ({state, query}) => {
    // The number is looked up before any fee is sent. `check_exist` tells an unknown number from a
    // known one that already has its two fees.
    const member = byNumber(state, query.number);
    if (!member) return {check_exist: 0, success: 0, message: NOBODY};
    const free = feesOf(state, member) < MOST_FEES;
    return {check_exist: 1, ...(free ? done() : refused('এই নাম্বারে সর্বোচ্চ ২ বার পাঠানো হয়েছে')), numberstatus: member.user.status};
  },
  'GET other?postSubscriptonSendHistory': ({state, query}) => {
    // Keeps the report and moves nothing; the points themselves go by couponToCouponUser.
    state.wallet.fees.push({number: query.ReceiverNumber, amount: query.amount});
    return done();
  },
  'GET recharge?recargePointStatusChange': ask => {
    // The status has to be read before tRent is cleared, or it would be 'inactive' each time. The
    // user is replaced by a changed copy, so an earlier reference to it keeps the old value.
    const member = memberOf(ask)!;
    const rechargepointstatus = Number(member.user.tRent) === 1 ? 'active' : 'inactive';
    member.user = {...member.user, tRent: 0};
    return {rechargepointstatus};
  },
};
