/*
 * Gives the shared balance page its title, the 'balance' pocket and a fixed menu. Rows with `to`
 * need only the name of a route, whereas the earnings history also needs a parameter and therefore
 * opens its route itself.
 */
import {BalancePage} from '../core/money/BalancePage';
import {pockets} from '../core/money/points';
import {openRoute} from '../core/routes/openRoute';

const rows = [
  {
    title: 'আপনার উপার্জনের হিস্ট্রি দেখুন',
    icon: 'time-outline',
    // The `!` relies on this pocket having a history.
    onPress: () => openRoute('EarningHistoryScreen', {tableName: pockets.balance.history!}),
  },
  {title: 'উপার্জিত পয়েন্টস উত্তোলন করুন', icon: 'cash-outline', to: 'EarningWithdraw'},
  {title: 'উপার্জিত পয়েন্টস উত্তোলনের হিস্ট্রি', icon: 'time-outline', to: 'WithdrawScreen'},
  {title: 'উপার্জিত পয়েন্টস ভাউচারে নিয়ে যান', icon: 'shuffle', to: 'BalanceEarningToMoveVoucherScreen'},
  {title: 'উপার্জিত পয়েন্টস QELM ভাউচারে নিয়ে যান', icon: 'shuffle', to: 'BalanceEarningToMoveQelmVoucherScreen'},
] as const;

/** An associate's earning points. */
export const AssociateBalance = () => <BalancePage title="আমার উপার্জিত পয়েন্টস" pocket="balance" rows={rows} />;
