import {useUser} from '../core/member/session';
import {useLoad} from '../core/servers/queries';
import {SalesSummary} from '../core/shop/SalesSummary';
import {askEarnings} from './requests';

const words = {
  title: 'রিসেলার ড্যাশবোর্ড',
  total: 'সর্বমোট আয়',
  sums: ['আয় এর পরিসংখ্যান', 'আয় এর পরিমাণ ', ' টাকা'],
  counts: ['অর্ডার এর পরিসংখ্যান', 'অর্ডার এর সংখ্যা'],
  states: 'স্ট্যাটাস অনুযায়ী অর্ডার এর সংখ্যা',
} as const;

/** What the member has earned by reselling, and how the orders fare. */
export const KivoShopDashboard = () => <SalesSummary words={words} load={useLoad(['earnings', useUser()?.id], askEarnings)} />;
