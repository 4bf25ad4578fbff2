/*
 * Checks how the tag and the url of a pushed notification together settle the params of its
 * screen, and when that screen opens. The tables call `routeOf` alone, while the later tests drive
 * the whole app through the listener that it gave to `onTap`. The parked push lies in the phone's
 * store under `offlineNotification`, which the tests read and write directly to follow it from tap
 * to screen. Their order matters, since an app that has once stood changes how later taps are
 * taken.
 */
import {act} from '@testing-library/react-native';
import {beMember, go, here, openApp, sandbox, settle} from '../../../test/app';
import {onTap} from '../device/notifications';
import {plain} from '../device/store';
import {introKey} from '../member/introGate';
import {navigation} from '../routes/openRoute';
import {queryClient} from '../servers/queries';
import {GoNotification, openParked, routeOf, type PushData} from './pushData';

const post = {id: 7};
const peer = {email: '1002@x.co'};

test('the tag says what the screen gets, and nothing else comes along', () => {
  // Both tag and url count: `ViewOnDemand` gets its data under the tag `OnDemand` but nothing
  // under `BuySale`. Without a tag, or with one like `constructor` that every object inherits,
  // `Notifications` still gets the general fields. A url that is no route gives null whatever the
  // tag.
  const cases: [tag: string | undefined, url: string, fields: string[] | null][] = [
    ['BusinessFeed', 'PostView', ['url', 'tag', 'isBell', 'data']],
    ['BusinessFeed', 'PinPostScreen', []],
    ['BuySale', 'ViewBuySale', ['url', 'tag', 'isBell', 'data']],
    ['BuySale', 'ViewOnDemand', []],
    ['OnDemand', 'ViewOnDemand', ['url', 'tag', 'isBell', 'data']],
    ['OnDemand', 'ApproveOnDemand', []],
    ['SpacialRechargePack', 'SpecialPackSellerDashboard', []],
    ['Chat', 'ChatMain', ['perticipentUser']],
    ['SupportChat', 'SupportChat', ['user', 'room']],
    ['Notification', 'Notification', ['url', 'tag', 'isBell', 'data']],
    [undefined, 'Notifications', ['url', 'isBell', 'data']],
    ['constructor', 'Notifications', ['url', 'tag', 'isBell', 'data']],
    ['Chat', 'Nowhere', null],
    ['Chat', 'toString', null],
    ['Chat', undefined as unknown as string, null],
  ];
  const got = cases.map(([tag, url]) => {
    const push = {url, tag, isBell: true, data: post, perticipentUser: peer, user: peer, room: post, amount: 500} as PushData;
    const target = routeOf(push);
    // Names are compared in order, and a key counts even if its value is undefined; so the row
    // without a tag also demands that the `tag` key itself be left out. An empty list covers both
    // missing and empty params, while null means that there's no target.
    return [tag, url, target && Object.keys(target.params ?? {})];
  });
  expect(got).toEqual(cases);
  // The table sees names only; this shows that the values come through unchanged.
  expect(routeOf({url: 'PostView', tag: 'BusinessFeed', data: post})?.params).toEqual({url: 'PostView', tag: 'BusinessFeed', data: post});
});

test('a page of the web opens if it is the platform\'s own, and a video by its id alone', () => {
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
  // `?? null` makes a missing target and missing params look alike, so a refused link may end
  // either way. An accepted one must come through as `{link}` alone, without the url and the tag.
  expect(cases.map(([url, link]) => routeOf({url, tag: 'BusinessFeed', link})?.params ?? null)).toEqual(cases.map(([, , link]) => link && {link}));
});

describe('a tapped notification', () => {
  const chat = {url: 'ChatMain', tag: 'Chat', perticipentUser: peer};
  const tap = async (push: object) => {
    // Takes the newest registration, so a tap reaches the app that the test has just opened and
    // not one from an earlier test.
    const listener = (onTap as jest.Mock).mock.lastCall[0];
    await act(async () => listener(push));
    await settle();
  };
  const open = () => navigation.getCurrentRoute();
  const parked = () => plain.get('offlineNotification');

  // The first one here: once an app has stood in this file, taps are accepted.
  test('that starts the app waits for the home screen, and opens once', async () => {
    await beMember('customer');
    // Called directly, since no app has yet registered a listener that could be tapped.
    await GoNotification(chat);
    expect(JSON.parse((await parked())!)).toEqual(chat);
    await openApp('customer');
    await settle();
    expect(open()).toMatchObject({name: 'ChatMain', params: {perticipentUser: peer}});
    // A push that was still parked would open the chat again here.
    await go('Home');
    expect(here()).toBe('Home');
  });

  test('opens at once for a member, and drops an older one that waits', async () => {
    await openApp('customer', 'Notifications');
    // Left over from an earlier tap; if it stayed, the next visit to the home screen would open it
    // on top of what the member chose.
    await plain.set('offlineNotification', '{"url":"PostView"}');
    await tap(chat);
    expect(open()).toMatchObject({name: 'ChatMain', params: {perticipentUser: peer}});
    expect(await parked()).toBeNull();
    await tap({url: 'Nowhere'});
    await tap({});
    expect(here()).toBe('ChatMain');
  });

  test('leads a guest to the sign-in, and opens once a member is home', async () => {
    await openApp('guest');
    await tap(chat);
    expect(here()).toMatch(/SignIn/);
    // Stands for the home screen coming into view for a guest, which must leave the push parked.
    await act(openParked);
    expect(JSON.parse((await parked())!)).toEqual(chat);
    await act(() => beMember('customer'));
    await settle();
    await settle();
    expect(open()).toMatchObject({name: 'ChatMain', params: {perticipentUser: peer}});
    expect(await parked()).toBeNull();
  });

  test('waits while a member still has to watch the intro videos', async () => {
    sandbox.state.members[0].watched = false;
    await openApp('customer');
    await tap(chat);
    expect([here(), JSON.parse((await parked())!)]).toEqual(['MainStack', chat]);
    sandbox.state.members[0].watched = true;
    // Changing the sandbox alone doesn't reach the app, which holds the answer it got before;
    // asking again is what lets the parked push through.
    await act(() => queryClient.invalidateQueries({queryKey: introKey(1001)}));
    await settle();
    expect(open()).toMatchObject({name: 'ChatMain', params: {perticipentUser: peer}});
  });
});
