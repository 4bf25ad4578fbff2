/*
 * Builds two desks of the same make from a table of names: agents take members' bank withdrawals
 * there, pay them from their own accounts, and withdraw what they have earned. A request moves
 * from the waiting list through `accept` to the taken list, and from there either back through
 * `leave` or, once proved, to the served list. All lists share one row layout, and both steps
 * share one sender. The lists double as evidence: a request found in the taken or served list
 * settles a step whose answer was a refusal or never came.
 */
import type {AgentFlag} from '../core/member/agentFlags';
import {deviceCode} from '../core/member/otp';
import {accountBody, accountRules, bankWithdrawal, withdrawalNotes} from '../core/money/withdrawalParts';
import {showAmount} from '../core/money/amounts';
import type {ValidationRuleType} from '../core/money/askLimits';
import {moveByDevice, openPocket, type Pocket} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {mainList, type Row} from '../core/servers/lists';
import {main, Refusal} from '../core/servers/servers';
import {dateAndTime} from '../core/ui/HistoryRow';
import type {State} from '../core/ui/State';
import {colors} from '../core/ui/tokens';
import {accepted} from '../core/ui/useAction';
import type {DeskList, Look} from './desks';
import {standsIn, step} from './offers';
import {provePayment} from './proofs';

/** All that tells the two desks apart at which agents pay members' withdrawals from banks of their own. */
export type AgentDeskKind = {
  name: string;
  /** Lets a member in. */
  flag: AgentFlag;
  /** What agents hold there, and can withdraw themselves. */
  pocket: Pocket;
  /**
   * The server path of the desk: lists and steps go to `family?…`, while uploads, payments and the
   * agent's withdrawals go to `familypost?…`.
   */
  family: 'cashpoint' | 'drivewithdraw';
  /** What the server calls its lists and steps. */
  waiting: string;
  accept: string;
  taken: string;
  leave: string;
  upload: string;
  pay: string;
  served: string;
  own: string;
  /** What its answers call the rows of the last two. */
  ended: string;
  /** The agent's own withdrawals: the form, their page, and where a new one leads. */
  title: string;
  limits: ValidationRuleType;
  withdrawals: 'CpAgentWithdrawTab' | 'DriveAgentWithdrawTab';
  /**
   * A function, so that the route is opened only when a withdrawal is done, not when the table is
   * built.
   */
  next: () => void;
};

// prettier-ignore
const kinds: Record<'cashPoint' | 'drive', AgentDeskKind> = {
  cashPoint: {
    name: 'ব্যাংক উইথড্র এজেন্ট', flag: 'cpoint', pocket: 'balanceShopping', family: 'cashpoint',
    waiting: 'CashpointRequestHistory', accept: 'CashpointRequestAccept', taken: 'CashpointProcessingHistory', leave: 'CashpointRequestCancel',
    upload: 'AgentPaymentUpload', pay: 'AgentPaymentSend', served: 'CashpointHistory', own: 'CashpointAgentHistory', ended: 'cashpointHistory',
    title: 'ক্যাশ পয়েন্টস ব্যাংকে উত্তোলন করুন', limits: 'cashpoint_agent_withdraw_bank', withdrawals: 'CpAgentWithdrawTab', next: () => openPocket('balance'),
  },
  drive: {
    name: 'ব্যাংক উইথড্র ড্রাইভ অফার', flag: 'drivewithdraw', pocket: 'driveOffer', family: 'drivewithdraw',
    waiting: 'DriveWithdrawRequestHistory', accept: 'DriveWithdrawRequestAccept', taken: 'DriveWithdrawProcessingHistory', leave: 'driveWithdrawRequestCancel',
    upload: 'DriveAgentPaymentUpload', pay: 'DriveAgentPaymentSend', served: 'DriveWithdrawHistory', own: 'DriveWithdrawAgentHistory', ended: 'DriveWithdrawHistory',
    title: 'উত্তোলনযোগ্য ব্যালেন্স ব্যাংকে উত্তোলন করুন', limits: 'drive_agent_withdraw_bank', withdrawals: 'DriveAgentWithdrawTab', next: () => openRoute('DriveAgentDashboardTab'),
  },
};

