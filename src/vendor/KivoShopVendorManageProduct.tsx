/*
 * Shows the vendor's products in tabs, with the album as the last one. Above them stands a button
 * to the old products, but only when the server's answer calls for it.
 */
import {StyleSheet, View} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {askShop} from '../core/shop/askShop';
import {VendorProducts} from '../core/shop/VendorProducts';
import {Button} from '../core/ui/Button';
import {Page} from '../core/ui/Page';
import {Tabs} from '../core/ui/Tabs';
import {colors, space} from '../core/ui/tokens';
import {KivoShopVendorAlbum} from './KivoShopVendorAlbum';
import {activeProducts, blockedProducts, inactiveProducts} from './lists';

/**
 * Each draw is a function, so a tab's content is made when it is called and not when this list is
 * built.
 */
const tabs = [
  {title: 'ইনএকটিভ', draw: () => <VendorProducts list={inactiveProducts} />},
  {title: 'একটিভ', draw: () => <VendorProducts list={activeProducts} />},
  {title: 'ব্লকড', draw: () => <VendorProducts list={blockedProducts} />},
  {title: 'এলবাম', draw: () => <KivoShopVendorAlbum />},
];

/** All the vendor's products, by what has become of them. */
export function KivoShopVendorManageProduct() {
  const uid = useUser()!.id;
  // The holiday status request is used here for another field of its answer, `applied`. Both 1 and
  // '1' bring up the button; while nothing has loaded, Number(undefined) is NaN and it stays away.
  const {data} = useLoad(['vendor', uid, 'hasOldProducts'], () => askShop<{applied?: number | string}>({vendorholidaystatus: 1}));
  return (
    <Page title="প্রোডাক্ট ম্যানেজমেন্ট" still>
      {Number(data?.applied) === 1 ? (
        <View style={styles.old}>
          <Button caption="পূর্বের প্রোডাক্ট সমূহ" color={colors.primary} onPress={() => openRoute('KivoShopOldProducts')} />
        </View>
      ) : null}
      <Tabs swipes tabs={tabs} />
    </Page>
  );
}

const styles = StyleSheet.create({old: {padding: space.s}});
