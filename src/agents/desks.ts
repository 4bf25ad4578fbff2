/*
 * Describes the lists of bank and wallet requests as data: where their rows come from, how a row
 * looks, and which steps it offers. `bank` and `wallet` supply the cache key, the paging and the
 * sign, and each list spreads one of them with the statuses it wants. Its `look` then reads a
 * row's status and picks the texts and the offers built with `step` and `post`. Each kind of
 * request is seen from two sides, by the one who asked and by the one who pays, with separate
 * lists for open and ended requests. The status numbers tie these together: a step makes the
 * server change the status, and the request then belongs to another list or another branch of
 * `look`.
 */
import {bankMark} from '../core/money/BankPicker';
import type {MarkName} from '../core/money/Mark';
import {getBkashAgentHistory, getbnWithdrawData, type Row, type Types} from '../core/servers/lists';
import {tell} from '../core/ui/ask';
import type {State} from '../core/ui/State';
import {colors} from '../core/ui/tokens';
import {post, step, type Offer} from './offers';
import {proveDeposit, proveTransfer} from './proofs';
import {seeProof, showProof} from './showProof';

/**
 * These spellings are compared with a row's `operator` and serve as keys of the records below, so
 * a change here has to reach those, too.
 */
export type Wallet = 'bKash' | 'Nagad';

/** A request in a list, and what can be done with it. */
export type Look = {
  name: string;
  /** Lets people carry the name into another app, or what stands in `copies`; says this then. */
  copied?: string;
  copies?: string;
  /** What the questions call it, where its name would fit others, too. */
  called?: string;
  lines?: readonly string[];
  /**
   * Empty when `ending` meets a status it doesn't know; such a row has no `state` either.
   */
  note: string;
  state?: State;
  offers?: readonly Offer[];
  /** What the member had before and after. */
  balances?: readonly [before: unknown, after: unknown];
};

/** The same as a gradient card. A press on it is the first offer; the second one has a button of its own. */
export type CardLook = {card: number; name: string; badge: string; corner?: string; offers?: readonly Offer[]};

/**
 * `page` without `last` gives the newest rows, which is how `standsIn` looks for a request. A list
 * without `holds` counts whatever rows it gets as its own.
 */
export type DeskList = {
  title: string;
  /** Asks for the page behind the last row held. */
  page: (uid: number, last?: Row) => Promise<Row[]>;
  /** Tells the list from the others in the cache. */
  key: string;
  sign: (request: Row) => MarkName;
  amount: (request: Row) => number | string;
  at: (request: Row) => string;
  look: (request: Row) => Look | CardLook;
  /** The servers send rows that aren't the list's. */
  holds?: (request: Row, uid: number) => boolean;
};

/** What the servers of this desk call a request's amount, and when it was made. */
const common = {amount: ({amount}: Row) => amount, at: ({dateF}: Row) => dateF};
/**
 * The statuses are part of the key because lists share a path: `depositsWaiting` gets the path
 * followed by "0", `depositsTaken` the same path followed by "1,2,4". Without them the two would
 * share one cache entry.
 */
const bank = (path: string, types: Types) => ({
  ...common,
  key: path + types,
  // The last row's id is the cursor. The first page asks with 0 and no direction; behind a row
  // with id 57 it asks with 57 and 'after'.
  page: (uid: number, last?: Row) => getbnWithdrawData.ask(last?.id ?? 0, last ? 'after' : '', uid, types, `/api/${path}`),
  sign: ({uBankName}: Row) => bankMark(String(uBankName)),
});
/** One of each, for the wallets. */
export const each = <T>(make: (wallet: Wallet) => T) => ({bKash: make('bKash'), Nagad: make('Nagad')});
export const walletMark = {bKash: 'bkash', Nagad: 'nagad'} as const;
/**
 * Whatever isn't exactly 'bKash' counts as Nagad, even a missing operator. Lists that must keep
 * the wallets apart therefore compare `operator` itself in `holds`.
 */
export const walletOf = ({operator}: Row): Wallet => (operator === 'bKash' ? 'bKash' : 'Nagad');
/** Members' own requests are told apart by the wallet, on every page. */
const wallet = (path: string, types: Types, own?: Wallet) => ({
  ...common,
  key: [path, types, own].join(),
  // `own` takes the place of the direction, on the first page and on later ones, so there the id
  // alone tells where to go on. Without `own` this pages as the bank lists do.
  page: (uid: number, last?: Row) => getBkashAgentHistory.ask(last?.id ?? 0, own ?? (last ? 'after' : ''), uid, types, `/api/${path}`),
  sign: (request: Row) => walletMark[walletOf(request)],
});

