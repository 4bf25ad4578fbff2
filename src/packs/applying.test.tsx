/*
 * Walks through two applications in the app against the sandbox: the form for selling packs, with
 * its checks, pictures and a failed upload, and the short one for the right to order them. The
 * picture picker and the adding of files are replaced, so no device is needed.
 */
import type {Photo} from '../core/device/photos';
import {asked, go, here, openApp, press, sandbox, shown, type} from '../../test/app';

// Nothing is pending from an earlier pick, and the gallery gives the same picture each time.
jest.mock('expo-image-picker', () => ({
  getPendingResultAsync: jest.fn(async () => null),
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///card.png', mimeType: 'image/png'}]})),
}));
// The picked address leads to no real file, so a small blob goes in under the photo's own name and
// type.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

test("an application to sell packs needs an agent's number and three photos, which go up first", async () => {
  await openApp('associate', 'SpecialPackSellerForm');
  await type({
    'Your Name': 'Rahim',
    'Your Business Name': 'Rahim Telecom',
    'Mobile Number': '01711111111',
    'Your Location / Address': 'Khulna',
  });
  // One step back to look something up takes none of it.
  await go('Home');
  await go('SpecialPackSellerForm');
  // Each round submits before it attaches the next photo, so the form is refused with none, one
  // and two of them.
  for (const photo of ['Attach Your Photo', 'Attach Your NID', 'Attach Trade License']) {
    await press('SUBMIT APPLICATION');
    expect(shown(/any agent number/)).toBe(true);
    await press(photo, 'গ্যালারি');
  }
  // All three photos are there now but no agent number, so this must not send anything either. The
  // empty list of applications below would show it.
  await press('SUBMIT APPLICATION');
  await type({'GP Recharge Agent Number': '01733333333'});
  sandbox.trouble('no answer', 'uploadApplicationimage', 1);
  await press('SUBMIT APPLICATION');
  expect([shown(/যোগাযোগ করা যাচ্ছে না/), asked('ApplicationInformation')]).toEqual([true, []]);
  await press('SUBMIT APPLICATION');
  // Exactly one application goes out after the second try, without the three agent numbers that
  // were left empty.
  expect(asked('ApplicationInformation').map(({body}) => body)).toEqual([
    {
      name: 'Rahim',
      business_name: 'Rahim Telecom',
      number: '01711111111',
      address: 'Khulna',
      gp: '01733333333',
      photo: expect.stringMatching(/^photo\d+\.jpg$/),
      nid_photo: expect.stringMatching(/^nid\d+\.jpg$/),
      license_photo: expect.stringMatching(/^license\d+\.jpg$/),
    },
  ]);
  expect([shown('Application Successfully Submitted!'), here()]).toEqual([true, 'Home']);
});

test('whoever may order packs gets to them from the home at once', async () => {
  sandbox.state.packs.orders = [];
  await openApp('associate');
  await press('ড্রাইভ অফার');
  expect(here()).toBe('SpecialPackSellerApplication');
  await press('আবেদন করুন ');
  expect([shown('আপনার আবেদনটি গ্রহণ করা হয়েছে'), here()]).toEqual([true, 'MoreButtonScreen']);
  await go('Home');
  // The same tile leads elsewhere now, because applying made the home forget its earlier answer.
  await press('ড্রাইভ অফার');
  expect(here()).toBe('RechargeSpecialPackTabScreen');
});
