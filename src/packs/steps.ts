import {useEffect} from 'react';
import {onArrival} from '../core/device/notifications';
import {currentUser} from '../core/member/session';
import {useBubbles} from '../core/messages/bubbles';
import {sendPush} from '../core/messages/sendPush';
import {showAmount} from '../core/money/amounts';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import {main, otherwise} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import type {FormField} from '../core/ui/Form';
import {useInFront} from '../core/ui/inView';
import {changeRows} from '../core/ui/List';
import {once} from '../core/ui/present';
import {toast} from '../core/ui/toast';
import {lookOf, stageOf, statuses, TAG, type Side, type Stage, type StepName} from './orders';
import {cancelReasons, keepReason, orderNow, sendStep} from './requests';

type Step = {
  caption: string;
  title?: string;
  text?: string;
  yes: string;
  no: string;
  path: `/api/${string}/save`;
  /** The order's status once the server has said yes. */
  to: number;
  /** Reads the order anew first: on the other phone it may have moved on. */
  guarded?: boolean;
  fields?: () => Promise<FormField<any>[]>;
  /** Goes out before the step does, whatever becomes of it. */
  first?: (order: Row, typed: Record<string, string>) => Promise<unknown>;
  /** Follows unless the server has refused, also where its answer got lost. */
  count?: () => Promise<unknown>;
  /** What the buyer's phone shows then. */
  push?: string;
  done: () => void;
};

const steps: Record<StepName, Step> = {
  send: {
    caption: 'সফল করুন',
    title: 'রিচার্জ সফল হয়েছে?',
    text: 'আপনি কি রিচার্জটি ইতোমধ্যে গ্রাহককে পাঠিয়ে দিয়েছেন?',
    yes: 'হ্যাঁ',
    no: 'না',
    path: '/api/vendorAcceptSpacialPack/save',
    to: 1,
    push: 'প্রিয় স্পেশাল প্যাক সেলার, আপনার প্যাক অর্ডার টি সফল হয়ছে। দয়া করে চেক করুন। যদি প্যাকটি পেয়ে থাকেন, তাহলে স্পেশাল প্যাক পেন্ডিং পেইজ থেকে রিসিভ বাটনে ক্লিক করুন। সাথে সাথে আপনার ক্যাশব্যাক পেয়ে যাবেন।',
    done: () => toast.done('This Order Submitted for Customer Confirmation!', {title: 'Good Job!'}),
  },
  cancel: {
    caption: 'বাতিল করুন',
    yes: 'বাতিল করুন',
    no: 'না',
    path: '/api/vendorCancelSpacialPack/save',
    to: 2,
    guarded: true,
    fields: async () => [{name: 'reason', label: 'অর্ডারটি বাতিলের কারণ সিলেক্ট করুন...', kind: 'choice', options: await cancelReasons()}],
    first: keepReason,
    push: 'প্রিয় স্পেশাল প্যাক সেলার, দুঃখিত! আপনার অর্ডারকৃত প্যাকটি সফল হয়নি। আপনার অর্ডার এর মূল্য আপনার একাউন্টে ফেরত গিয়েছে। দয়া করে চেক করুন। আপনি পরবর্তীতে অথবা অন্য কোনো প্যাক চেষ্টা করতে পারেন। ধন্যবাদ।',
    done: () => toast.fail('অর্ডারটি বাতিল হয়েছে!', {title: 'বাতিল!', hideAfter: Infinity}),
  },
  receive: {
    caption: 'পেয়েছি',
    title: 'রিচার্জ বুঝে পেয়েছি!',
    text: 'আপনার রিচার্জটি সফল হয়েছে তা আপনি নিশ্চিত হয়েছেন?',
    yes: 'হাঁ',
    no: 'না',
    path: '/api/userAcceptSpacialPack/save',
    to: 3,
    guarded: true,
    count: () => otherwise(null, main('recharge?SpecialPackSellerCount=add', {uid: currentUser()?.id})),
    done() {
      toast.done('Your Order Successfully Completed!', {title: 'Good Job!'});
      openRoute('RechargeSpecialPackTabScreen', {tab: 'finished'});
    },
  },
  miss: {
    caption: 'পাইনি',
    title: 'রিচার্জ আসে নাই!',
    text: 'আপনি কি নিশ্চিত যে, রিচার্জটি সফল হয়নি?',
    yes: 'হাঁ',
    no: 'না',
    path: '/api/userCancelSpacialPack/save',
    to: 4,
    done: () => toast.fail('We are double checking your issue. Please Wait...!', {title: 'Checking Again!', hideAfter: Infinity}),
  },
};
export const captionOf = (name: StepName) => steps[name].caption;