/** How far a request is, by the server's number: waiting, taken, paid and doubted are open, the others have ended. */
const TAKEN = 1,
  PAID = 2,
  RECEIVED = 3,
  DOUBTED = 4,
  SETTLED = 5,
  REFUNDED = 6;
/**
 * `open` and `ended` share out 0 to 6 without overlap, so a request is in one or the other.
 * `underWay` is `open` without 0, because payers find untaken requests in a list of their own.
 */
const open = [0, TAKEN, PAID, DOUBTED],
  underWay = [TAKEN, PAID, DOUBTED],
  ended = [RECEIVED, SETTLED, REFUNDED];
/**
 * The requester's histories show status 6 with this word, since the money went back to them; the
 * payer's histories show the same status as cancelled.
 */
const refunded: State = ['REFUNDED', 'refused'];
const cancelled: State = ['CANCELLED', 'refused'];

/** How a request has ended. A status that the app doesn't know is neither good nor bad news about money. */
function ending(status: unknown, good: string, bad: string, word: State): Pick<Look, 'note' | 'state'> {
  // `Number` makes "5" and 5 alike. A missing status becomes NaN or 0 and lands in the default,
  // with neither a note nor a state.
  switch (Number(status)) {
    case RECEIVED:
    case SETTLED:
      return {state: ['SUCCESS', 'done'], note: good};
    case REFUNDED:
      return {state: word, note: bad};
    default:
      return {note: ''};
  }
}

/**
 * `takes` changes how `step` reads the outcome: if the answer is lost, the member is still sent to
 * Processing, and if somebody else was first, the request counts as gone from the list.
 */
const taken = {takes: true, done: ['Accepted!', 'Order Successfully Accepted!'], tab: 'Processing'} as const;
/**
 * With `ends` the closing toast is a failure that doesn't hide by itself, and without `stays` the
 * request is reported as gone from the list.
 */
const gone = {done: ['Cancelled!', 'This Request is Cancelled!'], ends: true} as const;
const blue = {color: colors.accent},
  orange = {color: colors.primary},
  green = {color: colors.good};

// The requester's side of a bank request.

/** Until it's paid, the requester's own account; then the one from which it was. A request that nobody has taken names none. */
function accountOf({status, ...row}: Row) {
  // Blank parts are dropped, so an account that isn't there yet gives an empty string and `called`
  // shows no stray arrow.
  const numberOf = (of: 'a' | 'u') => [row[`${of}BankName`], row[`${of}AccountNumber`]].filter(Boolean).join(' ');
  // The payer's account needs both a status above 1 and a bank name. Status 2 with `aBankName`
  // gives 'a'; status 1, or status 2 without that name, falls back to the requester's 'u' fields.
  const from = Number(status) > TAKEN && row.aBankName ? 'a' : 'u';
  return {
    name: row[`${from}BankName`],
    // Several may have been paid from one account, or to one.
    called: [numberOf('a'), numberOf('u')].filter(Boolean).join(' → '),
    lines: [
      `Acc Name : ${row[`${from}AccountName`] ?? ''}`,
      `Acc Number : ${row[`${from}AccountNumber`] ?? ''}`,
      `Branch : ${row[`${from}BranchName`] ?? ''}`,
    ],
  };
}

const withdraw = step({
  caption: 'Cancel',
  ...orange,
  title: 'Cancel!',
  text: 'আপনি কি উইথড্র রিকুয়েস্ট টি বাতিল করতে চান?',
  send: post('deleteBkashNagadWithdrawRequest/delete'),
  ...gone,
});
/**
 * Shared by the toast after a complaint and by the note of a doubted request, so both say the
 * same.
 */
const CHECKING = 'ব্যাংক পেমেন্টটি পান নাই বলে আপনার অভিযোগ টি আমরা ডবল চেক করে দেখছি। দয়া করে সময় দিয়ে সহযোগিতা করুন।';
// prettier-ignore
const bankPaid = [
  {caption: 'পেমেন্ট প্রূফ দেখুন', ...green, run: showProof},
  step({
    caption: 'পেয়েছি', ...blue, title: 'Payment Receive!', text: 'পেমেন্টটি কি আপনি বুঝে পেয়েছেন?', send: post('bnUserWithdrawAccepted/save'),
    done: ['Success!', 'Request Successfully Accepted!'], tab: 'History',
  }),
  step({
    caption: 'পাইনি', ...orange, title: 'Payment Not Received!', text: 'দুঃখিত! আপনার সেন্ড করা ব্যালেন্সটি পাইনি, ধন্যবাদ।', send: post('bnUserWithdrawReceiveCancel/save'),
    done: ['DOUBLE CHECKING', CHECKING], ends: true, stays: true,
  }),
];

