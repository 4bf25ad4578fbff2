/*
 * Plays a member who fills in the forms for new posts in the rendered app, and then checks the
 * screen, the sandbox server's records and the pushes that went out. The gallery and the reading
 * of files are replaced, so no test needs a real picture. Beyond the plain way through, the cases
 * cover what becomes of a draft and its photo when an upload fails, its answer is lost, the form
 * is left or the app is closed. The small helpers read the present state at each call, so call
 * them after the step they are to judge.
 */
import {act} from '@testing-library/react-native';
import {getPendingResultAsync, launchImageLibraryAsync, type ImagePickerResult} from 'expo-image-picker';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {goBack} from '../core/routes/openRoute';
import {forget} from '../core/ui/drafts';
import {Image} from '../core/ui/Image';

// By default the gallery gives one PNG at once and nothing is pending from before. Tests replace
// single answers with the Once variants, after which these hold again.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///table.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const newest = () => sandbox.state.posts.at(-1)!;
const pushes = () => sandbox.state.pushes as {to: string; title: string; body: string; data: Record<string, any>}[];
/**
 * Presses one after another in the order of the keys, which matters: what can be chosen further
 * down depends on the choice above it.
 */
const choose = async (choices: Record<string, string>) => {
  for (const [label, option] of Object.entries(choices)) await press(label, option);
};
const addPhoto = () => press('Upload Photo', 'গ্যালারি');
/**
 * Throws if there's no POST button, so false means that it's there but disabled.
 */
const ready = () => !screen.getByRole('button', {name: 'POST'}).props.accessibilityState?.disabled;
/**
 * Goes from the division down to the thana and leaves out the union, hence unionid 0 in the
 * records below.
 */
const place = {
  'Geo Type:': 'Division',
  'Division:': 'Dhaka (ঢাকা)',
  'District:': 'Gazipur (গাজীপুর)',
  'Upazial/Thana:': 'Gazipur Sadar (গাজীপুর সদর)',
};

test('a used thing is offered with its category, place and photo, and keeps all of it until the server has it', async () => {
  await openApp('customer', 'BuySaleFeed');
  await press('Create a BUY-SELL post!..');
  await choose({'Product Cetagory: ': 'Computer', 'Sub-category: ': 'Laptop', 'Co-category: ': 'Laptop', 'Condition:': 'Used', ...place});
  await type({'Product Title:': 'কাঠের টেবিল', Details: ' চার বছর আগের ', 'Price:': '১৫০০'});
  // All is filled in but the photo, and goods can't be offered without one.
  expect(ready()).toBe(false);
  await addPhoto();
  expect(ready()).toBe(true);

  // What stands below another category is another matter.
  await choose({'Product Cetagory: ': 'Furniture'});
  // Another category at the top empties both below it: Laptop is gone, and the form isn't complete
  // until they are chosen anew.
  expect([ready(), shown('Laptop')]).toEqual([false, false]);
  await choose({'Sub-category: ': 'Home Furniture', 'Co-category: ': 'Home Furniture'});

  // The trouble is for one upload only, so the second POST gets through.
  sandbox.trouble('error status', 'uploadFile', 1);
  await press('POST', 'YES');
  await settle(50);
  // After the failure the form is still open, with its text, and can be sent again without filling
  // in anything.
  expect([here(), screen.getByLabelText('Product Title:').props.value, ready()]).toEqual(['PostBuySaleScreen', 'কাঠের টেবিল', true]);
  await press('POST', 'YES');
  await settle(50);
  expect(here()).toBe('BuySaleFeed');
  // The price typed in Bengali digits arrives as '1500', while the spaces around the details stay.
  // Status 0 means that the post waits for the staff.
  expect(newest()).toMatchObject({
    feed: 'buySale',
    uid: 1001,
    status: 0,
    title: 'post',
    head: 'কাঠের টেবিল',
    description: ' চার বছর আগের ',
    price: '1500',
    conditions: 'Used',
    geoid: 1,
    divisionid: 1,
    districtid: 2,
    upazilaid: 3,
    unionid: 0,
    mCat: 42,
    sCat: 146,
    cCat: 1146,
    uploadFile: expect.stringMatching(/^\d+\.jpg$/),
  });
  // The folder is the kind's folder, buysale, not its path, buySale. The type follows the photo,
  // though the stored name ends in .jpg.
  expect(sandbox.state.files[`buysale/${newest().uploadFile}`].type).toBe('image/png');
  // Exactly one push: the attempt that failed has told nobody.
  expect(pushes()).toEqual([
    expect.objectContaining({
      to: 'relay-1003',
      title: 'Demo Customer: posted in BUY-SELL',
      body: 'কাঠের টেবিল',
      data: {url: 'ApproveBuySale', tag: 'BuySale'},
    }),
  ]);
});

