/*
 * Plays the vendor's desk against the sandbox: the dashboard with its banner, the application to
 * become a vendor, and the replies to reviews. Each test opens the app as some member, works it by
 * the labels on the screen, and then compares what is shown with the requests sent and the state
 * the sandbox keeps. Failures are ordered beforehand with sandbox.trouble().
 */
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {reviewsOf, vendorOf} from '../../sandbox/shopProducts';
import type {Photo} from '../core/device/photos';

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///picture.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// The picked address leads to no real file, so a small blob goes into the form under the photo's
// own name and type.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

test('the dashboard shows no figures that nobody knows, counts anew on a return, and takes a banner', async () => {
  sandbox.trouble('no answer', 'getBannerData', 1);
  await openApp('staff', 'KivoShopVendorDashboard');
  expect([shown(/products/), shown('ম্যানেজ অর্ডার')]).toEqual([false, true]);
  await press('আবার চেষ্টা করুন');
  const trending = /^(\d+) products$/;
  const before = screen.getAllByText(trending).length;
  expect(before).toBe(2);
  // Changed behind the app's back: the new name can only show if the dashboard asks again on its
  // return.
  sandbox.state.shop.vendors[0].company = 'নতুন নাম';
  await go('KivoShopVendorFlash');
  await go('KivoShopVendorDashboard', {param: 'reload'});
  expect(shown('নতুন নাম')).toBe(true);

  await press('ব্যানার আপলোড করুন', 'আপলোড করুন');
  // The first press opens the question and sends it without a picture, which is refused. The
  // question stays open, so the same label below now reaches its photo field.
  expect(asked('uploadbanner')).toEqual([]);
  await press('ব্যানার আপলোড করুন', 'আপলোড করুন');
  expect([vendorOf(sandbox.state, 1003)!.banner, shown('Upload Success')]).toEqual([expect.stringMatching(/^pimage1\d+\.jpg$/), true]);
  await press('OK', 'ভেন্ডরশিপ ট্রেনিং (ভিডিও)');
  expect(here()).toBe('KivoVideoPlayer');
});

test('a member applies with pictures, reads that it’s under way, and sells once that’s approved', async () => {
  await openApp('customer', 'KivoShopVendorApplication');
  const send = () => press('আবেদন করুন');
  await type({
    'আপনার নাম': 'Demo Customer',
    'প্রতিষ্ঠান এর নাম': 'Demo House',
    'প্রতিষ্ঠান এর ঠিকানা': 'Station Road',
    'কয়েকটি প্রোডাক্ট এর নাম লিখুন': 'Sharee',
  });
  // Two of the four pictures are chosen. The nid picture is still missing, so the first sending is
  // refused.
  await press('প্রোডাক্ট ক্যাটাগরি', 'Kids', 'প্রোডাক্ট স্যাম্পল ছবি ১', 'আপনার ছবি');
  // Whoever looks something up finds it all again.
  await press('ফিরে যান');
  await go('KivoShopVendorApplication');
  await send();
  expect([shown('Please enter all field data!'), asked('vendorapplication')]).toEqual([true, []]);
  await press('আপনার এন আই ডি');
  await send();
  expect(shown('কিভো ভেন্ডরশিপ নীতিমালা গ্রহণ করুন')).toBe(true);
  await press('কিভো ভেন্ডরশিপ নীতিমালা গ্রহণ করুন');
  await send();
  expect([here(), Object.keys(sandbox.state.files).length]).toEqual(['MoreButtonScreen', 3]);
  // The picture that was left out goes as an empty text, and the ones behind it keep their own
  // numbers instead of moving up.
  expect(asked('POST posturl?vendorapplication')[0].body).toMatchObject({
    uid: null,
    category: 'Kids',
    image1: expect.stringMatching(/^pimage1/),
    image2: '',
    image4: expect.stringMatching(/^pimage4/),
  });

  await go('KivoShopVendorApplication');
  expect([shown('আপনার আবেদন প্রক্রিয়াধীন রয়েছে'), shown('আবেদন করুন')]).toEqual([true, false]);
  await sandbox.play('approve', {vendor: 1001});
  await go('KivoShopVendorDashboard');
  expect(shown('DEMO HOUSE')).toBe(true);
});

test('a reply goes to its own review, stays when it’s refused, and customers read it', async () => {
  await openApp('staff', 'KivoShopVendorProductReviews');
  await go('KivoShopVendorRatingScreen', {productid: 1});
  // A review without a reply has null for its comments. The label queries below throw on several
  // matches, so just one such review may be on the screen.
  const [open] = reviewsOf(sandbox.state, 1).filter(({comments}) => comments === null);
  sandbox.trouble('no answer', 'submitreplay', 1);
  await type({'এই রিভিউ রিপ্লে দিন': 'ধন্যবাদ & "শুভেচ্ছা" 100%'});
  await press('রিপ্লে');
  expect(screen.getByLabelText('এই রিভিউ রিপ্লে দিন').props.value).toMatch('শুভেচ্ছা');
  // This time the sandbox stores the reply and only its answer is lost, so the screen has to find
  // out by itself that it was done.
  sandbox.trouble('lost answer', 'submitreplay', 1);
  await press('রিপ্লে');
  expect(shown(/শুভেচ্ছা/)).toBe(true);
  // The exact text proves that the ampersand, quotes and percent sign survive the way to the
  // server. The single entry proves that the first attempt stored nothing.
  expect(sandbox.state.shop.replies).toEqual({[open.id]: 'ধন্যবাদ & "শুভেচ্ছা" 100%'});
  screen.unmount();
  await openApp('guest', 'KivoShopCustomerReview', {vendorid: 1003});
  await go('KivoShopVendorRatingScreen', {productid: 1});
  await settle();
  expect([shown(/শুভেচ্ছা/), screen.queryByLabelText('এই রিভিউ রিপ্লে দিন')]).toEqual([true, null]);
});
