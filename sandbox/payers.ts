/*
 * Lets agents pay other members' bank withdrawals and withdraw their own earnings, at two desks
 * that run on the same code. A request goes from open to taken to paid, or back to open if the
 * agent gives it up. The slip must be uploaded before the payment is reported, because the report
 * names a file that has to be in state.files already. Paying credits the agent's pocket at that
 * desk, and the agent's own withdrawals draw on the same pocket.
 */
import {done, refused, withDeviceCode, withToken, type Answers} from './answers';
import type {Pocket} from './demoMembers';
import {hoursAgo, LATE, memberById, nextId, pageOf, SHORT, stamp, taka} from './records';
import {give, type State} from './state';
import type {Withdrawal} from './wallet';

/** An agent's own withdrawal: 0 waiting, 1 paid, 2 cancelled. */
type OwnWithdrawal = {id: number; uid: number; desk: string; amount: number; status: number; at: string} & Record<string, unknown>;

const account = {bankName: 'City Bank', branchName: 'Gulshan', accountName: 'Demo', accountNumber: '1234567890'};

/** What this area's answers remember. Nobody in the app asks for money at the drive desk: its requests are there from the start. */
export const seedPayers = (members: readonly {id: number}[]) => ({
  payers: {
    drive: Array.from({length: 60}, (_, row): Withdrawal => {
      // Rows alternate between the first two members, so the list given must hold at least two.
      const {id: uid} = members[row % 2];
      // Runs from 1000 to 2500 and starts again after seven rows: row 8 gives 1250.
      const amount = 1000 + 250 * (row % 7);
      // Of five rows in turn, three are open, one is taken and one is paid. Taken and paid rows
      // need an agent, and paid ones a slip too: row 4 has amount 2000, charge 60, agent 1003 and
      // slip-4.jpg.
      const status = [0, 1, 0, 3, 4][row % 5];
      return {
        id: row + 1,
        uid,
        from: 'drive',
        channel: 'Bank',
        amount,
        charge: taka(amount * 0.03),
        receiver: '',
        ...account,
        status,
        msg: '',
        at: hoursAgo(90 - row),
        ...(status > 2 && {agent: 1003}),
        ...(status === 4 && {image: `slip-${row}.jpg`}),
      };
    }),
    own: ['cashpoint', 'drivewithdraw'].flatMap((desk, place) =>
      Array.from({length: 23}, (_, row): OwnWithdrawal => ({
        id: 100 * place + row + 1,
        uid: 1003,
        desk,
        amount: 1000 + 100 * row,
        ...account,
        status: row % 3,
        at: hoursAgo(50 - row),
      })),
    ),
  },
});

/**
 * What differs between the desks. Apart from requests, pocket and ended, the fields are the words
 * after the question mark in the routes: waiting makes 'GET cashpoint?CashpointRequestHistory',
 * while upload and pay go behind 'POST cashpointpost?'.
 */
type Desk = {
  /**
   * Must give the kept rows themselves, not copies, because the steps change them in place.
   */
  requests: (state: State) => Withdrawal[];
  /** Where agents hold what they have paid for others. */
  pocket: Pocket;
  waiting: string;
  accept: string;
  taken: string;
  leave: string;
  upload: string;
  pay: string;
  /**
   * The agent's own withdrawals, unlike served, which lists the requests of others that the agent
   * has paid.
   */
  own: string;
  served: string;
  /** The answer's name for the two lists of what has ended. */
  ended: string;
};

// prettier-ignore
const desks: Record<'cashpoint' | 'drivewithdraw', Desk> = {
  cashpoint: {
    // The filter makes a new array of the same row objects, so a step taken here also shows in the
    // wallet.
    requests: ({wallet}) => wallet.withdrawals.filter(({from, channel}) => from === 'balance' && channel === 'Bank'), pocket: 'balanceShopping',
    waiting: 'CashpointRequestHistory', accept: 'CashpointRequestAccept', taken: 'CashpointProcessingHistory', leave: 'CashpointRequestCancel',
    upload: 'AgentPaymentUpload', pay: 'AgentPaymentSend', own: 'CashpointAgentHistory', served: 'CashpointHistory', ended: 'cashpointHistory',
  },
  drivewithdraw: {
    requests: ({payers}) => payers.drive, pocket: 'drive',
    waiting: 'DriveWithdrawRequestHistory', accept: 'DriveWithdrawRequestAccept', taken: 'DriveWithdrawProcessingHistory', leave: 'driveWithdrawRequestCancel',
    upload: 'DriveAgentPaymentUpload', pay: 'DriveAgentPaymentSend', own: 'DriveWithdrawAgentHistory', served: 'DriveWithdrawHistory', ended: 'DriveWithdrawHistory',
  },
};

/**
 * Status 2 is neither open, taken nor paid, so such a request is in none of the desk's request
 * lists.
 */
const TAKEN = 3,
  PAID = 4;
/**
 * Covers 0 and 1. A request that an agent gives up goes back to 1 and is offered again.
 */
const isOpen = ({status}: Withdrawal) => status < 2;

const accountOf = ({bankName, branchName, accountName, accountNumber}: Withdrawal | OwnWithdrawal) => ({
  bank_name: bankName,
  branch_name: branchName,
  account_name: accountName,
  account_number: accountNumber,
});
const when = (at: string) => {
  const {date, time} = stamp(at);
  return {date, time};
};

