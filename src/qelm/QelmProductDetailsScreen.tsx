import {setStringAsync} from 'expo-clipboard';
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {FileDownload} from '../core/device/saveFile';
import {useUser} from '../core/member/session';
import {findChatUser} from '../core/messages/chat';
import {goBack, openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {askReport, showRefundPolicy} from '../core/shop/productDialogs';
import {ProductPictures} from '../core/shop/ProductPictures';
import {VendorBar} from '../core/shop/VendorBar';
import {Button, Buttons} from '../core/ui/Button';
import {Card} from '../core/ui/Card';
import {DetailRows} from '../core/ui/DetailRows';
import {useReturn} from '../core/ui/inView';
import {MenuRow} from '../core/ui/MenuRow';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {Skeleton} from '../core/ui/Skeleton';
import {toast} from '../core/ui/toast';
import {colors, space, type} from '../core/ui/tokens';
import {addToCart, linesOf, useCart} from './cart';
import {showCart} from './CartSheet';
import {askGood, useSeller, type GoodDetails} from './goods';
import {goodPicture} from './requests';

type Params = {item: number | string; vid: number | string};

/** All about one of the own goods, and the ways to order it. */
export function QelmProductDetailsScreen({item, vid}: Params) {
  const {data, busy, failed, reload} = useLoad(['qelmGood', String(vid), String(item)], () => askGood(vid, item));
  useReturn(reload);
  const good = data?.singleproduct;
  const content = () => {
    if (good) return <Facts good={good} reports={data.reports} item={item} vid={vid} />;
    if (data) return <Message text="পণ্যটি আর পাওয়া যাচ্ছে না।" />;
    return failed && !busy ? <Message text="পণ্যটি দেখানো যাচ্ছে না।" retry={reload} /> : <Skeleton lines={[[330, 50], [250, 230], [60, 60, 4], [330, 40]]} />;
  };
  return (
    <View style={styles.screen}>
      <Page refresh={{busy: busy && !!good, reload}} style={styles.page}>{content()}</Page>
      <FootBar vid={vid} vendorid={good?.vendorid} />
    </View>
  );
}

function Facts({good, reports = [], item, vid}: Params & {good: GoodDetails; reports?: string[]}) {
  const [place, show] = useState(0);
  // What goes into the cart is a row of the seller's list.
  const {data: seller} = useSeller(vid);
  const held = linesOf(useCart(vid), seller?.products ?? []).length;
  const {Name, stock, resellPrice, description} = good;
  const pictures = [good.image1, good.image2, good.image3, good.image4].flatMap(name => name || []);
  const there = Number(stock) > 0;
  const cart = () => {
    addToCart(vid, item);
    void showCart(vid, goBack);
  };
  const order = () => {
    addToCart(vid, item);
    openRoute('QelmCheckoutScreenMultiple', {vendorid: vid});
  };
  const copy = async () => {
    await setStringAsync(String(description ?? ''));
    toast.done('পণ্যের বিবরণ কপি হয়েছে', {title: 'সফল', hideAfter: 4000});
  };
  return (
    <>
      <VendorBar product={good} />
      <ProductPictures pictures={pictures} place={place} show={show} picture={goodPicture} />
      <View style={styles.facts}>
        <Buttons
          row={[
            {small: true, caption: 'ছবি ডাউনলোড ', color: colors.quiet, onPress: () => void FileDownload(goodPicture(pictures[place] ?? '').uri)},
            {small: true, caption: 'কার্টে যুক্ত করুন', color: colors.quiet, onPress: cart},
            {small: true, caption: held ? `অর্ডার করুন (${held})` : 'অর্ডার করুন', onPress: order},
          ]}
        />
        <Card>
          <Text selectable style={type.heading}>{Name}</Text>
          <Text style={[type.quiet, {color: there ? colors.good : colors.danger}]}>{there ? 'মজুদ আছে' : 'স্টক আউট'}</Text>
          <DetailRows rows={[['প্রোডাক্ট এর মূল্য :', `${resellPrice} টাকা`, {large: true}]]} />
        </Card>
        <MenuRow icon="flag-outline" title="এই প্রোডাক্ট সম্পর্কে অ্যাডমিন কে রিপোর্ট করুন " onPress={() => void askReport(item, reports)} />
        <MenuRow icon="document-text-outline" title="রিফান্ড পলিসি দেখুন" onPress={() => void showRefundPolicy()} />
        <Card title="পণ্যের বিবরণ :">
          <Text selectable style={type.body}>{description}</Text>
          <Button small caption="কপি করুন" onPress={copy} />
        </Card>
      </View>
    </>
  );
}

/** Stays at the foot. The chat is there for sellers who have one. */
function FootBar({vid, vendorid}: {vid: Params['vid']; vendorid?: number | string}) {
  const uid = useUser()?.id;
  const {data: partner} = useLoad(['chatPartner', String(vendorid)], () => findChatUser(vendorid!), {enabled: uid !== undefined && vendorid !== undefined && Number(vendorid) !== uid});
  return (
    <View style={styles.foot}>
      <Buttons
        row={[
          {small: true, caption: 'স্টোর দেখুন', color: colors.primary, onPress: () => openRoute('QelmVendorsProduct', {vendorid: vid})},
          ...(partner ? [{small: true, caption: 'চ্যাট', onPress: () => openRoute('ChatMain', {perticipentUser: partner})}] : []),
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {flex: 1},
  page: {padding: 0, gap: 0},
  facts: {gap: space.m, padding: space.m},
  foot: {padding: space.s, borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.white},
});
