/*
 * Runs the app against a sandbox server and checks what the home screens show, ask for and open. A
 * test prepares the stored values, the sandbox state and any faults, opens the app, lets time pass
 * with settle, and then looks at the screen, the current route or the requests seen. What the
 * start itself reads has to be in place before the app opens. Most tests go through openHome,
 * which keeps the group invitation away; those about the invitation call openApp themselves.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {BackHandler, FlatList, Linking, ScrollView} from 'react-native';
import {pinnedPosts} from '../../sandbox/feedRecords';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown, type Role} from '../../test/app';
import {plain} from '../core/device/store';
import {currentUser} from '../core/member/session';
import {navigation} from '../core/routes/openRoute';
import {settings} from '../settings';
import {isNewer} from './greetings';

/**
 * A route without params gives an empty object, so a test can compare it with {} directly.
 */
const params = () => navigation.getCurrentRoute()?.params ?? {};

/** Opens the home for somebody who has been invited to the group before. */
async function openHome(as: Role = 'guest') {
  // inviteToGroup stops at this flag, so its dialog doesn't lie over the home.
  await plain.set('firstfbnotify', 'true');
  await openApp(as);
  await settle(50);
}

/** Far down, where the last lines are drawn. */
async function scrollDown() {
  // The list hands its props down to the scroll view it draws, so onEndReached tells the grid from
  // other scroll views. Layout and content size have to come before the scroll, since the list
  // works out from them which lines to draw. At 4000 of 9000, with 700 visible, 4300 are still
  // below.
  const grid = screen.UNSAFE_getAllByType(ScrollView).find(({props}) => props.onEndReached)!;
  const layoutMeasurement = {width: 390, height: 700};
  fireEvent(grid, 'layout', {nativeEvent: {layout: {...layoutMeasurement, x: 0, y: 0}}});
  fireEvent(grid, 'contentSizeChange', 390, 9000);
  fireEvent.scroll(grid, {nativeEvent: {contentOffset: {x: 0, y: 4000}, contentSize: {width: 390, height: 9000}, layoutMeasurement}});
  await settle(50);
}

// prettier-ignore
const notice = {
  id: 501, flag: 1, type: 0, status: 1, title: 'Office hours', description: 'Closed on Friday', messageType: 'notice', link: 'KivoShopMainScreen', others: 'Visit the shop', views: 0,
};
// A notice opens by itself over the home, so tests that want one put it in themselves.
beforeEach(() => void (sandbox.state.messages = []));

describe('the start', () => {
  // The second value names the request that brings the products of that home, which is the one
  // held back below.
  test.each([
    ['guest', 'justforyoumorenew'],
    ['customer', 'justforyoumorenew'],
    ['associate', 'courseCheck'],
  ] as const)('a %s sees the services at once, and the rest is asked after the products', async (role, products) => {
    // The ampersand proves that the keywords are encoded: left bare, it would end the query value
    // early, and the comparison below would fail.
    await plain.set('keywords', '{"1":"shoes & bags"}');
    // The products take 1500 ms while openHome waits only 50, so the first check falls before
    // their answer and the wait of 1700 ends after it.
    sandbox.trouble({late: 1500}, products);
    await openHome(role);
    expect(shown('এয়ার টিকেট')).toBe(true);
    const later = /appversion|iam|notice|Reseller|Reward|newsFeed|onDemand|support/i;
    expect(sandbox.seen.filter(({action}) => later.test(action))).toEqual([]);
    await settle(1700);
    expect(asked(products)[0].query.justforyoumorenew).toBe('{"1":"shoes & bags"}');
    expect(asked('appversion')).toHaveLength(1);
    // Keeps each action that stands later than its first appearance: of a, b, a the second a
    // remains. An empty list means that nothing was asked twice.
    const twice = sandbox.seen.map(({action}) => action).filter((action, place, all) => all.indexOf(action) !== place);
    // The stand-in chat looks for messages every two seconds, for as long as a busy machine takes.
    expect(twice.filter(action => action !== 'POST /chat/find')).toEqual([]);
  });

  test('a member whose videos are watched needn’t wait for the server to say so again', async () => {
    // 1001 is the id that the reseller test below uses for the customer, too. With the status
    // request left unanswered, only this stored value can let the home through.
    await plain.set('introWatched', '1001');
    sandbox.trouble('no answer', 'getKivoVideoStatus');
    await openHome('customer');
    expect(shown('এয়ার টিকেট')).toBe(true);
  });

  test.each([
    ['guest', ['GET bubble', 'GET url/justforyoumorenew']],
    [
      'associate',
      [
        'GET bubble',
        'GET profileverify/getUserAccountStatus',
        'GET recharge',
        'GET url/courseCheck',
        'GET url/getResellerStatus',
        'POST /api/iam',
        'POST /api/message/notice',
      ],
    ],
  ] as const)('pulled down, the home of a %s asks anew for what it shows', async (role, anew) => {
    await openHome(role);
    // The side menu comes half a second later, with requests of its own.
    await settle(600);
    // Forgets the requests of the start, so that only those of the refresh are compared.
    sandbox.seen.length = 0;
    screen
      .UNSAFE_getAllByType(FlatList)
      .find(({props}) => props.onEndReached)!
      .props.refreshControl.props.onRefresh();
    await settle(50);
    // Queries are cut off and the actions sorted, so the order of arrival doesn't matter. The
    // expected lists above have to be in sorted order as well.
    const seen = sandbox.seen.map(({action}) => action.split('?')[0]).sort();
    // The stand-in chat looks for messages meanwhile.
    expect(seen.filter(action => action !== 'POST /chat/find')).toEqual([...anew]);
  });

  test('without products it says so, and a press asks again', async () => {
    // Only the first request fails, so the press gets a proper answer.
    sandbox.trouble('no JSON', 'justforyou', 1);
    await openHome();
    await press('আবার চেষ্টা করুন');
    await settle(50);
    await scrollDown();
    expect(shown('COTTON THREE PIECE 1')).toBe(true);
  });
});

