/*
 * These tests run the feeds through the app as members see them. Apart from the checks of reaction
 * texts and link previews, which call their functions directly, each test opens the app as one
 * kind of member, presses what stands on the screen and lets it settle. It then compares the
 * screen with the server's side: the stored posts, the requests asked and the push messages sent.
 * All of these come from one sandbox, so a test that changes its posts or orders trouble has to do
 * so before the step that should meet it.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {BackHandler, FlatList} from 'react-native';
import {asked, go, here, openApp, press, sandbox, screen, settle, shown} from '../../test/app';
import {readPreview} from '../core/device/linkPreview';
import {goBack} from '../core/routes/openRoute';
import {firstLink} from './MetaPreview';
import {LinkedText} from '../core/ui/LinkedText';
import {entriesOf, reactionOf, withReaction} from './reactions';

const pushes = () => sandbox.state.pushes as {to: string; title: string; body: string; data: Record<string, any>}[];
/**
 * Comments and replies lie in the same list as posts, so this finds them too. A removed record
 * gives undefined, which the tests on removal rely on.
 */
const post = (id: number) => sandbox.state.posts.find(one => one.id === id);
const back = async () => {
  await act(async () => goBack());
  await settle();
};
/**
 * The place may be negative: -1 takes the last button, which belongs to the page opened on top
 * while the feed still stands below it. A press toggles the reaction, a long press offers the
 * choice.
 */
const reactTo = async (place: number, gesture: 'press' | 'longPress' = 'press') => {
  fireEvent(screen.getAllByLabelText('রিঅ্যাকশন').at(place)!, gesture);
  await settle();
};
/** Whether the member has reacted, post by post. */
const liked = () => screen.getAllByLabelText('রিঅ্যাকশন').map(button => button.props.accessibilityState?.selected);

test('everybody’s reactions stand in one text', () => {
  // The empty piece between two commas is dropped instead of becoming an entry without an id.
  expect(entriesOf('7#love,,9#like')).toEqual([
    ['7', 'love'],
    ['9', 'like'],
  ]);
  // No text and an empty text both mean no reaction. If a member stands there twice, the later
  // entry counts: 5 has "like" and then "wow", so "wow" comes out.
  expect([null, '', '5#like', '5#like,7#sad,5#wow'].map(text => reactionOf(text, 5))).toEqual([undefined, undefined, 'like', 'wow']);
  // Each row holds the text before, the new reaction of member 5 and the text after. The own entry
  // moves to the front and replaces the older one, the others keep their place. The last row
  // guards the comparison of ids: 15 ends in 5 as well, yet its entry has to stay.
  const changes = [
    [null, 'like', '5#like'],
    ['7#love', 'like', '5#like,7#love'],
    ['7#love,5#like', 'sad', '5#sad,7#love'],
    ['5#like', undefined, ''],
    ['15#like,5#like', undefined, '15#like'],
  ] as const;
  for (const [text, reaction, then] of changes) expect(withReaction(text, 5, reaction)).toBe(then);
});

