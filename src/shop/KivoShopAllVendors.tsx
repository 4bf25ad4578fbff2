/*
 * Searches vendors by name and shows them in two columns, each leading to the vendor's products.
 * What is typed and what is searched for are kept apart: `text` follows each key press, while
 * `asked` changes only on submit and drives the list through its key.
 */
import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import {openRoute} from '../core/routes/openRoute';
import {fixedPicture, productPicture} from '../core/shop/ProductCard';
import {Stars} from '../core/shop/Stars';
import {Field} from '../core/ui/Field';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {PictureCell} from '../core/ui/PictureCell';
import {space} from '../core/ui/tokens';
import {findVendors, type Vendor} from './requests';

/** Finds vendors by their name. */
export function KivoShopAllVendors() {
  const [text, setText] = useState('');
  const [asked, setAsked] = useState<string>();
  const list = usePagedList({
    key: ['foundVendors', asked],
    // A pull loads the list also before anything is searched for.
    page: async () => (asked === undefined ? [] : findVendors(asked)),
    rowsToGoOn: Infinity,
    enabled: asked !== undefined,
  });
  // The same text again would leave the key unchanged and load nothing, so the list is reloaded
  // instead. An empty text is a search too: only undefined means that nobody has searched yet.
  const search = () => (text === asked ? list.reload() : setAsked(text));
  // Until the first search the empty message is switched off, or the page would open by saying
  // that no vendor was found.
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
  // Draws nothing but takes up a column's share, so the vendor beside it keeps to its half.
  if (empty) return <View style={styles.blank} />;
  return (
    <PictureCell
      picture={banner ? productPicture(banner) : fixedPicture('storefront')}
      name={String(company ?? '').toUpperCase()}
      onPress={() => openRoute('KivoShopVendorsProduct', {vendorid: uid})}>
      <Stars stars={rating} />
    </PictureCell>
  );
}

const styles = StyleSheet.create({
  pair: {gap: space.s},
  blank: {flex: 1},
});