describe('the services', () => {
  // Role, caption of the tile, and the route it ends at. The same caption can lead each role
  // elsewhere: the drive offers take a guest to the sign-in, a customer to the packs and an
  // associate to the application.
  const places: [Role, string, string][] = [
    ['guest', 'মোবাইল রিচার্জ', 'RechargeCustomerScreen'],
    ['guest', 'ড্রাইভ অফার', 'SignInScreen'],
    ['guest', 'ব্লাড ব্যাংক', 'SignInScreen'],
    ['guest', 'নিউজ পেপার', 'OnlineNewsPaper'],
    ['guest', 'এফিলিয়েট', 'SignInScreen'],
    ['customer', 'ড্রাইভ অফার', 'RechargeSpecialPackTabScreen'],
    ['customer', 'অনলাইন ডক্টর', 'Home'],
    ['associate', 'মোবাইল রিচার্জ', 'MobileRecharge'],
    ['associate', 'ড্রাইভ অফার', 'SpecialPackSellerApplication'],
    ['staff', 'ড্রাইভ অফার', 'RechargeSpecialPackTabScreen'],
    ['associate', 'ক্রাউড বিজনেজ', 'CrowdBusinessHome'],
    ['associate', 'প্রশ্ন এবং উত্তর', 'FaqScreen'],
  ];
  test.each(places)('lead a %s from %s to %s', async (role, caption, place) => {
    // With orders waiting, an associate would be led to the pending packs instead, as a test
    // further down shows.
    sandbox.state.packs.orders = [];
    await openHome(role);
    // The list draws only the lines near the visible part, so a tile lower down can't be found
    // before scrolling.
    if (!shown(caption)) await scrollDown();
    fireEvent.press(screen.getAllByText(caption)[0]);
    await settle(50);
    expect(here()).toBe(place);
  });

  test('know where they lead before they are pressed, and lead nowhere once the person has gone on', async () => {
    sandbox.state.packs.orders = [];
    // The answer to the first press comes when the person is already on another screen. It must
    // not pull them away from there.
    sandbox.trouble({late: 1500}, 'getSpSellarApplicationInfo', 1);
    await openHome('associate');
    await press('ড্রাইভ অফার');
    await go('FaqScreen');
    await settle(1700);
    expect(here()).toBe('FaqScreen');
    await go('Home');
    // The associate becomes an active seller on the server, and the refresh below has to fetch
    // that.
    sandbox.state.packSellers[1002] = 'active';
    screen
      .UNSAFE_getAllByType(FlatList)
      .find(({props}) => props.onEndReached)!
      .props.refreshControl.props.onRefresh();
    await settle(50);
    // From here on the server is silent, so the press can only go by what the refresh brought.
    sandbox.trouble('no answer', 'getSpSellarApplicationInfo');
    await press('ড্রাইভ অফার');
    // Two requests are the late one and the one that learned of the new status; the last press
    // added none.
    expect([asked('getSpSellarApplicationInfo').length, here()]).toEqual([2, 'RechargeSpecialPackTabScreen']);
  });

  test('lead somebody who may order no drive packs to those that have come: their cashback waits there', async () => {
    // Kept aside to be put back once the home stands, so the start sees no orders.
    const {orders} = sandbox.state.packs;
    sandbox.state.packs.orders = [];
    await openHome('associate');
    // They come while the app is open.
    sandbox.state.packs.orders = orders;
    await press('ড্রাইভ অফার');
    await go('Home');
    await press('ড্রাইভ অফার');
    await settle(50);
    // The pending tab has to be the one that opens, with the button that confirms the receipt on
    // it.
    expect([here(), params(), shown('পেয়েছি')]).toEqual(['RechargeSpecialPackTabScreen', {tab: 'pending'}, true]);
  });

  test('lead a guest from one that is to come to the sign-in, with nothing above it', async () => {
    await openHome();
    if (!shown('আরও দেখুন')) await scrollDown();
    await press('আরও দেখুন', 'বাস টিকেট');
    await settle(50);
    // The second value makes sure that the sheet with the further services has closed and doesn't
    // cover the sign-in.
    expect([here(), shown('বাস টিকেট')]).toEqual(['SignInScreen', false]);
  });

  // The route asked for, the stored payment record, whether the customer is a reseller (0 or 1),
  // and the route they end at. Without payment the outlet shop leads to the payment screen, while
  // the TV screen leaves the person at the home.
  const gate: [string, string | null, number, string][] = [
    ['MobileRecharge', null, 0, 'MobileRecharge'],
    ['FaqScreen', null, 0, 'FaqScreen'],
    ['LocalOutletShop', null, 0, 'OutletPaymentScreen'],
    ['LocalOutletShop', '{"outletPaid":1}', 0, 'LocalOutletShop'],
    ['TVScreen', null, 0, 'Home'],
    ['TVScreen', '{"outletPaid":1}', 0, 'TVScreen'],
    ['KivoShopReselProduct', null, 0, 'Home'],
    ['KivoShopReselProduct', null, 1, 'KivoShopReselProduct'],
  ];
  test.each(gate)(
    'of the business home: a customer who asks for %s, with %s and reseller status %s, gets to %s',
    async (name, paid, reseller, place) => {
      await openHome('customer');
      // Both conditions are set only after the home stands, so what holds at the moment of asking
      // decides.
      if (paid) await plain.set('outletPaid', paid);
      if (reseller) sandbox.state.resellers.push(1001);
      const {NavigateScreen} = require('./NavigateScreen') as typeof import('./NavigateScreen');
      void NavigateScreen(name as 'Home');
      await settle(50);
      expect(here()).toBe(place);
    },
  );

  test('a customer takes the reselling trial, and then resells', async () => {
    await openHome('customer');
    await go('affiliate');
    await settle(50);
    const resell = async () => {
      const {NavigateScreen} = require('./NavigateScreen') as typeof import('./NavigateScreen');
      // Not awaited, since the first call brings up the offer that the press below answers, and
      // waiting here could block the test.
      void NavigateScreen('KivoShopReselProduct');
      await settle(50);
    };
    await resell();
    await press('আবেদন করুন');
    await settle(50);
    await resell();
    // The second call gets through without another offer, since the application has been taken.
    expect(here()).toBe('KivoShopReselProduct');
  });
});