export const bankRequests: DeskList = {
  title: 'ব্যাংক পেমেন্ট প্রসেসিং এ রয়েছে',
  ...bank('getbnWithdrawDataForUser', open),
  // The status decides what the requester may do: withdraw an untaken request, only wait once it's
  // taken, and answer whether the money came once it's paid.
  look(row) {
    const {amount} = row;
    switch (Number(row.status)) {
      case 0:
        return {
          ...accountOf(row),
          note: `আপনার ব্যাংক পেমেন্ট এর মাধ্যমে (${amount}) টাকা ক্যাশ রিকুয়েষ্ট টি গ্রহণের জন্য অপেক্ষমাণ আছে। দয়া করে অপেক্ষা করুন।`,
          offers: [withdraw],
        };
      // No offers here: somebody may already be paying, so the requester can't cancel from this
      // state.
      case TAKEN:
        return {
          ...accountOf(row),
          note: `আপনার ব্যাংক পেমেন্ট এর মাধ্যমে (${amount}) টাকা ক্যাশ রিকুয়েষ্ট টি গ্রহণ করা হয়েছে। আপনার ব্যাংকে টাকা জমা হওয়ার জন্য ১-২ কার্য দিবস অপেক্ষা করুন।`,
          state: ['PROCESSING', 'waiting'],
        };
      case PAID:
        return {
          ...accountOf(row),
          note: `আপনার (${amount}) টাকার ব্যাংক পেমেন্টে ক্যাশ রিকুয়েষ্ট টি সফল হয়েছে এবং আপনার ব্যাংক একাউন্টে (${amount}) টাকা জমা হয়েছে। দয়া করে চেক করুন এবং পেয়েছি বাটনে ক্লিক করুন।`,
          offers: bankPaid,
        };
      // The list asks for 0, 1, 2 and 4 only, so this is the branch for doubted requests. A status
      // that the app doesn't know would land here as well.
      default:
        return {...accountOf(row), note: CHECKING, offers: [withdraw]};
    }
  },
};

export const bankHistory: DeskList = {
  title: 'সাকসেস এবং রিফান্ড হিস্ট্রি',
  ...bank('getbnWithdrawDataForUser', ended),
  // The balances come from the `u` fields, the requester's side; `depositHistory` reads the `a`
  // fields of the same kind of row. The name is the paying bank if the row has one, as `accountOf`
  // decides.
  look: row => ({
    name: accountOf(row).name,
    balances: [row.uOldBalance, row.uNewBalance],
    ...ending(
      row.status,
      `(অভিনন্দন! আপনার ক্যাশ উত্তোলন রিকুয়েস্ট এর (${row.amount}) টাকা আপনার ব্যাংক একাউন্টে জমা হয়েছে।) `,
      `(দুঃখিত! আপনার ক্যাশ উত্তোলন রিকুয়েস্ট এর (${row.amount}) টাকা আপনার এই ব্যাংক একাউন্টে জমা দেওয়া সম্ভব হচ্ছে না। পরবর্তীতে আবারো চেষ্টা করুন অথবা সাপোর্ট নাম্বারে যোগাযোগ করুন। ) `,
      refunded,
    ),
  }),
};

// Who pays it.

const takeBank = step({
  caption: '',
  title: 'Bank Payment!',
  text: 'আপনি কি এই ব্যালেন্সটি ডিপোজিট করতে চান?',
  send: post('bnAgentWithdrawAccept/save', {by: ({id, number}) => ({agentId: id, agentNumber: number}), late: ['Warning', 226]}),
  ...taken,
});
export const depositsWaiting: DeskList = {
  title: 'আপনার কত টাকা ব্যালেন্স প্রয়োজন',
  ...bank('getbnWithdrawDataForAgent', [0]),
  // Pressing the card runs `takeBank`, which therefore needs no caption. For that step, status 200
  // means taken, 226 means somebody else was first, and others are refusals.
  look: ({uBankName}) => ({card: 0, name: String(uBankName ?? ''), badge: 'নির্বাচন করুন', offers: [takeBank]}),
};