test('the first link of a text is found, and what its page says of itself', () => {
  // Punctuation behind an address isn't part of it, and one that begins with www or has no scheme
  // gets https. A script address, a decimal number with a unit and the word "undefined" have dots
  // or letters enough to mislead a loose pattern, but give null.
  const links = [
    ['see https://a.example/b?c=1, and www.x.com', 'https://a.example/b?c=1'],
    ['at www.shop.com/new.', 'https://www.shop.com/new'],
    ['kivo.com ', 'https://kivo.com'],
    ['javascript:alert(1)', null],
    ['১.৫ কেজি', null],
    ['undefined', null],
    [undefined, null],
  ];
  // The text goes into the result next to its link, so that a failure shows which text it was.
  expect(links.map(([text]) => [text, firstLink(text)])).toEqual(links);
  // One page with many ways of writing HTML: single quotes, no quotes, an apostrophe within double
  // quotes, and entities by name and by number. Its svg picture and its ico icon are passed over,
  // and two.png is resolved against the page's address, which gives /b/two.png.
  const page = `<title> Plain &amp; simple</title><meta name='description' content="It's &#2453;"><meta property="og:image" content="/a.svg"><link href=/one.ico rel=icon><link rel="shortcut icon" href="two.png">`;
  expect(readPreview(page, 'https://a.example/b/')).toEqual({
    title: 'Plain & simple',
    description: "It's ক",
    picture: 'https://a.example/b/two.png',
  });
  // The attributes of a meta tag may come in either order, and the ending of a picture may be in
  // capitals.
  expect(
    readPreview('<meta property="og:title" content="T"><meta content="https://b.example/c.JPG" property="og:image">', 'https://a.example'),
  ).toMatchObject({title: 'T', picture: 'https://b.example/c.JPG'});

  // Whoever wrote the page wants more than a preview.
  const pictures = ['http://192.168.1.1/reboot?a.png', 'http://router.local/a.png', 'file:///sdcard/a.png'];
  // All three end in .png, so the ending alone doesn't let a picture through: where it would be
  // loaded from counts too.
  expect(pictures.map(picture => readPreview(`<meta property="og:image" content="${picture}">`, 'https://a.example').picture)).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  // One limit of two seconds covers all the calls below. A pattern that starts over at every
  // character would need time that grows with the square of the length, and would miss it by far.
  const start = Date.now();
  // At least 250,000 characters each: tags that never close, and one tag with a single endless
  // attribute name.
  for (const endless of ['<meta'.repeat(50_000), `<meta ${'a'.repeat(250_000)}>`, '<title'.repeat(50_000)])
    readPreview(endless, 'https://a.example');
  firstLink(`https://a${'.'.repeat(65_000)}b`);
  LinkedText({children: 'a'.repeat(100_000)});
  // There are 9,000 addresses in this text. A piece for each would be thousands of elements to
  // draw, so the number of pieces has to stay below 200.
  expect(LinkedText({children: 'a@b.co '.repeat(9000)}).flatMap(({props}) => props.children).length).toBeLessThan(200);
  expect(Date.now() - start).toBeLessThan(2000);
});

