import {plain} from '../core/device/store';
import {hasCourse} from '../core/lessons/hasCourse';
import {keepPaid, wasPaid} from '../core/money/unheardPayments';
import {dropRoutes, openRoute, presence} from '../core/routes/openRoute';
import {tell} from '../core/ui/ask';
import {toast} from '../core/ui/toast';

export const toCourse = () => openRoute('CourseDashboard');
/** The other parts of the app hear so that their member has the course. The way to the order has served its purpose. */
export async function notePurchase() {
  await plain.set('isCoursePurchased', 'true');
  await dropRoutes('CoursePreview', 'CoursePurchase');
}

/** Somebody has paid at a gateway. Until the servers have booked it, the course is still on offer. */
export async function notePaid() {
  await keepPaid('course');
  await notePurchase();
}

/** Whether a member may buy the course. Whoever has paid for it already hears so: nobody pays twice. */
export async function isOnSale(id: number) {
  const there = presence();
  if (await hasCourse(id)) {
    if (there()) {
      toast.done('কোর্সটি আপনার কেনা আছে।', {title: 'অভিনন্দন!'});
      toCourse();
    }
    return false;
  }
  const paid = await wasPaid('course', id);
  if (paid && there()) {
    await tell({
      title: 'আপনার পেমেন্ট সফল হয়েছে',
      text: 'কোর্সটি চালু হতে একটু সময় লাগতে পারে, তাই আবার পেমেন্ট করবেন না। কিছুক্ষণ পরেও কোর্সটি না পেলে সাপোর্ট সেন্টারে জানান।',
    });
  }
  return !paid;
}
