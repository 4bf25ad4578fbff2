/*
 * Shows an outlet's products in a grid, under its name, its number to type or scan, and a choice
 * of category. The chosen category is part of the list's key as well as of the request, so another
 * choice gives another list. Coming back to the screen and pulling the grid both go through `all`,
 * which drops the choice if there is one and otherwise fetches afresh.
 */
import {useState} from 'react';
import {StyleSheet, Text, View} from 'react-native';
import {CUSTOMER} from '../core/member/session';
import {categories} from '../core/places/categories';
import type {Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import {getOutletProductsByShop} from '../core/servers/lists';
import type {Product} from '../core/shop/ProductCard';
import {ProductGrid} from '../core/shop/ProductGrid';
import {Card} from '../core/ui/Card';
import {ChoiceChain} from '../core/ui/ChoiceChain';
import {useReturn} from '../core/ui/inView';
import {usePagedList} from '../core/ui/List';
import {space, type} from '../core/ui/tokens';
import {CodeCard} from './CodeCard';
import {banner} from './heads';
import {outletProductPicture, priceBelow} from './productParts';

/**
 * Has to stay falsy, since `all` tells by that whether a category is chosen. The request gets it
 * as '0'.
 */
const ALL = 0;
const prompt = 'প্রোডাক্ট ক্যাটাগরি সিলেক্ট করুন ...';
const level = {
  field: 'category',
  label: 'ক্যাটাগরি',
  placeholder: prompt,
  // The first option takes a choice back; it carries the prompt's own words, so the field then
  // reads as it did before.
  options: async () => [{value: ALL, label: prompt}, ...(await categories(0))],
};

/** What an outlet sells, above all by which number customers order there. */
export function AllProductSingleShop({outlet}: {outlet: Outlet}) {
  const {id, shopName, shopNumber} = outlet;
  const [category, setCategory] = useState(ALL);
  const list = usePagedList({
    key: ['shopProducts', id, category],
    // Each call asks from 0, whatever rows are already held.
    page: () => getOutletProductsByShop.ask(0, '', id, String(category)) as Promise<Product[]>,
    rowsToGoOn: Infinity,
  });
  // All kinds are there again, each time from the top of what the server knows.
  const all = (renew: () => unknown) => () => (category ? setCategory(ALL) : renew());
  // With category 5 chosen, coming back sets 0, and the changed key brings the full list. With 0
  // already set, setting it again would change nothing, so `renew` is called instead.
  useReturn(all(list.renew));
  const head = [
    banner,
    <Card key="name" style={styles.part}>
      <Text numberOfLines={1} style={type.heading}>
        {shopName}
      </Text>
    </Card>,
    <View key="number" style={styles.part}>
      <CodeCard
        code={shopNumber}
        label="আউটলেট নাম্বার"
        scan="এই আউটলেট নাম্বার এর জন্য QR কোডটি স্ক্যান করুন।"
        typing={`আউটলেট নাম্বারটি (${shopNumber}) টাইপ করুন।`}
      />
    </View>,
    <View key="category" style={styles.part}>
      <ChoiceChain name="shopProducts" levels={[level]} values={{category}} set={changes => setCategory(changes.category)} />
    </View>,
  ];
  // A product without a `shop` is opened with this outlet filled in; one that names its own keeps
  // it.
  return (
    <ProductGrid
      list={list}
      head={head}
      role={CUSTOMER}
      picture={outletProductPicture}
      below={priceBelow}
      onOpen={item => openRoute('ProductDetails', {item: {...item, shop: item.shop ?? outlet}})}
      onRefresh={all(list.reload)}
      empty="এখানে কোনো পণ্য নেই।"
    />
  );
}

const styles = StyleSheet.create({part: {marginHorizontal: space.s, marginTop: space.s}});
