import {done, refused, status, type Answers, type Ask} from './answers';
import {hoursAgo, LATE, memberById, nextId, pageOf, stamp, taka, takeStep, told, type Step} from './records';
import {give, type State} from './state';

/** A member wants money for points: at their bank, or on their bKash or Nagad number. Another one pays it. */
type CashRequest = {
  id: number;
  kind: 'bank' | 'wallet';
  requester: number;
  /** Who pays, once somebody has taken it. */
  taker?: number;
  amount: number;
  /** 0 waiting, 1 taken, 2 paid, 3 received, 4 doubted, 5 settled as received, 6 given back. */
  status: number;
  /** Withdrawn by the requester while it was doubted: the platform still settles it. */
  withdrawn?: boolean;
  /** Where the money is to go, and what proves that it went there. */
  given: Record<string, unknown>;
  /** What both had before and after. */
  balances: Partial<Record<'uOldBalance' | 'uNewBalance' | 'aOldBalance' | 'aNewBalance', number>>;
  at: string;
};

const account = {uBankName: 'City Bank', uBranchName: 'Gulshan', uAccountName: 'Demo Account', uAccountNumber: '1234567890'};
const paidFrom = {
  aBankName: 'City Bank',
  aBranchName: 'Banani',
  aAccountName: 'Demo Payer',
  aAccountNumber: '9876543210',
  paidAmount: '5000',
  image: 'slip.jpg',
};
const toWallet = (place: number, {number}: {number: string}) => ({
  operator: place % 2 ? 'Nagad' : 'bKash',
  number,
  type: 'Send Money',
  trxId: `DEMO${10_000 + place}`,
});
const sentFrom = {senderNumber: '01799999999', image: 'screenshot.jpg'};

/** What this area's answers remember: each member's requests in every status, served by the next one, and more than a page that wait. */
export function seedAgents(members: readonly {id: number; number: string}[]) {
  const rows = members.flatMap((requester, place) => {
    const statuses = [6, 5, 3, 4, 2, 1, 0].flatMap(
      status =>
        [
          ['bank', status],
          ['wallet', status],
          ['wallet', status],
        ] as const,
    );
    return [...statuses, ...(place ? [] : Array.from({length: 22}, () => ['wallet', 0] as const))].map(([kind, status], row) => ({
      kind,
      status,
      requester: requester.id,
      taker: status ? members[(place + 1) % 3].id : undefined,
      amount: kind === 'bank' ? 5000 : 2000 + 345 * (row % 4),
      given: kind === 'bank' ? {...account, ...(status > 1 && paidFrom)} : {...toWallet(row, requester), ...(status > 1 && sentFrom)},
      balances:
        kind === 'bank'
          ? {
              uOldBalance: 25_000,
              uNewBalance: status === 6 ? 25_000 : 20_000,
              aOldBalance: 1200.5,
              aNewBalance: status === 6 ? 1200.5 : 6200.5,
            }
          : {},
    }));
  });
  return {cashRequests: rows.map((row, place): CashRequest => ({...row, id: place + 1, at: hoursAgo(rows.length - place)}))};
}

const cashBacks: Record<string, number> = {bKash: 1.5, Nagad: 1};

/** The platform's points go back to the requester. */
function refund(state: State, {requester, amount, balances}: CashRequest) {
  give(state, requester, 'balanceSecondary', amount, 'ক্যাশ রিকুয়েস্ট রিফান্ড');
  balances.uNewBalance = memberById(state, requester)!.points.balanceSecondary;
}
/** Whoever has paid gets the points: for a wallet less 1 %, of which the requester sees some again. */
function credit(state: State, {kind, requester, taker, amount, given, balances}: CashRequest) {
  const {points} = memberById(state, taker!)!;
  balances.aOldBalance = points.balanceSecondary;
  give(state, taker!, 'balanceSecondary', kind === 'bank' ? amount : taka(amount * 0.99), 'ক্যাশ রিকুয়েস্ট পরিশোধ');
  balances.aNewBalance = points.balanceSecondary;
  if (kind === 'wallet') give(state, requester, 'balanceSecondary', taka((amount * cashBacks[String(given.operator)]) / 100), 'ক্যাশব্যাক');
}

const taking = (state: State, request: CashRequest, {server}: Record<string, any>) => {
  if (!memberById(state, server) || server === request.requester) return LATE;
  request.taker = server;
};
const leaving = (_: State, request: CashRequest) => void (request.taker = undefined);
const proving = (_: State, {given}: CashRequest, proof: Record<string, any>) => void Object.assign(given, proof);

const steps: Record<'take' | 'leave' | 'prove' | 'receive' | 'doubt' | 'withdraw' | 5 | 6, Step<CashRequest>> = {
  take: {from: 0, to: 1, also: taking},
  leave: {from: 1, to: 0, also: leaving},
  prove: {from: 1, to: 2, also: proving},
  receive: {from: 2, to: 3, also: credit},
  doubt: {from: 2, to: 4},
  withdraw: {from: 0, to: 6, also: refund},
  5: {from: 4, to: 5, also: credit},
  6: {from: 4, to: 6, also: refund},
};

const requestOf = ({cashRequests}: State, id: unknown) => cashRequests.find(request => request.id === Number(id));

