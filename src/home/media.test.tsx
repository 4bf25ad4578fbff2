/*
 * Drives the app through its pages for papers, web addresses, television, links and questions,
 * then through the videos and dialogs that come before the home's notice. Each test sets the
 * sandbox's state and troubles first, opens the app as a guest or an associate, presses what a
 * person would press, and compares what is shown with the requests the sandbox has listed. The
 * order matters: state that the app reads at its start has to be in place before openApp. Tests
 * that wait for videos run on fake timers and have to bring back the real ones.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {BackHandler, Linking, RefreshControl} from 'react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle} from '../../test/app';
import {plain} from '../core/device/store';
import {goBack} from '../core/routes/openRoute';

/**
 * Reads the source of the one web view on the screen. It throws when there is none or more than
 * one, so tests that expect no view query for all of them instead.
 */
const page = () => screen.UNSAFE_getByType('WebView' as never).props.source as {uri?: string; html?: string};

describe('the media pages', () => {
  test('a newspaper opens below the app’s own bar, and back leads to the papers', async () => {
    await openApp('guest', 'OnlineNewsPaper');
    await press('Samakal');
    expect(page().uri).toMatch(/https:\/\/samakal\.com$/);
    expect(screen.getByLabelText('মেনু')).toBeTruthy();
    await act(async () => goBack());
    expect(here()).toBe('OnlineNewsPaper');
  });

  test('a page opens another address anew, and ends when it’s left', async () => {
    await openApp('guest', 'OnlineNewsPaper');
    // The second address arrives while the first page is open, so a page that kept its first
    // address would fail here.
    for (const link of ['https://example.com/one', 'https://example.com/other']) {
      await go('MyKivoView', {link});
      expect(page().uri).toBe(link);
    }
    await act(async () => goBack());
    expect(here()).toBe('OnlineNewsPaper');
    // It would play on behind the home, and keep its memory.
    expect(screen.UNSAFE_queryAllByType('WebView' as never)).toEqual([]);
  });

  test('the back key ends a video that fills the phone, then leaves the page however much was read there; what other apps open goes to them', async () => {
    const keys = jest.spyOn(BackHandler, 'addEventListener');
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    await openApp('guest', 'MyKivoView', {link: 'https://example.com'});
    const {
      onNavigationStateChange: reach,
      onMessage: tell,
      onShouldStartLoadWithRequest: may,
    } = screen.UNSAFE_getByType('WebView' as never).props;
    // Tells the page that the web view could go back, which must not change what the back key does
    // below.
    reach({url: 'https://example.com/2', canGoBack: true, loading: false});
    tell({nativeEvent: {data: 'full'}});
    // Takes the handler that was registered last, since earlier screens may have added their own
    // to the same spy.
    const key = keys.mock.calls.at(-1)![1];
    // The first press returns true, which uses up the key to end the full video. The second
    // returns false, so the system goes on to leave the page, although canGoBack was true.
    expect([key({} as never), key({} as never)]).toEqual([true, false]);
    const addresses = [
      'https://example.com/3',
      'market://details?id=x',
      'intent://pay?a=1#Intent;scheme=wallet;package=x;end',
      'file:///data/user/0',
    ];
    // True lets the web view load the address itself. The three others are kept out of it, and the
    // next check shows which of them are handed to the phone.
    expect(addresses.map(url => may({url}))).toEqual([true, false, false, false]);
    expect(open.mock.calls).toEqual([['market://details?id=x'], ['wallet://pay?a=1']]);
    open.mockRestore();
  });

  test('a page that the phone has ended to have its memory can begin anew', async () => {
    await openApp('guest', 'MyKivoView', {link: 'https://example.com'});
    // Plays the event that Android's web view sends when its process has died. The dead view has
    // to leave the tree, and the button then mounts a new one with the same address.
    act(() => screen.UNSAFE_getByType('WebView' as never).props.onRenderProcessGone());
    expect(screen.UNSAFE_queryAllByType('WebView' as never)).toEqual([]);
    await press('আবার চেষ্টা করুন');
    expect(page().uri).toBe('https://example.com');
  });

  // Covers a script, a file, an intent, an address without a scheme, and an object where text is
  // expected. The cast below is needed for that last one.
  test.each(['javascript:alert(1)', 'file:///data/user/0', 'intent://x', '//example.com', {uri: 'https://example.com'}])(
    'the address %p from outside loads nothing',
    async link => {
      await openApp('guest', 'MyKivoView', {link: link as string});
      expect(screen.getByText('এই পেজটি খোলা যাবে না।')).toBeTruthy();
    },
  );

  test('television keeps its channels when a reload brings none, and plays one by its id alone', async () => {
    await openApp('guest', 'TVScreen');
    await settle(400);
    const reload = async () => {
      await act(async () => screen.UNSAFE_getAllByType(RefreshControl).at(-1)!.props.onRefresh());
      await settle(400);
    };
    // Both kinds of failure count: a request without an answer and an answer without content.
    // Neither may replace the channels that are already shown.
    for (const fault of ['no answer', 'empty record'] as const) {
      sandbox.trouble(fault, '/api/tv', 1);
      await reload();
      expect(screen.getByText('Nodi')).toBeTruthy();
    }
    await reload();
    // The opening and three reloads make four requests, yet two are listed, because those that met
    // the trouble set above don't appear.
    expect(asked('GET /api/tv')).toHaveLength(2);
    await press('Nodi');
    expect(page().html).toContain('/video/live-3?rel=0');
    // Its sound would go on behind another tab.
    await press('কোর্স');
    expect(screen.UNSAFE_queryAllByType('WebView' as never)).toEqual([]);
    await press('হোম');
    await go('MyTVView', {link: '../x?"><script>'});
    // The slash, question mark, quote and angle brackets arrive percent-encoded, so the whole id
    // stays one segment of the path before ?rel=0.
    expect(screen.UNSAFE_getAllByType('WebView' as never).at(-1)!.props.source.html).toContain('/video/..%2Fx%3F%22%3E%3Cscript%3E?rel=0');
  });

  test('the links open outside', async () => {
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    await openApp('guest', 'SocialScreen');
    await press('Google', 'Gmail');
    expect(open.mock.calls).toEqual([['https://www.google.com'], ['mailto:support@kivo.example']]);
  });

  test('one answer is open at a time; its numbers can be called; coming back asks anew', async () => {
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    await openApp('guest', 'FaqScreen');
    // Gives one flag for each of three answers, found by a phrase from its text, so a single
    // comparison shows both what is open and what is closed.
    const answers = () => [/ডিজিটাল বিজনেস/, /এসএমএস এ/, /সমস্যা হলে/].map(text => !!screen.queryByText(text));
    await press('কিভো কী?');
    expect(answers()).toEqual([true, false, false]);
    await press(/ভুলে গেলে/);
    expect(answers()).toEqual([false, false, true]);
    await press('09600000000');
    expect(open).toHaveBeenLastCalledWith('tel:09600000000');
    // Pressing the question that is open closes it, which leaves none open.
    await press(/ভুলে গেলে/);
    expect(answers()).toEqual([false, false, false]);
    await go('SocialScreen');
    await act(async () => goBack());
    await settle();
    // The guest's missing token travels as the text null. The empty object matches any second
    // request, so there it's the number of requests that is checked.
    expect(asked('GET other?FaqData')).toMatchObject([{query: {token: 'null'}}, {}]);
  });
});

