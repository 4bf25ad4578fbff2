import {currentUser} from '../core/member/session';
import {main, unusable, type MainApiAnswer} from '../core/servers/servers';
import {askShop, postShop} from '../core/shop/askShop';
import {accepted} from '../core/ui/useAction';

/** A product as the server keeps it. Forms that change one give back all that it came with. */
export type ProductRecord = Record<string, any>;
type Answer = MainApiAnswer & Record<string, any>;

/** A level of the catalogue as choices. */
async function choicesIn(level: 'category' | 'subcategory' | 'cocategory', asked: Promise<Answer>) {
  const rows = (await asked)[level];
  if (!Array.isArray(rows)) throw unusable(`No ${level}`);
  return rows.map(({catid, id = catid, name}) => ({value: id, label: name}));
}

async function recordIn(asked: Promise<Answer>): Promise<ProductRecord> {
  const [record] = accepted(await asked).productinfo ?? [];
  if (!record) throw unusable('No product');
  return record;
}

/** Saves a stored product's record, which names the product and who changes it. */
const saveAs = (action: 'uploadproduct' | 'uploadproductold') => (record: ProductRecord, id?: number | string) =>
  postShop('posturl', {[action]: id}, {...record, editproductid: id, uid: currentUser()?.id});

const editing = {
  name: 'edit',
  title: 'প্রোডাক্ট এডিট করুন',
  submit: 'আপডেট করুন',
  /** A new product begins with another one's data at most: nothing else of its record comes along. */
  fresh: false,
  categories: () => choicesIn('category', askShop({}, 'url/category')),
  subcategories: (category: number) => choicesIn('subcategory', main('url', {subcategory: category})),
  cocategories: (subcategory: number) => choicesIn('cocategory', main('url', {cocategory: subcategory})),
  record: (id: number | string) => recordIn(askShop({id}, 'url/productinfo')),
  save: saveAs('uploadproduct'),
  /** Whether the product can do without a new first picture. */
  hasPicture: (_: ProductRecord) => true,
};
export type ProductForm = typeof editing;

/** The forms of a vendor's products. Each asks and saves in its own way. */
export const productForms = {
  add: {
    ...editing,
    name: 'add',
    title: 'নতুন প্রোডাক্ট যুক্ত করুন',
    submit: 'প্রোডাক্ট সাবমিট করুন',
    fresh: true,
    subcategories: category => choicesIn('subcategory', main('url/subcategory', {catid: category})),
    cocategories: subcategory => choicesIn('cocategory', main('url/cocategory', {cocategory: subcategory})),
    save: record => postShop('posturl/uploadproduct', {uploadproduct: 'add'}, record),
    hasPicture: () => false,
  },
  edit: editing,
  renew: {
    ...editing,
    name: 'renew',
    categories: () => choicesIn('category', askShop({category: 1})),
    record: id => recordIn(askShop({productinfoOld: id})),
    save: saveAs('uploadproductold'),
    hasPicture: ({image1}) => image1 !== '',
  },
} satisfies Record<string, ProductForm>;
