import {copy} from '../device/links';
import {currentUser} from '../member/session';
import {SupportCenter} from '../messages/support';
import {openRoute} from '../routes/openRoute';
import {queryClient} from '../servers/queries';
import {ask} from '../ui/ask';
import {noteEnd, traceOf, type Paying} from './payments';
import {renewLists, renewPoints} from './points';
import {dropUnheard, type Unheard} from './unheard';

/** What a payment on this page may have changed is asked for anew. */
export function renewPaid(link: string) {
  const user = currentUser();
  if (!user) return;
  renewPoints(user.id);
  renewLists(user.id, traceOf(link)?.renews);
  // A paid order waits for somebody.
  void queryClient.invalidateQueries({queryKey: ['bubbles', user.id]});
}

const invoiceIn = (link: string) => (URL.canParse(link) ? new URL(link).searchParams.get('invoice') : null);

/** What to say of a payment whose outcome nobody knows, and the way on: to where it shows once it's booked, or to those who can find it. */
export function unknownPayment({link, invoice}: Paying, usual?: () => unknown) {
  const outcomeAt = traceOf(link)?.outcomeAt ?? usual;
  if (currentUser() && outcomeAt) {
    const look = () => {
      renewPaid(link);
      return outcomeAt();
    };
    return {text: 'টাকা কাটা হয়ে থাকলে আবার পেমেন্ট করবেন না। আগে দেখে নিন, পেমেন্টটি জমা হয়েছে কি না।', caption: 'পেমেন্ট দেখুন', onPress: look};
  }
  const number = invoice ?? invoiceIn(link);
  const text = 'টাকা কাটা হয়ে থাকলে আবার পেমেন্ট করবেন না, সাপোর্ট সেন্টারে জানান।';
  const report = async () => {
    if (number) await copy(String(number), 'ট্রান্সেকশন নম্বরটি কপি করা হয়েছে।');
    return SupportCenter();
  };
  return {text: number ? `${text} ট্রান্সেকশন নম্বর ${number}` : text, caption: 'সাপোর্ট সেন্টার', onPress: report};
}

/** For whoever leaves a payment page that hasn't told the outcome, perhaps because the network broke off behind the payment. */
export async function askOnLeaving(page: Paying, usual?: () => unknown) {
  const by = currentUser()?.id;
  renewPaid(page.link);
  const {text, caption, onPress} = unknownPayment(page, usual);
  const looks = await ask({title: 'পেমেন্টের ফলাফল জানা যায়নি', text, yes: caption, no: 'পেমেন্ট করিনি'});
  // A second press of the back key is no answer: the next payment page asks again.
  if (looks === undefined) return;
  await dropUnheard(page.link, by);
  if (!looks) return;
  noteEnd(page.link, 'unclear');
  await onPress();
}

/** The same of an earlier payment, before the page in view opens; `usual` is that page's. */
export function earlierPayment(before: Unheard, link: string, usual?: () => unknown) {
  const {shownAt, by} = before;
  const look = shownAt ? () => openRoute(...shownAt) : before.link === link ? usual : undefined;
  // What a guest has paid stands in no member's lists.
  return unknownPayment(before, by === undefined ? undefined : look);
}
