/*
 * Shows a dealer point's orders as four boxes, one for each state, and opens the matching tab of
 * the order page on a press. The numbers come from outside, and a failed request only adds a
 * message with a retry above the boxes.
 */
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../../core/routes/openRoute';
import {Card} from '../../core/ui/Card';
import {Message} from '../../core/ui/Message';
import {colors, space, type} from '../../core/ui/tokens';

/**
 * The middle entry is both the key in `Counts` and the React key, so it has to be unique. `as
 * const` keeps these texts as literal types. The tab numbers don't follow the order of the boxes.
 */
const boxes = [
  ['পেন্ডিং অর্ডার', 'pending', 'QelmVendorOrder0'],
  ['প্রসেসিং অর্ডার', 'processing', 'QelmVendorOrder1'],
  ['সম্পন্ন  অর্ডার', 'complete', 'QelmVendorOrder3'],
  ['বাতিল অর্ডার', 'canceled', 'QelmVendorOrder2'],
] as const;
export type Counts = Partial<Record<(typeof boxes)[number][1], number>>;

/** How many orders are how far, each with the way there, which is open before that is known. */
export const OrderCounts = ({counts, retry}: {counts?: Counts; retry?: () => unknown}) => (
  <>
    {retry ? <Message text="অর্ডারের হিসাব দেখানো যাচ্ছে না।" retry={retry} /> : null}
    <View style={styles.boxes}>
      {boxes.map(([title, count, screen]) => (
        <Pressable key={count} role="button" onPress={() => openRoute('QelmVendorManageOrders', {screen})} style={styles.box}>
          <Card title={title} style={styles.card}>
            <Text style={type.money}>{counts?.[count] ?? '–'}</Text>
            <Text style={styles.open}>দেখুন</Text>
          </Card>
        </Pressable>
      ))}
    </View>
  </>
);

/**
 * With a basis of 40% two boxes fit into a row and a third would need 120%, so it wraps; growing
 * fills the rest.
 */
const styles = StyleSheet.create({
  boxes: {flexDirection: 'row', flexWrap: 'wrap', gap: space.m},
  box: {flexGrow: 1, flexBasis: '40%'},
  card: {alignItems: 'center', gap: space.s},
  open: {...type.title, color: colors.accent},
});
