import {copy} from '../device/links';
import {currentUser} from '../member/session';
import {SupportCenter} from '../messages/support';
import {openRoute} from '../routes/openRoute';
import {queryClient} from '../servers/queries';
import {ask} from '../ui/ask';
import {noteEnd, traceOf, type Paying} from './payments';
import {renewLists, renewPoints} from './points';
import {askUnheard, dropUnheard, type Unheard} from './unheardPayments';

/** What a payment on this page may have changed is asked for anew. */
export function renewPaid(link: string) {
  const user = currentUser();
  if (!user) return;
  renewPoints(user.id);
  renewLists(user.id, traceOf(link)?.renews);
  // A paid order waits for somebody.
  void queryClient.invalidateQueries({queryKey: ['bubbles', user.id]});
}

export const EARLIER = 'আগের পেমেন্টের ফলাফল জানা যায়নি';

const invoiceIn = (link: string) => (URL.canParse(link) ? new URL(link).searchParams.get('invoice') : null);

/** What to say of a payment whose outcome nobody knows, and the way on: to where it shows once it's booked, or to those who can find it. */
export function unknownPayment({link, invoice}: Paying, usual?: () => unknown) {
  const outcomeAt = traceOf(link)?.outcomeAt ?? usual;
  if (currentUser() && outcomeAt) {
    const look = () => {
      renewPaid(link);
      return outcomeAt();
    };
    return {
      text: 'টাকা কাটা হয়ে থাকলে আবার পেমেন্ট করবেন না। আগে দেখে নিন, পেমেন্টটি জমা হয়েছে কি না।',
      caption: 'পেমেন্ট দেখুন',
      onPress: look,
    };
  }
  const number = invoice ?? invoiceIn(link);
  const text = 'টাকা কাটা হয়ে থাকলে আবার পেমেন্ট করবেন না, সাপোর্ট সেন্টারে জানান।';
  const report = async () => {
    if (number) await copy(String(number), 'ট্রান্সেকশন নম্বরটি কপি করা হয়েছে।');
    return SupportCenter();
  };
  return {text: number ? `${text} ট্রান্সেকশন নম্বর ${number}` : text, caption: 'সাপোর্ট সেন্টার', onPress: report};
}

/** Asks whether the person has paid, and leads those who have to where it shows. Whether they haven't; a press of the back key is no answer. */
async function askWhetherPaid(title: string, {link, by}: Unheard, {text, caption, onPress}: ReturnType<typeof unknownPayment>) {
  const paid = await ask({title, text, yes: caption, no: 'পেমেন্ট করিনি'});
  if (paid === undefined) return false;
  await dropUnheard(link, by);
  noteEnd(link, paid ? 'unclear' : 'not paid');
  if (paid) {
    void traceOf(link)?.onSaidPaid?.();
    await onPress();
  }
  return !paid;
}

/** For whoever leaves a payment page that hasn't told the outcome, perhaps because the network broke off behind the payment. The next payment asks again unless they answer. */
export function askOnLeaving(page: Paying, usual?: () => unknown) {
  renewPaid(page.link);
  return askWhetherPaid('পেমেন্টের ফলাফল জানা যায়নি', {...page, by: currentUser()?.id}, unknownPayment(page, usual));
}

/** The same of an earlier payment, before the page in view opens; `usual` is that page's. */
export function earlierPayment(before: Unheard, link: string, usual?: () => unknown) {
  const {shownAt, by} = before;
  const look = shownAt ? () => openRoute(...shownAt) : before.link === link ? usual : undefined;
  // What a guest has paid stands in no member's lists.
  return unknownPayment(before, by === undefined ? undefined : look);
}

/** Before points pay for what may have been paid on a page already: whether the person wants to go on. A payment for anything else, such as one that has brought the points, doesn't matter here. */
export async function nothingPaidBefore(mark: string) {
  const before = await askUnheard();
  return before?.mark !== mark || askWhetherPaid(EARLIER, before, earlierPayment(before, before.link));
}
