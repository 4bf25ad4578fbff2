import {currentUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {renewPoints} from '../core/money/points';
import type {Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import {fileAddress, Refusal, second} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {changeRows} from '../core/ui/List';
import type {State} from '../core/ui/State';
import {toast} from '../core/ui/toast';
import {judged} from '../core/ui/useAction';
import {pingOrder} from './requests';

/** How far a purchase at an outlet is. */
const [PENDING, ACCEPTED, CANCELLED] = [0, 1, 2];

type Step = {caption: string; title: string; text: string; to: number; told: readonly [title: string, text: string]};

const cancel: Step = {
  caption: 'বাতিল করুন',
  title: 'Cancel Order',
  text: 'এই কাস্টমারের অর্ডারটি কি আপনি বাতিল করতে চান?',
  to: CANCELLED,
  told: ['Cancelled!', 'This Order Successfully Cancelled!'],
};
const accept: Step = {
  caption: 'গ্রহণ করুন',
  title: 'Accept Order',
  text: 'আপনি কি এই অর্ডারটি গ্রহন করতে চান?',
  to: ACCEPTED,
  told: ['Accepted!', 'This Order Successfully Accepted!'],
};

export type OrderTab = {title: string; status: number; word: State; steps?: readonly Step[]};
export type Side = 'customer' | 'owner';

type Party = {name: string; number?: string; picture?: string};
type SideOf = {
  path: string;
  /** Whom the order names to this side. */
  party: (order: Row) => Party;
  tabs: readonly OrderTab[];
};

/** Whoever has left the platform may have no name any more; the order stands all the same. */
const nameOf = (name?: string | null) => name || '–';

const stored = (folder: string, file?: string) => (file ? fileAddress(folder, file) : undefined);

/** What the two sides of an outlet's counter see of the same orders. */
export const sides: Record<Side, SideOf> = {
  customer: {
    path: '/api/getOutletOrderInfoForUser',
    party: ({outlet}) => ({
      name: nameOf(outlet?.shopName),
      number: outlet?.shopNumber,
      picture: stored('outlet_application', outlet?.bannarPic),
    }),
    tabs: [
      {title: 'পেন্ডিং', status: PENDING, word: ['Panding', 'refused']},
      {title: 'বাতিল ', status: CANCELLED, word: ['Rejected', 'refused']},
      {title: 'সম্পন্ন', status: ACCEPTED, word: ['Accepted', 'settled']},
    ],
  },
  owner: {
    path: '/api/getOutletOrderInfoForVendor',
    party: ({user}) => ({name: nameOf(user?.userName), number: user?.number, picture: stored('profile', user?.pic)}),
    tabs: [
      {title: 'পেন্ডিং', status: PENDING, word: ['Pending', 'refused'], steps: [cancel, accept]},
      {title: 'বাতিল', status: CANCELLED, word: ['বাতিল', 'refused']},
      {title: 'সম্পন্ন', status: ACCEPTED, word: [' সম্পন্ন', 'settled']},
    ],
  },
};

/** Begins the keys of all lists of orders, with the member's id behind it. */
export const ORDERS = 'outletOrders';

/** The owner's word on an order. Accepting it pays the customer's cashback. */
export async function settle(order: Row, {title, text, to, told}: Step) {
  const {name, number} = sides.owner.party(order);
  const uid = currentUser()!.id;
  let sent = false;
  const ending = await askAndSend({
    title,
    // In a long list a tap may land on another one. Customers choose their names, which may end in an amount of theirs.
    text: [text, [showAmount(order.amount), name, number].filter(Boolean).join('\n')].join('\n\n'),
    yes: 'YES',
    no: 'NO',
    async send() {
      sent = true;
      const {status} = await judged(second.post('/api/editOutletRequest', {...order, status: to}), {
        406: 'Error happened!!. Please Contact to Administration.',
      });
      if (status !== 200) throw new Refusal('Insufficient balance!');
    },
  });
  if (!sent) return;
  if (ending === 'done') {
    changeRows([ORDERS, uid, 'owner', PENDING], row => (row.id === order.id ? null : row));
    if (to === ACCEPTED) pingOrder('vendororder');
    toast.done(told[1], {title: told[0]});
  }
  // Whatever was answered, the lists, the badge and the points tell how things stand.
  for (const list of [ORDERS, 'bubbles']) void queryClient.invalidateQueries({queryKey: [list, uid]});
  renewPoints(uid);
}