/** A desk's lists and steps. */
function answersOf(family: keyof typeof desks): Answers {
  const {requests, pocket, waiting, accept, taken, leave, upload, pay, own, served, ended} = desks[family];
  // The member receives the amount less the charge: 2000 with a charge of 60 shows 1940.
  const rowOf = (state: State, row: Withdrawal) => ({
    id: row.id,
    username: memberById(state, row.uid)?.user.userName,
    ...accountOf(row),
    amount: row.amount,
    rec_amount: taka(row.amount - row.charge),
    agentid: row.agent,
    ...when(row.at),
  });
  // Filters before paging, so a page is cut from matching rows alone. The agent comes from the
  // query's uid and matters to the served list; the other two ignore it.
  const list =
    (name: string, holds: (row: Withdrawal, agent: number) => boolean): Answers[string] =>
    ({state, query}) =>
      done({
        [name]: pageOf(
          requests(state).filter(row => holds(row, Number(query.uid))),
          query.lastid,
        ).map(row => rowOf(state, row)),
      });
  /** The request that an agent has taken. */
  const held = (state: State, id: unknown, agent: number) =>
    requests(state).find(row => row.id === Number(id) && row.status === TAKEN && row.agent === agent);

  return {
    [`GET ${family}?${waiting}`]: list('requestHistory', isOpen),
    [`GET ${family}?${taken}`]: list('processingHistory', ({status}) => status === TAKEN),
    [`GET ${family}?${served}`]: list(ended, ({status, agent}, uid) => status === PAID && agent === uid),

    [`GET ${family}?${accept}`]: withDeviceCode(({state, query}, {user}) => {
      const row = requests(state).find(({id}) => id === Number(query.autoid));
      // Refuses an unknown request, one that is no longer open, and the agent's own. No await
      // stands between this check and the change below, so two agents can't both take one request.
      if (!row || !isOpen(row) || row.uid === user.id) return refused(LATE);
      // The agent noted here is the one that held() asks for when the request is paid or given up.
      Object.assign(row, {status: TAKEN, agent: user.id});
      return done();
    }),
    [`GET ${family}?${leave}`]: withDeviceCode(({state, query}, {user}) => {
      const row = held(state, query.autoid, user.id);
      if (!row) return refused(LATE);
      // Clearing the agent along with the status leaves the request free for another to take.
      Object.assign(row, {status: 1, agent: undefined});
      return done();
    }),
    [`POST ${family}post?${upload}`]: withToken(({state, files: [file]}) => {
      if (!file) return refused('ছবি আপলোড হয়নি');
      // Members see it in their own history.
      state.files[file.name] = file;
      return done();
    }),
    [`POST ${family}post?${pay}`]: withDeviceCode(({state, body}, {user}) => {
      const row = held(state, body.id, user.id);
      if (!row) return refused(LATE);
      // The image must name an uploaded file. Negating the comparison also turns away an amount
      // that is not a number, since NaN > 0 is false.
      if (!state.files[body.image] || !body.sender_bank_name || !(Number(body.sender_amount) > 0)) return refused('সকল তথ্য প্রয়োজন');
      // Once the status is PAID, held() no longer finds the row, so sending the report again is
      // refused and can't credit the agent twice.
      Object.assign(row, {status: PAID, image: body.image});
      // Credits what the member was due, not the sender_amount reported: 1000 with a charge of 30
      // gives 970.
      give(state, user.id, pocket, taka(row.amount - row.charge), 'উত্তোলন পরিশোধ');
      return done({message: 'পেমেন্টের তথ্য জমা হয়েছে'});
    }),

    // The bonus of one percent is worked out for display and not stored: 1000 shows a bonus of 10
    // and 1010 to receive.
    [`GET ${family}?${own}`]: ({state, query}) =>
      done({
        [ended]: pageOf(
          state.payers.own.filter(({uid, desk}) => desk === family && uid === Number(query.uid)),
          query.lastid,
        ).map(row => ({
          id: row.id,
          ...accountOf(row),
          amount: row.amount,
          bonus: taka(row.amount * 0.01),
          rec_amount: taka(row.amount * 1.01),
          status: row.status,
          ...when(row.at),
        })),
      }),
    [`POST ${family}post?AgentBalanceWithdrawFromBank`]: withDeviceCode(
      ({state, body: {bankAmount, bankName, branchName, accountName, accountNumber}}, {user}) => {
        const amount = Number(bankAmount);
        // The amount is checked first, so give is not called with one that is too small or not a
        // number. A falsy result from give ends the request before a row is added.
        if (!(amount >= 1000) || !give(state, user.id, pocket, -amount, 'এজেন্ট উত্তোলন')) return refused(SHORT);
        // Both desks share this list; desk is what keeps their histories apart.
        state.payers.own.push({
          id: nextId(state.payers.own),
          uid: user.id,
          desk: family,
          amount,
          bankName,
          branchName,
          accountName,
          accountNumber,
          status: 0,
          at: new Date().toISOString(),
        });
        return done();
      },
    ),
  };
}

/** Agents who pay members' withdrawals from banks of their own. */
export const payers: Answers = {...answersOf('cashpoint'), ...answersOf('drivewithdraw')};
