/*
 * Takes a member's application with its photos, or shows a notice instead once the status is
 * 'applied'. The values live in a kept form. Submitting checks them, waits for agree, uploads the
 * photos and then posts the record with the names that the upload gave.
 */
import {useUser} from '../core/member/session';
import {openRoute, presence} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Refusal} from '../core/servers/servers';
import {askShop, postShop} from '../core/shop/askShop';
import {postPhotos} from '../core/shop/postPhotos';
import {Button} from '../core/ui/Button';
import {firstFailure, Form} from '../core/ui/Form';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {toast} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {accepted, undone, useAction} from '../core/ui/useAction';
import {useKeptForm} from '../core/ui/useKeptForm';
import {askLists, blank, fieldsOf} from './applicationFields';
import {renewVendor} from './change';
import {UnderReview} from './UnderReview';

const askStatus = async () => (await askShop<{getApplicationStatus?: string}>({getApplicationStatus: 1})).getApplicationStatus;

/** Where a member applies to sell in the shop, and reads afterwards that the application is under way. */
export function KivoShopVendorApplication() {
  // Part of both keys below, so that one member never gets the cached status of another.
  const uid = useUser()?.id;
  const {data: status} = useLoad(['vendor', uid, 'application'], askStatus);
  const lists = useLoad(['vendor', uid, 'applicationLists'], askLists);
  const {values, set, formName, sending, unsure, agree, send} = useKeptForm('vendor application', blank);
  const [submit] = useAction(async () => {
    // image2 and district are taken out of texts and don't appear in the check, so these two may
    // stay empty. Whatever is left in texts must be filled in.
    const {image1, image2, photo, nid, agreed, district, ...texts} = values;
    const wrong = firstFailure([
      [Object.values(texts).every(Boolean) && !!image1 && !!photo && !!nid, 'Please enter all field data!'],
      [agreed, 'কিভো ভেন্ডরশিপ নীতিমালা গ্রহণ করুন'],
    ]);
    if (wrong) throw new Refusal(wrong);
    if (!(await agree())) return;
    // Photos take their time over a poor network: who has gone on meanwhile stays there.
    const there = presence();
    await send(async () => {
      const photos = postPhotos('urlshop?vendorapplicationfile=1', [image1, image2, photo, nid], {uploadFor: 'vendor_application'});
      // Nothing but photos has gone out at this point, so a failed upload passes through undone;
      // the post of the record below doesn't.
      const {names} = await photos.catch(undone);
      // names is spread last, so what the upload returned wins over the values before it: image2
      // stays empty unless names has one. image1 gets in by way of names alone.
      const record = {uid: null, ...texts, image2: '', photo, nid, district: district || undefined, ...names};
      // finally renews after a failure too, since a post whose answer was lost may still have
      // arrived.
      await postShop('posturl', {vendorapplication: 1}, record).then(accepted).finally(renewVendor);
    });
    toast.done('Application Successfully Submit!', {title: 'Successful', hideAfter: 4000});
    if (there()) openRoute('MoreButtonScreen');
  });

  // While the status is loading or couldn't be had, it's undefined, and the form is shown.
  if (status === 'applied') {
    return <UnderReview title="আবেদন প্রক্রিয়াধীন" thanks="ধন্যবাদ" lines={['আপনার আবেদন প্রক্রিয়াধীন রয়েছে', 'অনুগ্রহ করে অপেক্ষা করুন...']} />;
  }
  // The form doesn't wait for its lists: until they come, categories and districts are empty. The
  // message shows only if loading failed and no earlier lists are at hand.
  return (
    <Page title="ভেন্ডর আবেদন ফর্ম">
      {lists.failed && !lists.data ? <Message text="জেলা ও ক্যাটাগরির তালিকা দেখানো যাচ্ছে না।" retry={lists.reload} /> : null}
      <Form
        fields={fieldsOf(lists.data ?? {category: [], districts: []}).map(field => ({...field, disabled: sending}))}
        values={values}
        set={set}
        formName={formName}
        unsure={unsure}
      />
      <Button caption="আবেদন করুন" color={colors.primary} busy={sending} onPress={submit} />
    </Page>
  );
}
