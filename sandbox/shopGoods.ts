import {catalogue} from '../src/shop/catalogue';
import {taka} from './records';

/** What the goods of each category cost about. */
// prettier-ignore
const prices: Record<number, number> = {
  31: 1800, 36: 24000, 37: 6500, 38: 900, 39: 1100, 40: 600, 41: 500, 42: 7500, 43: 700, 44: 450, 45: 85000, 46: 200, 47: 350, 48: 800, 49: 300, 189: 400,
};
const tree = catalogue.map(({catid, name, below}) => ({catid, name, price: prices[catid], below}));

/** Some of the third level, with what it belongs to. Every other place has a single one, of the same name. */
// prettier-ignore
const third: [id: number, name: string, above: number][] = [
  [4, 'Cosmetics', 128], [323, 'Shirt', 121], [324, 'T-Shirt', 121], [325, 'Pant', 121], [334, 'Shoes', 123], [341, 'Sun Glass', 124],
  [347, 'Sharee', 126], [349, 'Three Piece', 126], [382, 'Kids', 132], [385, 'Watch', 124], [410, 'Gift', 145], [411, 'Electronics', 120],
];

/** Every place of the catalogue: 0 a category, 1 a subcategory, 2 a co-category. */
export const categories: {id: number; name: string; type: 0 | 1 | 2; cat?: number; subCat?: number}[] = tree.flatMap(
  ({catid: cat, name, below}) => [
    {id: cat, name, type: 0},
    ...Object.entries(below).flatMap(([key, text]) => {
      const [subCat, subname] = [Number(key), text.replace(/ +/g, ' ').trim()];
      const own = third.filter(([, , above]) => above === subCat);
      return [
        {id: subCat, name: subname, type: 1 as const, cat},
        ...(own.length ? own : [[1000 + subCat, subname] as const]).map(([id, coname]) => ({
          id,
          name: coname,
          type: 2 as const,
          cat,
          subCat,
        })),
      ];
    }),
  ],
);
export const placeOf = new Map(categories.map(place => [place.id, place]));
export const categoryName = (id: number) => placeOf.get(Number(id))?.name ?? '';

/** What the shop sells: first what most people look for, then something of every place. */
// prettier-ignore
const goods: [name: string, place: number, price: number][] = [
  ['Cotton Three Piece', 349, 1200], ['Smart Watch', 385, 1500], ['Leather Shoes', 334, 1800], ['Power Bank 20000mAh', 1053, 1400], ['Silk Sharee', 347, 2500],
  ['Baby Frock Set', 382, 700], ['Bluetooth Headphone', 411, 900], ['Denim Pant', 325, 800], ['Rice Cooker', 411, 2200], ['Sun Glass', 341, 400],
  ['সুতি টি-শার্ট', 324, 300], ['খাঁটি মধু', 1163, 600], ['Formal Shirt', 323, 900],
  ['জামদানি শাড়ি', 347, 4500], ['Herbal Face Wash', 4, 300], ['Gift Box', 410, 600],
  ...tree.flatMap(({catid: above, name: category, price}) =>
    categories
      .filter(({type, cat}) => type === 2 && cat === above)
      .map(({id, name}): [string, number, number] => [name === 'Others' ? `${category} Item` : name, id, price]),
  ),
];

/** A product's statuses. A new one is inactive until the platform has approved it; one that has gone stays gone. */
export const [INACTIVE, ACTIVE, BLOCKED, OLD, GONE] = [0, 1, 2, 3, 4];

/** What a vendor says of a product, as the forms name it. */
// prettier-ignore
export const form = {
  productname: '', description: '', category: 0, subcategory: 0, cocategory: 0, linktype: 'image', videolink: '', img1: '', img2: '', img3: '', img4: '',
  customer_price: 0, vendor_sale_price: 0, sales_commission: 0, discount: '', stock: 0, warrenty: '', size: '', color: '',
  maximum_quantity: '', wholesale_price: '', delivery_charge: 0, delivery_charge_o: 0, delivery_duration: 0,
};
export type ShopProduct = typeof form & {
  id: number;
  /** The vendor. */
  uid: number;
  code: string;
  status: number;
  paused: number;
  /** Percent off in the flash sale, how many went on it, and how many are left. */
  flash: number;
  instock: number;
  unsold: number;
  tranding: number;
  /** For how many days. */
  promoted: number;
  resell: number;
  verified: number;
  album: number;
};

