/*
 * Shows a dealer point's products and packages in two tabs. Both lists share one search text,
 * picture and paused label, and differ in what they ask for; packages are also reshaped into
 * products, so that one component can draw either.
 */
import {VendorProducts, type VendorList, type VendorProduct} from '../../core/shop/VendorProducts';
import {Page} from '../../core/ui/Page';
import {Tabs} from '../../core/ui/Tabs';
import {askQelm, goodPicture} from '../requests';

/** A dealer point can't change its goods: it sees what it has. */
const stock: Pick<VendorList, 'search' | 'picture' | 'state'> = {
  search: 'প্রোডাক্ট সার্চ...',
  picture: goodPicture,
  // The flag may come as a number or as text, so 1 and "1" both give the label. A missing one
  // becomes NaN, and the row stays unlabelled.
  state: ({paused}) => (Number(paused) === 1 ? ['Product Poused', 'waiting'] : undefined),
};

const products: VendorList = {
  ...stock,
  name: 'vendorActiveProducts',
  kept: 'dealerProducts',
  ask: value => askQelm('vendorActiveProducts', {vendorActiveProducts: value}),
};

type Package = {id: number; banner?: string; title: string; description?: string; live_stock?: number | string; paused?: number | string};
/** Packages name their fields otherwise. */
const asProduct = ({id, banner, title, description, live_stock, paused}: Package): VendorProduct => ({
  id,
  paused,
  img1: banner,
  name: title,
  code: description,
  stock: live_stock,
});
const packages: VendorList = {
  ...stock,
  name: 'vendorActivePackage',
  kept: 'dealerPackages',
  brief: true,
  // Only the products are replaced; whatever else the answer holds is passed on. An answer without
  // a list keeps products undefined instead of throwing.
  async ask(value) {
    const answer = await askQelm<{products?: Package[]}>('vendorActivePackage', {vendorActivePackage: value});
    return {...answer, products: answer.products?.map(asProduct)};
  },
};

const tabs = [
  {title: 'প্রোডাক্ট', draw: () => <VendorProducts list={products} />},
  {title: 'প্যাকেজ', draw: () => <VendorProducts list={packages} />},
];

/** What the dealer point has to sell. */
export const QelmVendorManageProduct = () => (
  <Page title="প্রোডাক্ট ম্যানেজমেন্ট" still>
    <Tabs swipes tabs={tabs} />
  </Page>
);