/** A row's step. Who comes too late for a waiting request hears it by a good status that isn't 200. */
const step =
  (name: 'take' | 'leave' | 'receive' | 'doubt' | 'withdraw', lost = 406): Answers[string] =>
  ({state, body}) => {
    const request = requestOf(state, body.id);
    const server = Number(request?.kind === 'bank' ? body.agentId : body.userId);
    if (name === 'withdraw' && request?.kind === 'bank' && request.status === 4 && !request.withdrawn) {
      request.withdrawn = true;
      return done();
    }
    if (request && request.status !== steps[name].from) return status(lost);
    return typeof takeStep(state, request, steps[name], {server}) === 'string' ? status(406) : done();
  };

/** Asks for money: the points are held from now on. */
function ask(state: State, requester: number, kind: CashRequest['kind'], amount: number, given: CashRequest['given']) {
  const member = memberById(state, requester);
  const uOldBalance = member?.points.balanceSecondary;
  const least = kind === 'bank' ? (Number(member?.user.bnAgent) === 1 ? 5000 : 2000) : given.operator === 'Nagad' ? 1000 : 2000;
  if (!member || !(amount >= least) || !give(state, requester, 'balanceSecondary', -amount, 'ক্যাশ রিকুয়েস্ট')) return status(406);
  const id = nextId(state.cashRequests);
  const balances = {uOldBalance, uNewBalance: member.points.balanceSecondary};
  state.cashRequests.push({id, kind, requester, amount, status: 0, given, balances, at: new Date().toISOString()});
  return done({id});
}

/** In bank requests the servers call the requester "user" and the taker "agent", in wallet requests the other way round. */
function rowOf(state: State, {id, kind, requester, taker, amount, status, given, balances, at}: CashRequest) {
  const [asks, pays] = kind === 'bank' ? ['user', 'agent'] : ['agent', 'user'];
  const numberOf = (member?: number) => member && memberById(state, member)?.user.number;
  return {
    id,
    amount,
    status,
    ...given,
    ...balances,
    dateF: stamp(at).dateF,
    [`${asks}Id`]: requester,
    [`${asks}Number`]: numberOf(requester),
    [`${pays}Id`]: taker,
    [`${pays}Number`]: numberOf(taker),
  };
}

/** A page of somebody's own requests, or of those that they have taken. What waits is offered to everybody but its requester. */
const page =
  (kind: CashRequest['kind'], side: 'requester' | 'taker'): Answers[string] =>
  ({state, body: {uid, types, fetchId, fetchFor}}: Ask) => {
    const mine = (request: CashRequest) => {
      if (side === 'requester') return request.requester === Number(uid) && !(request.withdrawn && request.status === 4);
      return request.status ? request.taker === Number(uid) : request.requester !== Number(uid);
    };
    const ofWallet = ({given}: CashRequest) => kind === 'bank' || side === 'taker' || given.operator === fetchFor;
    return pageOf(
      state.cashRequests.filter(request => request.kind === kind && types.includes(request.status) && mine(request) && ofWallet(request)),
      fetchId,
    ).map(request => rowOf(state, request));
  };

/** Members who cash out through each other. */
export const agents: Answers = {
  'POST /api/getbnWithdrawDataForUser': page('bank', 'requester'),
  'POST /api/getbnWithdrawDataForAgent': page('bank', 'taker'),
  'POST /api/getBkashAgentHistory': page('wallet', 'requester'),
  'POST /api/getBkashUserHistory': page('wallet', 'taker'),

  'POST /api/bnWithdrawRequest/save': ({state, body: {userId, amount, userNumber: _, ...given}}) =>
    ask(state, Number(userId), 'bank', Number(amount), given),
  'POST /api/deleteBkashNagadWithdrawRequest/delete': step('withdraw'),
  'POST /api/bnUserWithdrawAccepted/save': step('receive'),
  'POST /api/bnUserWithdrawReceiveCancel/save': step('doubt'),
  'POST /api/bnAgentWithdrawAccept/save': step('take', 226),
  'POST /api/bnAgentWithdrawCancel/save': step('leave'),

  'POST /api/bkashNagadAgentRequest/save': ({state, body: {agentId, amount, agentNumber: _, ...given}}) =>
    ask(state, Number(agentId), 'wallet', Number(amount), given),
  'POST /api/bnAgentRequestCancel/save': step('withdraw', 208),
  'POST /api/bnAgentSuccessRequest/save': step('receive'),
  'POST /api/bnAgentRequestIgnore/save': step('doubt'),
  'POST /api/bnUserRequestAccept/save': step('take', 208),
  'POST /api/bnUserRequestCancel/save': step('leave'),

  'uploaded bKashNagad'({state, body}) {
    const {id, payslip, moduleType, mobileNumber, bankName, branchName, accountName, accountNumber, paidAmount} = body;
    const wallet = moduleType === 'bKashNagadUser';
    const request = requestOf(state, id);
    if (!payslip || (request?.kind === 'wallet') !== wallet) return refused('সকল তথ্য প্রয়োজন');
    const proof = wallet
      ? {senderNumber: mobileNumber}
      : {aBankName: bankName, aBranchName: branchName, aAccountName: accountName, aAccountNumber: accountNumber, paidAmount};
    return told(takeStep(state, request, steps.prove, {...proof, image: payslip}));
  },

  // The platform ends a double check.
  'GET /settle?request&status': ({state, query}) =>
    told(takeStep(state, requestOf(state, query.request), steps[query.status as unknown as 5 | 6])),
};