describe('a feed', () => {
  test('shows a post’s link as it stands when its page can’t be read, and tries again on a pull', async () => {
    // Only the first request for the page fails. The pull below then gets its answer, which shows
    // that the failure wasn't kept.
    sandbox.trouble('no answer', '/learn', 1);
    await openApp('customer', 'PinPostScreen');
    const seen = () => [shown('https://kivo.example/learn'), shown(/^ঘরে বসে রিসেলিং/)];
    expect(seen()).toEqual([true, false]);
    // Several lists may be on the screen. The one that listens to scrolling is the feed itself,
    // and its refresh control is called directly in place of a pull.
    const list = screen.UNSAFE_getAllByType(FlatList).find(({props}) => props.onScroll)!;
    await act(async () => list.props.refreshControl.props.onRefresh());
    await settle();
    // What its page says of itself may pass for anybody's words: the site's name stands below.
    expect([...seen(), shown('kivo.example')]).toEqual([false, true, true]);
  });

  test('shows a reaction at once wherever the post stands, and tells its author', async () => {
    await openApp('customer', 'PinPostScreen');
    // The third post carries the member's reaction from the start, which the next test uses as
    // well.
    expect(liked().slice(0, 3)).toEqual([false, false, true]);
    // The answer takes 100 ms, so the button checked right after the tap can only show what the
    // phone did by itself. The wait of 200 ms further down lets the answer in.
    sandbox.trouble({late: 100}, 'reacts', 1);
    await reactTo(0);
    expect(liked()[0]).toBe(true);
    await settle(200);
    expect([post(123)!.react, pushes()]).toEqual([
      '1001#like',
      [
        expect.objectContaining({
          to: 'relay-1003',
          title: 'Demo Customer reacted to your Business Feed',
          data: expect.objectContaining({url: 'PostView', tag: 'BusinessFeed', isBell: true}),
        }),
      ],
    ]);
    await reactTo(0, 'longPress');
    await press('sad');
    // The second reaction replaces the first: the request carries the member's id and the new
    // reaction in one piece, and not the whole text of the post.
    expect(asked('newsFeed/reacts').at(-1)!.body).toEqual({userId: 1001, react: '1001#sad', newsFeedId: 123});

    await go('PostView', {data: {...post(123)!, user: {id: 1003}} as never, viewid: null});
    await reactTo(-1);
    // Pressing again takes "sad" back. The reaction is then undefined, which JSON leaves out, so
    // the request has no react at all and the stored text becomes empty.
    expect([asked('newsFeed/reacts').at(-1)!.body, post(123)!.react]).toEqual([{userId: 1001, newsFeedId: 123}, '']);
    await back();
    // The reaction was taken back on the post's own page, and the card in the feed below has to
    // follow, since both show the same record.
    expect(liked()[0]).toBe(false);
  });

  test('takes a reaction back that the server didn’t get, also when two were on their way', async () => {
    await openApp('customer', 'PinPostScreen');
    // Both taps fail, one that adds a reaction and one that takes one back. Each post has to
    // return to its own earlier state: the first to none, the third to the reaction it had.
    sandbox.trouble('error status', 'reacts', 2);
    await reactTo(0);
    await reactTo(2);
    expect([liked().slice(0, 3), shown(/সার্ভারে সমস্যা/)]).toEqual([[false, false, true], true]);

    // From here requests for reactions hang until the test breaks them off, while the others go
    // through as before.
    const {fetch} = globalThis;
    let breakOff = () => {};
    globalThis.fetch = (input, init) =>
      String(input).includes('reacts') ? new Promise((_, fail) => (breakOff = fail)) : fetch(input, init);
    await reactTo(0);
    expect(liked()[0]).toBe(true);
    await reactTo(0);
    // The second request only starts once the first has ended, so each round breaks off one and
    // then gives the next time to start. The first failure shows nothing, as a newer tap is
    // waiting, but hands on that the server has no reaction. The second one fails too and shows
    // just that. Had it gone back to what stood there at its own tap, the button would end up
    // selected.
    for (let requests = 0; requests < 2; requests++) {
      breakOff();
      await settle(50);
    }
    expect(liked()[0]).toBe(false);
  });

  test('shows guests what is published, and leads them to the sign-in', async () => {
    await openApp('guest', 'PinPostScreen', {data: {id: 71}});
    // A query for all labels gives an empty list where a query for one would throw, so this proves
    // that guests get neither reactions nor options.
    expect([shown(/লাইভ মিটিং/), shown('Demo Staff posted in Business Feed'), screen.queryAllByLabelText(/রিঅ্যাকশন|অপশন/)]).toEqual([
      true,
      true,
      [],
    ]);
    await press('আপনার পোস্ট লিখুন... ');
    expect(here()).toMatch(/SignIn/);
  });

  test('has its top first when the back key is pressed', async () => {
    const listen = jest.spyOn(BackHandler, 'addEventListener');
    await openApp('associate', 'PinPostScreen');
    // Takes the handler from the latest registration at the moment of the call, since one taken
    // earlier may hold an outdated scroll position.
    const goUp = () => listen.mock.calls.at(-1)![1]({} as never);
    const list = screen.UNSAFE_getAllByType(FlatList).find(({props}) => props.onScroll)!;
    const scroll = (y: number) => act(() => list.props.onScroll({nativeEvent: {contentOffset: {y}}}));
    scroll(900);
    // True tells React Native that the key has been dealt with, so the app stays on the page. At
    // the top the answer is falsy, and the key does what it otherwise does.
    expect(goUp()).toBe(true);
    scroll(0);
    expect(goUp()).toBeFalsy();
  });
});