describe('the products', () => {
  // The two pairs of prices differ, so the test can tell which pair is shown. The fractions .5 and
  // .4 fall on either side of rounding.
  const row = (id: number, more: object) => ({
    id,
    name: `item ${id}`,
    price: 90,
    discountedprice: 80.5,
    c_price: 1249.5,
    c_discountedprice: 99.4,
    ...more,
  });
  // Answers the first page, whose justforyoumorenew is empty, with the given products and passes
  // other requests on to the sandbox. It has to run before the home opens, or the first page would
  // come from there.
  const serve = (justforyou: object[]) => {
    const servers = globalThis.fetch;
    globalThis.fetch = async (input, init) =>
      /justforyoumorenew=(&|$)/.test(String(input)) ? Response.json({justforyou}) : servers(input, init);
  };

  test('show the prices of their kind, in whole taka', async () => {
    serve([row(1, {d: 'discount'}), row(2, {d: 'none'}), row(3, {d: 'other'}), row(4, {empty: true})]);
    await openHome();
    await scrollDown();
    // 1249.5 appears as 1250 and 99.4 as 99, so the prices with the c_ prefix are used; 90 and
    // 80.5 appear nowhere.
    expect(screen.getAllByText(/^৳ \d/).map(({props}) => props.children)).toEqual(['৳ 1250', '৳ 99', '৳ 1250']);
    expect(shown('ITEM 3')).toBe(true);
    // A row marked as empty is left out altogether.
    expect(shown('ITEM 4')).toBe(false);
    await press('ITEM 2');
    expect([here(), params()]).toEqual(['KivoShopProductDetailsScreen', {item: 2}]);
  });

  // How many products the first page holds, and how many further pages are asked for: seven mean
  // that there is no more, eight that there may be.
  test.each([
    [7, 0],
    [8, 1],
  ])('with %s of them the end asks for %s more pages', async (count, pages) => {
    serve(Array.from({length: count}, (_, index) => row(index + 1, {})));
    await openHome();
    const grid = screen.UNSAFE_getAllByType(FlatList).find(({props}) => props.onEndReached)!;
    // Reaching the end twice in a row must still ask for one page only.
    grid.props.onEndReached();
    grid.props.onEndReached();
    await settle(50);
    // A further page is asked for with 0, the first with an empty value, which keeps the two apart
    // here.
    expect(asked('justforyoumorenew').filter(({query}) => query.justforyoumorenew === '0')).toHaveLength(pages);
  });
});

