/*
 * Shows a product in full as the head of a grid of suggestions, with a bar of actions fixed below
 * the list. useProduct supplies the product and its data to both, so a change made from the bar,
 * such as marking a favourite, goes back into the page's shared state. The suggestions wait until
 * the product is there, and a refresh reloads both.
 */
import {StyleSheet, View} from 'react-native';
import {useUser} from '../core/member/session';
import {findChatUser} from '../core/messages/chat';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import type {Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {ProductPictures} from '../core/shop/ProductPictures';
import {useShopRole} from '../core/shop/usePriceRole';
import {VendorBar} from '../core/shop/VendorBar';
import {Buttons} from '../core/ui/Button';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, space} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {ProductFacts} from './ProductFacts';
import {ProductMissing, SectionTitle} from './productParts';
import {askSuggestions, keepFavourite} from './requests';
import {useProduct, type OpenProduct} from './useProduct';

/** All about a product, and what can be done with it. */
export function KivoShopProductDetailsScreenNew({item}: {item: number | string}) {
  const page = useProduct(item);
  const {product, reload} = page;
  // Keyed by the product, so each one keeps a list of suggestions of its own.
  const suggested = usePagedList<Product>({
    key: ['products', 'suggested', String(item)],
    page: askSuggestions,
    rowsToGoOn: 8,
    enabled: !!product,
  });
  const role = useShopRole(0);
  // Stands after the hooks, whose order mustn't change between renders. It also ensures that
  // FootBar is given a product.
  if (!product) return <ProductMissing page={page} />;
  const refresh = () => {
    void reload();
    void suggested.reload();
  };
  return (
    <Page still>
      <ProductGrid
        list={suggested}
        of={item}
        role={role}
        onRefresh={refresh}
        head={[
          <VendorBar key="vendor" product={product} />,
          <ProductPictures key="pictures" {...page} />,
          <ProductFacts key="facts" page={page} product={product} />,
          <SectionTitle key="related" title="আপনার প্রয়োজনীয় আরো পণ্য" />,
        ]}
      />
      <FootBar page={page} />
    </Page>
  );
}

/** Stays at the foot: keeps the product, and leads to its vendor. The chat is there for vendors who have one. */
function FootBar({page: {product, data, change}}: {page: OpenProduct}) {
  const user = useUser();
  // The assertion holds because the page renders FootBar only once product is there.
  const {ID, vendorid} = product!;
  // Not asked for guests, nor for a vendor looking at their own product, who would otherwise be
  // offered a chat with themselves. Number makes a vendorid of "15" equal to a user id of 15.
  const {data: partner} = useLoad(['chatPartner', String(vendorid)], () => findChatUser(vendorid), {
    enabled: !!user && Number(vendorid) !== user.id,
  });
  // Both 1 and "1" count as kept; missing data gives NaN and so counts as not kept.
  const kept = Number(data?.fevoritestatus) === 1;
  // Guests are sent to sign in and nothing is saved. For members the mark is set after the request
  // has finished, so if it throws the button stays as it was.
  const [keep, keeping] = useAction(async () => {
    if (!user) return openRoute('SignIn');
    await keepFavourite(ID);
    change({fevoritestatus: 1});
  });
  // Once kept, the first button has no onPress, so a favourite can't be sent twice or taken back
  // here. The chat button exists only if a partner was found.
  return (
    <View style={styles.foot}>
      <Buttons
        row={[
          {
            small: true,
            caption: kept ? 'ফেভারিট করা হয়েছে' : 'ফেভারিট করে রাখুন',
            color: kept ? colors.good : colors.accent,
            busy: keeping,
            onPress: kept ? undefined : keep,
          },
          {small: true, caption: 'স্টোর দেখুন', color: colors.primary, onPress: () => openRoute('KivoShopVendorsProduct', {vendorid})},
          ...(partner ? [{small: true, caption: 'চ্যাট', onPress: () => openRoute('ChatMain', {perticipentUser: partner})}] : []),
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {padding: space.s, borderTopWidth: 1, borderTopColor: colors.border, backgroundColor: colors.white},
});