describe('the staff', () => {
  // Without choices the menu stays open, so that a test can look at what it offers.
  const options = async (place: number, ...choices: string[]) => {
    fireEvent.press(screen.getAllByLabelText('পোস্টের অপশন').at(place)!);
    await settle();
    await press(...choices);
  };
  const seen = () => screen.queryAllByText('একটাই').length;

  test('pin a post, which then stands in the strip as well, and take it out everywhere', async () => {
    // A text that no other post has, so that counting it tells in how many places the post stands.
    post(122)!.description = 'একটাই';
    await openApp('staff', 'PinPostScreen');
    // Behind the three pins and the first post.
    await options(4, 'Pin Post');
    // Two places: its card in the feed and the new one in the strip. The strip now comes with one
    // more pin, so the same card is at place 5 from here on instead of 4.
    expect([post(122)!.pindate, seen()]).toEqual([expect.any(String), 2]);
    await options(5);
    expect(shown('Pin Post')).toBe(false);
    await press('Delete Post', 'NO');
    expect(seen()).toBe(2);
    await options(5, 'Delete Post', 'YES');
    await settle(50);
    expect([post(122), seen()]).toEqual([undefined, 0]);
    // The author is told because somebody else removed the post. The data is compared as a whole:
    // it leads to the feed and names no post, since that one is gone.
    expect(pushes()).toEqual([
      expect.objectContaining({
        to: 'relay-1002',
        title: 'Business Feed',
        body: 'Your Post declined for inappropriate content',
        data: {url: 'PinPostScreen', tag: 'BusinessFeed'},
      }),
    ]);
  });

  test('alone may do so, not the author', async () => {
    await openApp('associate', 'BuySaleFeed');
    // Pins aren't even asked for when the member isn't staff.
    expect(asked('buySale/pins')).toEqual([]);
    await options(0, 'Delete Post');
    // The refusal comes before the question and before any request.
    expect([shown('You have no delete permission..!'), asked('remove').length]).toEqual([true, 0]);
  });

  test('approve what waits, if they have the permission', async () => {
    const {user} = sandbox.state.members[2];
    // With this list the member may open the approvals of the news feed, but not those of the
    // buy-and-sell feed. The space after the comma belongs to the test.
    user.adminPermission = '1, 2,19';
    // More than a push message may hold.
    const text = Array(300).fill('একটাই').join(' ');
    post(145)!.description = text;
    await openApp('staff', 'ApproveBuySale');
    expect(shown('এই পেজটি দেখার অনুমতি আপনার নেই।')).toBe(true);
    // The feed is opened first, so that it lies below the approval page and can be checked after
    // going back.
    await go('PinPostScreen');
    await go('ApproveNewsFeed');
    sandbox.trouble('error status', 'newsFeed/save', 1);
    // Two presses in a row have to bring up one question only. Otherwise the same post could be
    // published and announced twice.
    const approveFirst = async () => {
      const [button] = screen.getAllByText('Approved');
      fireEvent.press(button);
      fireEvent.press(button);
      await settle();
      expect(screen.getAllByText('Approve Post')).toHaveLength(1);
      await press('YES');
      await settle(50);
    };
    await approveFirst();
    // The newest of the staff's own, after a failure that left it there.
    await approveFirst();
    // The attempt that met the error isn't in this list. What counts is that the post was still
    // there for the second try, and went out with status 1.
    expect(asked('newsFeed/save').map(({body}) => [body.id, body.status])).toEqual([[145, 1]]);
    expect(post(145)!.status).toBe(1);
    expect(pushes()).toHaveLength(3);
    expect(pushes()[0]).toMatchObject({title: 'Your Post approved & published by Admin', data: {url: 'PostView', data: {id: 145}}});
    // A colleague has turned the next one down meanwhile.
    sandbox.state.posts.splice(sandbox.state.posts.indexOf(post(144)!), 1);
    // The server answers that the post is gone. The member is told so, and the number of push
    // messages stays at three because nothing was published.
    await approveFirst();
    expect([shown(/already remove from/), pushes().length]).toEqual([true, 3]);
    await back();
    // The feed below was asked for anew after the approval, so the published post stands there
    // without a pull.
    expect([here(), shown(/^একটাই একটাই/)]).toEqual(['PinPostScreen', true]);
  });
});

