import {act, fireEvent} from '@testing-library/react-native';
import {BackHandler, FlatList} from 'react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown} from '../../test/app';
import {readPreview} from '../core/device/linkPreview';
import {goBack} from '../core/routes/openRoute';
import {firstLink} from './MetaPreview';
import {entriesOf, reactionOf, withReaction} from './reactions';

const pushes = () => sandbox.state.pushes as {to: string; title: string; body: string; data: Record<string, any>}[];
const post = (id: number) => sandbox.state.posts.find(one => one.id === id);
const back = async () => {
  await act(async () => goBack());
  await settle();
};
const reactTo = async (place: number, gesture: 'press' | 'longPress' = 'press') => {
  fireEvent(screen.getAllByLabelText('Reaction').at(place)!, gesture);
  await settle();
};
/** How many have reacted, as each summary says. */
const liked = () => screen.getAllByLabelText('Reaction').map(button => button.props.accessibilityState?.selected);

test('everybody’s reactions stand in one text', () => {
  expect(entriesOf('7#love,,9#like')).toEqual([['7', 'love'], ['9', 'like']]);
  expect([null, '', '5#like', '5#like,7#sad,5#wow'].map(text => reactionOf(text, 5))).toEqual([undefined, undefined, 'like', 'wow']);
  const changes = [
    [null, 'like', '5#like'], ['7#love', 'like', '5#like,7#love'], ['7#love,5#like', 'sad', '5#sad,7#love'], ['5#like', undefined, ''], ['15#like,5#like', undefined, '15#like'],
  ] as const;
  for (const [text, reaction, then] of changes) expect(withReaction(text, 5, reaction)).toBe(then);
});

test('the first link of a text is found, and what its page says of itself', () => {
  const links = [
    ['see https://a.example/b?c=1, and www.x.com', 'https://a.example/b?c=1'], ['at www.shop.com/new.', 'https://www.shop.com/new'], ['kivo.com ', 'https://kivo.com'],
    ['javascript:alert(1)', null], ['১.৫ কেজি', null], ['undefined', null], [undefined, null],
  ];
  expect(links.map(([text]) => [text, firstLink(text)])).toEqual(links);
  const page = `<title> Plain &amp; simple</title><meta name='description' content="It's &#2453;"><meta property="og:image" content="/a.svg"><link href=/one.ico rel=icon><link rel="shortcut icon" href="two.png">`;
  expect(readPreview(page, 'https://a.example/b/')).toEqual({title: 'Plain & simple', description: "It's ক", picture: 'https://a.example/b/two.png'});
  expect(readPreview('<meta property="og:title" content="T"><meta content="https://b.example/c.JPG" property="og:image">', 'https://a.example')).toMatchObject({title: 'T', picture: 'https://b.example/c.JPG'});
});

describe('a feed', () => {
  test('shows a reaction at once wherever the post stands, and tells its author', async () => {
    await openApp('customer', 'PinPostScreen');
    expect(liked().slice(0, 3)).toEqual([false, false, true]);
    sandbox.trouble({late: 100}, 'reacts', 1);
    await reactTo(0);
    expect(liked()[0]).toBe(true);
    await settle(200);
    expect([post(123)!.react, pushes()]).toEqual([
      '1001#like', [expect.objectContaining({to: 'relay-1003', title: 'Demo Customer reacted to your Business Feed', data: expect.objectContaining({url: 'PostView', tag: 'BusinessFeed', isBell: true})})],
    ]);
    await reactTo(0, 'longPress');
    await press('sad');
    expect(asked('newsFeed/reacts').at(-1)!.body).toEqual({userId: 1001, react: '1001#sad', newsFeedId: 123});

    await go('PostView', {data: {...post(123)!, user: {id: 1003}} as never, viewid: null});
    await reactTo(-1);
    expect([asked('newsFeed/reacts').at(-1)!.body, post(123)!.react]).toEqual([{userId: 1001, newsFeedId: 123}, '']);
    await back();
    expect(liked()[0]).toBe(false);
  });

  test('takes a reaction back that the server didn’t get', async () => {
    await openApp('customer', 'PinPostScreen');
    sandbox.trouble('error status', 'reacts', 2);
    await reactTo(0);
    await reactTo(2);
    expect([liked().slice(0, 3), shown(/সার্ভারে সমস্যা/)]).toEqual([[false, false, true], true]);
  });

  test('shows guests what is published, and leads them to the sign-in', async () => {
    await openApp('guest', 'PinPostScreen', {data: {id: 71, description: 'আগে থেকে খোলা'}});
    expect([shown('আগে থেকে খোলা'), shown('Demo Staff posted in Business Feed'), screen.queryAllByLabelText(/Reaction|অপশন/)]).toEqual([true, true, []]);
    await press('আপনার পোস্ট লিখুন... ');
    expect(here()).toMatch(/SignIn/);
  });

  test('has its top first when the back key is pressed', async () => {
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    await openApp('associate', 'PinPostScreen');
    const goUp = () => listen.mock.calls.at(-1)![1]({} as never);
    const list = screen.UNSAFE_getAllByType(FlatList).find(({props}) => props.onScroll)!;
    const scroll = (y: number) => act(() => list.props.onScroll({nativeEvent: {contentOffset: {y}}}));
    scroll(900);
    expect(goUp()).toBe(true);
    scroll(0);
    expect(goUp()).toBeFalsy();
  });
});
