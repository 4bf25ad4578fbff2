import {useState} from 'react';
import {Image, Pressable, StyleSheet, Text, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {fixedPicture, productPicture} from '../core/shop/ProductCard';
import {Stars} from '../core/shop/Stars';
import {Field} from '../core/ui/Field';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, depth, radius, space, type} from '../core/ui/tokens';
import {findVendors, type Vendor} from './requests';

/** Finds vendors by their name. */
export function KivoShopAllVendors() {
  const [text, setText] = useState('');
  const [asked, setAsked] = useState<string>();
  const list = usePagedList({key: ['foundVendors', asked], page: () => findVendors(asked!), rowsToGoOn: Infinity, enabled: asked !== undefined});
  const search = () => (text === asked ? list.reload() : setAsked(text));
  return (
    <Page still>
      <PagedList
        list={list}
        row={cell}
        numColumns={2}
        columnWrapperStyle={styles.pair}
        empty="কোনো ভেন্ডর পাওয়া যায়নি।"
        ListHeaderComponent={
          <Field
            quietLabel
            label="ভেন্ডরের নাম দিয়ে সার্চ করুন"
            value={text}
            onChange={setText}
            onSubmit={search}
            end={{icon: 'search', label: 'সার্চ', onPress: search}}
          />
        }
        {...(asked === undefined && {ListEmptyComponent: null})}
      />
    </Page>
  );
}

function cell({empty, uid, banner, company, rating}: Vendor) {
  if (empty) return <View style={styles.blank} />;
  return (
    <Pressable role="button" onPress={() => openRoute('KivoShopVendorsProduct', {vendorid: uid})} style={styles.cell}>
      <Image source={banner ? productPicture(banner) : fixedPicture('storefront')} resizeMode="contain" style={styles.banner} />
      <Text numberOfLines={1} style={type.title}>{String(company ?? '').toUpperCase()}</Text>
      <Stars stars={rating} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pair: {gap: space.s},
  blank: {flex: 1},
  // The last one may stand alone.
  cell: {flex: 1, maxWidth: '49%', alignItems: 'center', gap: space.xs, padding: space.s, borderRadius: radius.m, backgroundColor: colors.white, ...depth.card},
  banner: {width: '100%', height: 110},
});
