import type {Row} from '../core/servers/lists';
import type {Detail} from '../core/ui/DetailRows';
import type {State} from '../core/ui/State';

/** Who looks at an order: the one who ordered the pack, or the agent who sends it. */
export type Side = 'buyer' | 'agent';

/** How far an order is, by the number that the server gives it. Two of them mean the same, twice. */
const stages = ['waiting', 'sent', 'cancelled', 'done', 'doubted', 'done', 'cancelled'] as const;
export type Stage = (typeof stages)[number];
export const stageOf = ({status}: Row): Stage => stages[Number(status)] ?? 'doubted';

/** The numbers of the orders that somebody still has to act on, and of the others. */
export const statuses = {open: [0, 1, 4], finished: [2, 3, 5, 6]};

/** What a side can do with an order that waits for it. */
export type StepName = 'send' | 'cancel' | 'receive' | 'miss';

type Look = {
  state?: State;
  note: string;
  steps?: readonly StepName[];
  /** Where the whole order can be seen. */
  details?: 'page' | 'sheet';
};

const done: State = ['সফল হয়েছে', 'done'];

/** How each side sees an order. */
// prettier-ignore
const looks: Record<Side, (order: Row) => Record<Stage, Look>> = {
  buyer: ({msg}) => ({
    waiting: {state: ['পেন্ডিং', 'waiting'], details: 'page', note: '(অফারটি পেন্ডিং অবস্থায় রয়েছে। সফল হতে ক্ষেত্র বিশেষে ১ থেকে ১০ মিনিট পর্যন্ত সময় লাগতে পারে। এর চেয়ে দেরি হলে সাপোর্টে যোগাযোগ করুন।)'},
    sent: {steps: ['receive', 'miss'], note: '(এই নাম্বারে অফারটি পাঠানো হয়েছে। আপনি পেয়ে থাকলে “পেয়েছি” বাটনে ক্লিক করুন। সাথে সাথে আপনার ক্যাশব্যাক পেয়ে যাবেন। অন্যথায় “পাইনি” বাটনে ক্লিক করুন।)'},
    doubted: {state: ['ডাবল চেক', 'waiting'], details: 'page', note: '(অফারটি আপনি পাননি জানিয়েছেন। তাই ডাবল চেক করা হচ্ছে। সময় দিয়ে সহযোগিতা করুন।)'},
    cancelled: {state: ['রিফান্ড হয়েছে', 'refused'], details: 'sheet', note: `(অফারটি বাতিল হয়েছে। কারণ, ${msg ?? ''} । তাই আপনার ভাউচার ব্যালেন্সে অফারের মূল্য রিফান্ড করা হয়েছে।)`},
    done: {state: done, details: 'sheet', note: '(অফারটি সফল হয়েছে এবং আপনার উপার্জিত ব্যালেন্সে ক্যাশব্যাক যুক্ত হয়েছে।)'},
  }),
  agent: ({msg}) => ({
    waiting: {steps: ['send', 'cancel'], note: '(অফারটি গ্রাহকের নাম্বারে পাঠিয়ে “সফল করুন” বাটনে ক্লিক করুন। অফারটি দেওয়া সম্ভব না হলে “বাতিল করুন” বাটনে ক্লিক করুন।)'},
    sent: {state: ['প্রাপ্তি স্বীকারের জন্য অপেক্ষমাণ', 'waiting'], note: '(অফারটি গ্রাহকের প্রাপ্তি স্বীকারের জন্য অপেক্ষমাণ রয়েছে। গ্রাহক পেয়েছে বললেই আপনার ব্যালেন্সে অফারের মূল্য যুক্ত হয়ে যাবে।)'},
    doubted: {state: ['ডাবল চেক', 'waiting'], note: '(গ্রাহক অফারটি পায়নি জানিয়েছেন। তাই ডাবল চেক করে দেখুন এবং অফারটি সফল হয়েছে কিনা তা অফিসকে জানান।)'},
    cancelled: {state: ['বাতিল হয়েছে', 'refused'], note: `(অফারটি বাতিল হয়েছে। কারণ, ${msg ?? ''})`},
    done: {state: done, details: 'sheet', note: '(অফারটি সফল হয়েছে এবং আপনার ব্যালেন্সে এই অফারের মূল্য যুক্ত হয়েছে।)'},
  }),
};
export const lookOf = (side: Side, order: Row) => looks[side](order)[stageOf(order)];

/** Marks push messages about orders. */
export const TAG = 'SpacialRechargePack';

export const DETAILS = 'ড্রাইভ অফার হিস্ট্রি ডিটেইলস';

const taka = (amount: unknown) => (amount === undefined || amount === null || amount === '' ? null : `${amount} TK`);

/** An order in full, with the balances of whoever looks at it. */
export const orderDetails = (order: Row, side: Side): Detail[] => {
  const [before, after] = side === 'buyer' ? [order.oldBl, order.newBl] : [order.voldBl, order.vnewBl];
  return [
    ['Package', order.details],
    ['Number', order.number],
    ['Amount', taka(order.amount)],
    ['Cash Back', taka(order.cashBack)],
    ['Old Balance', taka(before)],
    ['New Balance', taka(after)],
    ['Date', order.date],
    ['Time', order.time],
  ];
};