describe('the notice board', () => {
  test('opens a notice once by itself, again when asked, and counts it as read when it’s closed', async () => {
    // A copy, because the sandbox counts the views on the record itself and other tests use the
    // same notice.
    sandbox.state.messages = [{...notice}];
    await openHome('customer');
    await press('বন্ধ');
    await settle(50);
    expect(sandbox.state.messages[0].views).toBe(1);
    await go('FaqScreen');
    await go('Home');
    // It has been read, so coming back to the home doesn't open it again.
    expect(shown('Closed on Friday')).toBe(false);
    await press('নোটিশ দেখুন', 'Visit the shop');
    expect(here()).toBe('KivoShopMainScreen');
    // One that has come meanwhile opens with the return.
    sandbox.state.messages.push({...notice, id: 502, description: 'Open again'});
    await go('Home');
    await settle(50);
    expect(shown('Open again')).toBe(true);
  });

  // A server that doesn't answer leaves the stored notice alone. One that answers with no
  // messages, as beforeEach arranges, clears it.
  test.each([
    ['no answer', notice],
    ['empty', null],
  ])('%s: what the phone knows is %p', async (kind, kept) => {
    await plain.set('lastMessage', JSON.stringify(notice));
    if (kind === 'no answer') sandbox.trouble('no answer', 'message/notice');
    await openHome('customer');
    expect(JSON.parse((await plain.get('lastMessage')) ?? 'null')).toEqual(kept);
  });
});