test('a wish needs neither a photo nor a price', async () => {
  await openApp('associate', 'PostOnDemandScreen');
  await type({'What you need:': 'সাইকেল', Details: 'লাল রঙের'});
  await choose({'Condition:': 'New', ...place});
  await press('POST', 'NO');
  // NO sends nothing and leaves the form ready.
  expect([asked('onDemand/post').length, ready()]).toEqual([0, true]);
  await press('POST', 'YES');
  await settle(50);
  const [{body}] = asked('onDemand/post');
  // Without a photo sendPost goes through tellFeed, so the member is a nested user with an id, not
  // the flat uid of an upload. The price left empty becomes 0.
  expect(body).toMatchObject({user: {id: 1002}, head: 'সাইকেল', price: 0, geoid: '1', unionid: 0, uploadFile: null});
  // Categories belong to goods, so the key has to be missing altogether.
  expect(body).not.toHaveProperty('mCat');
  expect(pushes()[0]).toMatchObject({
    title: 'Demo Associate: posted in ON-DEMAND MARKET',
    body: 'সাইকেল',
    data: {url: 'ApproveOnDemand', tag: 'OnDemand'},
  });
});

test('a post whose form is left while it goes up is there again if nobody knows whether it has arrived, and doesn’t go twice unasked', async () => {
  await openApp('customer', 'PinPostScreen');
  const open = () => press('আপনার পোস্ট লিখুন... ');
  const before = sandbox.state.posts.length;
  await open();
  await type({'আপনার পোস্ট লিখুন...': 'ঈদ মোবারক'});
  await addPhoto();
  const {fetch} = globalThis;
  let loseAnswer = () => {};
  // The request reaches the server, and only its answer is held back. So the post exists, but the
  // phone can't know it; loseAnswer then fails the way fetch does when the network breaks.
  globalThis.fetch = async (input, init) => {
    const answer = await fetch(input, init);
    return String(input).includes('uploadFile') ? new Promise((_, fail) => (loseAnswer = () => fail(new TypeError()))) : answer;
  };
  await press('POST', 'YES');
  await act(async () => goBack());
  await open();
  // The first attempt is still under way, so the reopened form shows POST disabled and can't send
  // a second one.
  expect(ready()).toBe(false);
  await act(async () => goBack());
  // Put back before the answer is lost, so that later requests aren't held up. loseAnswer still
  // reaches the promise that hangs.
  globalThis.fetch = fetch;
  loseAnswer();
  await settle(50);
  expect(shown(/পৌঁছেছে কি না জানা যায়নি/)).toBe(true);
  await press('CLOSE');
  await open();
  expect([screen.getByLabelText('আপনার পোস্ট লিখুন...').props.value, ready()]).toEqual(['ঈদ মোবারক', true]);
  // Sending again brings a warning that the post may appear twice. NO leaves the server with just
  // the one that had arrived.
  await press('POST');
  expect(shown(/দুইবার হতে পারে/)).toBe(true);
  await press('NO');
  expect(sandbox.state.posts).toHaveLength(before + 1);
  // A server may write null where none of the staff has a phone to be told.
  globalThis.fetch = async (input, init) => {
    const answer = await fetch(input, init);
    // sendPost takes null for expoTokens only because the answer also holds the post under
    // newsFeed; without it the same answer would count as a failure.
    return String(input).includes('uploadFile') ? Response.json({...(await answer.json()), expoTokens: null}) : answer;
  };
  await press('POST', 'YES');
  await settle(50);
  expect([here(), sandbox.state.posts.length]).toEqual(['PinPostScreen', before + 2]);
  await open();
  // Once the server has surely taken the post, the draft is gone.
  expect([screen.getByLabelText('আপনার পোস্ট লিখুন...').props.value, ready()]).toEqual(['', false]);
});

