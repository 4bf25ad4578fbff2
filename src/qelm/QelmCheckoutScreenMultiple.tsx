/*
 * Lets the member set how many of each good are ordered, shows what that comes to and leads on to
 * the address page. WithCart hands the lines to the function inside it. A new quantity goes
 * straight to the cart through setQuantity, and no amount is kept here: the totals of a line and
 * those of the whole order are worked out from the lines at each render.
 */
import {StyleSheet, Text, View} from 'react-native';
import {exact} from '../core/money/amounts';
import {openRoute} from '../core/routes/openRoute';
import {Quantity} from '../core/shop/Quantity';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Image} from '../core/ui/Image';
import {List} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, radius, space, type} from '../core/ui/tokens';
import {chargeFor, setQuantity, sumsOf, type Line} from './cart';
import {goodPicture} from './requests';
import {WithCart} from './WithCart';

/**
 * Given to both WithCart and Page, so that the heading is the same whichever of them draws it.
 */
const title = 'চেক আউট';

/** How many of each of the goods are ordered. */
export const QelmCheckoutScreenMultiple = ({vendorid}: {vendorid: number | string}) => (
  <WithCart vendorid={vendorid} title={title}>
    {({lines}) => (
      <Page title={title} still>
        <List
          data={lines}
          keyExtractor={({good}) => String(good.id)}
          renderItem={({item}) => <CartLine line={item} onChange={qnty => setQuantity(vendorid, item.good.id, qnty)} />}
          ListFooterComponent={<Sums lines={lines} />}
        />
        <Button arrow caption="পরবর্তী ধাপে যান " onPress={() => openRoute('QelmAddressScreen', {vendorid})} style={styles.next} />
      </Page>
    )}
  </WithCart>
);

/**
 * Keeps no quantity of its own: the number shown is that of the line, and a change is passed up
 * through onChange. The totals multiply by the quantity, so a price of 250 with a quantity of 3
 * gives 750 TK. Number also takes a price or points that come as text.
 */
const CartLine = ({
  line: {
    good: {name, img1, price, points},
    qnty,
  },
  onChange,
}: {
  line: Line;
  onChange: (qnty: number) => void;
}) => (
  <Card>
    <Text style={type.title}>{name}</Text>
    <Text style={type.body}>{`TK ${price}`}</Text>
    <View style={styles.row}>
      {img1 ? <Image source={goodPicture(img1)} style={styles.picture} /> : null}
      <Quantity value={qnty} onChange={onChange} />
    </View>
    <DetailRows
      rows={[
        ['প্রোডাক্ট এর মূল্য ', `${exact(Number(price) * qnty)} TK`],
        ['প্রোডাক্ট এর পয়েন্ট  ', exact(Number(points) * qnty)],
      ]}
    />
  </Card>
);

/** The charge goes by the points alone. What is paid for the delivery stands in the preview. */
function Sums({lines}: {lines: readonly Line[]}) {
  // The charge is worked out once from the points of the whole order, not line by line, so a
  // change of any quantity can change it. The 130 in the struck row is fixed text and enters no
  // sum.
  const {price, points} = sumsOf(lines);
  return (
    <Card>
      <DetailRows
        rows={[
          ['প্রোডাক্ট এর মোট মূল্য', `${price} TK`],
          ['প্রোডাক্ট এর মোট পয়েন্ট', `${points} পয়েন্ট`],
          ['ডেলিভারি চার্জ ', '(130 টাকা)', {struck: true}],
          ['ডেলিভারি চার্জ ', `${chargeFor(points)} টাকা`],
        ]}
      />
    </Card>
  );
}

/**
 * The picture has a fixed square, so the quantity beside it does not move when the image arrives;
 * until then the blank colour fills the square.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  picture: {width: 90, height: 90, borderRadius: radius.m, backgroundColor: colors.blank},
  next: {margin: space.m},
});
