import {taka} from './records';

/** The shop's categories with what their goods cost about, and the second level of each. */
const tree: [id: number, name: string, price: number, below: Record<number, string>][] = [
  [31, 'Mobile', 1800, {
    32: 'Feature Phone', 50: 'Smart Phone', 51: 'Tab', 52: 'Land Phone', 53: 'Mobile Accessories', 54: 'Others', 623: 'Camera Accessories',
  }],
  [36, 'Computer', 24000, {101: 'Desktop', 102: 'Laptop', 103: 'Notebook', 104: 'Projector', 105: 'CCTV', 106: 'Computer Accessories', 118: 'Others'}],
  [37, 'Electronics', 6500, {
    107: 'TV', 108: 'Refrigerator', 109: 'AC', 110: 'Oven', 111: 'Washing Machine', 112: 'Iron', 113: 'Water Heater', 114: 'Fan', 115: 'Light',
    116: 'Tools', 117: 'Camera', 119: 'Mixer Grinder', 120: 'Others', 645: 'Measuring Tools And Scales', 655: 'Sewing Machine',
  }],
  [38, "Men's Fashion", 900, {121: 'Clothing', 122: 'Cosmetics', 123: 'Footwear', 124: 'Men Accessories', 125: 'Others'}],
  [39, "Women's Fashion", 1100, {126: 'Clothing', 127: 'Jewelry', 128: 'Cosmetics', 129: 'Footwear', 130: 'Women Accessories', 131: 'Others'}],
  [40, 'Kids', 600, {132: 'Clothing', 133: 'Toys', 134: 'Baby Care', 135: 'Feeding', 136: 'Nutrition', 137: 'Footwear', 138: 'Others', 638: 'Baby Furniture'}],
  [41, 'Gift Item', 500, {
    139: 'Birthday Gift', 140: 'Birth Gift', 141: 'Anniversary Gift', 142: 'Weeding Gift', 143: 'Holiday Gift', 144: 'Just Because Gift',
    145: 'Others',
  }],
  [42, 'Furniture', 7500, {
    146: 'Home Furniture', 147: 'Weeding Furniture', 148: 'Office Furniture', 149: 'Hospital Furniture', 150: 'Furniture Accessories', 151: 'Others',
  }],
  [43, 'Home and Living', 700, {
    152: 'Kitchen Elements', 153: 'Living Room Elements', 154: 'Bed Room Elements', 155: 'Dining Room Elements', 156: 'Bathroom Elements',
    157: 'Fittings', 158: 'Others',
  }],
  [44, 'Foods', 450, {
    159: 'Dry Foods', 160: 'Shutki', 161: 'Achar', 162: 'Fruits', 163: 'Honey', 164: 'Pitha', 165: 'Popular Local Food', 166: 'Others',
    606: 'Honey Nuts', 631: 'Ghee',
  }],
  [45, 'Vehicles', 85000, {167: '2 Wheeler', 168: '3 Wheeler', 169: '4 Wheeler', 170: '6 Wheeler', 171: 'Heavy Duty Vehicles', 172: 'Others'}],
  [46, 'Grocery Shop', 200, {
    173: 'Oral Care', 174: 'Hair Solution', 175: 'Skin and Beauty', 176: 'Baby Care', 177: 'Personal Care', 178: 'Kitchen Item', 179: 'Washing Item',
    180: 'Household Item', 181: 'Others', 636: 'Cigars And Cigarettes',
  }],
  [47, 'Health and Beauty', 350, {
    182: 'Nutrition', 183: 'Cosmetics', 184: 'Hair Care', 185: 'Personal Care', 186: 'Others', 592: 'FRAGRANCES', 621: 'Beauty Tools',
    642: 'Medicine',
  }],
  [48, 'Sports', 800, {187: 'Sports Instrument', 188: 'Exercise and Fitness', 191: 'Others', 617: 'Outdoor Recreation', 633: 'Clothing'}],
  [49, 'Entertainment', 300, {190: 'Music', 578: 'Others', 594: 'Library'}],
  [189, 'Others', 400, {192: 'Others'}],
];

/** Some of the third level, with what it belongs to. Every other place has a single one, of the same name. */
const third: [id: number, name: string, above: number][] = [
  [4, 'Cosmetics', 128], [323, 'Shirt', 121], [324, 'T-Shirt', 121], [325, 'Pant', 121], [334, 'Shoes', 123], [341, 'Sun Glass', 124],
  [347, 'Sharee', 126], [349, 'Three Piece', 126], [382, 'Kids', 132], [385, 'Watch', 124], [410, 'Gift', 145], [411, 'Electronics', 120],
];