test('a photo that a closed app left behind belongs to the form that it was taken for', async () => {
  const picked = () =>
    screen
      .UNSAFE_getAllByType(Image)
      .map(({props}) => props.source.uri)
      .filter(uri => /^file:/.test(uri));
  await openApp('staff', 'PostOnDemandScreen');
  await addPhoto();
  const left = {assets: [{uri: 'file:///left.png', mimeType: 'image/png'}]};
  // The same picture turns up twice. The first time the gallery was last opened from the on-demand
  // form, so the business form leaves it alone; by the second time the business form has opened it
  // itself, and takes it.
  (getPendingResultAsync as jest.Mock).mockResolvedValueOnce(left).mockResolvedValueOnce(null).mockResolvedValueOnce(left);
  await go('PostScreen');
  await addPhoto();
  expect(picked()).not.toContain('file:///left.png');
  await addPhoto();
  await addPhoto();
  expect(picked()).toContain('file:///left.png');
});

test('once the phone has closed the app behind the gallery, what was written is there again, and its photo', async () => {
  const text = () => screen.getByLabelText('আপনার পোস্ট লিখুন...').props.value;
  // Counts only the picture left behind, since the gallery's own table.png may stand beside it.
  const photos = () => screen.UNSAFE_getAllByType(Image).filter(({props}) => props.source.uri === 'file:///left.png').length;
  let end!: (result: ImagePickerResult) => void;
  // This gallery doesn't answer while the first app is open, as when the phone closes the app
  // behind it.
  jest.mocked(launchImageLibraryAsync).mockReturnValueOnce(new Promise(resolve => (end = resolve)));
  await openApp('customer', 'PostScreen');
  await type({'আপনার পোস্ট লিখুন...': 'ঈদ মোবারক'});
  await addPhoto();
  screen.unmount();
  forget('');
  await openApp('customer', 'PostScreen');
  expect(text()).toBe('ঈদ মোবারক');
  // The old gallery's late answer, a cancelled one, mustn't disturb the new form.
  end({canceled: true, assets: null});
  await settle();
  const left = {assets: [{uri: 'file:///left.png', mimeType: 'image/png'}]};
  jest.mocked(getPendingResultAsync as jest.Mock).mockResolvedValueOnce(left);
  await addPhoto();
  expect(photos()).toBe(1);
  // The next post isn't the one for which it was taken.
  await press('POST', 'YES');
  await settle(50);
  // The same result is offered once more after the post has gone, and the empty form has to refuse
  // it.
  jest.mocked(getPendingResultAsync as jest.Mock).mockResolvedValueOnce(left);
  await go('PostScreen');
  await addPhoto();
  expect(photos()).toBe(0);
});

test('a business post closes its own form alone, however long its photo takes', async () => {
  await openApp('customer', 'PinPostScreen');
  await press('আপনার পোস্ট লিখুন... ');
  await type({'আপনার পোস্ট লিখুন...': '  '});
  // Blank text alone makes no post. With a photo it does, and the two spaces are stored as typed.
  expect(ready()).toBe(false);
  await addPhoto();
  sandbox.trouble({late: 300}, 'uploadFile', 1);
  await press('POST', 'YES');
  await go('FaqScreen');
  await settle(400);
  // The upload ends while another page is on top, and that page must stay.
  expect([here(), newest()]).toEqual(['FaqScreen', expect.objectContaining({feed: 'newsFeed', status: 0, description: '  '})]);
  await act(async () => goBack());
  await settle(50);
  // Going back skips the form, which was closed underneath.
  expect(here()).toBe('PinPostScreen');
});
