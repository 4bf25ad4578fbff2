import {done, memberOf, refused, spending, status, withDeviceCode, withToken, type Answers, type Ask} from './answers';
import {move, type Member, type Movement, type Pocket, type State} from './state';

const inDhaka = (at: string) => new Date(Date.parse(at) + 6 * 3_600_000).toISOString();
const day = (at: string) => inDhaka(at).slice(0, 10);
const time = (at: string) => inDhaka(at).slice(11, 16);

type Withdrawal = {id: number; uid: number; channel: string; amount: number; charge: number; receiver: string; status: number; msg: string; at: string} & Record<string, unknown>;

const DAY = 86_400_000;
const ago = (days: number) => new Date(Date.now() - days * DAY).toISOString();

export const seedWallet = (members: readonly {id: number}[]) => ({
  /** 0: the leadership video is still to be watched; 1: withdrawals are open; 2: the course comes first. */
  gate: Object.fromEntries(members.map(({id}) => [id, 0])) as Record<number, number>,
  withdrawals: members.flatMap(({id: uid}) =>
    ['bKash', 'Nagad', 'Bank'].flatMap((channel, kind) =>
      Array.from({length: [45, 7, 24][kind]}, (_, row): Withdrawal => {
        const amount = 300 + row * 50;
        return {
          id: kind * 100 + row + 1, uid, channel, amount, charge: amount * 0.02, receiver: '01711000000',
          bankName: 'City Bank', branchName: 'Gulshan', accountName: 'Demo', accountNumber: '1234567890',
          status: row % (channel === 'Bank' ? 5 : 3), msg: row % 3 === 2 ? 'একাউন্ট নাম্বার সঠিক নয়' : '', at: ago(50 - row),
        };
      }),
    ),
  ),
  topups: [] as Record<string, unknown>[],
  /** Outlets that pay out cash, by their number. */
  cashPoints: [
    {id: 1, uid: 1003, shop_name: 'ডেমো স্টোর', shop_number: '50001', number: '01733333333'},
    {id: 2, uid: 1001, shop_name: 'নিউ মার্কেট টেলিকম', shop_number: '50002', number: '01711111111'},
  ],
});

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
};

type Order = Omit<Movement, 'id' | 'at'>;

/** Moves points as the second API server does, and answers with what is left. */
function moved(state: State, {points}: Member, order: Order) {
  if (!move(state, order)) return {code: 400, message: 'পর্যাপ্ত ব্যালেন্স নেই'};
  return {code: 200, message: 'Successfull', balance: points.balance, balancePayout: points.balancePayout};
}

const byNumber = ({members}: State, number: string) => members.find(({user}) => user.number === number);

/** Where the points of each kind of transfer come from and go to. */
const transfers: Record<string, (uid: number, body: Ask['body'], state: State) => Omit<Order, 'kind'> | string> = {
  earningToCosting: (uid, body) => ({from: [uid, 'balance'], to: [uid, 'preRegBalance'], amount: Number(body.earningToCosting)}),
  earningToPayout: (uid, body) => ({from: [uid, 'balance'], to: [uid, 'balancePayout'], amount: Number(body.earningToPayout)}),
  payoutToCosting: (uid, body) => ({from: [uid, 'preRegBalance'], to: [uid, 'balancePayout'], amount: Number(body.payoutToCosting)}),
  earningToUser: toUser('balance', 'balance', 'earningToUser', 'earningToUserMobile'),
  payoutToCostingUser: toUser('balancePayout', 'preRegBalance', 'payoutToCostingUserValue', 'payoutToCostingUserMobile'),
  payoutToPayoutUser: toUser('balancePayout', 'balancePayout', 'payoutToPayoutUserValue', 'payoutToPayoutUserMobile'),
  userSendtocashPoint: (uid, body, state) =>
    state.wallet.cashPoints.some(point => point.uid === Number(body.earningToUserOutlet))
      ? {from: [uid, 'balance'], to: [Number(body.earningToUserOutlet), 'balanceShopping'], amount: Number(body.earningToUser)}
      : 'ক্যাশ পয়েন্ট পাওয়া যায়নি',
};

function toUser(from: Pocket, to: Pocket, amount: string, mobile: string): (typeof transfers)[string] {
  return (uid, body, state) => {
    const receiver = byNumber(state, body[mobile]);
    return receiver ? {from: [uid, from], to: [receiver.user.id, to], amount: Number(body[amount])} : 'এই নাম্বারে কোনো একাউন্ট নেই';
  };
}

/** Takes a withdrawal: the points go at once, the money follows later. */
function withdraw(state: State, member: Member, channel: string, body: Ask['body']) {
  const uid = member.user.id;
  const amount = Number(body.bKashamount ?? body.bankAmount);
  const answer = moved(state, member, {from: [uid, 'balance'], amount, kind: `${channel} withdraw`});
  if (answer.code !== 200) return answer;
  const id = Math.max(...state.wallet.withdrawals.map(row => row.id)) + 1;
  state.wallet.withdrawals.push({
    ...body, rt: undefined, id, uid, channel, amount, charge: amount * 0.02, receiver: String(body.bKashNumber ?? ''), status: 0, msg: '', at: new Date().toISOString(),
  });
  return {...answer, trxId: `W${id}`};
}