/**
 * `tab` sends the payer back to Request, where the other waiting deposits are. There is no `late`,
 * so any status but 200 is a refusal.
 */
const leaveBank = step({
  caption: 'CANCEL',
  ...orange,
  title: 'Bank Payment!',
  text: 'আপনার কি ব্যালেন্সটি প্রয়োজন নেই? অথবা এই ডিপোজিটটি বাতিল করে পরবর্তীতে করতে চান?',
  send: post('bnAgentWithdrawCancel/save'),
  ...gone,
  tab: 'Request',
});
const explain = {
  caption: '',
  // The empty `then` drops what `tell` resolves with. An offer that yields no outcome leaves the
  // list as it is, which is right for a mere explanation.
  run: () =>
    tell({
      title: 'Waiting For Confirmation',
      text: 'আপনি যে পেমেন্টটি করেছেন তা যাচাই করা হচ্ছে। সকল তথ্য সঠিক হলে পেমেন্ট গ্রহন করা হবে এবং আপনার ব্যালেন্স যুক্ত হয়ে যাবে।',
    }).then(() => {}),
};
export const depositsTaken: DeskList = {
  title: 'ব্যাংকে টাকা ডিপোজিট করুন',
  ...bank('getbnWithdrawDataForAgent', underWay),
  look({status, uBankName}) {
    const name = String(uBankName ?? '');
    switch (Number(status)) {
      // The order of the offers matters: a press on the card starts `proveDeposit`, and
      // `leaveBank` gets the button. Swapped, a press on the card would ask to cancel.
      case TAKEN:
        return {card: 4, name, badge: 'ডিপোজিট করুন', offers: [proveDeposit, leaveBank]};
      case PAID:
        return {card: 4, name, badge: 'অপেক্ষা করুন', corner: 'যাচাই করা হচ্ছে...', offers: [explain]};
      default:
        return {card: 4, name, badge: 'এডমিন রিভিউ', corner: 'ডবল চেক করা হচ্ছে...'};
    }
  },
};

export const depositHistory: DeskList = {
  title: 'Deposit Success/refund History',
  ...bank('getbnWithdrawDataForAgent', ended),
  // `||` rather than `??`, so an empty paying bank falls back to the requester's bank, too.
  look: ({status, amount, uBankName, aBankName, aOldBalance, aNewBalance}) => ({
    name: aBankName || uBankName,
    balances: [aOldBalance, aNewBalance],
    ...ending(
      status,
      `(অভিনন্দন! আপনার একাউন্টে (${amount}) টাকা ব্যালেন্স যুক্ত হয়েছে।)`,
      `(দুঃখিত! আপনার ব্যাংক পেমেন্টটি সফল না হওয়ায় আপনার একাউন্টে (${amount}) টাকার ব্যালেন্স যুক্ত করা সম্ভব হয়নি।)`,
      cancelled,
    ),
  }),
};

// The requester's side of a wallet request.

const cancelWallet = step({
  caption: 'CANCEL',
  ...blue,
  title: 'Cancel Order',
  text: 'রিকুয়েস্টটি এখনো অপেক্ষমান আছে। আপনি কি রিকুয়েস্টটি বাতিল করতে চান?',
  send: post('bnAgentRequestCancel/save', {late: ['Sorry!']}),
  done: ['Canceled!', 'Order Successfully Canceled. Please Try again later!'],
  ends: true,
});
// prettier-ignore
const walletPaid = [
  {caption: 'পেমেন্ট প্রুফ দেখুন', ...green, run: seeProof},
  step({
    caption: 'পেয়েছি', ...orange, title: 'Send Money Successful!', text: 'আপনার আবেদনকৃত ব্যালেন্স কি বুঝে পেয়েছেন?', send: post('bnAgentSuccessRequest/save'),
    done: ['Good Job!', 'This Request Successfully Completed!'], tab: 'History',
  }),
  step({
    caption: 'পাইনি', ...blue, title: 'Ignore Order', text: 'আপনার আবেদনকৃত ব্যালেন্সটি এখনো না পেয়ে থাকলে YES ক্লিক করুন।', send: post('bnAgentRequestIgnore/save'),
    done: ['Ignore!', 'We are double checking the request. Please wait..!'], ends: true, stays: true,
  }),
];
const copied = 'Number Copied';
const sender = ({senderNumber}: Row) => [`Sender Number: ${senderNumber ?? ''}`];

