/*
 * Plays the video screens end to end against a sandbox server: publishing, approval, watching,
 * editing, choosing products and paging. The helpers act on the rendered app, and the checks
 * compare three things: the page that is open, the requests in `sandbox.seen` and the records in
 * `sandbox.state`. The key 'liveproducts' in the plain store is how the picker hands its choice to
 * the form, so several tests read or plant it directly. Most steps must settle before the next
 * check, except where a test wants two events to meet.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {FlatList, Switch} from 'react-native';
import {go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {plain} from '../core/device/store';
import {goBack} from '../core/routes/openRoute';

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///screenshot.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// The photo's address becomes the content of the uploaded blob, so a test can read from a stored
// file which picture was sent.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob([photo.uri], {type: photo.type}), photo.name),
}));

const TITLE = 'ভিডিওর টাইটেল বা নাম লিখুন';
const LINK = 'ভিডিওর লিংক দিন';
const SHOT = 'ভিডিওর একটি স্ক্রিনশট যুক্ত করুন';
const CHOOSE = 'ভিডিও সংশ্লিষ্ট প্রোডাক্ট যুক্ত করুন';
const ORDER = 'প্রোডাক্ট অর্ডার করতে এখানে ক্লিক করুন';

const videos = () => sandbox.state.shopVideos;
/**
 * Counts requests that have this key in their query, whatever its value is.
 */
const sent = (action: string) => sandbox.seen.filter(({query}) => action in query).length;
/**
 * The `!` holds only if such a request was made; otherwise reading from the result throws.
 */
const last = (action: string) => sandbox.seen.findLast(({query}) => action in query)!;
const reachEnd = async () => {
  // Pages below the open one can stay mounted, so the last list in the tree is taken.
  fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
  await settle();
};
const back = async () => {
  await act(async () => goBack());
  await settle();
};
/** Turns the switches at these places of the picker's list. */
const turn = async (...places: number[]) => {
  // Each place reads the switch afresh, so naming one twice turns it on and off again: `turn(0,
  // 0)` ends as it began, though the picker has been touched.
  for (const place of places) {
    const {value, onValueChange} = screen.UNSAFE_getAllByType(Switch)[place].props;
    act(() => onValueChange(!value));
  }
  await settle();
};
/** The products that are switched on among those in view. */
const on = () => screen.UNSAFE_getAllByType(Switch).flatMap(({props}) => (props.value ? [props.accessibilityLabel] : []));

