/*
 * Gives the shared balance page a customer's menu, in which a row either names a route, carries a
 * transfer or opens its route with a parameter. `form` is a key of `customerMoves`; as the page's
 * `key` it makes React mount the page anew when another form is asked for.
 */
import {BalancePage} from '../core/money/BalancePage';
import {pockets} from '../core/money/points';
import {openRoute} from '../core/routes/openRoute';
import {customerMoves} from './moves';

const rows = [
  {title: 'উপার্জিত পয়েন্টস উত্তোলনের হিস্ট্রি', icon: 'time-outline', to: 'WithdrawScreen'},
  {title: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান', icon: 'shuffle', transfer: customerMoves.earningToPayout},
  {title: 'উপার্জিত পয়েন্টস উত্তোলন করুন', icon: 'cash-outline', to: 'EarningWithdraw'},
  {
    title: 'আপনার উপার্জনের হিস্ট্রি দেখুন',
    icon: 'time-outline',
    onPress: () => openRoute('EarningHistoryScreen', {tableName: pockets.balance.history!}),
  },
] as const;

/** A customer's earning points. `form` opens one of the other transfers at once. */
export const CustomerBalance = ({form}: {form?: keyof typeof customerMoves}) => (
  <BalancePage key={form} title="আমার উপার্জিত পয়েন্টস" pocket="balance" rows={rows} first={form && customerMoves[form]} />
);