export const walletRequests = each((own): DeskList => ({
  title: `Processing ${own} Request`,
  ...wallet('getBkashAgentHistory', open, own),
  // The wallet is already in the request to the server, but rows of the other one may still come,
  // and they would show under the wrong title.
  holds: ({operator}) => operator === own,
  look(row) {
    const name = row.number;
    switch (Number(row.status)) {
      case 0:
        return {
          name,
          copied,
          note: '(আপনার আবেদনকৃত সেন্ড মানি রিকুয়েষ্টটি গ্রহণ করার জন্য অপেক্ষমান আছে। ব্যালেন্সটি পেতে দেরি হলে প্রয়োজনে রিকুয়েষ্টটি ক্যান্সেল করুন।) ',
          state: ['WAITING', 'waiting'],
          offers: [cancelWallet],
        };
      // The payer's number goes into the note so that the requester can call about a delay. There
      // is nothing to cancel any more.
      case TAKEN:
        return {
          name,
          copied,
          note: `(আপনার রিকুয়েস্টটি গ্রহন করা হয়েছে। অল্প সময়ের মাঝে ব্যালেন্সটি পেয়ে যাবেন। বেশি দেরি হলে গ্রাহকের সাথে যোগাযোগ করুন। ${row.userNumber ?? ''})`,
          state: ['Processing', 'waiting'],
        };
      case PAID:
        return {
          name,
          // Several may have been paid to one number.
          called: [row.senderNumber, name].filter(Boolean).join(' → '),
          copied,
          note: '(আপনার আবেদনকৃত ব্যালেন্সটি পাঠানো হয়েছে। যদি পেয়ে থাকেন পেয়েছি বাটনে ক্লিক করুন। আর না পেয়ে থাকলে পাইনি বাটনে ক্লিক করুন।) ',
          lines: sender(row),
          offers: walletPaid,
        };
      default:
        return {
          name,
          copied,
          note: '(দুঃখিত! আপনার অভিযোগটি আমরা ডাবল চেক করে দেখছি। দয়া করে সময় দিয়ে সহযোগিতা করুন। শীগ্রই এটি সমাধান করা হবে।) ',
          lines: sender(row),
          state: ['DOUBLE CHECKING', 'waiting'],
        };
    }
  },
}));

export const walletHistory = each((own): DeskList => ({
  title: {bKash: 'Bkash Success and Cancel History', Nagad: 'Nagad Success/refund History'}[own],
  ...wallet('getBkashAgentHistory', ended, own),
  holds: ({operator}) => operator === own,
  // The slice keeps only the proof, which has to stay first in `walletPaid`. The two offers behind
  // it judge a payment, and an ended request has been judged already.
  look: row => ({
    name: row.number,
    lines: sender(row),
    offers: walletPaid.slice(0, 1),
    ...ending(
      row.status,
      '(অভিনন্দন! আপনার রিকুয়েস্টটি সফলভাবে সম্পন্ন হয়েছে।) ',
      '(দুঃখিত! আপনার রিকুয়েস্টটি সফল হয়নি। ফলে আপনার ব্যালেন্সটি রিফান্ড করা হয়েছে। পরবর্তীতে আবার চেষ্টা করুন।) ',
      refunded,
    ),
  }),
}));

// Who sends that money.

const takeWallet = each(of =>
  step({
    caption: 'ACCEPT',
    title: `${of} Send Money!`,
    text: {
      bKash: 'আপনার bKash-এ সেন্ড মানি করার মত যথেষ্ঠ পরিমান ব্যালেন্স আছে কি?',
      Nagad: 'আপনার Nagad-এ সেন্ড মানি করার মত যথেষ্ঠ পরিমান ব্যালেন্স আছে কি?',
    }[of],
    send: post('bnUserRequestAccept/save', {by: ({id, number}) => ({userId: id, userNumber: number}), late: ['Sorry!']}),
    ...taken,
  }),
);
const leaveWallet = step({
  caption: 'CANCEL',
  ...orange,
  title: 'Cancel Order',
  text: 'আপনি কি এই মুহুর্তে সেন্ড মানি করতে অপারগ?',
  send: post('bnUserRequestCancel/save'),
  ...gone,
});

/**
 * `from` opens a bracket and a sentence that `transfersWaiting` completes with the amount and the
 * closing bracket, so neither part can be changed alone.
 */