describe('what comes up by itself', () => {
  test('versions are compared by their order', () => {
    // 1.10.0 beats 1.9.3 because the second parts are compared as numbers, 10 over 9. Missing
    // parts count as 0, so 2.0 equals 2.0.0 and 2.0.1 is newer than 2.0. Text that is no number
    // counts as 0, too, so x loses to 1.0.0.
    const cases: [string, string, boolean][] = [
      ['1.10.0', '1.9.3', true],
      ['1.9.3', '1.10.0', false],
      ['2.0', '2.0.0', false],
      ['2.0.1', '2.0', true],
      ['x', '1.0.0', false],
    ];
    expect(cases.map(([one, other]) => isNewer(one, other))).toEqual(cases.map(([, , newer]) => newer));
  });

  // checkVersion offers to wait while the stored count is at most 3. So 3 allows a fourth and last
  // time, and 4 leaves only the update.
  test.each([
    [null, true],
    ['3', true],
    ['4', false],
  ])('put off %s times, a new version may be put off again: %s', async (count, may) => {
    sandbox.state.appVersion = '99.0.0';
    if (count) await plain.set('appversion', count);
    await openHome();
    expect(shown('আপডেট করুন')).toBe(true);
    expect(shown('পরে করবো')).toBe(may);
    if (may) await press('পরে করবো');
    // Number(null) is 0, so the first time stores 1. Where waiting isn't offered, the count stays
    // as it was.
    expect(await plain.get('appversion')).toBe(may ? String(Number(count) + 1) : count);
  });

  test('no new version that nobody could get', async () => {
    sandbox.state.appVersion = '99.0.0';
    const {storePage} = settings;
    settings.storePage = '';
    await openHome();
    // Put back before the check, so that a failure here doesn't leave other tests without a store
    // page.
    settings.storePage = storePage;
    expect(shown('আপডেট করুন')).toBe(false);
  });

  test('the invitation to the group, once on each phone', async () => {
    const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    // openHome would mark the invitation as made, so the app is opened directly.
    await openApp('customer');
    await settle(50);
    await press('গ্রুপে যুক্ত হোন');
    expect(await plain.get('firstfbnotify')).toBe('true');
    expect(open).toHaveBeenCalledWith(settings.contact.familyPage);
  });

  test('nothing while another screen is open', async () => {
    sandbox.state.appVersion = '99.0.0';
    await openApp('customer');
    await settle(50);
    await go('FaqScreen');
    // Answering the version dialog lets the greetings go on to the invitation, which then has to
    // wait because the home isn't the current screen.
    await press('পরে করবো');
    await settle(50);
    // The tile has the same caption.
    const invited = () => screen.queryAllByText('গ্রুপে যুক্ত হোন', {includeHiddenElements: true}).length - 1;
    expect(invited()).toBe(0);
    // The waiting greeting goes on with the return and shows its dialog once.
    await go('Home');
    await settle(50);
    expect(invited()).toBe(1);
  });

  test('the rewards of a leader, one after the other', async () => {
    const reward = (id: number) => ({
      id,
      leader: 1003,
      uid: 1002,
      level: 2,
      amount: 500,
      filename: 'cup.png',
      status: 'pending' as const,
      point: 0,
    });
    // The dialog asks for the next pending reward after each answer that went through, so two
    // records make two dialogs in a row.
    sandbox.state.rewards = [reward(1), reward(2)];
    await openHome('associate');
    await press('পেয়েছি');
    await settle(50);
    await press('পাইনি');
    await settle(50);
    // Accepting makes the first a success, declining cancels the second. With none pending, the
    // loop in askForRewards ends.
    expect(sandbox.state.rewards.map(({status}) => status)).toEqual(['success', 'canceled']);
    expect(shown('পেয়েছি')).toBe(false);
  });
});

describe('coming back to the home', () => {
  // What happens while the person is away, and whether they are still signed in after the return.
  // A changed status signs them out; the same status sent as text, or no answer at all, doesn't.
  test.each([
    ['nothing has changed', () => {}, true],
    ['the phone is offline', () => sandbox.trouble('no answer'), true],
    ['the status came as text', () => void (sandbox.state.members[0].user.status = '0' as never), true],
    ['the member has become an associate', () => void (sandbox.state.members[0].user.status = 1), false],
    ['the member is suspended', () => void (sandbox.state.members[0].user.status = 2), false],
  ] satisfies [string, () => void, boolean][])('when %s', async (_, happen, stays) => {
    await openHome('customer');
    await go('FaqScreen');
    // The change comes after the sign-in, so only the return to the home can notice it.
    happen();
    await go('Home');
    await settle(50);
    expect(currentUser() !== null).toBe(stays);
  });

  test('a parked notification opens once', async () => {
    // Stored before the start, the way a notification is found that couldn't be opened earlier.
    // Its url becomes the route.
    await plain.set('offlineNotification', JSON.stringify({url: 'ViewBuySale', tag: 'BuySale', data: {id: 5}}));
    await openHome('customer');
    expect([here(), params()]).toMatchObject(['ViewBuySale', {data: {id: 5}}]);
    // Removed once opened, so the next start doesn't lead there again.
    expect(await plain.get('offlineNotification')).toBeNull();
  });

  test('the back key asks before it ends the app', async () => {
    // The spy has to be there before the home opens, since it collects the listeners registered on
    // the way.
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    const exit = jest.spyOn(BackHandler, 'exitApp').mockReturnValue(undefined as never);
    await openHome();
    // The phone asks the newest listener first.
    const handled = [...listen.mock.calls].reverse().some(([, listener]) => listener({} as never));
    // True tells the phone that the key has been dealt with, so it doesn't close the app before
    // the question is answered.
    expect(handled).toBe(true);
    await settle();
    await press('হ্যাঁ');
    expect(exit).toHaveBeenCalled();
  });
});

