/*
 * Builds the two forms with which an owner puts a product on offer or changes one. Both take their
 * fields from `fieldsOf` and their shared behaviour from `common`, and hand them to `transfer`,
 * where `prepare` uploads the photo before `send` saves the product under the photo's name. The
 * form for a new product is drawn inside `OfOwner`, which supplies the outlet; the one for editing
 * starts from the item it is given.
 */
import {upload, uploadAll} from '../core/device/photos';
import {readAmount} from '../core/money/amounts';
import {moneyScreen} from '../core/money/MoneyForm';
import {transfer} from '../core/money/transfer';
import {categories} from '../core/places/categories';
import type {Outlet} from '../core/places/outlets';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {Refusal} from '../core/servers/servers';
import {ChoiceChain} from '../core/ui/ChoiceChain';
import type {OwnField} from '../core/ui/Form';
import {toast} from '../core/ui/toast';
import {OfOwner} from './OfOwner';
import {outletProductPicture} from './productParts';
import {save} from './requests';
import {PRODUCTS} from './useOwnProducts';

const category = {field: 'category', label: 'ক্যাটাগরি', placeholder: 'ক্যাটাগরি নির্বাচন করুন...', options: () => categories(0)};

/** As the servers spell them. */
const deliveries = [
  {value: 'Delivery From Shop', label: 'আউটলেটে এসে নিয়ে যেতে হবে'},
  {value: 'Home Delivery Availabe', label: 'হোম ডেলিভারি দেওয়া যাবে'},
];

/** The fields of a product with what it has, or of a new one. An older one may do without a category and a photo. */
const fieldsOf = ({id, name, details, price, stock, shopCat, deliveryMethod, image}: Partial<Row> = {}) =>
  [
    {name: 'name', label: 'প্রোডাক্টের নাম', value: name, required: 'Product name invalid!'},
    {name: 'details', label: 'প্রোডাক্টের বিবরণ', kind: 'long', value: details, required: 'Product details invalid!'},
    {
      name: 'price',
      label: 'মূল্য',
      kind: 'amount',
      value: price,
      // `readAmount` gives null for what it can't read as an amount, and that is refused.
      rule: (taka: unknown) => readAmount(String(taka)) !== null,
      hint: 'Product price invalid!',
    },
    {
      name: 'stock',
      label: 'স্টকের পরিমান',
      kind: 'digits',
      value: stock,
      // Asks for at least one piece: '12' and '007' pass, while '0', '00' and an empty field
      // don't.
      rule: (pieces: unknown) => /^0*[1-9]\d*$/.test(String(pieces)),
      hint: 'Product stock invalid!',
    },
    {
      name: 'category',
      label: category.label,
      kind: 'own',
      value: shopCat?.id,
      required: id ? undefined : 'Product Category invalid!',
      // The choice starts from the category's id alone; `send` wraps it as `{id}` again.
      draw: ({values, set, disabled}: OwnField<number | null>) => (
        <ChoiceChain name="outletProducts" levels={[category]} values={values} set={set} disabled={disabled} />
      ),
    },
    {
      name: 'deliveryMethod',
      label: 'ডেলিভারি মেথড',
      kind: 'choice',
      value: deliveryMethod,
      options: deliveries,
      placeholder: 'ডেলিভারি মেথড নির্বাচন করুন...',
      required: 'Product delivery type invalid!',
    },
    {
      name: 'photo',
      label: 'প্রোডাক্টের ছবি',
      kind: 'photo',
      required: id ? undefined : 'Product image invalid!',
      stored: image ? outletProductPicture(image).uri : undefined,
      from: id ? 'gallery' : undefined,
      of: `outlet ${id ?? ''}`,
    },
  ] as const;

const common = {
  // Nothing moves, but a product that is sent twice is on offer twice.
  movesNothing: true,
  submit: 'সাবমিট করুন',
  close: 'বাতিল করুন',
  leave: () => openRoute('OutletDashboard'),
  checks: () => [],
  renews: [PRODUCTS],
  outcomeAt: () => openRoute('VendorProductList'),
} as const;

const AddForm = moneyScreen(
  ({outlet}: {outlet: Outlet}) =>
    transfer({
      ...common,
      title: 'নতুন প্রোডাক্ট যুক্ত করুন',
      // The shop's form has the same title.
      id: 'new outlet product',
      fields: fieldsOf(),
      // The photo is there by now, as a product without an id requires one. If the upload fails,
      // `send` isn't reached and no product is stored without its picture.
      prepare: ({photo}) => uploadAll([photo!], 'outlet_product'),
      // `typed` holds what needs no change: name, details, price and stock. The category and the
      // outlet go as objects with an id, the photo only by its name.
      send: ({category: id, photo, deliveryMethod, ...typed}, {id: uid}) =>
        save('/api/outletProducts/save', {uid, shop: {id: outlet.id}, ...typed, shopCat: {id}, deliveryMethod, image: photo!.name}),
      // The next one can follow at once.
      done: () => toast.done('Product added Successfully!', {title: 'Successfully', hideAfter: 4000}),
    }),
  {keeps: true},
);

/** Puts a product on offer, for an outlet that is known by then. */
export const OutletAddProduct = () => <OfOwner title="নতুন প্রোডাক্ট যুক্ত করুন">{outlet => <AddForm outlet={outlet} />}</OfOwner>;

/** Changes one. What the form doesn't know goes back as it came. */
export const OutletEditProduct = moneyScreen(({item}: {item: Row}) =>
  transfer({
    ...common,
    title: 'প্রোডাক্ট এডিট করুন',
    id: `outlet product ${item.id}`,
    fields: fieldsOf(item),
    async prepare({photo}) {
      // An answer without `data` counts as a failed upload. Going on would save the name of a
      // picture that isn't there. Without a new photo there is nothing to do.
      if (photo && !(await upload(photo, 'outlet_product', {fetchId: item.id})).data)
        throw new Refusal('Image upload faild. please try again.');
    },
    // The order of the spreads matters: the whole item first, then what was typed over it. The
    // category is replaced only by a different one, since a bare `{id}` would lose whatever else
    // the old one holds. An item with neither category nor photo, left so, keeps its own null
    // values.
    send: ({category: id, photo, ...typed}) =>
      save('/api/outletProducts/save', {
        ...item,
        ...typed,
        ...(id && id !== item.shopCat?.id && {shopCat: {id}}),
        ...(photo && {image: photo.name}),
      }),
    done: () => toast.done('Product Edit Successfully!', {title: 'Successfully', hideAfter: 4000}),
    next: common.outcomeAt,
  }),
);
