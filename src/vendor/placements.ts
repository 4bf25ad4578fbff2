/*
 * Builds the product lists for three places of the shop, where each row offers to put its product
 * in or take it out, depending on one field. `placement` turns a short description into a
 * `VendorList`, and the exported lists hand it their field, note and two actions. An action either
 * asks through `askToChange` and goes on only when that ends with 'done', or sends its query at
 * once through `place`. Both ways end in `placed`.
 */
import {currentUser} from '../core/member/session';
import {renewPoints} from '../core/money/points';
import {openRoute, presence} from '../core/routes/openRoute';
import type {Query} from '../core/servers/servers';
import type {VendorList, VendorProduct} from '../core/shop/VendorProducts';
import type {RowAction} from '../core/ui/ItemRow';
import {toast} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {askToChange, change, needed, postChange} from './change';
import {yesOrNo} from './lists';
import {packageField} from './PackageField';

/** Says what became of a product's place in the shop, and goes back to the dashboard, which counts them, if the vendor is still `there`. */
function placed(text: string, hideAfter = 4000, there = presence()) {
  // The toast comes even when the vendor has moved on; only the change of screen depends on
  // `there`.
  toast.done(text, {title: 'Successful', hideAfter});
  if (there()) openRoute('KivoShopVendorDashboard', {param: 'reload'});
}

type Placement = {
  name: string;
  /** The row's field that says whether the product is there. */
  flag: string;
  note: string;
  /**
   * Returns a whole button, while `remove` is just the handler: `placement` gives every removal
   * the same caption.
   */
  add: (product: VendorProduct) => RowAction;
  remove: (product: VendorProduct) => unknown;
};

/** Products that can be put into a place of the shop and taken out again. */
const placement = ({name, flag, note, add, remove}: Placement): VendorList => {
  // The field may be a number or a text: 0, '0' and a missing one mean no, 20 or '7' mean yes. A
  // text that is no number becomes NaN, which counts as yes.
  const isThere = (product: VendorProduct) => Number(product[flag] ?? 0) !== 0;
  return {
    name,
    search: 'Search Products...',
    lines: [
      ['প্রোডাক্ট আইডি : ', 'code'],
      ['মজুদ : ', 'stock'],
    ],
    state: product => (isThere(product) ? [note, 'done'] : undefined),
    actions: product =>
      isThere(product) ? [{caption: 'সরিয়ে নিন', onPress: () => remove(product)}] : [{color: colors.good, ...add(product)}],
  };
};

/**
 * `key` names the query field that carries the id: 'RemoveFlashSale' with product 12 sends
 * {RemoveFlashSale: 12}.
 */
const askToRemove = async (text: string, key: string, {id, name}: VendorProduct, said: string) => {
  if ((await askToChange({...yesOrNo, title: name, text, send: () => change({[key]: id})})) === 'done') placed(said);
};

export const flashProducts = placement({
  name: 'vendorFlashProducts',
  flag: 'flash',
  note: 'ফ্ল্যাশ এ যুক্ত আছে',
  add: ({id, name}) => ({
    caption: 'ফ্ল্যাশ এ যুক্ত করুন',
    async onPress() {
      const ending = await askToChange({
        title: name,
        yes: 'ফ্ল্যাশ এ যুক্ত করুন',
        no: '',
        formName: `flash ${id}`,
        fields: [
          {name: 'flashdiscount', label: 'কত % ডিসকাউন্ট দিতে চান', kind: 'amount', value: null},
          {name: 'flashstock', label: 'প্রোডাক্ট এর মজুদ কি পরিমাণ', kind: 'digits', value: null},
        ],
        // Boxes left empty go out as null; the answer decides whether the values will do.
        send: ({flashdiscount, flashstock}) => postChange('posturl', {AddFlashSale: id}, {flashdiscount, flashstock}),
      });
      if (ending === 'done') placed('Product Successfully Added On Flash Sale', 8000);
    },
  }),
  remove: product =>
    askToRemove('এই প্রোডাক্ট  টি ফ্ল্যাশ সেল থেকে সরিয়ে নিতে চান?', 'RemoveFlashSale', product, 'Product Successfully Remove From Flash Sale'),
});

/** Changes a place without a question before it. */
async function place(query: Query, text: string) {
  // Taken before the wait, so that it stands for the screen where the button was pressed.
  const there = presence();
  // If this rejects, `placed` isn't reached: no success toast, and the vendor stays on the list.
  await change(query);
  placed(text, undefined, there);
}

export const trendingProducts = placement({
  name: 'vendorTrandingProducts',
  flag: 'tranding',
  note: 'ট্রেন্ডিং এ আছে',
  add: ({id}) => ({
    caption: 'ট্রেন্ডিং এ যুক্ত করুন',
    onPress: () => place({AddTranding: id}, 'Product Successfully Added On Promotion'),
  }),
  remove: ({id}) => place({RemoveTranding: id}, 'Product Successfully Remove From Promotion'),
});

export const promotedProducts = placement({
  name: 'vendorPromotedProducts',
  flag: 'promoted',
  note: 'প্রমোশন এ আছে ',
  add: ({id, name}) => ({
    caption: 'প্রমোট করুন',
    async onPress() {
      const ending = await askToChange({
        title: name,
        yes: 'প্রমোট করুন',
        no: '',
        formName: `promotion ${id}`,
        fields: [packageField],
        // The points are renewed after a failure too, because a promotion may be paid for though
        // its answer got lost. If `needed` throws, `change` hasn't begun, so nothing is sent or
        // renewed.
        send: async ({amount}) =>
          change({amount: needed(amount, packageField.label), AddPromoted: id}).finally(() => renewPoints(currentUser()!.id)),
      });
      if (ending === 'done') placed('Product Successfully Added On Promotion');
    },
  }),
  remove: product =>
    askToRemove('এই প্রোডাক্ট  টি প্রমোশন থেকে সরিয়ে নিতে চান?', 'RemovePromotion', product, 'Product Successfully Remove From Promotion'),
});
