/*
 * Shows the sales figures of the member's outlet: the total, two recent periods, and the orders by
 * their state. One request brings all the figures, which are shown as they come, without any sums
 * done here. The rows of the last card come from the orders table, so another figure needs an
 * entry there and a name in Figure.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {main, succeeded, type MainApiAnswer} from '../core/servers/servers';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {useReturn} from '../core/ui/inView';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {colors, space, type} from '../core/ui/tokens';

/**
 * The patterns stand for four amounts and three counts, such as success_amount and success_count.
 * The number of all orders is called total_number and not total_count, so it is listed by itself.
 */
type Figure =
  | 'total'
  | 'this_week'
  | 'this_month'
  | `${'total' | 'success' | 'pending' | 'cancel'}_amount`
  | 'total_number'
  | `${'success' | 'pending' | 'cancel'}_count`;
/**
 * Any figure may be missing, and may come as a number or as text.
 */
type Report = Partial<Record<Figure, number | string>>;

/**
 * The const assertion keeps the figures' names as literals, so a misspelt one fails the type check
 * where the rows look it up.
 */
const orders = [
  ['মোট অর্ডারের সংখ্যা', 'total_number', 'টি'],
  ['মোট অর্ডারের পরিমাণ', 'total_amount', 'টাকা'],
  ['সফল অর্ডারের সংখ্যা', 'success_count', 'টি'],
  ['সফল অর্ডারের পরিমাণ', 'success_amount', 'টাকা'],
  ['পেন্ডিং অর্ডারের সংখ্য', 'pending_count', 'টি'],
  ['পেন্ডিং অর্ডারের পরিমাণ', 'pending_amount', 'টাকা'],
  ['বাতিল অর্ডারের সংখ্য', 'cancel_count', 'টি'],
  ['বাতিল অর্ডারের পরিমাণ', 'cancel_amount', 'টাকা'],
] as const;

/** What the member's outlet has sold, as the main server adds it up. */
export function OutletOrderSummary() {
  const uid = useUser()!.id;
  const {data, busy, failed, reload} = useLoad(['outletSales', uid], async (): Promise<Report> => {
    const report = await main<MainApiAnswer & Report>('other?getOutletSalesreport=1', {uid});
    // A refused answer becomes an empty report, which still counts as data: the page then shows
    // its cards, with a dash for each figure of the table, instead of the message with the retry.
    return succeeded(report) ? report : {};
  });
  useReturn(reload);
  // The refresh sign is for a reload over figures already shown. The first load has the skeleton,
  // which also comes back during a retry, since the message waits until nothing is busy.
  return (
    <Page title="আউটলেট সেলস রিপোর্ট" refresh={{busy: busy && !!data, reload}}>
      {data ? (
        <>
          <Card style={styles.sum}>
            <Text style={type.body}>সর্বমোট বিক্রয়ের পরিমাণ</Text>
            <Text style={type.money}>{showAmount(data.total)}</Text>
          </Card>
          <View style={styles.periods}>
            <Period title="গত ৭ দিনের বিক্রয়" amount={data.this_week} />
            <Period title="গত ৩০ দিনের বিক্রয়" amount={data.this_month} onPress={() => openRoute('OutletChatList')} />
          </View>
          <Card>
            <DetailRows rows={orders.map(([label, figure, unit]) => [label, `${data[figure] ?? '–'} ${unit}`])} />
          </Card>
        </>
      ) : failed && !busy ? (
        <Message text="হিসাব দেখানো যাচ্ছে না।" retry={reload} />
      ) : (
        <Skeleton
          lines={[
            [330, 90],
            [160, 80, 2],
            [330, 280],
          ]}
        />
      )}
    </Page>
  );
}

/**
 * Without onPress the card is no button, neither to the touch nor to a screen reader.
 */
const Period = ({title, amount, onPress}: {title: string; amount?: number | string; onPress?: () => void}) => (
  <Pressable role={onPress && 'button'} disabled={!onPress} onPress={onPress} style={styles.period}>
    <Card style={styles.sum}>
      <Text style={type.quiet}>{title}</Text>
      <Text style={[type.title, {color: colors.accent}]}>{showAmount(amount)}</Text>
    </Card>
  </Pressable>
);

const styles = StyleSheet.create({
  sum: {alignItems: 'center', gap: space.xs},
  periods: {flexDirection: 'row', gap: space.m},
  period: {flex: 1},
});
