/*
 * Leads from the product handed over for ordering to the address step. The outer component decides
 * whether there is a product with a usable price and otherwise shows a message with a way back to
 * the shop. The inner one keeps the result of quote as its single state, so each change of
 * quantity or price replaces the sums as a whole, and what is shown and what is sent on come from
 * the same calculation. Going on is refused while the price isn't fair.
 */
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {productPicture} from '../core/shop/ProductCard';
import {Quantity} from '../core/shop/Quantity';
import {Button} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {Field} from '../core/ui/Field';
import {Image} from '../core/ui/Image';
import {useReturn} from '../core/ui/inView';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors, radius, space, type} from '../core/ui/tokens';
import {useOrdered, useToday, type Ordered} from './checkoutProduct';
import {isPriced, quote} from './quote';
import {Variants} from './Variants';

const title = 'চেক আউট';

/** The first step of an order: how many, which size and colour, and at what price a reseller sells them on. */
export function KivoShopCheckoutScreen() {
  const ordered = useOrdered();
  const today = useToday(ordered?.product.ID);
  // undefined and null differ here: undefined gives an empty page, while null falls through to the
  // message that asks for a product.
  if (ordered === undefined) return <Page title={title}>{null}</Page>;
  // The product prop comes after the spread, so today's product, once there, replaces the one
  // handed over.
  if (ordered && isPriced(ordered.product, ordered.reseller)) return <Checkout {...ordered} product={today ?? ordered.product} />;
  const leave = () => openRoute('KivoShopMainScreen');
  const text = ordered ? 'এই পণ্যটির মূল্য জানা যায়নি, তাই এখন অর্ডার করা যাচ্ছে না।' : 'অর্ডার করতে প্রথমে একটি পণ্য নির্বাচন করুন।';
  return (
    <Page title={title}>
      <Message text={text} action="অনলাইন শপ" onPress={leave} />
    </Page>
  );
}

/**
 * Rounds for display only: 249.5 reads "250 TK", while the sums keep their fraction.
 */
const tk = (amount: number) => `${Math.round(amount)} TK`;

function Checkout({product, reseller}: Ordered) {
  const {ID: pid, Name: name, currentImage = ''} = product;
  // Quoted once, for one piece and no typed price; later renders leave it alone.
  const [sums, setSums] = useState(() => quote(product, reseller, 1));
  const [chosen, setChosen] = useState({size: '', color: ''});
  // Back from the preview, it may cost something else.
  useReturn(() => setSums(now => quote(product, reseller, now.quantity, now.typed)));
  const {quantity, typed, unit, price, each, highest, fair, total, income, order, cashback} = sums;

  const enter = (text: string) => {
    // An unfair price still updates the typed text and fair, so the field follows the typing and
    // goOn refuses. Only the order total is held: if it was 500, it stays 500 until a fair price
    // comes.
    const next = quote(product, reseller, quantity, text);
    // While a price is being typed, the sums needn't jump.
    setSums(next.fair ? next : {...next, order});
  };
  const goOn = () => {
    if (!fair) return toast.warn(`প্রোডাক্ট টির মূল্য ${Math.round(unit)} থেকে ${Math.round(highest)} এর মধ্যে রাখুন`, {hideAfter: 4000});
    // Size and colour go along as chosen, empty if none was picked.
    openRoute('KivoShopAddressScreen', {
      totalincome: income,
      orderamount: order,
      totalproductprice: total,
      qnty: quantity,
      pid,
      ...chosen,
      inputprice: typed ?? price,
      cashback,
      currentImage,
    });
  };
  return (
    <Page title={title}>
      <Card>
        <Text style={type.title}>{name}</Text>
        <Text style={type.money}>{`TK ${unit}`}</Text>
        <View style={styles.row}>
          <Image source={productPicture(currentImage)} style={styles.picture} />
          <Quantity value={quantity} onChange={next => setSums(quote(product, reseller, next, typed))} />
        </View>
        <Variants product={product} chosen={chosen} onChange={change => setChosen({...chosen, ...change})} />
        {reseller ? (
          <>
            <Field label="বিক্রয় মূল্য (প্রতি আইটেম)" kind="amount" value={typed ?? String(price)} onChange={enter} />
            <DetailRows rows={[['আপনার আয় (প্রতি আইটেম)', each]]} />
          </>
        ) : null}
      </Card>
      <Card>
        <DetailRows
          rows={[
            ['প্রোডাক্ট এর মোট মূল্য', tk(total)],
            ['আপনার অতিরিক্ত আয়', reseller ? tk(income) : undefined],
            ['সর্বমোট মূল্য', tk(order), {color: colors.accent}],
          ]}
        />
      </Card>
      <Button arrow caption="পরবর্তী ধাপে যান" onPress={goOn} />
    </Page>
  );
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  picture: {width: 110, height: 110, borderRadius: radius.m, backgroundColor: colors.blank},
});