const success: State = ['SUCCESS', 'done'];
/**
 * Any other status, or none at all, falls through to CANCEL where this is read: status 2 finds no
 * entry here.
 */
const ownStates: Partial<Record<number, State>> = {0: ['PENDING', 'waiting'], 1: success};

/** What an agent is to pay, or has paid. */
const paying = (amount: unknown, what: string) => `(আপনি ব্যাংক পেমেন্টের মাধ্যমে ${amount ?? ''} টাকা ${what}`;

/**
 * Makes one desk. The order inside matters in one place: `served` must exist before provePayment
 * is called with it.
 */
function payer(kind: AgentDeskKind) {
  const {family, ended} = kind;

  /** The account's number stands above all: people carry it into their bank's app. */
  const list = (title: string, action: string, rows: string, look: (row: Row) => Omit<Look, 'name'>) =>
    ({
      title,
      key: action,
      page: mainList(`${family}?${action}`, rows),
      sign: () => 'others',
      // What the agent pays the member, after the charge. The agent's own list replaces this with
      // the full amount.
      amount: ({rec_amount}) => rec_amount,
      at: dateAndTime,
      // A list's own lines follow the four about the member and the account. The rest of its look
      // is spread last, so it can replace a default: the taken list does so with `copied`.
      look(row) {
        const {lines = [], ...more} = look(row);
        return {
          name: String(row.account_number ?? ''),
          copied: 'Account Number Copied',
          lines: [row.username, row.bank_name, row.branch_name, row.account_name, ...lines],
          ...more,
        };
      },
    }) satisfies DeskList;
  // The shared sender of both steps: it takes the action's name first and returns what a step
  // calls with the row and the agent. The device code is asked for anew at each call.
  const send =
    (action: string) =>
    async ({id}: Row, agent: {id: number}) =>
      void accepted(await main(`${family}?${action}=1`, {autoid: id, agentid: agent.id, token: await deviceCode()}));

  const accept = step({
    caption: 'ACCEPT',
    title: 'Request Accept!',
    text: 'আপনার ব্যাংক পেমেন্ট করার মত যথেষ্ঠ পরিমান ব্যালেন্স আছে কি?',
    // Only a refusal is looked into. If the request stands in this agent's taken list, the
    // function returns normally and the step counts as done; any other failure, or a request
    // somebody else has, is thrown on. `taken` is declared further down, which works because this
    // runs on a press, long after payer has returned.
    async send(request, agent) {
      try {
        await send(kind.accept)(request, agent);
      } catch (problem) {
        // What a poor network repeats by itself is refused, since the agent has the request by then.
        if (!(problem instanceof Refusal && (await standsIn(taken, request, agent.id)))) throw problem;
      }
    },
    takes: true,
    done: ['Accepted!', 'Successfully Accepted!'],
    tab: 'Processing',
  });
  // Gives a taken request back. Unlike `accept` it sends directly, so a refusal here isn't checked
  // against a list.
  const leave = step({
    caption: 'CANCEL',
    color: colors.primary,
    title: 'Cancel Order',
    text: 'আপনি কি এই মুহুর্তে সেন্ড মানি করতে অপারগ?',
    send: send(kind.leave),
    done: ['Cancelled!', 'This Request is Cancelled!'],
    ends: true,
    tab: 'Request',
  });

  const waiting = list('ব্যাংক উইথড্র রিকুয়েস্ট গ্রহণ করুন', kind.waiting, 'requestHistory', ({rec_amount}) => ({
    note: paying(rec_amount, 'সেন্ড করতে চাইলে রিকুয়েস্টটি ACCEPT করুন।) '),
    offers: [accept],
  }));
  const served = list('ব্যাংক উইথড্র সাকসেস এবং রিফান্ড হিস্ট্রি', kind.served, ended, ({amount}) => ({
    note: paying(amount, 'রিকুয়েস্টটি SUCCESS হয়েছে।) '),
    state: success,
  }));
  // The form gets the served list because a payment whose answer is lost is looked for there.
  const prove = provePayment(kind, served);
  const taken = {
    ...list('ব্যাংক উইথড্র রিকুয়েস্ট গ্রহণ করুন', kind.taken, 'processingHistory', ({rec_amount}) => ({
      copied: 'Number Copied',
      note: paying(rec_amount, 'সেন্ড করে SUCCESS বাটনে ক্লিক করুন এবং ফর্মটি ফিলাপ করে সাবমিট করুন।)'),
      offers: [prove, leave],
    })),
    // Both sides become numbers, so an agentid that comes as the text '1003' still matches the
    // agent 1003.
    holds: ({agentid}: Row, uid: number) => Number(agentid) === Number(uid),
  };

  return {
    kind,
    // Behind its first page this list is everybody's.
    waiting: {...waiting, page: (uid: number, last?: Row) => waiting.page(last ? undefined : uid, last)},
    taken,
    served,
    /** The agent's own withdrawals. */
    own: {
      ...list('ব্যাংক উইথড্র সাকসেস এবং রিফান্ড হিস্ট্রি', kind.own, ended, ({amount, bonus, rec_amount, status}) => ({
        lines: [`বোনাস: ${showAmount(bonus)}`, `আপনার প্রাপ্য পরিমাণ: ${showAmount(rec_amount)}`],
        note: Number(status) === 1 ? `(আপনি ব্যাংক উত্তোলনের মাধ্যমে ${amount} টাকা রিকুয়েস্টটি SUCCESS হয়েছে।) ` : '',
        state: ownStates[Number(status)] ?? ['CANCEL', 'refused'],
      })),
      // Must follow the spread to replace the shared `amount`: agents see what they asked for,
      // while rec_amount has a line of its own.
      amount: ({amount}: Row) => amount,
    },
    withdrawal: transfer({
      ...bankWithdrawal,
      title: kind.title,
      from: kind.pocket,
      notes: withdrawalNotes(1000, '3 থেকে 5', '1% বোনাস'),
      limits: kind.limits,
      // The first four limits are how long each part of the account is at least.
      checks(typed, {amount, balance, limit, message: [tooLittleLeft, tooLittle, tooPoor, number, holder, branch, bank]}) {
        // The fifth limit is the least amount, the sixth what must be left over. Both comparisons
        // with the balance are strict: with 3000 held and 10 to keep, 2990 leaves 10 and is
        // refused, while 1000 leaves 2000 and passes. The messages arrive in another order than
        // accountRules takes them, hence the rearranged list below.
        const [least, kept] = limit.slice(4);
        return [
          ...accountRules(typed, [bank, branch, holder, number], limit),
          [balance > amount, tooPoor],
          [amount >= least, tooLittle],
          [balance - amount > kept, tooLittleLeft],
        ];
      },
      otp: 'bank_withdraw',
      // The action has the same name at both desks; only the path before it differs.
      send: (typed, user) => moveByDevice(`${family}post?AgentBalanceWithdrawFromBank=1`, user, accountBody(typed)),
      renews: ['desk'],
      // Where the agent can look when the answer was lost: the history shows whether the
      // withdrawal was made. After a known success `next` leads on instead.
      outcomeAt: () => openRoute(kind.withdrawals, {tab: 'History'}),
      next: kind.next,
    }),
  };
}

/**
 * Both desks are built once, when the module loads, so screens share the same lists and steps.
 */
export const payers = {cashPoint: payer(kinds.cashPoint), drive: payer(kinds.drive)};