/** What each side reads of an order that is gone, or has come to an end meanwhile. */
const late: Record<Side, {gone: string} & Partial<Record<Stage, readonly [text: string, title?: string]>>> = {
  buyer: {gone: 'This package has been delete. reload screen please.', done: ['This Pack Already Accepted.']},
  agent: {gone: 'প্যাকেজটি এখন আর নাই। দয়া করে পেজ রিলোড করুন।', cancelled: ['এই প্যাকেজটি অলরেডি বাতিল করা হয়েছে।', 'অলরেডি বাতিল']},
};

/** Shows an order as it stands now in the lists that it belongs to. */
function show(side: Side, order: Row, now: Row | null) {
  for (const which of ['open', 'finished'] as const) {
    const belongs = now && statuses[which].includes(Number(now.status));
    changeRows(['packOrders', currentUser()?.id, side, which], row => (row.id !== order.id ? row : belongs ? {...row, ...now} : null));
  }
}

/** By which people know an order from the others in the list. */
const nameOf = ({number, details, amount}: Row) => [number, details, showAmount(amount)].join('\n');

/** Takes a step with an order that waits for this side. While one is read anew, a press on another would end in the wrong question. */
export const takeStep = once(async (order: Row, side: Side, name: StepName) => {
  const {caption: _, text: words, path, to, guarded, fields, first, count, push, done, ...question} = steps[name];
  const [now, entered] = await Promise.all([guarded ? orderNow(order) : order, fields?.()]);
  if (!now || stageOf(now) !== stageOf(order)) {
    show(side, order, now);
    const [text, title] = now ? (late[side][stageOf(now)] ?? [lookOf(side, now).note]) : [late[side].gone];
    return toast.warn(text, {title});
  }
  let sent = false;
  const ending = await askAndSend({
    ...question,
    text: [words, nameOf(order)].filter(Boolean).join('\n\n'),
    fields: entered,
    async send(typed) {
      sent = true;
      await first?.(order, typed);
      const {expotoken} = await sendStep(path, order);
      if (push) sendPush([expotoken].flat(), 'স্পেশাল প্যাক সেলার', push, {url: 'RechargeSpecialPackTabScreen', tag: TAG});
    },
  });
  if (!sent) return;
  if (ending === 'done' || ending === 'unknown') void count?.();
  // Without a yes, the order itself tells what has happened.
  show(side, order, ending === 'done' ? {...order, status: to} : await otherwise(order, orderNow(order)));
  void queryClient.invalidateQueries({queryKey: ['bubbles']});
  if (ending === 'done') done();
});

const renew = (...lists: string[]) => lists.forEach(list => void queryClient.invalidateQueries({queryKey: [list]}));

/**
 * How many orders wait, asked anew whenever their tabs come to the front: nobody hears of a message that arrives while
 * another app is open, such as the one that sends the packs. One that arrives here tells what the other side has done.
 */
export function useOrderCounts() {
  const inFront = useInFront();
  useEffect(() => {
    if (inFront) renew('bubbles');
  }, [inFront]);
  useEffect(() => onArrival(({tag}) => void (tag === TAG && renew('packOrders', 'bubbles'))), []);
  return useBubbles().counts;
}