describe('the videos that open the tabs', () => {
  // Lists the numbers of the reported videos in the order in which the reports came in.
  const reports = () => asked('GET other?updateVideoWatch').map(({query}) => query.updateVideoWatch);
  const videos = () => screen.getAllByRole('button', {name: /পরিচিতি|আয় করবেন|নীতিমালা/});

  beforeEach(async () => {
    jest.useFakeTimers();
    // Has to be set before the app opens, as the member must start out as someone who hasn't
    // watched the videos.
    sandbox.state.members[1].watched = false;
    await openApp('associate');
    await settle(500);
  });
  afterEach(() => jest.useRealTimers());

  test('each counts once its length has passed, and the last one lets the member in at once', async () => {
    await press('কিভো পরিচিতি');
    expect(page().html).toContain('/shopapp/video.php?videoid=intro-1"');
    // Checks both sides of the first video's length: nothing is reported after 2900 ms, and the
    // report is there after 3100.
    await settle(2900);
    expect(reports()).toEqual([]);
    await settle(200);
    expect(reports()).toEqual(['1']);
    // The third is opened without waiting for the second to finish, and both are still reported in
    // their order.
    await press('কীভাবে আয় করবেন', 'নিয়ম ও নীতিমালা');
    await settle(5100);
    expect(reports()).toEqual(['1', '2', '3']);
    // The player, then the list.
    await press('বন্ধ', 'বন্ধ');
    await settle(500);
    expect(await plain.get('watchcomplete')).toBe('1');
    expect(screen.queryAllByText('নিয়ম ও নীতিমালা')).toEqual([]);
    // The status is asked for at the start and once more by the time the list has closed.
    expect(asked('GET bubble?getKivoVideoStatus')).toHaveLength(2);
  });

  test('a report that finds no network goes again; a refused one leaves the list open', async () => {
    // Two attempts in a row get no answer, so only a third can bring the report through. The
    // longer wait below leaves time for it.
    sandbox.trouble('no answer', 'updateVideoWatch', 2);
    await press('কিভো পরিচিতি');
    await settle(3100);
    expect(reports()).toEqual([]);
    await settle(4000);
    expect(reports()).toEqual(['1']);
    // This time an answer comes but holds nothing, which must not count as a report. All three
    // videos stay in the list.
    sandbox.trouble('empty record', 'updateVideoWatch', 1);
    await press('কীভাবে আয় করবেন');
    await settle(4100);
    expect(reports()).toEqual(['1']);
    expect(videos()).toHaveLength(3);
  });
});

