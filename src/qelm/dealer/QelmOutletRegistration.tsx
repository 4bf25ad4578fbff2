import {photoForm, photoName} from '../../core/device/photos';
import {deviceCode} from '../../core/member/otp';
import {moneyScreen} from '../../core/money/MoneyForm';
import {outcomeIn} from '../../core/money/points';
import {transfer} from '../../core/money/transfer';
import {applicant, business, photosOf, recordOf, whereabouts} from '../../core/places/application';
import {goBack, openRoute} from '../../core/routes/openRoute';
import {mainPost} from '../../core/servers/servers';
import {IconBanner} from '../../core/ui/IconBanner';
import {toast} from '../../core/ui/toast';
import {accepted} from '../../core/ui/useAction';

const application = transfer({
  title: 'ডিলার পয়েন্ট এপ্লিকেশন ফর্ম',
  movesNothing: true,
  fields: [...applicant, ...business, ...whereabouts],
  close: null,
  submit: 'ডিলার পয়েন্ট এর জন্য আবেদন করুন',
  checks: () => [],
  async prepare(typed, {id: uid}) {
    // Each try has names of its own, since the files of a refused one are there already.
    const photos = Object.fromEntries(
      Object.entries(photosOf(typed)).map(([field, photo]) => [field, {...photo, name: photoName(/^\D*/.exec(photo.name)![0])}]),
    );
    const form = await photoForm(photos, {uploadFor: 'outlet_application'});
    accepted(await mainPost('qelmapi/handleUploadPhoto', form, {uploadproductimage: 1, uid, token: await deviceCode()}));
    return photos;
  },
  send: async (typed, {id: uid}) =>
    outcomeIn(await mainPost('qelmapi/saveFromData', {uid, description: '', unionid: 0, ...recordOf(typed)}, {uid})),
  // It tells how far the application is.
  outcomeAt: () => openRoute('QelmVendorDashboard'),
  done: () => toast.done('আবেদন টি সফলভাবে সাবমিট হয়েছে', {title: 'Successful', hideAfter: 4000}),
  next: goBack,
});

/** Applies for a dealer point, which stocks the own goods and hands them out. */
export const QelmOutletRegistration = moneyScreen(application, {keeps: true, above: <IconBanner icon="storefront" title="ডিলার পয়েন্ট" />});