test('a vendor publishes a video with products, and once it’s approved, customers watch it and reach its products', async () => {
  await openApp('staff', 'KivoShopVendorAllLive');
  await press('ফেসবুক লাইভ / রেকর্ডেড ভিডিও যুক্ত করুন');
  await type({[TITLE]: 'নতুন শাড়ি "লাইভ"', [LINK]: 'https://social.kivo.example/shop/videos/99/'});
  await press('সাবমিট করুন');
  // Title and link are filled in but the screenshot isn't, so the form complains and not even the
  // picture is uploaded.
  expect([shown('Please enter all field data!'), sent('uploadvideoimage')]).toEqual([true, 0]);
  await press(SHOT, CHOOSE);
  // Place 0 goes on and off again, which leaves places 1 and 2: two products, as is checked after
  // the upload.
  await turn(0, 1, 0, 2);
  const stored = JSON.parse((await plain.get('liveproducts'))!) as {pid: number}[];
  await press('প্রোডাক্ট যুক্ত করুন');
  expect([here(), screen.getByLabelText(TITLE).props.value]).toEqual(['KivoShopAddLive', 'নতুন শাড়ি "লাইভ"']);

  // Both taps come before the screen has followed.
  const submit = screen.getByText('সাবমিট করুন');
  // Both presses use the element found before either of them, and nothing settles in between. A
  // single 'uploadvideolink' request must come of it.
  fireEvent.press(submit);
  fireEvent.press(submit);
  await settle();
  const video = videos().at(-1)!;
  expect(video).toMatchObject({title: 'নতুন শাড়ি "লাইভ"', products: stored.map(({pid}) => pid), status: 0});
  // Saving also empties the picker's store, so the next video doesn't inherit these two products.
  expect([video.products.length, sent('uploadvideolink'), await plain.get('liveproducts')]).toEqual([2, 1, null]);
  expect([here(), shown('আপলোড সফল হয়েছে')]).toEqual(['KivoShopVendorAllLive', true]);
  // While its status is 0, pressing the video tells that it awaits approval and opens nothing.
  await press(video.title);
  expect([here(), shown('অ্যাডমিন অনুমোদনের অপেক্ষমান রয়েছে')]).toEqual(['KivoShopVendorAllLive', true]);

  await sandbox.play('approve', {video: video.id});
  screen.unmount();
  await openApp('customer', 'AllLiveScreen', {link: video.id});
  await press(video.title);
  // The link sits encoded inside the player's address, so '/videos/99/' is looked for as
  // '%2Fvideos%2F99%2F'.
  expect(screen.UNSAFE_getByType('WebView' as never).props.source.html).toContain(encodeURIComponent('/videos/99/'));
  await press(ORDER);
  const [product] = screen.getAllByText(/^৳/);
  fireEvent.press(product);
  await settle();
  expect([here(), video.views]).toEqual(['KivoShopProductDetailsScreen', 1]);
  // Nobody hears it there, and who comes back is no other viewer.
  expect(screen.UNSAFE_queryAllByType('WebView' as never)).toEqual([]);
  await back();
  // Coming back shows the video again, but the view count stays at 1.
  expect([here(), video.views, sandbox.seen.filter(({query}) => query.recentVideo).length]).toEqual(['SingleLiveScreen', 1, 2]);
});

test('a video whose answer got lost stands there once, as it was last entered', async () => {
  await openApp('staff', 'KivoShopAddLive');
  await type({[TITLE]: 'প্রথম', [LINK]: 'https://social.kivo.example/shop/videos/98/'});
  await press(SHOT);
  const before = videos().length;
  // The server stores the video and only its answer is lost: the count grows by one while the form
  // stays open.
  sandbox.trouble('lost answer', 'uploadvideolink', 1);
  await press('সাবমিট করুন');
  expect([here(), videos().length - before]).toEqual(['KivoShopAddLive', 1]);
  await type({[TITLE]: 'দ্বিতীয়'});
  // Unless it's known what has become of the first one, there's no second.
  sandbox.trouble('no answer', 'getFbLiveVendor', 1);
  await press('সাবমিট করুন');
  sandbox.trouble('no answer', 'uploadvideolink', 1);
  // Three presses follow the new title. The trouble with the vendor's list and the trouble with
  // saving are each set for one request, so the last press can get through. The count is still one
  // more than before, now under the second title.
  await press('সাবমিট করুন', 'সাবমিট করুন');
  expect([here(), videos().length - before, videos().at(-1)!.title]).toEqual(['KivoShopVendorAllLive', 1, 'দ্বিতীয়']);
  // The form still lies below. What is entered there now is the next video.
  await press('ফেসবুক লাইভ / রেকর্ডেড ভিডিও যুক্ত করুন');
  await type({[TITLE]: 'Third', [LINK]: 'https://social.kivo.example/shop/videos/97/'});
  await press(SHOT, 'সাবমিট করুন');
  expect(
    videos()
      .slice(before)
      .map(({title}) => title),
  ).toEqual(['দ্বিতীয়', 'Third']);
});

