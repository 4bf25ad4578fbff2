import {StyleSheet, View} from 'react-native';
import type {Photo} from '../core/device/photos';
import {IN_DIGITS, readAmount} from '../core/money/amounts';
import {queryClient} from '../core/servers/queries';
import {productPicture} from '../core/shop/ProductCard';
import {ChoiceChain} from '../core/ui/ChoiceChain';
import type {Checks, FormField, OwnField} from '../core/ui/Form';
import {PhotoField} from '../core/ui/PhotoField';
import {space} from '../core/ui/tokens';
import type {ProductForm, ProductRecord} from './productForms';
import {VideoLink} from './VideoLink';
import {WordList, wordsIn} from './WordList';

/** What has been entered: the record's fields as texts, the new pictures, and which sections are open. */
export type Values = Record<string, any>;

const places = [1, 2, 3, 4] as const;
export const photosIn = (values: Values): (Photo | null)[] => places.map(place => values[`photo${place}`] ?? null);

/** Two by two. A new one that's dropped again leaves the stored one. */
const Pictures = ({values, set, disabled, stored}: OwnField<unknown, Values> & {stored: ProductRecord}) => (
  <View style={styles.pictures}>
    {places.map(place => {
      const [name, file] = [`photo${place}`, stored[`img${place}`]];
      return (
        <View key={place} style={styles.picture}>
          <PhotoField
            square
            from="gallery"
            label={`প্রোডাক্ট এর ছবি ${'১২৩৪'[place - 1]}`}
            value={values[name] ?? null}
            onChange={photo => set({[name]: photo})}
            stored={file ? productPicture(file).uri : undefined}
            disabled={disabled}
          />
        </View>
      );
    })}
  </View>
);

/** The sections that a switch opens, by the field that tells whether a stored product has one. */
const sections = {
  discount: 'ডিসকাউন্ট % (ঐচ্ছিক)',
  warrenty: 'গ্যারেন্টি / ওয়ারেন্টি (থাকলে)',
  size: 'সাইজ (প্রযোজ্য হলে)',
  color: 'কালার  (প্রযোজ্য হলে) ',
  wholesale_price: 'পাইকারি মূল্য (ঐচ্ছিক)',
};
type Section = keyof typeof sections;

/** Its fields show while the switch is on, and are emptied with it: what nobody sees mustn't count. */
const section = (name: Section, fields: readonly FormField<Values>[]): FormField<Values>[] => [
  {name: `has_${name}`, label: sections[name], kind: 'switch', clears: fields.map(field => field.name)},
  ...fields.map(field => ({...field, when: (values: Values) => !!values[`has_${name}`]})),
];

const words = (name: 'size' | 'color', label: string, add: string, onLeave?: boolean) =>
  section(name, [
    {
      name,
      label,
      kind: 'own',
      draw: (field: OwnField<string | undefined>) => <WordList {...field} name={name} add={add} onLeave={onLeave} />,
    },
  ]);

const days = ['১', '২', '৩', '৪', '৫', '৬', '৭', '৮', '৯', '১০'].map((day, place) => ({value: String(place + 1), label: `${day} দিন`}));

const listsOf = ({name}: ProductForm) => `${name} product`;

export const fieldsOf = (form: ProductForm, stored: ProductRecord): FormField<Values>[] => [
  {name: 'productname', label: 'প্রোডাক্ট এর নাম', placeholder: 'প্রোডাক্ট এর নাম লিখুন'},
  {name: 'description', label: 'প্রোডাক্ট বিবরণ', kind: 'long', placeholder: 'প্রডাক্ট এর বিস্তারিত বিবরণ লিখুন '},
  {
    name: 'category',
    label: 'ক্যাটাগরি',
    kind: 'own',
    draw: ({values, set, disabled}) => (
      <ChoiceChain
        name={listsOf(form)}
        values={values}
        set={set}
        disabled={disabled}
        levels={[
          {field: 'category', label: 'ক্যাটাগরি', placeholder: 'ক্যাটাগরি সিলেক্ট করুন', options: form.categories},
          {field: 'subcategory', label: 'সাব ক্যাটেগরি', placeholder: 'সাব ক্যাটেগরি সিলেক্ট করুন', options: form.subcategories},
          {field: 'cocategory', label: 'কো ক্যাটেগরি', placeholder: 'কো ক্যাটেগরি সিলেক্ট করুন', options: form.cocategories},
        ]}
      />
    ),
  },
  ...(form.fresh ? [{name: 'videolink', label: 'ভিডিও লিংক দিন', kind: 'own', draw: VideoLink} as const] : []),
  {name: 'photo1', label: 'ছবি', kind: 'own', draw: field => <Pictures {...field} stored={form.fresh ? {} : stored} />},
  {name: 'customer_price', label: 'ভেন্ডর এর বিক্রয় মূল্য', kind: 'amount'},
  {name: 'vendor_sale_price', label: 'রিসেলার এর সর্বোচ্চ বিক্রয় মূল্য', kind: 'amount'},
  {name: 'sales_commission', label: 'সেলস কমিশন(%)', kind: 'amount'},
  {name: 'stock', label: 'মজুদ', kind: 'digits', placeholder: 'পণ্যটির বর্তমান মজুদের পরিমাণ'},
  ...section('discount', [{name: 'discount', label: 'ডিসকাউন্ট %', kind: 'amount'}]),
  ...section('warrenty', [{name: 'warrenty', label: 'গ্যারেন্টি / ওয়ারেন্টি থাকলে লিখুন'}]),
  // A stored list that is no text stays as it is.
  ...(form.fresh || typeof stored.size === 'string' ? words('size', 'সাইজ লিখুন', 'নতুন সাইজ যুক্ত করুন', true) : []),
  ...(form.fresh || typeof stored.color === 'string' ? words('color', 'কালার লিখুন', 'নতুন কালার যুক্ত করুন') : []),
  ...section('wholesale_price', [
    {name: 'maximum_quantity', label: 'সর্বনিম্ন পরিমাণ', kind: 'digits'},
    {name: 'wholesale_price', label: 'পাইকারি মূল্য', kind: 'amount'},
  ]),
  {name: 'delivery_charge', label: 'ডেলিভারি চার্জ: আপনার জেলায়', kind: 'amount'},
  {name: 'delivery_charge_o', label: 'ডেলিভারি চার্জ: আপনার জেলার বাহিরে', kind: 'amount'},
  {
    name: 'delivery_duration',
    label: 'ডেলিভারির সময়সীমা',
    kind: 'choice',
    options: [...days, {value: '15', label: '১৫ দিন'}],
    placeholder: 'সিলেক্ট করুন ',
  },
];