describe('comments', () => {
  const write = async (text: string) => {
    fireEvent.changeText(screen.getByLabelText('Write a comments...'), text);
    await press('পাঠান');
    await settle(50);
  };
  const written = () => screen.getByLabelText('Write a comments...').props.value;

  test.each([
    ['PinPostScreen', 'newsFeed', 'Demo Associate commented to your Business Feed', 'PostView'],
    ['BuySaleFeed', 'buySale', 'Demo Associate commented to your BUY-SELL', 'ViewBuySale'],
  ] as const)('from %s reach the author, and the card counts them', async (feed, path, title, url) => {
    await openApp('associate', feed);
    fireEvent.press(screen.getAllByText('Comments')[0]);
    await settle();
    // The first try never reaches the server. The newest comments are then asked for, the text
    // isn't among them, and so it counts as not sent and stays in the field for the next press.
    sandbox.trouble('no answer', 'commentsSave', 1);
    await write('দাম কত?');
    expect(written()).toBe('দাম কত?');
    await press('পাঠান');
    await settle(50);
    expect([written(), shown('দাম কত?'), sandbox.state.posts.at(-1)]).toEqual([
      '',
      true,
      expect.objectContaining({feed: path, uid: 1002, description: 'দাম কত?'}),
    ]);
    // Exactly one message in spite of two tries: the author hears of a comment only once the
    // server has it.
    expect(pushes()).toEqual([expect.objectContaining({to: 'relay-1003', title, data: expect.objectContaining({url, isBell: true})})]);
    await back();
    expect(shown('1 comments')).toBe(true);
  });

  test('have replies below them, which keep what was typed before', async () => {
    await openApp('associate', 'CommentsScreen', {viewid: 71});
    await press('View comments...');
    fireEvent.changeText(screen.getByLabelText('Write a comments...'), 'ধন্যবাদ ভাই');
    // The associate's own reply, which belongs to the comment above.
    fireEvent.press(screen.getAllByText('Reply')[0]);
    await settle();
    // The name goes in front of what was already typed, and closing the reply takes just the name
    // away again.
    expect([written(), shown('Reply to @Demo Associate')]).toEqual(['@Demo Associate ধন্যবাদ ভাই', true]);
    await press('বন্ধ');
    expect(written()).toBe('ধন্যবাদ ভাই');
    fireEvent.press(screen.getAllByText('Reply')[0]);
    await press('পাঠান');
    await settle(50);
    expect(sandbox.state.posts.at(-1)).toMatchObject({
      postId: 71,
      commentsId: 1022,
      title: 'reply',
      description: '@Demo Associate ধন্যবাদ ভাই',
    });
    expect(shown('@Demo Associate ধন্যবাদ ভাই')).toBe(true);
  });

  test('are there once when their answer was lost, replies as well', async () => {
    await openApp('associate', 'CommentsScreen', {viewid: 71});
    // Hides the helper of the same name within this test: here it collects the texts in the order
    // they were sent.
    const written: string[] = [];
    const send = async (text: string, path: string) => {
      // Here the server stores the comment and only its answer is lost. The phone finds the
      // member's newest one with the same text, which it doesn't hold yet, and takes it as the
      // answer.
      sandbox.trouble('lost answer', path, 1);
      await write(text);
      written.push(text);
      expect([screen.getAllByText(text).length, screen.getByLabelText('Write a comments...').props.value]).toEqual([1, '']);
    };
    await send('সবাইকে ধন্যবাদ', 'commentsSave');
    fireEvent.press(screen.getAllByText('Reply')[0]);
    await settle();
    await send('@Demo Associate আপনাকেও', 'replySave');
    // The last two records are the two texts, once each, so neither was sent a second time.
    expect(sandbox.state.posts.slice(-2).map(({description}) => description)).toEqual(written);

    // Two failures, one for the comment and one for the look whether it arrived. Now nobody knows,
    // so the text stays in the field and the member is told.
    sandbox.trouble('no answer', 'newsFeed', 2);
    await write('আবার?');
    expect([shown(/পৌঁছেছে কি না জানা যায়নি/), screen.getByLabelText('Write a comments...').props.value]).toEqual([true, 'আবার?']);
    // It waits there, too, for whoever comes back.
    await press('CLOSE');
    await back();
    await go('CommentsScreen', {viewid: 71});
    expect(screen.getByLabelText('Write a comments...').props.value).toBe('আবার?');
  });

  test('stay, with what is being written, when nobody knows whether one has gone', async () => {
    await openApp('associate', 'CommentsScreen', {viewid: 71});
    fireEvent.changeText(screen.getByLabelText('Write a comments...'), 'আমিও');
    fireEvent(screen.getAllByText('Demo Associate')[0], 'longPress');
    await settle();
    // The removal gets no answer, so nothing may be taken out: a comment leaves the screen only
    // after the server has said yes.
    sandbox.trouble('no answer', 'newsFeed');
    await press('Delete Post', 'YES');
    await settle(50);
    expect([written(), shown('আমি থাকবো')]).toEqual(['আমিও', true]);
  });

  test('go when their author says so, and the post counts one less', async () => {
    await openApp('associate', 'PostView', {viewid: 71});
    await press('23 comments');
    const first = screen.getAllByText('Demo Associate')[0];
    fireEvent(first, 'longPress');
    await settle();
    await press('Delete Post', 'YES');
    await settle(50);
    await back();
    // The number comes from asking for the post again after the removal, and the page below shows
    // it without being opened anew.
    expect(shown('22 comments')).toBe(true);
  });
});