/** Every place of the catalogue: 0 a category, 1 a subcategory, 2 a co-category. */
export const categories: {id: number; name: string; type: 0 | 1 | 2; cat?: number; subCat?: number}[] = tree.flatMap(([cat, name, , below]) => [
  {id: cat, name, type: 0},
  ...Object.entries(below).flatMap(([key, subname]) => {
    const subCat = Number(key);
    const own = third.filter(([, , above]) => above === subCat);
    return [
      {id: subCat, name: subname, type: 1 as const, cat},
      ...(own.length ? own : [[1000 + subCat, subname] as const]).map(([id, coname]) => ({id, name: coname, type: 2 as const, cat, subCat})),
    ];
  }),
]);
export const placeOf = new Map(categories.map(place => [place.id, place]));
export const categoryName = (id: number) => placeOf.get(Number(id))?.name ?? '';

/** What the shop sells: first what most people look for, then something of every place. */
const goods: [name: string, place: number, price: number][] = [
  ['Cotton Three Piece', 349, 1200], ['Smart Watch', 385, 1500], ['Leather Shoes', 334, 1800], ['Power Bank 20000mAh', 1053, 1400], ['Silk Sharee', 347, 2500],
  ['Baby Frock Set', 382, 700], ['Bluetooth Headphone', 411, 900], ['Denim Pant', 325, 800], ['Rice Cooker', 411, 2200], ['Sun Glass', 341, 400],
  ['সুতি টি-শার্ট', 324, 300], ['খাঁটি মধু', 1163, 600], ['Formal Shirt', 323, 900],
  ['জামদানি শাড়ি', 347, 4500], ['Herbal Face Wash', 4, 300], ['Gift Box', 410, 600],
  ...tree.flatMap(([above, category, price]) =>
    categories
      .filter(({type, cat}) => type === 2 && cat === above)
      .map(({id, name}): [string, number, number] => [name === 'Others' ? `${category} Item` : name, id, price]),
  ),
];

/** A product's statuses. A new one is inactive until the platform has approved it; one that has gone stays gone. */
export const [INACTIVE, ACTIVE, BLOCKED, OLD, GONE] = [0, 1, 2, 3, 4];

/** What a vendor says of a product, as the forms name it. */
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
  [1003, 'ডেমো ফ্যাশন হাউজ', 'Dhaka'], [2001, 'Demo Gadget House', 'Gazipur'], [2002, 'ডেমো তাঁত ঘর', 'Tangail'], [2003, 'Demo Electronics', 'Chattogram'],
  [2004, 'Demo Baby Shop', 'Sylhet'], [2005, 'ডেমো কৃষি বাজার', 'Rajshahi'], [2006, 'Demo Home Decor', 'Khulna'],
] as const;

export const MADE = 4000;
/** The newest quarter of the products shows what can become of one. */
const fates: Partial<ShopProduct>[] = [{}, {status: INACTIVE}, {status: BLOCKED}, {paused: 1}, {status: OLD}, {stock: 0}];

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
    id, uid: houses[(id - 1) % houses.length][0], code: `KS-${10_000 + id}`,
    productname: `${name} ${Math.ceil(id / goods.length)}`, description: `${name}। ছবিতে যেমন দেখছেন, তেমনই পাবেন। হাতে পেয়ে দেখে নিন।`,
    category: cat!, subcategory: subCat!, cocategory: place, img1: picture(''), img2: picture('-b'), img3: picture('-c'), img4: picture('-d'),
    customer_price: price, vendor_sale_price: price + 100 * Math.ceil(price / 500), sales_commission: 10, discount: ['10', '', '20', '', '30'][id % 5],
    stock: 30 + (id % 40), warrenty: cat === 36 || cat === 37 ? '১ বছরের ওয়ারেন্টি' : '', size: clothes ? 'M,L,XL' : '', color: clothes ? 'লাল,নীল,কালো' : '',
    delivery_charge: 60, delivery_charge_o: 120, delivery_duration: 3 + (id % 3),
    status: ACTIVE, paused: 0, flash, instock: flash && 20, unsold: flash && 5 + (id % 15), tranding: id % 20 === 9 ? 1 : 0, promoted: 0,
    resell: id % 4 ? 1 : 0, verified: id % 3 ? 0 : 1, album: id <= 900 && id % houses.length === 1 ? 1 + (id % 4) : 0,
  };
  const film = id % 10 === 5 && {linktype: 'youtube', videolink: `demo-${id}`};
  // Spread over so many fields, thousands of products would take a third of a second.
  return Object.assign({}, form, own, film, id > 0.75 * MADE && fates[Math.floor(id / houses.length) % fates.length]);
}
let made: Record<number, Readonly<ShopProduct>> | undefined;
export const untouched = () => (made ??= Object.fromEntries(Array.from({length: MADE}, (_, index) => [index + 1, Object.freeze(make(index + 1))])));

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
  return {full, off, now: taka(full - off), left: taka(product.customer_price - off - share(product.sales_commission)), cashback: Math.floor(full / 100)};
}
