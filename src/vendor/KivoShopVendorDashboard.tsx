import Ionicons from '@expo/vector-icons/Ionicons';
import {Image, Pressable, StyleSheet, Text, View} from 'react-native';
import {openLesson} from '../core/lessons/openLesson';
import {TutorialCommonScreen} from '../core/lessons/TutorialCommonScreen';
import {useUser} from '../core/member/session';
import {Badge} from '../core/messages/Badge';
import {useNoticeBoard} from '../core/messages/useNoticeBoard';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {productPicture} from '../core/shop/ProductCard';
import {askDashboard} from '../core/shop/vendor';
import {Button} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {Page} from '../core/ui/Page';
import {showRules} from '../core/ui/showRules';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {colors, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {changeBanner} from './changeBanner';
import {vendorPolicy} from './policies';
import {PromotionBoxes} from './PromotionBoxes';

const tiles: Tile[] = [
  {title: 'নতুন পণ্য দিন', icon: 'add', look: 'amber', press: () => openRoute('KivoShopAddProduct')},
  {title: 'ম্যানেজ প্রোডাক্ট', icon: 'pricetags', look: 'rose', press: () => openRoute('KivoShopVendorManageProduct')},
  {title: 'ম্যানেজ অর্ডার', icon: 'cube', look: 'blue', press: () => openRoute('KivoShopVendorManageOrders'), badge: <Badge of="vendorordertotal" />},
  {title: 'প্রোডাক্ট রিভিউ', icon: 'star', look: 'sun', press: () => openRoute('KivoShopVendorProductReviews')},
  {title: 'ট্রান্সেকশন হিস্ট্রি', icon: 'swap-horizontal', look: 'violet', press: () => openRoute('KivoShopVendorHistory')},
  {title: 'ভেন্ডর ড্যাশবোর্ড', icon: 'stats-chart', look: 'sky', press: () => openRoute('KivoShopVendorEarningDashboard')},
];

/** Where a vendor works from. */
export function KivoShopVendorDashboard() {
  const uid = useUser()!.id;
  const {data, busy, failed, reload} = useLoad(['vendor', uid, 'dashboard'], askDashboard);
  const [train, opening] = useAction(() => openLesson('vendorship'));
  useNoticeBoard('vendor');
  useReturn(reload);
  return (
    <>
      <Page refresh={{busy: busy && !!data, reload}} style={styles.page}>
        <View>
          <Image source={productPicture(data?.bannerimage ?? 'default-banner.jpg')} resizeMode="cover" style={styles.banner} />
          <Pressable role="button" aria-label="ব্যানার আপলোড করুন" onPress={changeBanner} style={styles.edit}>
            <Ionicons name="create-outline" size={24} color={colors.white} />
          </Pressable>
        </View>
        <Text role="heading" style={styles.name}>{String(data?.shopinfo?.name ?? '').toUpperCase()}</Text>
        <View style={styles.tiles}>
          <Tiles tiles={tiles.slice(0, 3)} />
          <Tiles tiles={tiles.slice(3)} />
        </View>
        <Button caption="ভেন্ডরশিপ নীতিমালা ও শর্তাবলী" onPress={() => showRules(...vendorPolicy)} />
        <Button caption="ভেন্ডরশিপ ট্রেনিং (ভিডিও)" color={colors.primary} busy={opening} onPress={train} />
        <PromotionBoxes counts={data} retry={failed && !data && !busy ? reload : undefined} />
      </Page>
      <TutorialCommonScreen data="resellerUserTutorials" />
    </>
  );
}

const styles = StyleSheet.create({
  page: {paddingTop: 0},
  banner: {height: 150, marginHorizontal: -space.m, backgroundColor: colors.blank},
  edit: {position: 'absolute', top: space.s, right: 0, padding: space.s, borderRadius: 22, backgroundColor: colors.dim},
  tiles: {marginHorizontal: -space.m},
  name: {...type.heading, textAlign: 'center'},
});
