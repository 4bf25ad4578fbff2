/*
 * Makes the screens for adding, editing and renewing a product from one factory. formScreen picks
 * the form by name, loads the stored product if an id is given, and hands both to Entries. Entries
 * checks the values, uploads the photos and then saves the record; the upload has to come first,
 * because the record contains the names it returns.
 */
import {openRoute, presence} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Failure, Refusal} from '../core/servers/servers';
import {postPhotos} from '../core/shop/postPhotos';
import {Button} from '../core/ui/Button';
import {firstFailure, Form} from '../core/ui/Form';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {showRules} from '../core/ui/showRules';
import {Skeleton} from '../core/ui/Skeleton';
import {toast} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {accepted, undone, useAction} from '../core/ui/useAction';
import {useKeptForm} from '../core/ui/useKeptForm';
import {renewVendor} from './change';
import {uploadRules} from './policies';
import {begin, checksOf, fieldsOf, newProduct, photosIn, recordOf, type Values} from './productFields';
import {productForms, type ProductForm, type ProductRecord} from './productForms';

type Params = {productid?: number | string};

/** A form that begins with a stored product waits for it: a blank one could be saved in its place. */
const formScreen = (name: keyof typeof productForms) =>
  function ProductFormScreen({productid}: Params) {
    const form: ProductForm = productForms[name];
    // Without an id the load is not enabled, which is what makes `productid!` hold. The hook still
    // has to stand above the first return.
    const {data, busy, failed, reload} = useLoad(['productForm', name, productid], () => form.record(productid!), {
      enabled: productid !== undefined,
    });
    if (productid === undefined) return <Entries form={form} stored={{}} />;
    if (busy)
      return (
        <Skeleton
          lines={[
            [320, 40],
            [320, 110],
            [320, 40],
            [320, 40],
            [320, 150],
          ]}
        />
      );
    if (failed || !data) return <Message text="প্রোডাক্ট টির তথ্য দেখানো যাচ্ছে না।" retry={reload} />;
    return <Entries form={form} stored={data} productid={productid} />;
  };

/**
 * These are made once, outside rendering: a component created anew at each render would be mounted
 * again and lose what was typed.
 */
export const KivoShopAddProduct = formScreen('add');
export const KivoShopEditProduct = formScreen('edit');
export const KivoShopEditOldProduct = formScreen('renew');

function Entries({form, stored, productid}: Params & {form: ProductForm; stored: ProductRecord}) {
  // Only a new product gets a name to be kept under, and only its blank values include newProduct.
  const {values, set, formName, sending, unsure, agree, send} = useKeptForm<Values>(
    form.fresh ? 'new product' : undefined,
    {...begin({}), ...(form.fresh && newProduct)},
    begin(stored),
  );
  const [submit] = useAction(async () => {
    // The first failed check ends the attempt before anything is sent.
    const wrong = firstFailure(checksOf(values, form, stored));
    if (wrong) throw new Refusal(wrong);
    // An edit that has arrived already changes nothing.
    if (form.fresh && !(await agree())) return;
    const photos = photosIn(values);
    // They take their time over a poor network: who has gone on meanwhile stays there.
    const there = presence();
    try {
      await send(async () => {
        // One photo among empty places is enough for an upload; with none, the names stay empty
        // and the record is saved straight away.
        const names = photos.some(Boolean) ? (await postPhotos('posturl?uploadproductimage=1', photos).catch(undone)).names : {};
        accepted(await form.save(recordOf(values, form, stored, names), productid));
      });
    } catch (problem) {
      // Only a new product whose answer was lost is dealt with here, as sending it again could add
      // it twice. Refusals and failed edits are thrown on.
      if (!form.fresh || !(problem instanceof Failure)) throw problem;
      toast.fail('সার্ভারের উত্তর পাওয়া যায়নি। প্রোডাক্ট টি যুক্ত হয়ে থাকতে পারে। আবার পাঠানোর আগে তালিকায় দেখে নিন।', {hideAfter: Infinity});
      // Returning skips the success message below, but the finally block still runs.
      return there() && openRoute('KivoShopVendorManageProduct');
    } finally {
      // Runs after a failure as well, since the server may have saved the product all the same.
      renewVendor();
    }
    toast.done('Product Successfully Submitted!', {title: 'Successful', hideAfter: 4000});
    if (there()) openRoute('KivoShopVendorDashboard');
  });
  return (
    <Page title={form.title}>
      <Button small caption="প্রোডাক্ট আপলোড এর নিয়মাবলি" onPress={() => showRules(...uploadRules)} />
      <Form
        fields={fieldsOf(form, stored).map(field => ({...field, disabled: sending}))}
        values={values}
        set={set}
        formName={formName}
        unsure={form.fresh && unsure}
      />
      <Button caption={form.submit} color={colors.primary} busy={sending} onPress={submit} />
    </Page>
  );
}