/** Whether the chosen subcategory has nothing below it, as its empty list on the screen tells. */
const isLowest = ({subcategory, cocategory}: Values, form: ProductForm) =>
  !Number(cocategory) && queryClient.getQueryData<unknown[]>([listsOf(form), 'cocategory', subcategory])?.length === 0;

/** 0 is no choice, but a fair amount. */
const chosen = ['category', 'subcategory', 'cocategory', 'delivery_duration'];
const required = [
  ...chosen,
  'productname',
  'vendor_sale_price',
  'customer_price',
  'sales_commission',
  'stock',
  'delivery_charge',
  'delivery_charge_o',
];
const written = [
  ...required,
  'description',
  'discount',
  'warrenty',
  'size',
  'color',
  'maximum_quantity',
  'wholesale_price',
  'linktype',
  'videolink',
];

/** Numbers come as numbers or as texts. */
const asText = (value: unknown) => (typeof value === 'number' ? String(value) : value);

/** A new product has these from the start; a stored record goes back without what it came without. */
export const newProduct: Values = {linktype: 'image', wholesale_price: ''};
export const begin = (stored: ProductRecord): Values => ({
  ...Object.fromEntries(written.filter(name => name in stored).map(name => [name, asText(stored[name])])),
  ...Object.fromEntries(Object.keys(sections).map(name => [`has_${name}`, !['', '0', 'undefined', 'null'].includes(String(stored[name]))])),
});

/** The record to save, with the new pictures under the names with which they went up. */
export function recordOf(values: Values, form: ProductForm, stored: ProductRecord, names: Record<string, string>): ProductRecord {
  const {fresh} = form;
  const pictures = Object.entries(names).map(([place, name]) => [fresh ? place : place.replace('image', 'img'), name]);
  // A stored product's `image1` describes the file that was picked; the name is its `img1`.
  const picked = Object.keys(names).map(place => [place, values[place.replace('image', 'photo')]]);
  const all: Values = values.has_size ? {...values, size: wordsIn(values, 'size')} : values;
  const entered = written
    .filter(name => all[name] !== undefined && (fresh || all[name] !== asText(stored[name])))
    .map(name => [name, all[name] ?? '']);
  return {
    ...(fresh ? {} : {...stored, ...Object.fromEntries(picked)}),
    ...Object.fromEntries([...entered, ...pictures]),
    ...(isLowest(values, form) && {cocategory: '0'}),
    ...(fresh && !values.videolink && {linktype: 'image'}),
  };
}

/** Whole taka: what stands behind the point doesn't count. */
const whole = (text: unknown) => Math.trunc(Number(text));

const amounts = [
  'customer_price',
  'vendor_sale_price',
  'sales_commission',
  'discount',
  'wholesale_price',
  'delivery_charge',
  'delivery_charge_o',
];

export const checksOf = (values: Values, form: ProductForm, stored: ProductRecord): Checks => {
  // What a stored record lacks altogether isn't asked for.
  const lacks = (name: string) =>
    !(name === 'cocategory' && isLowest(values, form)) &&
    (values[name] === '' || (chosen.includes(name) && Number(values[name]) === 0) || (form.fresh && !(name in values)));
  const {customer_price: price, wholesale_price: wholesale} = values;
  // "1,000" isn't 1. What the server has sent is its own affair.
  const plain = (name: string) =>
    !values[name] || values[name] === asText(stored[name]) || Number(values[name]) === 0 || readAmount(values[name]) !== null;
  return [
    [!required.some(lacks) && !!(values.photo1 || form.hasPicture(stored)), 'Please enter all field data!'],
    [amounts.every(plain), IN_DIGITS],
    [whole(price) < whole(values.vendor_sale_price), 'ভেন্ডর মূল্য থেকে রিসেলার মূল্য বড় হতে হবে'],
    [!wholesale || whole(price) > whole(wholesale), 'ভেন্ডর মূল্য থেকে পাইকারি মূল্য ছোট হতে হবে  '],
  ];
};

const styles = StyleSheet.create({
  pictures: {flexDirection: 'row', flexWrap: 'wrap', gap: space.m},
  picture: {flexGrow: 1, flexBasis: '40%'},
});
