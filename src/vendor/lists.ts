/*
 * Defines the vendor's product lists: where their rows come from, which state is marked and which
 * buttons a product gets. Small builders turn a product into a button, which opens a route, the
 * album sheet or a question. The questions go through askToChange(), and what they send goes
 * through change(), which has the vendor's data asked for anew, so nothing here updates a list
 * itself.
 */
import {openRoute} from '../core/routes/openRoute';
import type {VendorList, VendorProduct} from '../core/shop/VendorProducts';
import {colors} from '../core/ui/tokens';
import {settings} from '../settings';
import {askToChange, change, needed} from './change';
import {chooseAlbum} from './chooseAlbum';

export const yesOrNo = {yes: 'হ্যা', no: 'না'};
const search = 'প্রোডাক্ট সার্চ...';

const edit = ({id}: VendorProduct) => ({caption: 'এডিট', onPress: () => openRoute('KivoShopEditProduct', {productid: id})});
const view = (caption: string, {id}: VendorProduct) => ({
  caption,
  color: colors.quiet,
  onPress: () => openRoute('KivoShopProductDetailsScreen', {item: id}),
});

/**
 * There is no `done`, so nothing is said after success, and no `stays`, so a "no" leads to the
 * dashboard. The same goes for unpausing.
 */
const pause = ({id, name}: VendorProduct) => ({
  caption: 'সাময়িক ব্লক',
  onPress: () =>
    askToChange({...yesOrNo, title: name, text: 'সাময়িক সময়ের জন্য প্রোডাক্ট টি ব্লক করে রাখুন ', send: () => change({poseproduct: id})}),
});
const unpause = ({id, name}: VendorProduct) => ({
  caption: 'আনব্লক করুন',
  onPress: () =>
    askToChange({...yesOrNo, title: name, text: 'আপনি প্রোডাক্ট টি আবার আনব্লক করতে চান ?', send: () => change({unposeproduct: id})}),
});
const resell = ({id, name}: VendorProduct) => ({
  caption: 'রিসেলিং প্রোডাক্ট',
  onPress: () =>
    askToChange({
      ...yesOrNo,
      title: name,
      text: 'এই প্রোডাক্ট টি রেসলিং প্রোডাক্ট হিসেবে যুক্ত করতে আবেদন করুন',
      done: 'আবেদন সফল হয়েছে',
      send: () => change({resellproductapply: id}),
    }),
});
const stockLabel = 'স্টক এর পরিমান লিখুন';
const setStock = ({id, name}: VendorProduct) => ({
  caption: 'স্টক আপডেট',
  onPress: () =>
    askToChange({
      title: name,
      text: 'প্রোডাক্ট এর স্টক আপডেট করুন',
      yes: 'আপডেট করুন',
      done: 'স্টক সফলভৱে আপডেট হয়েছে',
      formName: `stock ${id}`,
      fields: [{name: 'stock', label: stockLabel, kind: 'digits'}],
      // An empty entry is refused before change() is called. The text '0' is truthy and passes, so
      // a stock can be set to nothing.
      send: ({stock}) => change({newstock: needed(stock, stockLabel), stockupdate: id}),
    }),
});
const toAlbum = ({id}: VendorProduct) => ({caption: 'অ্যালবামে দিন', onPress: () => chooseAlbum(id)});

/**
 * Takes 1 as well as '1'. A product without the field gives NaN and counts as not paused.
 */
const isPaused = ({paused}: VendorProduct) => Number(paused) === 1;

export const activeProducts: VendorList = {
  name: 'vendorActiveProducts',
  search,
  state: product => (isPaused(product) ? ['Product Poused', 'waiting'] : undefined),
  // A paused product can be neither paused again nor proposed for reselling. Its way back is in
  // blockedProducts.
  actions: product =>
    isPaused(product)
      ? [edit(product), view('ভিউ', product), toAlbum(product), setStock(product)]
      : [edit(product), view('প্রোডাক্ট দেখুন', product), pause(product), toAlbum(product), resell(product), setStock(product)],
};
export const inactiveProducts: VendorList = {
  name: 'vendorInactiveProducts',
  rows: 'iproducts',
  search,
  actions: product => [edit(product)],
};
export const blockedProducts: VendorList = {
  name: 'vendorPausedProducts',
  rows: 'bproducts',
  search,
  state: product => (isPaused(product) ? ['প্রোডাক্ট টি সাময়িক ব্লক আছে', 'waiting'] : undefined),
  // Only a product with the paused mark can be unblocked here; the others in this list can just be
  // viewed.
  actions: product => (isPaused(product) ? [view('প্রোডাক্ট দেখুন', product), unpause(product)] : [view('ভিউ', product)]),
};

/** The products from before. Their pictures lie in a folder of their own. */
export const oldProducts: VendorList = {
  name: 'vendoroldproducts',
  // The encoding keeps a name with spaces or slashes within one part of the path: 'a b.jpg'
  // becomes 'a%20b.jpg'.
  picture: name => ({uri: `${settings.web}/java/img/shop/${encodeURIComponent(name)}`}),
  actions: ({id, name}) => [
    {caption: 'রিনিউ করুন', onPress: () => openRoute('KivoShopEditOldProduct', {productid: id})},
    {
      caption: 'ডিলিট করুন',
      color: colors.danger,
      // A "no" stays on this list instead of leading to the dashboard, and after the deletion the
      // server's own message is shown.
      onPress: () =>
        askToChange({
          ...yesOrNo,
          title: name,
          text: 'প্রোডাক্ট টি ডিলিট করলে আর ফিরে পাওয়া যাবে না। ডিলিট করতে চান?',
          stays: true,
          done: true,
          send: () => change({removeOldProduct: id}),
        }),
    },
  ],
};

export const favouriteProducts: VendorList = {
  name: 'vendorFavoriteProducts',
  lines: [
    ['প্রোডাক্ট আইডি : ', 'code'],
    ['ফেভারিট : ', 'favorite'],
  ],
  actions: ({id}) => [{caption: 'গ্রাহক দেখুন', onPress: () => openRoute('KivoShopVendorFevoriteCustomer', {productid: id})}],
};
