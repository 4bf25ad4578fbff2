/*
 * Plays a member's application for a dealer point from the empty form to the opened desk, against
 * the sandbox server. One test goes through missing photos, a failed upload, the waiting time and
 * the approval; the other loses the answer to the application itself.
 */
import {asked, go, here, openApp, press, sandbox, screen, shown} from '../../../test/app';
import {fillIn} from '../../../test/application';
import type {Photo} from '../../core/device/photos';

jest.mock('expo-image-picker', () => ({
  getPendingResultAsync: jest.fn(async () => null),
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///card.png', mimeType: 'image/png'}]})),
}));
// The picked uri names no real file, so a small blob stands for its content.
jest.mock('../../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const SUBMIT = 'ডিলার পয়েন্ট এর জন্য আবেদন করুন';

test('a member applies for a dealer point, whose desk opens once the platform agrees', async () => {
  await openApp('customer', 'QelmVendorDashboard');
  expect(here()).toBe('QelmOutletRegistration');
  await press(SUBMIT);
  // All four photos are missing, so the form marks each of them and uploads nothing.
  expect([screen.getAllByText('ছবিটি দিন').length, asked('handleUploadPhoto')]).toEqual([4, []]);
  await fillIn();
  // The first upload gets no answer. The application must not be saved without its photos, and a
  // second press has to do with what is already filled in.
  sandbox.trouble('no answer', 'handleUploadPhoto', 1);
  await press(SUBMIT);
  expect([shown(/যোগাযোগ করা যাচ্ছে না/), asked('saveFromData')]).toEqual([true, []]);
  await press(SUBMIT);
  expect([here(), shown('আবেদন টি সফলভাবে সাবমিট হয়েছে')]).toEqual(['Home', true]);
  expect(asked('saveFromData')[0].body).toMatchObject({
    uid: 1001,
    name: 'Rahim',
    geoid: '1',
    unionid: 0,
    status: 0,
    description: '',
    nid: '',
    geoLocation: '{"latitude":24.895,"longitude":91.8687}',
  });

  await go('QelmVendorDashboard');
  expect([here(), shown('আপনার ডিলার পয়েন্ট এখনো চালু হয়নি।')]).toEqual(['QelmVendorDashboard', true]);
  await go('Home');
  await sandbox.play('approve', {dealer: 1001});
  await go('QelmVendorDashboard');
  expect(shown('রহিম স্টোর')).toBe(true);
});

test('an application whose answer got lost leads to the desk, which knows of it', async () => {
  await openApp('customer', 'QelmOutletRegistration');
  await fillIn();
  // The server has saved the application, but the app can't know. The desk, which asks for the
  // status anew, tells that it's waiting.
  sandbox.trouble('lost answer', 'saveFromData', 1);
  await press(SUBMIT);
  await press('তালিকা দেখুন');
  expect([here(), shown('আপনার ডিলার পয়েন্ট এখনো চালু হয়নি।')]).toEqual(['QelmVendorDashboard', true]);
});