describe('links of the web shop', () => {
  const host = new URL(settings.web).origin;
  // The link, the route and its params. The pid of a product becomes item and stays text. A path
  // the app has no screen for, or the same path on another host, leaves the person at the home.
  test.each([
    [`${host}/product?pid=7`, 'KivoShopProductDetailsScreen', {item: '7'}],
    [`${host}/sectioned?pagetype=catwise&name=Shoes`, 'KivoShopSectioned', {pagetype: 'catwise', name: 'Shoes'}],
    [`${host}/pending`, 'KivoShopMyOrders', {}],
    [`${host}/AdminPanel`, 'Home', {}],
    ['https://www.elsewhere.example/product?pid=7', 'Home', {}],
  ])('%s opens %s', async (link, place, given) => {
    // Cleared so that the calls hold just the listeners of this start, which the second tap is
    // sent to.
    const listen = jest.mocked(Linking.addEventListener).mockClear();
    jest.mocked(Linking.getInitialURL).mockResolvedValueOnce(link);
    await openHome();
    expect([here(), params()]).toEqual([place, given]);
    // The rest is about links that lead somewhere.
    if (place === 'Home') return;
    await go('Home');
    // Tapped once more.
    act(() => listen.mock.calls.forEach(([, hear]) => hear({url: link} as never)));
    await settle();
    // A tap while the app runs counts as new, even though the same link was followed at the start.
    expect([here(), params()]).toEqual([place, given]);
    // What the phone still holds from then leads nowhere when the home starts anew.
    jest.mocked(Linking.getInitialURL).mockResolvedValueOnce(link);
    screen.unmount();
    await openHome();
    expect(here()).toBe('Home');
  });
});

describe('the business home', () => {
  test('tells how the account stands, and takes an appeal that is kept until it’s sent', async () => {
    // 1002 is the associate, and the empty appeal means that one can still be made.
    sandbox.state.standings[1002] = {regulation: '2', remarks: 'Several accounts', file: '', appeal: ''};
    await openHome('associate');
    const open = () => press('আপনার একাউন্ট টি ঝুঁকিতে রয়েছে!', 'আপিল করুন');
    await open();
    // The & and # would cut the text short if it were sent without encoding.
    fireEvent.changeText(screen.getByLabelText('আপনার সমস্যার বিবরণ লিখুন'), 'Mine & only #1');
    await press('বাতিল করুন');
    await open();
    // Nothing is typed again after cancelling, so the text that arrives must have been kept.
    await press('সাবমিট করুন');
    await settle(50);
    expect(sandbox.state.standings[1002].appeal).toBe('Mine & only #1');
    await press('আপনার একাউন্ট টি ঝুঁকিতে রয়েছে!');
    // Once sent, the appeal is shown and can't be made a second time.
    expect([shown('Mine & only #1'), shown('আপিল করুন')]).toEqual([true, false]);
  });

  test('leads to the newest videos of the vendors, once they’re known', async () => {
    // Only the first request goes unanswered, so the section is missing at first and the refresh
    // brings it.
    sandbox.trouble('no answer', 'getFbLive', 1);
    await openHome('associate');
    await scrollDown();
    expect(shown('কিভো লাইভ শপিং')).toBe(false);
    screen
      .UNSAFE_getAllByType(FlatList)
      .find(({props}) => props.onEndReached)!
      .props.refreshControl.props.onRefresh();
    await settle(50);
    await scrollDown();
    expect(shown('কিভো লাইভ শপিং')).toBe(true);
    // The last active video in the sandbox's list counts as the newest, and its id has to arrive
    // as the link.
    const newest = sandbox.state.shopVideos.findLast(({status}) => status === 1)!;
    fireEvent.press(screen.getAllByText(newest.title)[0]);
    await settle();
    expect([here(), params()]).toEqual(['AllLiveScreen', {link: newest.id}]);
  });

  // The role, the post whose menu is used, and how many pins are left. For staff 71 goes and two
  // stay; for the associate three stay, with 73 still among them.
  test.each([
    ['staff', 71, 2],
    ['associate', 73, 3],
  ] as const)('%s may take a pinned post down: %s', async (role, id, left) => {
    await openHome(role);
    await scrollDown();
    // Staff use the first post menu on the screen, the associate the last.
    const place = role === 'staff' ? 0 : -1;
    fireEvent.press((await screen.findAllByLabelText('পোস্টের অপশন')).at(place)!);
    await settle();
    await press('Unpin this post from top 10 post');
    await settle(50);
    const pins = pinnedPosts(sandbox.state, 'newsFeed');
    expect(pins).toHaveLength(left);
    expect(pins.some(post => post.id === id)).toBe(role !== 'staff');
  });
});
