/*
 * Shows a vendor's shop as a product grid whose head holds the banner, a search field, a few
 * figures and the albums. One request serves both the products and the facts about the shop, so
 * the list's page function also fills the shop state that the title, banner and rating are drawn
 * from. The search text is part of the list's key, so each search has its own list. The albums are
 * loaded separately.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useState} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {openChat} from '../core/messages/openChat';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {fixedPicture, productPicture, type Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {Stars} from '../core/shop/Stars';
import {useShopRole} from '../core/shop/usePriceRole';
import {Field} from '../core/ui/Field';
import {Image} from '../core/ui/Image';
import {usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, radius, space, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {useSearch} from '../core/ui/useSearch';
import {askAlbums, askVendorShop, type VendorShop} from './requests';

/** A vendor's shop, as customers see it. */
export function KivoShopVendorsProduct({vendorid}: {vendorid: number | string}) {
  const {asked, box} = useSearch();
  // Empty until the first page has come; meanwhile the title is blank and a default banner stands
  // in.
  const [shop, setShop] = useState<VendorShop>({});
  const list = usePagedList<Product>({
    key: ['products', 'vendor', String(vendorid), asked],
    async page(last) {
      // One argument serves two ends: a search sends its text, otherwise the last row's id goes,
      // or 0 at the start. With a last id of 340 it is 340; with "saree" typed it is "saree",
      // whatever the last row.
      const {products, ...about} = await askVendorShop(vendorid, asked || (last?.id ?? 0));
      // Only the first page tells of the shop.
      if (!asked && !last) setShop(about);
      // The list gets the products alone; the shop's facts have gone into the state above, where
      // they stay during a search.
      return products;
    },
    rowsToGoOn: asked ? Infinity : 20,
  });
  const head = [
    <Image key="banner" source={productPicture(shop.banner || 'kivo-platfrom.png')} resizeMode="contain" style={styles.banner} />,
    <View key="search" style={styles.search}>
      <Field label="সার্চ প্রোডাক্ট" {...box} />
    </View>,
    <Figures key="figures" vendorid={vendorid} rating={shop.rating} />,
    <Albums key="albums" vendorid={vendorid} />,
  ];
  return (
    <Page title={String(shop.vendorname ?? '').toUpperCase()} still>
      <ProductGrid list={list} role={useShopRole(0)} head={head} />
    </Page>
  );
}

function Figures({vendorid, rating}: {vendorid: number | string; rating: unknown}) {
  // The text is handed to openChat along with the vendor. calling is true while the action runs
  // and blocks the tile.
  const [chat, calling] = useAction(() => openChat(vendorid, 'এই ভেন্ডর এর চ্যাট অপশন এখনো সক্রিয় নয়  '));
  // The first two tiles are fixed words, the same for each vendor; only the rating comes from the
  // shop. The text serves as React key as well, so it must differ from tile to tile.
  const tiles = [
    {top: <Text style={type.title}>95%</Text>, text: 'সময়মতো\nডেলিভারি'},
    {top: <Text style={type.title}>90 Minute</Text>, text: 'রেসপন্স\n টাইম'},
    {top: <Stars stars={rating} />, text: 'গড়\nরিভিউ', press: () => openRoute('KivoShopCustomerReview', {vendorid})},
    {top: <Ionicons name="chatbubble-ellipses" size={20} color={colors.accent} />, text: 'চ্যাট\nকরুন', press: chat, busy: calling},
  ];
  // A tile without press is disabled and has no button role, so it reads as plain information.
  return (
    <View style={styles.row}>
      {tiles.map(({top, text, press, busy}) => (
        <Pressable key={text} role={press && 'button'} aria-busy={busy} disabled={!press || busy} onPress={press} style={styles.tile}>
          {top}
          <Text style={[type.quiet, styles.centred]}>{text}</Text>
        </Pressable>
      ))}
    </View>
  );
}

function Albums({vendorid}: {vendorid: number | string}) {
  // An empty list by default, so the row takes up no album tiles until the answer is there.
  const {data: albums = []} = useLoad(['vendorAlbums', String(vendorid)], () => askAlbums(vendorid));
  // The albums share one fixed cover and differ by name only.
  return (
    <View style={styles.albums}>
      {albums.map(({id, name}) => (
        <Pressable key={id} role="button" onPress={() => openRoute('KivoShopAlbumProducts', {albumid: id})} style={styles.album}>
          <Image source={fixedPicture('album1')} style={styles.cover} />
          <Text numberOfLines={3} style={[type.quiet, styles.centred]}>
            {name}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

/**
 * The negative top margin draws the search field up towards the banner. Albums stand three to a
 * row: three widths make 94.5% and leave the rest for gaps, while a fourth would make 126% and
 * wraps.
 */
const styles = StyleSheet.create({
  banner: {height: 150, margin: space.s, borderRadius: radius.s},
  search: {marginHorizontal: space.l, marginTop: -space.xl},
  row: {flexDirection: 'row', gap: space.s, padding: space.s},
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: space.xs,
    paddingVertical: space.s,
    borderRadius: radius.s,
    backgroundColor: colors.white,
  },
  centred: {textAlign: 'center'},
  albums: {flexDirection: 'row', flexWrap: 'wrap', gap: space.s, paddingHorizontal: space.s},
  album: {
    width: '31.5%',
    alignItems: 'center',
    gap: space.xs,
    padding: space.s,
    borderWidth: 1,
    borderRadius: radius.s,
    borderColor: colors.border,
    backgroundColor: colors.white,
  },
  cover: {width: 55, height: 55},
});