/** Rows newest first, 20 at a time, behind the one whose id is given. */
function page<Row extends {id: number}>(rows: Row[], last: unknown) {
  const newest = rows.toSorted((one, other) => other.id - one.id);
  return newest.slice(Number(last) ? newest.findIndex(({id}) => id === Number(last)) + 1 : 0).slice(0, 20);
}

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
  const mine = (place?: [number, Pocket]) => place?.[0] === user.id && place[1] === pocket;
  const early = Array.from({length: 30}, (_, row) => ({id: row + 1, change: 25, kind: 'রেফার কমিশন', at: ago(31 - row)}));
  const recent = state.movements
    .filter(({from, to}) => mine(from) || mine(to))
    .map(({id, from, amount, kind, at}) => ({id: id + 100, change: mine(from) ? -amount : amount, kind, at}));
  let balance = points[pocket];
  return [...early, ...recent].reverse().map(({id, change, kind, at}) => {
    const after = balance;
    balance -= change;
    return {id, description: kind, amount: Math.abs(change), username: user.userName, number: user.number, old: balance, new: after, at};
  });
}

const mainRow = ({old, new: after, at, ...row}: ReturnType<typeof movements>[number]) => ({...row, old_bl: old, new_bl: after, date: day(at), time: time(at)});
const secondRow = ({old, new: after, at, ...row}: ReturnType<typeof movements>[number]) => ({...row, oldBl: old, newBl: after, dateF: day(at), time: time(at)});

const video = ({state}: Ask, {user}: Member) => {
  const watchstatus = state.wallet.gate[user.id];
  const link = {id: 7, link: 'leadership', title: 'লিডারশিপ ভিডিও', videolength: 5, linktype: 'youtube'};
  return {watchstatus, leadership_verify_status: 1, ...(watchstatus !== 1 && {link})};
};

const bankRow = (row: Withdrawal) => ({
  id: row.id, amount: row.amount, charge: row.charge, rec_amount: row.amount - row.charge, account_name: row.accountName,
  account_number: row.accountNumber, branch_name: row.branchName, status: row.status, msg: row.msg, dateF: day(row.at), date: day(row.at),
  time: time(row.at), username: 'Demo Staff', number: '01733333333', image: `slip-${row.id}.jpg`,
});

/** Earning points: transfers, withdrawals, what they need to be allowed, and the histories of all points. */
export const wallet: Answers = {
  'GET validation/ValidationResponseCheck': ({query}) => (limits[query.type] ? done(limits[query.type]) : refused('')),

  'POST /api/fundTransfer/:kind': spending(({state, params, body}, member) => {
    const order = transfers[params.kind]?.(member.user.id, body, state) ?? 'Unknown transfer';
    return typeof order === 'string' ? {code: 400, message: order} : moved(state, member, {...order, kind: params.kind});
  }),
  'POST qelmapi/earningToQelmBalance': withDeviceCode(({state, body}, {user}) => {
    const order: Order = {from: [user.id, 'balance'], to: [user.id, 'qelm'], amount: Number(body.earningToPayout), kind: 'earningToQelm'};
    return move(state, order) ? done() : refused('পর্যাপ্ত ব্যালেন্স নেই');
  }),

  'POST /api/withdraw/bKashWithdrawFromEarning': spending(({state, body}, member) => withdraw(state, member, 'bKash', body)),
  'POST /api/withdraw/nagadWithdrawFromEarning': spending(({state, body}, member) => withdraw(state, member, 'Nagad', body)),
  'POST /api/withdraw/bankWithdrawFromEarning': spending(({state, body}, member) => withdraw(state, member, 'Bank', body)),
  'POST cashpointpost?UserEarningBalanceWithdrawFromBank': withDeviceCode(({state, body}, member) => {
    const {code, message} = withdraw(state, member, 'Bank', body);
    return code === 200 ? done() : refused(message);
  }),
  'POST /api/topup/:way': spending(({state, body, params}) => {
    if (state.wallet.topups.some(({trnxId}) => trnxId === body.trnxId)) return {code: 400, message: 'This transaction was sent before'};
    state.wallet.topups.push({...body, way: params.way});
    return {code: 200, message: 'Successfull'};
  }),

  'GET url/leadershipvideo': withToken(video),
  'GET url/completeleadershipvideo': withToken((ask, member) => {
    ask.state.wallet.gate[member.user.id] = 1;
    return video(ask, member);
  }),

  'GET other?getCashPointList': ({state}) => done({cashpointData: state.wallet.cashPoints}),
  'GET /api/getOutletShopWithCashPoint/:number': ({state, params}) => state.wallet.cashPoints.find(point => point.shop_number === params.number) ?? status(204),

  'POST /api/withdrawHistory': ({state, body}) =>
    page(state.wallet.withdrawals.filter(({uid, channel}) => uid === Number(body.userId) && channel === body.fetchType), body.fetchId).map(row => ({
      ...row, recAmount: row.amount - row.charge, dateF: day(row.at), time: time(row.at),
    })),
  'GET cashpoint?CashpointEarningBankWithdrawHistory': ({state, query}) => {
    const rows = page(state.wallet.withdrawals.filter(({uid, channel}) => uid === Number(query.uid) && channel === 'Bank'), query.lastid);
    return done({withdrawHistory: rows.map(bankRow)});
  },
  'GET other?getTransectionHistoryData': ask =>
    done({accountsHistory: page(movements(ask.state, memberOf(ask)!, pockets[ask.query.tableName]), ask.query.lastid).map(mainRow)}),
  'POST /api/accountHistory': ask => {
    const rows = movements(ask.state, memberOf(ask)!, 'balance');
    return page(rows.filter(({description}) => ask.body.fetchType !== 'cashpoint' || description === 'userSendtocashPoint'), ask.body.fetchId).map(secondRow);
  },
};