/** The notice that opens by itself. */
const officeHours = 'ঈদ উপলক্ষে অফিস সময়সূচি';

test('videos that came later are shown at the next start, and keep nobody from the rest of the app', async () => {
  jest.useFakeTimers();
  await plain.set('firstfbnotify', 'true');
  sandbox.state.newVideos.push(3);
  await openApp('associate');
  await settle(500);
  const covered = () => !!screen.queryByText(/^অ্যাপের সব সুবিধা পেতে/);
  // While the list of videos covers the home, the notice has to wait, or the two would lie on top
  // of each other.
  expect([covered(), screen.queryByText(officeHours)]).toEqual([true, null]);
  // Unlike the cover on the home, other pages can still be reached while a new video is unwatched.
  await go('FaqScreen');
  expect(here()).toBe('FaqScreen');
  await go('Home');
  await press('নিয়ম ও নীতিমালা');
  await settle(5100);
  // The player, then the list.
  await press('বন্ধ', 'বন্ধ');
  await settle(500);
  // Once the new video is watched the cover goes, the notice takes its turn, and the videos have
  // been asked for a second time.
  expect([covered(), !!screen.queryByText(officeHours), asked('getAffiliateVideos').length]).toEqual([false, true, 2]);
  jest.useRealTimers();
});

test('an owner picks the place of an outlet that has none, and only what the person picked is sent', async () => {
  const {user} = sandbox.state.members[1];
  user.tOutlet = 1;
  const outlet = sandbox.state.outlets.find(({uid}) => uid === user.id)!;
  // An empty place on an outlet with this status is what brings up the dialog.
  Object.assign(outlet, {status: 1, locationGeo: ''});
  await plain.set('firstfbnotify', 'true');
  // The reward request fails here, and the notice is still expected at the end, so that failure
  // must not hold up what comes after it.
  sandbox.trouble('no answer', 'getRewardInfo');
  await openApp('associate');
  await settle(500);
  const notice = () => screen.queryByText(officeHours);
  expect(notice()).toBeNull();
  await press('UPDATE');
  await press('OK');
  // Nothing has been picked yet, so the first press may only bring a message and must send no
  // place.
  expect(asked('POST /api/outletApplication/update')).toEqual([]);
  await press('ম্যাপে দেখান');
  fireEvent.changeText(screen.getByLabelText('Search Location'), 'agrabad');
  fireEvent(screen.getByLabelText('Search Location'), 'submitEditing');
  await settle();
  await settle();
  await press('এই জায়গাটি নির্বাচন করুন');
  expect(screen.getByText(/Agrabad, Chattogram, Bangladesh/)).toBeTruthy();
  sandbox.trouble('no answer', 'outletApplication', 1);
  // The first press meets the missing answer. The second sends the same place without it being
  // picked again.
  await press('UPDATE');
  await press('UPDATE');
  // The place is stored as JSON text with exactly these two numbers.
  expect(JSON.parse(outlet.locationGeo!)).toEqual({latitude: 22.3246, longitude: 91.8115});
  expect(screen.queryByText('Outlet Location')).toBeNull();
  await settle(50);
  expect(notice()).toBeTruthy();
});
