/*
 * Holds the parts from which pages of orders are put together: the products, the courier and the
 * address. The caller says which details a product shows and how a picture's name becomes an
 * address, so the parts know nothing of a particular shop. `roundTaka` makes 12.5 into 13 and
 * passes undefined through, which keeps a missing amount apart from 0.
 */
import {setStringAsync} from 'expo-clipboard';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openLink} from '../device/links';
import {FileDownload} from '../device/saveFile';
import {Button} from '../ui/Button';
import {Card} from '../ui/Card';
import {DetailRows, type Detail} from '../ui/DetailRows';
import {Image} from '../ui/Image';
import {Picture} from '../ui/Picture';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {showPictures} from '../ui/showPictures';
import {toast} from '../ui/toast';
import {colors, radius, space, type} from '../ui/tokens';
import type {Order, OrderedProduct} from './order';

/** "13 টাকা": orders show whole taka. */
export const roundTaka = (amount: number | string | undefined) => (amount === undefined ? undefined : `${Math.round(Number(amount))} টাকা`);

/** Gives a picture's address by its name. */
export type PictureFolder = (name: string) => {uri: string};

/**
 * `about` is asked once for each product, since the amounts that it has differ from shop to shop.
 */
type ProductsProps = {products: OrderedProduct[]; about: (product: OrderedProduct) => readonly Detail[]; picture: PictureFolder};

/** What was ordered. */
export const OrderedProducts = ({products, about, picture}: ProductsProps) =>
  products.map(product => (
    <Card key={product.id} title={product.productname} style={styles.card}>
      <View style={styles.row}>
        {product.image ? (
          <Pressable role="button" aria-label="ছবি বড় করুন" onPress={() => void showPictures([picture(product.image!).uri])}>
            <Image source={picture(product.image)} style={styles.picture} />
          </Pressable>
        ) : null}
        <View style={styles.fill}>
          <DetailRows rows={about(product)} />
        </View>
      </View>
    </Card>
  ));

/** Vendors type the address as it stands on the slip, mostly without what goes before it. */
const track = (address: string) => openLink(address.trim().replace(/^(?!https?:)/i, 'https://'));

/** Where the parcel is. */
export const Courier = ({
  courier: {name, deliverydate, link, image},
  sentOn,
  slip,
}: {
  courier: NonNullable<Order['courierinfo']>;
  /**
   * The label before the delivery date, colon included, as each page words it.
   */
  sentOn: string;
  slip: PictureFolder;
}) => (
  <Card title="কুরিয়ারের তথ্য">
    <DetailRows
      rows={[
        ['কুরিয়ারের নাম : ', name],
        [sentOn, deliverydate],
        ['ডেলিভারি ট্রেকিং লিংক : ', link, {onPress: () => void track(link!)}],
      ]}
    />
    {image ? <Button caption="ডেলিভারি স্লিপ দেখুন" color={colors.primary} onPress={() => void showSlip(slip(image).uri)} /> : null}
  </Card>
);

/**
 * The download doesn't call `close`, so the slip stays in view while it is saved.
 */
const showSlip = (uri: string) =>
  present<void>(close => (
    <Sheet open centred onClose={close}>
      <Picture uri={uri} style={styles.slip} />
      <Button caption="স্লিপ ডাউনলোড করুন " color={colors.primary} onPress={() => void FileDownload(uri, 'স্লিপ ডাউনলোড হয়েছে')} />
    </Sheet>
  ));

async function copyAddress(text: string) {
  // Awaited, so the toast never tells of a copy that failed.
  await setStringAsync(text);
  toast.done('এড্রেস কপি হয়েছে', {title: 'সফল', hideAfter: 4000});
}

/** Where the parcel goes. Whoever packs it can copy that, also by a tap on it. */
export function Address({order: {name, address, location, contact1, contact2}, copies}: {order: Order; copies?: boolean}) {
  // Joins all five parts, and a missing one leaves an empty line: without `contact2` the text ends
  // in a line break. Undefined without `copies`, which takes away the tap and the button together.
  const copy = copies ? () => void copyAddress([name, address, location, contact1, contact2].join(' \n')) : undefined;
  // Who selects a part wants that alone: a browser takes the end of it for a tap, a phone the long press.
  const tap = copy && {onPress: () => globalThis.getSelection?.()?.toString() || copy(), onLongPress() {}};
  // Unlike the copied text, the shown one drops what is missing. With an address, no location and
  // two numbers it has two lines: the address, then both numbers with a comma between them. A
  // single number stands without the comma.
  return (
    <Card title="গ্রাহকের ডেলিভারি এড্রেস">
      <Text selectable {...tap} style={type.title}>
        {name}
      </Text>
      <Text selectable {...tap} style={type.body}>
        {[address, location, [contact1, contact2].filter(Boolean).join(', ')].filter(Boolean).join('\n')}
      </Text>
      {copy ? <Button small caption="কপি করুন" onPress={copy} /> : null}
    </Card>
  );
}

/**
 * Pictures from an address bring no size of their own in React Native, so both kinds get a fixed
 * height here.
 */
const styles = StyleSheet.create({
  fill: {flex: 1},
  card: {gap: space.s},
  row: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  picture: {width: 70, height: 70, borderRadius: radius.s, backgroundColor: colors.blank},
  slip: {width: '100%', height: 200},
});