/** The vendors: their member ids, names and districts. The first is a demo account. */
export const houses = [
  [1003, 'ডেমো ফ্যাশন হাউজ', 'Dhaka'],
  [2001, 'Demo Gadget House', 'Gazipur'],
  [2002, 'ডেমো তাঁত ঘর', 'Tangail'],
  [2003, 'Demo Electronics', 'Chattogram'],
  [2004, 'Demo Baby Shop', 'Sylhet'],
  [2005, 'ডেমো কৃষি বাজার', 'Rajshahi'],
  [2006, 'Demo Home Decor', 'Khulna'],
] as const;

export const MADE = 4000;
/** The newest quarter of the products shows what can become of one. */
const fates: Partial<ShopProduct>[] = [{}, {status: INACTIVE}, {status: BLOCKED}, {paused: 1}, {status: OLD}, {stock: 0}];

/** The platform sells a few products itself. */
export const PLATFORM = 1;
/** A product that nobody has changed yet is made by a rule from its id, the same one each time. */
export function make(id: number): ShopProduct {
  const [name, place, about] = goods[(id - 1) % goods.length];
  const {cat, subCat} = placeOf.get(place)!;
  const clothes = [38, 39, 40].includes(cat!);
  const price = 100 * Math.max(2, Math.round((about * (8 + (id % 7))) / 1000));
  // The stand-in pictures go by these words.
  const words = /^[a-z]/i.test(name) ? name : categoryName(place);
  const picture = (side: string) => `${words.toLowerCase().replace(/\W+/g, '-')}-${id}${side}.jpg`;
  const flash = id % 25 === 4 ? 40 : 0;
  const own = {
    id,
    uid: id % 350 ? houses[(id - 1) % houses.length][0] : PLATFORM,
    code: `KS-${10_000 + id}`,
    productname: `${name} ${Math.ceil(id / goods.length)}`,
    description: `${name}। ছবিতে যেমন দেখছেন, তেমনই পাবেন। হাতে পেয়ে দেখে নিন।`,
    category: cat!,
    subcategory: subCat!,
    cocategory: place,
    img1: picture(''),
    img2: picture('-b'),
    img3: picture('-c'),
    img4: picture('-d'),
    customer_price: price,
    vendor_sale_price: price + 100 * Math.ceil(price / 500),
    sales_commission: 10,
    discount: ['10', '', '20', '', '30'][id % 5],
    stock: 30 + (id % 40),
    warrenty: cat === 36 || cat === 37 ? '১ বছরের ওয়ারেন্টি' : '',
    size: clothes ? 'M,L,XL' : '',
    color: clothes ? 'লাল,নীল,কালো' : '',
    delivery_charge: 60,
    delivery_charge_o: 120,
    delivery_duration: 3 + (id % 3),
    status: ACTIVE,
    paused: 0,
    flash,
    instock: flash && 20,
    unsold: flash && 5 + (id % 15),
    tranding: id % 20 === 9 ? 1 : 0,
    promoted: 0,
    resell: id % 4 ? 1 : 0,
    verified: id % 3 ? 0 : 1,
    album: id <= 900 && id % houses.length === 1 ? 1 + (id % 4) : 0,
  };
  const film = id % 10 === 5 && {linktype: 'youtube', videolink: `demo-${id}`};
  // Spread over so many fields, thousands of products would take a third of a second.
  return Object.assign({}, form, own, film, id > 0.75 * MADE && fates[Math.floor(id / houses.length) % fates.length]);
}
let made: Record<number, Readonly<ShopProduct>> | undefined;
export const untouched = () =>
  (made ??= Object.fromEntries(Array.from({length: MADE}, (_, index) => [index + 1, Object.freeze(make(index + 1))])));

/** What customers can find: neither paused nor sold out. */
export const inShop = ({status, paused, stock}: ShopProduct) => status === ACTIVE && !paused && stock > 0;
export const onFlash = ({flash, unsold}: ShopProduct) => flash > 0 && unsold > 0;

/**
 * What one piece costs a customer or a reseller, before and after the discount, and what of it is the vendor's. Half of
 * the commission makes it cheaper for resellers, the rest is the platform's.
 */
export function priceOf(product: ShopProduct, reseller: boolean) {
  const share = (percent: number) => taka((product.customer_price * percent) / 100);
  const off = share(onFlash(product) ? product.flash : Number(product.discount));
  const full = taka(product.customer_price - (reseller ? share(product.sales_commission / 2) : 0));
  return {
    full,
    off,
    now: taka(full - off),
    left: taka(product.customer_price - off - share(product.sales_commission)),
    cashback: Math.floor(full / 100),
  };
}