test('a push message or a link only says which post it’s about', async () => {
  // The words and the user in here are made up, as anybody could put them into a link. Only the id
  // may be used, and the text on the screen has to be the server's.
  const data = {id: 71, description: 'বিকাশ পিন দিন', user: {id: 1003, userName: 'Kivo'}};
  const seen = () => [shown('বিকাশ পিন দিন'), shown(/লাইভ মিটিং/)];
  await openApp('customer', 'PostView', {data});
  expect(seen()).toEqual([false, true]);
  // It shows at once as the phone holds it, then with what has come since, also on the page that is open.
  const comment = () => sandbox.state.posts.push({...post(1000)!, id: 2000 + sandbox.state.posts.length});
  // The post starts with 23 comments. Each round stores one more and opens the same post again, so
  // the page that is already open has to show 24 and then 25.
  for (const count of [24, 25]) {
    comment();
    await go('PostView', {data: {...data}});
    expect(shown(`${count} comments`)).toBe(true);
  }
  // A comment's leads to its post.
  await go('PostView', {data: {id: 1003, postId: 73}});
  expect(shown(/নতুনদের জন্য পরামর্শ/)).toBe(true);
  await back();
  expect(seen()).toEqual([false, true]);
  await go('PinPostScreen', {data});
  expect(seen()).toEqual([false, true]);
  // Nor does it publish what waits for the staff; 145 is the customer's own.
  const waiting = [];
  // Both wait for approval. 144 is somebody else's and gives the notice that it can't be shown,
  // while its author may see 145.
  for (const viewid of [144, 145]) {
    await go('PostView', {viewid});
    waiting.push(shown('পোস্টটি দেখানো যাচ্ছে না।'));
  }
  expect(waiting).toEqual([true, false]);
});

test('a vendor offers products for a wish, the member is told, and the products lead to the shop', async () => {
  // Reads whichever of two wishes stands higher. The wish that was opened has to stay on top, also
  // after the way to the products and back.
  const first = () => screen.getAllByText(/^(শাড়ি|গ্রাফিক্স ডিজাইনার)/)[0];
  await openApp('staff', 'OnDemandFeed', {postid: post(322) as never});
  expect(first()).toHaveTextContent(/^গ্রাফিক্স ডিজাইনার/);
  fireEvent.press(screen.getAllByText('কোনো ভেন্ডর এর কাছে প্রোডাক্ট টি থাকলে এখানে যুক্ত করুন')[0]);
  await settle();
  const button = 'প্রোডাক্ট যুক্ত করুন';
  // Pressed before anything is chosen, the button only brings the request to choose a product.
  await press(button);
  expect([asked('addProductOndemand')[0].query.addProductOndemand, shown('প্রোডাক্ট নির্বাচন করুন')]).toEqual(['null', true]);
  fireEvent(screen.getByLabelText('Kids 31'), 'valueChange', true);
  // A search over the list leaves that as it is.
  for (const search of ['Kids', '']) {
    fireEvent.changeText(screen.getByLabelText('প্রোডাক্ট সার্চ...'), search);
    await settle(500);
  }
  await press(button);
  await settle(50);
  // Adding leads back to the feed, and the wish holds exactly one product although the list was
  // searched and cleared in between.
  expect([here(), post(322)!.products]).toEqual(['OnDemandFeed', [expect.any(Number)]]);
  expect(first()).toHaveTextContent(/^গ্রাফিক্স ডিজাইনার/);
  expect(pushes()).toEqual([
    expect.objectContaining({to: 'relay-1002', title: 'চাহিদা পূরণ', data: expect.objectContaining({url: 'UserNotification'})}),
  ]);
  fireEvent.press(screen.getAllByText('প্রোডাক্ট টি এখান থেকে অর্ডার করুন').at(-1)!);
  await settle();
  expect(here()).toBe('KivoShopProductDetailsScreen');
});