const waitingWords = {
  bKash: {name: 'বিকাশ থেকে টাকা ক্যাশ করুন। ', from: '(আপনার পারসোনাল বিকাশ থেকে ', offers: [takeWallet.bKash]},
  Nagad: {name: 'নগদ থেকে টাকা ক্যাশ করুন। ', from: '(আপনার পারসোনাল নগদ থেকে ', offers: [takeWallet.Nagad]},
};
/**
 * Neither `own` nor `holds` is set, so both wallets share this list, and `walletOf` chooses words
 * and offer row by row.
 */
export const transfersWaiting: DeskList = {
  title: 'পারসোনাল বিকাশ/নগদ থেকে টাকা ক্যাশ করুন',
  ...wallet('getBkashUserHistory', [0]),
  // The name is a sentence here, not a number, so the number to copy is passed in `copies`.
  look(row) {
    const {name, from, offers} = waitingWords[walletOf(row)];
    return {name, copies: row.number, copied: '', note: `${from}${row.amount} টাকা ক্যাশ করতে চাইলে রিকুয়েস্টটি ACCEPT করুন।) `, offers};
  },
};

export const transfersTaken: DeskList = {
  title: 'বিকাশ/নগদ নাম্বারে সেন্ড মানি করুন',
  ...wallet('getBkashUserHistory', underWay),
  // `takeWallet` posts the member's id as `userId`; comparing it keeps requests that other members
  // took out of this list. Both sides go through `Number`, as one may be text.
  holds: ({userId}, uid) => Number(userId) === Number(uid),
  look(row) {
    const {number: name, amount} = row;
    switch (Number(row.status)) {
      case PAID:
        return {
          name,
          copied,
          note: `আপনি (${amount}) টাকা সেন্ড মানি করেছেন। তা গ্রাহক কর্তৃক যাচাই করা হচ্ছে। গ্রাহক পেমেন্ট গ্রহণ করলে আপনার কিভো একাউন্টে টাকা যুক্ত হয়ে যাবে। জরুরী প্রয়োজনে গ্রাহকের সাথে যোগাযোগ করুন। ${row.agentNumber ?? ''}`,
          state: ['যাচাই করা হচ্ছে', 'waiting'],
        };
      case DOUBTED:
        return {
          name,
          copied,
          note: `আপনি (${amount}) টাকা সেন্ড মানি গ্রাহক কর্তৃক পায় নাই বলে অভিযোগ করা হয়েছে। ফলে এটি ডবল চেক করা হাচ্ছে। `,
          state: ['ডবল চেক করা হচ্ছে', 'waiting'],
        };
      // This is the branch for taken requests, whereas in the requester's lists the default stands
      // for doubted ones. An unknown status would thus offer the proof form.
      default: {
        const to = {bKash: '(বিকাশ নাম্বারটিতে ', Nagad: '(নগদ নাম্বারটিতে '}[walletOf(row)];
        return {
          name,
          copied,
          note: `${to}${amount} টাকা সেন্ড মানি করে SUCCESS বাটনে ক্লিক করুন এবং ফর্মটি ফিলাপ করে সাবমিট করুন।) `,
          offers: [proveTransfer, leaveWallet],
        };
      }
    }
  },
};

export const transferHistory: DeskList = {
  title: 'সেন্ড মানি সাকসেস এবং রিফান্ড হিস্ট্রি',
  ...wallet('getBkashUserHistory', ended),
  // An amount of 2550 gives 2550 * 0.99, rounded to 2524.5; the outer `Number` drops the trailing
  // zero that `toFixed` adds. An amount that is no number shows a dash instead of NaN.
  look: ({number, amount, status, senderNumber}) => ({
    name: number,
    ...ending(
      status,
      // The platform keeps one percent.
      `(অভিনন্দন! আপনার সেন্ড মানি সফল হয়েছে এবং আপনার একাউন্টে (${Number.isNaN(Number(amount)) ? '–' : Number((amount * 0.99).toFixed(2))}) টাকা জমা হয়েছে।) `,
      `(দুঃখিত! এই নাম্বারে (${senderNumber ?? ''}) আপনার (${amount}) টাকা সেন্ড মানি সফল হয়নি। ভবিষ্যতে সেন্ড মানি নিশ্চিত করে তারপর রিকুয়েস্ট সাবমিট করার অনুরোধ রইলো। ) `,
      cancelled,
    ),
  }),
};