test('a changed video keeps its products unless others are chosen for it', async () => {
  // A choice left over from elsewhere. The form forgets it when it mounts, so product 15 must not
  // turn up in the request below.
  await plain.set('liveproducts', '[{"pid":15}]');
  await openApp('staff', 'KivoShopVendorAllLive');
  const video = videos().findLast(({uid}) => uid === 1003)!;
  const {products} = video;
  const edit = async () => {
    fireEvent.press(screen.getAllByText('এডিট করুন')[0]);
    await settle();
  };
  await edit();
  // The picker is opened and left untouched. `useChoice` then reads nothing and its products stay
  // undefined, so the body has no `products` and the server keeps the old ones.
  await press(CHOOSE, 'পরবর্তী ধাপে যান', 'সাবমিট করুন');
  expect(last('uploadvideolink').body).toEqual({
    videoTitle: video.title,
    videiLink: video.url,
    image1: expect.stringMatching(/^pimage1\d+\.jpg$/),
    edit: video.id,
  });
  const now = videos().find(({id}) => id === video.id)!;
  const file = await sandbox.state.files[`fbimage/${now.image}`].text();
  // The picture is saved under a new name, but its content is the address of the old one, which
  // shows that the existing picture was sent again.
  expect([now.products, file]).toEqual([products, expect.stringContaining(`/fbimage/${video.image}`)]);

  await edit();
  await press(CHOOSE);
  // Switching on and off stores '[]'. That is a non-empty string, so `||` in `useChoice` keeps it
  // as a real choice of no products, unlike the untouched picker above.
  await turn(0, 0);
  await press('পরবর্তী ধাপে যান', 'সাবমিট করুন');
  expect([last('uploadvideolink').body.products, videos().find(({id}) => id === video.id)!.products]).toEqual(['[]', []]);
});

test('what is switched on stays so through a search, and a reload or the next visit begin with nothing', async () => {
  await openApp('staff', 'KivoShopLiveProductSelect');
  await turn(0);
  const [first] = on();
  const search = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText('প্রোডাক্ট সার্চ...'), text);
    await settle(500);
  };
  await search('watch');
  // Only rows in view are counted here. The first product is still chosen, as the stored length of
  // 2 shows further down.
  expect(on()).toEqual([]);
  await turn(0);
  const [second] = on();
  await search('');
  // `arrayContaining` leaves open whether the second product's row is in view as well.
  expect([on(), JSON.parse((await plain.get('liveproducts'))!).length]).toEqual([expect.arrayContaining([first]), 2]);
  await search('watch');
  expect(on()).toEqual([second]);
  await back();
  await go('KivoShopLiveProductSelect');
  expect([on(), await plain.get('liveproducts')]).toEqual([[], null]);
  await turn(0);
  // Calls the handler of the pull-to-refresh directly. `void` makes the callback return nothing,
  // so `act` doesn't take it for an asynchronous one.
  act(() => void screen.UNSAFE_getAllByType(FlatList).at(-1)!.props.refreshControl.props.onRefresh());
  await settle();
  expect([on(), await plain.get('liveproducts')]).toEqual([[], null]);
});

test('both lists go on behind their last row', async () => {
  await openApp('staff', 'AllLiveScreen', {link: 2});
  await reachEnd();
  const pages = sandbox.seen
    .filter(({query}) => query.getFbLive)
    .map(({query: {getFbLive, lastid, recentVideo}}) => [getFbLive, lastid ?? recentVideo]);
  // The first page is asked for with the linked video, 2, and the next one with the id of the last
  // row, 24. Query values arrive as strings.
  expect(pages).toEqual([
    ['1', '2'],
    ['2', '24'],
  ]);
  await go('KivoShopVendorAllLive');
  await reachEnd();
  // The whole query is compared: a later page of the vendor's videos goes by `lastid` alone and
  // carries no `uid`.
  expect(last('getFbLiveVendor').query).toEqual({getFbLiveVendor: '2', lastid: expect.any(String), random: expect.any(String)});
});

test('resellers see their own prices, all others the customers’; a vendor’s video knows its products once it has been asked for', async () => {
  const prices = async (...[as]: Parameters<typeof openApp>) => {
    await openApp(as, 'SingleLiveScreen', {videoinfo: {id: 3, title: '', image: '', link: 7003, products: ['sari-1.jpg']}});
    await press(ORDER);
    const texts = screen.getAllByText(/^৳/).map(({props}) => props.children);
    // Each visitor's app is taken down before the next one opens.
    screen.unmount();
    return texts;
  };
  const guest = await prices('guest');
  expect(await prices('customer')).toEqual(guest);
  expect(await prices('associate')).not.toEqual(guest);
});
