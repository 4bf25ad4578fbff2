import {found, taka} from './records';
import type {State} from './state';

/** The platform itself as a seller. It delivers; dealer points hand over what they have. */
export const COMPANY = 1;

// prettier-ignore
const names = [
  'Black Seed Honey', 'Green Tea', 'Herbal Soap Box', 'Hair Care Shampoo', 'খাঁটি ঘি', 'Red Chilli Powder', 'Milk Biscuit Box', 'Aloe Vera Gel', 'Mustard Honey', 'Lavender Detergent',
  'Baby Care Box', 'Orange Squash', 'Coconut Oil', 'Mint Tea', 'Date Box', 'Body Lotion', 'Sea Salt', 'Turmeric Powder', 'Family Gift Box', 'Neem Face Wash', 'Ginger Honey', 'Rice Bran Oil', 'Winter Care Box',
];

/** What all sellers offer at one price. Some of it comes with a delivery charge of its own. */
export const qelmGoods = names.map((name, place) => {
  const id = place + 1;
  const [price_retail, percent] = [199 + 150 * (place % 7), [50, 10, 20][place % 3]];
  return {
    id,
    name,
    price_retail,
    percent,
    price: taka((price_retail * (100 - percent)) / 100),
    points: 5 + 10 * (place % 4),
    packtype: 'product',
    code: `QP-${100 + id}`,
    img1: `product-${id}.jpg`,
    delivery_charge: id % 5 ? 50 : 0,
    description: `${name}। কেল্ম এর নিজস্ব পণ্য। ঠান্ডা ও শুকনো জায়গায় রাখুন।`,
  };
});
export const goodOf = (id: unknown) => qelmGoods.find(good => good.id === Number(id));

export const dealerOf = (state: State, uid: unknown) => state.dealers.find(dealer => dealer.uid === Number(uid) && dealer.status === 1);

/** What a seller had at the beginning. One who has just become a dealer has nothing yet. */
function atFirst(seller: number, id: number) {
  if (seller === COMPANY) return id === 7 ? 0 : 400 + id;
  if (seller !== 1003 && seller < 4000) return undefined;
  return (seller + id) % 3 ? (id * 7) % 25 : undefined;
}
/** How many pieces a seller has; nothing of what was never there. */
export const qelmStock = (state: State, seller: number, id: number): number | undefined =>
  state.qelmStock[`${seller}/${id}`] ?? atFirst(seller, id);
/** Takes pieces out of a seller's stock, or adds them when there are less than 0. */
export const takeQelm = (state: State, seller: number, id: number, pieces: number) =>
  void (state.qelmStock[`${seller}/${id}`] = (qelmStock(state, seller, id) ?? 0) - pieces);

/** A seller's goods. Their places count within the answer, also within a search's. */
export function offersOf(state: State, seller: number, search = '') {
  const there = qelmGoods.flatMap(good => {
    const stock = qelmStock(state, seller, good.id);
    return stock === undefined ? [] : [{...good, stock, vendorid: seller}];
  });
  return found(there, search, ({name, code}) => [name, code]).map((good, place) => ({sl: place + 1, ...good}));
}

/** A seller's name and banner; nothing of somebody who doesn't sell. */
export function qelmSeller(state: State, seller: number) {
  if (seller === COMPANY) return {vendorname: 'Kivo', banner: ''};
  const dealer = dealerOf(state, seller);
  return dealer && {vendorname: dealer.shop_name, banner: dealer.bannar_pic ?? ''};
}
