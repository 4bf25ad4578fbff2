/*
 * Checks which screen a pushed notification opens, with which params, and when. Two tables put
 * `routeOf` to the test directly; the other tests run the whole app and hand a push to the
 * listener that it registered. Those share the module's flag for accepting taps, which is never
 * lowered again, so the test of a tap that starts the app has to come before any that opens one.
 */
import {act} from '@testing-library/react-native';
import {beMember, go, here, openApp, sandbox, settle} from '../../../test/app';
import {onTap} from '../device/notifications';
import {plain} from '../device/store';
import {introKey} from '../member/introGate';
import {navigation} from '../routes/openRoute';
import {queryClient} from '../servers/queries';
import {GoNotification, openParked, routeOf, type PushData} from './openTapped';

const post = {id: 7};
const peer = {email: '1002@x.co'};

test('a route takes from it what says which thing it is about, and nothing else comes along', () => {
  // Null stands for no target at all, undefined for a screen that opens without params. `toString`
  // is there because every plain object inherits that name, which must not pass for a route.
  const cases: [url: string, params: object | null | undefined][] = [
    ['PostView', {data: post}],
    ['ViewBuySale', {data: post}],
    ['ViewOnDemand', {data: post}],
    ['PinPostScreen', undefined],
    ['ApproveOnDemand', undefined],
    ['SpecialPackSellerDashboard', undefined],
    ['ChatMain', {perticipentUser: {...peer, wrote: true}}],
    ['SupportChat', {room: post}],
    ['Nowhere', null],
    ['toString', null],
    [undefined as unknown as string, null],
  ];
  const got = cases.map(([url]) => {
    // One push carries every field at once, so a field that a screen shouldn't get would show up
    // in its params. `wrote` isn't among them: `routeOf` adds it for the chat.
    const target = routeOf({url, isBell: true, data: post, perticipentUser: peer, user: peer, room: post, amount: 500} as PushData);
    return [url, target && target.params];
  });
  expect(got).toEqual(cases);
});

test("a page of the web opens if it is the platform's own, and a video by its id alone", () => {
  const cases: [url: string, link: unknown, opens: string | null][] = [
    ['MyKivoView', 'http://localhost:4100/news?id=1', 'http://localhost:4100/news?id=1'],
    ['MyKivoView', 'https://www.kivo.example/eid', 'https://www.kivo.example/eid'],
    ['MyKivoView', 'https://www.kivo.example@evil.example/', null],
    ['MyKivoView', 'https://evil.example/www.kivo.example', null],
    ['MyKivoView', 'javascript:alert(1)', null],
    ['MyKivoView', undefined, null],
    ['MyTVView', 'live-1', 'live-1'],
    ['MyTVView', 'https://evil.example', null],
    ['MyTVView', undefined, null],
  ];
  expect(cases.map(([url, link]) => routeOf({url, tag: 'BusinessFeed', link})?.params ?? null)).toEqual(
    cases.map(([, , link]) => link && {link}),
  );
});

describe('a tapped notification', () => {
  const chat = {url: 'ChatMain', tag: 'Chat', perticipentUser: peer};
  const tap = async (push: object) => {
    // The listener registered last belongs to the app opened last, so `openApp` has to run before
    // a tap.
    const listener = (onTap as jest.Mock).mock.lastCall[0];
    await act(async () => listener(push));
    await settle();
  };
  const open = () => navigation.getCurrentRoute();
  const parked = () => plain.get('offlineNotification');

  // The first one here: once an app has stood in this file, taps are accepted.
  test('that starts the app waits for the home screen, and opens once', async () => {
    await beMember('customer');
    await GoNotification(chat);
    expect(JSON.parse((await parked())!)).toEqual(chat);
    await openApp('customer');
    await settle();
    expect(open()).toMatchObject({name: 'chat', params: {user: peer}});
    // Coming home looks for a parked notification again; staying there shows that the first
    // opening removed it.
    await go('Home');
    expect(here()).toBe('Home');
  });

  test('opens at once for a member, and drops an older one that waits', async () => {
    await openApp('customer', 'Notifications');
    await plain.set('offlineNotification', '{"url":"PostView"}');
    await tap(chat);
    expect(open()).toMatchObject({name: 'chat', params: {user: peer}});
    expect(await parked()).toBeNull();
    // Neither push names a route, so the chat stays in front.
    await tap({url: 'Nowhere'});
    await tap({});
    expect(here()).toBe('chat');
    await tap({url: 'WithdrawHistoryScreen'});
    expect(here()).toBe('WithdrawHistoryScreen');
  });

  test('leads a guest to the sign-in, and opens once a member is home', async () => {
    await openApp('guest');
    await tap(chat);
    expect(here()).toMatch(/SignIn/);
    // Without a member `openParked` returns before it touches the store, so the notification is
    // still there for the sign-in that follows.
    await act(openParked);
    expect(JSON.parse((await parked())!)).toEqual(chat);
    await act(() => beMember('customer'));
    await settle();
    await settle();
    expect(open()).toMatchObject({name: 'chat', params: {user: peer}});
    expect(await parked()).toBeNull();
  });

  test('waits while a member still has to watch the intro videos', async () => {
    sandbox.state.members[0].watched = false;
    await openApp('customer');
    await tap(chat);
    // The member is signed in, so there's no way to the sign-in screen; the push is only parked.
    expect([here(), JSON.parse((await parked())!)]).toEqual(['MainStack', chat]);
    sandbox.state.members[0].watched = true;
    // The app goes by its earlier answer about the videos until this query is asked again. No
    // second tap follows: the parked push has to open by itself.
    await act(() => queryClient.invalidateQueries({queryKey: introKey(1001)}));
    await settle();
    expect(open()).toMatchObject({name: 'chat', params: {user: peer}});
  });
});
