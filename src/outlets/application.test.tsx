/*
 * Takes an outlet application through the app against the sandbox: a failed upload, a failed
 * submission, the second try from the list, the approval, and the checks that stop a form before
 * anything is sent. The last test leaves the screens out and calls the upload directly. The picker
 * and the attaching of files are replaced, so no picture has to exist on a device.
 */
import {asked, here, openApp, press, sandbox, screen, shown, type} from '../../test/app';
import {fillIn as fillInAll} from '../../test/application';
import {uploadAll, type Photo} from '../core/device/photos';

// Each pick gives the same PNG at once, and no result is left over from an earlier pick.
jest.mock('expo-image-picker', () => ({
  getPendingResultAsync: jest.fn(async () => null),
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///card.png', mimeType: 'image/png'}]})),
}));
// A small blob stands in for the file, while the field, name and type stay those of the photo.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const SUBMIT = 'আউটলেট এর জন্য আবেদন করুন';
const DISCOUNT = 'আপনার কাস্টমারদের জন্য ডিস্কাউন্ট (%)';
const fillIn = () => fillInAll({[DISCOUNT]: '7.5', 'আপনার প্রতিষ্ঠানে কি কি পণ্য বা সেবা পাওয়া যায়?': 'চাল ও ডাল'});

test('a member applies for an outlet, which opens once the platform agrees', async () => {
  await openApp('customer', 'MoreButtonScreen');
  await press('লোকাল আউটলেট');
  await fillIn();
  // Photos go before the application itself: when their upload gets no answer, no application may
  // have been asked for.
  sandbox.trouble('no answer', 'uploadMultipleFiles', 1);
  await press(SUBMIT);
  expect([shown(/যোগাযোগ করা যাচ্ছে না/), asked('outletApplication')]).toEqual([true, []]);
  // The tile tells that it hasn't arrived, and behind it stands what was filled in.
  sandbox.trouble('no answer', 'outletApplication', 1);
  await press(SUBMIT, 'তালিকা দেখুন', 'লোকাল আউটলেট');
  // The form is sent without filling it in again, which proves that its values were kept. This
  // time a question has to be answered with YES first.
  await press(SUBMIT, 'YES');
  expect([here(), shown('Application Successfully Submit!')]).toEqual(['MoreButtonScreen', true]);
  const outlet = sandbox.state.outlets.find(({uid}) => uid === 1001)!;
  // The discount was typed as text and must arrive as a number; the union, which wasn't chosen,
  // arrives as null.
  expect(outlet).toMatchObject({
    status: 0,
    shopName: 'রহিম স্টোর',
    shopCat: {name: 'Grocery'},
    discount: 7.5,
    details: 'চাল ও ডাল',
    address: 'মসজিদের পাশে',
    union: null,
    upazila: {name: 'Habiganj East'},
    division: {name: 'Sylhet'},
    locationGeo: '{"latitude":24.895,"longitude":91.8687}',
    yourPic: expect.stringMatching(/^photo\d+\.jpg$/),
    bannarPic: expect.stringMatching(/^shop\d/),
    nidPic: expect.stringMatching(/^nid\d/),
    tradePic: expect.stringMatching(/^license\d/),
  });
  // The same tile leads elsewhere by status: a notice while the application is pending, the
  // dashboard once it's approved.
  await press('লোকাল আউটলেট');
  expect(shown('আপনার এপ্লিকেশনটি পেন্ডিং এ রয়েছে।')).toBe(true);
  await sandbox.play('approve', {outlet: 1001});
  await press('লোকাল আউটলেট');
  expect(here()).toBe('OutletDashboard');
});

test('nothing is sent before each field has what it needs, and a "no" leaves the form as it was', async () => {
  await openApp('associate', 'OutletApplicationForm');
  await press(SUBMIT);
  expect([screen.getAllByText('ছবিটি দিন').length, shown('থানা পর্যন্ত ঠিকানা নির্বাচন করুন')]).toEqual([4, true]);
  await fillIn();
  // One value above the range, one below it and one that isn't a plain number: each must be
  // stopped before any photo is uploaded.
  for (const discount of ['150', '0', '5%']) {
    await type({[DISCOUNT]: discount});
    await press(SUBMIT);
    expect([discount, shown(/সর্বোচ্চ ১০০/), asked('upload')]).toEqual([discount, true, []]);
  }
  // 100 is the highest discount that passes, so this time the request does go out.
  await type({[DISCOUNT]: '100'});
  // The associate has applied before.
  await press(SUBMIT);
  expect([asked('outletApplication').length, shown('রিকুয়েস্টটি সফল হয়নি।'), here()]).toEqual([1, true, 'OutletApplicationForm']);
  expect(screen.getByLabelText('আপনার নাম').props.value).toBe('Rahim');
});

test('photos have arrived with status 200 alone', async () => {
  // A 201 counts as ok for fetch, so this fails if the upload tests response.ok instead of the
  // exact status.
  globalThis.fetch = async () => new Response('{}', {status: 201});
  await expect(uploadAll([{uri: 'file:///card.png', name: 'card.jpg', type: 'image/png'}], 'outlet_product')).rejects.toThrow(
    'Image upload faild. please try again.',
  );
});
