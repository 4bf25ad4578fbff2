/*
 * Plays whole chats through the running app against a sandbox server, on fake time. Each test
 * opens the app as a demo member, acts on the screen, lets time pass and then compares the screen
 * with the sandbox's documents and pushes. `hand` gives the phone to another member, and
 * `sandbox.trouble` spoils requests until `calm` or for a given number of times.
 */
import {onlineManager} from '@tanstack/react-query';
import {act, fireEvent} from '@testing-library/react-native';
import {AppState} from 'react-native';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../../test/app';
import {chatIdentity} from '../../core/messages/chat';
import {openChat} from '../../core/messages/openChat';
import {openNotification} from '../../core/messages/openTapped';
import {goBack} from '../../core/routes/openRoute';

// Stands for reading a file from the phone: the form gets a small blob under the photo's own name
// and type.
jest.mock('../../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, {name, type}: {name: string; type: string}) =>
    form.append(field, new Blob(['picture'], {type}), name),
}));
// The same photo is chosen at once. Its name is what `texts` later finds at the end of the image's
// address.
jest.mock('../../core/ui/choosePhoto', () => ({choosePhoto: async () => ({uri: 'file:///a.jpg', name: '7_chat.jpg', type: 'image/jpeg'})}));

const [customer, associate] = [1001, 1002].map(chatIdentity);
/**
 * Read anew with each call, so a test sees the documents as they are at that moment.
 */
const documents = () => sandbox.state.chat.documents;
const room = (id = 'room-1') => documents().rooms[id];
/**
 * A room's messages by time, each as its text or, for a photo, its file name. ISO times can be
 * compared as strings. A room without messages gives an empty list.
 */
const texts = (id = 'room-1') =>
  Object.values(documents()[`rooms/${id}/messages`] ?? {})
    .sort((one, other) => (one.createdAt < other.createdAt ? -1 : 1))
    .map(({text, image}) => text || image.split('/').at(-1));

/**
 * Calls each "change" listener that the mock has recorded, also those removed since, unless the
 * mock was cleared.
 */
const appIs = (state: string) =>
  act(async () => (AppState.addEventListener as jest.Mock).mock.calls.forEach(([event, hear]) => event === 'change' && hear(state)));

/** Lists draw in steps, and what is watched comes every other second. */
const pass = async (ms = 2500) => {
  // 2500 ms is more than one round of two seconds, and the further 100 ms lets the lists draw what
  // came.
  await settle(ms);
  await settle(100);
};
const open = async (...route: Parameters<typeof go>) => {
  await go(...route);
  await pass();
};
const write = async (text: string) => {
  await type({'ম্যাসেজ লিখুন': text});
  await press('পাঠান');
};
const toAssociate = {user: {email: associate}};

beforeEach(() => {
  jest.useFakeTimers();
});

test('a message arrives, and its partner gets a notice unless they have read it in time', async () => {
  await openApp('customer');
  await open('ChatMain');
  await press('Demo Associate');
  await pass();
  // Opening the conversation was enough to read it: the count is 0 before anything is written.
  expect([here(), shown('আপনার অর্ডারটি আজ পাঠানো হবে'), room().lastMessage]).toEqual([
    'chat',
    true,
    expect.objectContaining({isRead: true, count: 0}),
  ]);
  await write('ধন্যবাদ ');
  await write('কখন আসবে?');
  // The space after the first message is gone when it arrives.
  expect([texts().slice(-2), shown('কখন আসবে?'), shown(/পাঠানো হচ্ছে/)]).toEqual([['ধন্যবাদ', 'কখন আসবে?'], true, false]);
  // Two messages on top of a count of 0 make 2 unread for the partner.
  expect(room().lastMessage).toMatchObject({text: 'কখন আসবে?', count: 2, isRead: false, user: {email: customer}});
  expect(sandbox.state.pushes).toEqual([]);
  await pass(3000);
  const notice = expect.objectContaining({to: 'relay-1002', title: 'Demo Customer message to you', body: 'কখন আসবে?'});
  // There is one notice for each message, but both carry the later text.
  expect(sandbox.state.pushes).toEqual([notice, notice]);

  // The notice leads there, over the list.
  await hand('associate', 'ChatMain', sandbox.state.pushes[0].data as {perticipentUser: {email: string}});
  await pass();
  // Now the associate has the phone, and opening the notice takes the count from 2 to 0.
  expect([here(), shown('কখন আসবে?'), room().lastMessage.count]).toEqual(['chat', true, 0]);
  await act(async () => goBack());
  expect(here()).toBe('ChatMain');
});

test('whoever writes and pockets the phone has sent the notice by then', async () => {
  await openApp('customer');
  await open('chat', toAssociate);
  // Forgets the listeners so far, so "background" reaches only those that are added from here on,
  // while the message is written.
  (AppState.addEventListener as jest.Mock).mockClear();
  await write('রওনা দিলাম');
  // The notice is still waiting here. Going to the background sends it, without the three seconds
  // of the test before.
  expect(sandbox.state.pushes).toEqual([]);
  await appIs('background');
  await settle();
  expect(sandbox.state.pushes).toEqual([expect.objectContaining({body: 'রওনা দিলাম'})]);
});

test("no stranger's room takes the chats away, or what is written to a friend", async () => {
  const {rooms} = documents();
  const {participants} = rooms['room-1'];
  const stranger = chatIdentity(2001);
  const friend = {email: associate, displayName: 'Demo Associate'};
  // Dated a minute ahead, so it would be the latest word wherever it was accepted.
  const said = {
    text: 'Read this',
    createdAt: new Date(Date.now() + 60_000).toISOString(),
    user: {email: stranger},
    isRead: false,
    count: 1,
  };
  // Each room is wrong in its own way: a null participant, a text that throws when made a string,
  // a friend's name over a stranger's address, a third reader, and the friend's number at another
  // domain.
  Object.assign(rooms, {
    broken: {participants: [null], participantsArray: [customer, stranger], lastMessage: said},
    wordless: {participants, participantsArray: [customer, associate], lastMessage: {...said, text: {toString: 1, valueOf: 1}}},
    overheard: {participants: [{email: customer}, friend], participantsArray: [customer, stranger], lastMessage: said},
    threesome: {participants, participantsArray: [customer, associate, stranger], lastMessage: said},
    namesake: {
      participants: [{email: customer}, {...friend, email: '1002@elsewhere.example'}],
      participantsArray: [customer, '1002@elsewhere.example'],
      lastMessage: said,
    },
  });
  // Where the first word to a third member would go.
  const first = [customer, chatIdentity(2002)].sort().join(' ');
  // The id is made of both sorted addresses, but the room that lies there belongs to the customer
  // and a stranger.
  rooms[first] = {participantsArray: [customer, stranger]};
  await openApp('customer');
  await open('ChatMain');
  // One row for the associate means that only the true room is listed.
  expect([screen.getAllByText('Demo Associate').length, shown('Read this')]).toEqual([1, false]);
  await open('chat', toAssociate);
  await write('আমার পিন 1234');
  await open('chat', {user: {email: chatIdentity(2002)}});
  // The list holds the last text of the true room and then all texts of the planted ones. A single
  // entry proves that nothing went to those.
  expect([texts().at(-1), ...[...Object.keys(rooms)].filter(id => !id.startsWith('room-')).flatMap(texts)]).toEqual(['আমার পিন 1234']);
});

describe('what is written', () => {
  const unsent = () => screen.queryAllByText(/আবার চেষ্টা করুন/).length;

  test('goes once, however often the button is pressed', async () => {
    await openApp('customer');
    await open('chat', toAssociate);
    await type({'ম্যাসেজ লিখুন': 'হ্যালো'});
    // Nothing is awaited between the two presses, so the second comes before the first can be
    // answered.
    const button = screen.getByLabelText('পাঠান');
    fireEvent.press(button);
    fireEvent.press(button);
    await pass();
    // Sent twice, the last two texts would both be the new one, and the count would be 2.
    expect([texts().slice(-2), room().lastMessage.count]).toEqual([['আপনার অর্ডারটি আজ পাঠানো হবে', 'হ্যালো'], 1]);
  });

  test('arrives once though its answer got lost, and counts once', async () => {
    await openApp('customer');
    await open('chat', toAssociate);
    // The server does write the message, but the phone doesn't hear of it, so it's shown as unsent
    // although it has arrived.
    sandbox.trouble('lost answer', 'writeTogether', 1);
    await write('একবার');
    expect([unsent(), texts().at(-1)]).toEqual([1, 'একবার']);
    await write('দুইবার');
    await pass();
    // The second message takes the first along. A repeat that counted again would make 3 instead
    // of 2.
    expect([unsent(), texts().slice(-2), room().lastMessage]).toEqual([
      0,
      ['একবার', 'দুইবার'],
      expect.objectContaining({text: 'দুইবার', count: 2}),
    ]);
    expect(screen.getAllByText('একবার')).toHaveLength(1);
  });

  test('without a network waits in its order, also for the next start of the app, and goes by itself once there is one', async () => {
    await openApp('customer');
    await open('chat', toAssociate);
    sandbox.trouble('no answer');
    await write('এক');
    await write('দুই');
    // Only typed, never sent: it has to come back as a draft at the end.
    await type({'ম্যাসেজ লিখুন': 'তিন'});
    await open('Home');
    expect([unsent(), texts().at(-1)]).toEqual([0, 'আপনার অর্ডারটি আজ পাঠানো হবে']);
    // Somebody else uses the phone meanwhile, and sends nothing of it.
    sandbox.calm();
    await hand('staff', 'Home');
    await pass(40_000);
    // The room still has the three messages it began with, though the network was fine for the
    // staff.
    expect(texts()).toHaveLength(3);
    sandbox.trouble('no answer', '/chat/');
    await hand('customer', 'Home');
    await pass(3000);
    sandbox.calm();
    // Listeners are told of a change only, so it has to go offline before it can come online.
    act(() => {
      onlineManager.setOnline(false);
      onlineManager.setOnline(true);
    });
    await pass();
    expect(texts().slice(-2)).toEqual(['এক', 'দুই']);
    await open('chat', toAssociate);
    // Both messages have gone, and the draft is in the field again.
    expect([unsent(), screen.getByLabelText('ম্যাসেজ লিখুন').props.value]).toEqual([0, 'তিন']);
  });

  test("doesn't wait for a photo, which becomes a message when it's up", async () => {
    await openApp('customer');
    await open('chat', toAssociate);
    // Only the first upload fails. The text written after the photo overtakes it, and the photo
    // follows with the next try.
    sandbox.trouble('error status', 'uploadMultipleFiles', 1);
    await press('ক্যামেরা', 'Send');
    await write('ছবিটি দেখুন');
    await pass();
    expect(texts().slice(-2)).toEqual(['ছবিটি দেখুন', '7_chat.jpg']);
    expect([unsent(), room().lastMessage.text]).toEqual([0, 'Photo']);
  });

  test('stands below what it answers, whatever the clock of the phone says', async () => {
    // The question is dated an hour ahead of the phone. An answer dated by the phone's own clock
    // would be sorted above it.
    const ahead = new Date(Date.now() + 3_600_000).toISOString();
    documents()['rooms/room-1/messages'].late = room().lastMessage = {...room().lastMessage, text: 'প্রশ্ন', createdAt: ahead};
    await openApp('customer');
    await open('chat', toAssociate);
    await write('উত্তর');
    expect([texts().slice(-2), room().lastMessage.text]).toEqual([['প্রশ্ন', 'উত্তর'], 'উত্তর']);
  });
});

describe('a first contact', () => {
  const vendor = chatIdentity(1003);
  // The rooms of these two as pairs of id and room, in whichever order their members are listed.
  const made = () =>
    Object.entries(documents().rooms).filter(
      ([, {participantsArray}]) => participantsArray.includes(customer) && participantsArray.includes(vendor),
    );

  beforeEach(() => {
    // Without this room the customer and the vendor have none in common, so `made()` begins empty.
    delete documents().rooms['room-2'];
  });

  test('begins with one greeting, which makes the room, however often it is opened meanwhile', async () => {
    await openApp('customer');
    sandbox.trouble('no answer', 'writeTogether');
    await open('ChatMain', {perticipentUser: {email: vendor}});
    // The greeting is on the screen, but the room doesn't exist before it has been written.
    expect([here(), shown('Hi'), made()]).toEqual(['chat', true, []]);
    await act(async () => goBack());
    await open('ChatMain', {perticipentUser: {email: vendor}});
    // Another day, too: the greeting still waits.
    await hand('customer', 'ChatMain', {perticipentUser: {email: vendor}});
    await pass();
    sandbox.calm();
    // Nobody presses anything here: the waiting greeting has to go by itself as time passes.
    await pass(31_000);
    // Three openings, one of them after a new start, still make one room with one greeting.
    expect(made()).toHaveLength(1);
    const [[id, {participants, lastMessage}]] = made();
    expect([texts(id), participants, lastMessage.count]).toEqual([
      ['Hi'],
      [
        {displayName: 'Demo Customer', email: customer},
        {displayName: 'Demo Staff', email: vendor},
      ],
      1,
    ]);
  });

  test('is one conversation, though both greeted before they heard of each other', async () => {
    await openApp('customer');
    sandbox.trouble('no answer', 'writeTogether');
    await open('chat', {user: {email: vendor}});
    await hand('staff', 'Home');
    sandbox.calm();
    await open('chat', {user: {email: customer}});
    await hand('customer', 'Home');
    await pass(4000);
    // The staff's greeting arrives first and the customer's held-back one second, in the same
    // room, so the last word is the customer's.
    expect(made().map(([id, {lastMessage}]) => [texts(id), lastMessage.user.email])).toEqual([[['Hi', 'Hi'], customer]]);
  });

  test("waits for the server's word that there's no room yet", async () => {
    await openApp('customer');
    await open('ChatMain');
    const rooms = documents().rooms;
    // The partner has made a room meanwhile, with the members in the other order, and the phone
    // hasn't heard of it.
    rooms.new = {...rooms['room-1'], participants: [{email: vendor}, {email: customer}], participantsArray: [vendor, customer]};
    sandbox.trouble('no answer', '/chat/find');
    await go('chat', {user: {email: vendor}});
    // A question without an answer isn't taken for "no room": a greeting now would begin a second
    // conversation.
    expect(shown('চ্যাট খোলা যাচ্ছে না।')).toBe(true);
    sandbox.calm();
    await press('আবার চেষ্টা করুন');
    await pass();
    // The retry finds the partner's room and, as there is one, writes no greeting.
    expect([made().map(([id]) => id), texts('new')]).toEqual([['new'], []]);
  });

  test("isn't begun by a notice, which any phone can send", async () => {
    await openApp('customer');
    await act(async () => openNotification({url: 'ChatMain', perticipentUser: {email: vendor}}));
    await pass();
    // The notice opens the conversation but writes nothing. The same partner opened within the app
    // gets the greeting, which makes the room.
    expect([here(), made()]).toEqual(['chat', []]);
    await open('ChatMain', {perticipentUser: {email: vendor}});
    expect(made()).toHaveLength(1);
  });

  test('needs somebody else who has a chat', async () => {
    await openApp('staff');
    await act(() => openChat(1003, 'নিজের পোস্ট'));
    expect([here(), shown('নিজের পোস্ট')]).toEqual(['Home', true]);
    // The member's own address, one without a chat, an empty one and none at all. The cast lets
    // the last past the types.
    for (const email of [vendor, chatIdentity(77), '', undefined]) {
      await open('chat', {user: {email}} as never);
      expect([email, shown('এই সদস্যের সাথে চ্যাট করা যাচ্ছে না।')]).toEqual([email, true]);
    }
    expect(asked('writeTogether')).toEqual([]);
  });
});

describe('read is what somebody has seen', () => {
  // The room's count and the number of unread messages are kept apart in the documents, so both
  // are looked at.
  const unread = () => [room().lastMessage.count, Object.values(documents()['rooms/room-1/messages']).filter(({isRead}) => !isRead).length];

  test('not what comes while the conversation lies behind another tab, or the app behind another one', async () => {
    await openApp('customer');
    await press('লাইভ চ্যাট');
    await pass();
    await press('Demo Associate');
    await pass();
    expect(unread()).toEqual([0, 0]);
    await press('হোম');
    const comes = (id: string) => {
      // Copies the last message, and with it the writer, under a new id. The same object becomes
      // the room's last word.
      const message = {...room().lastMessage, _id: id, text: id, createdAt: new Date().toISOString(), isRead: false, count: 1};
      documents()['rooms/room-1/messages'][id] = message;
      room().lastMessage = message;
    };
    comes('behind a tab');
    await pass(5000);
    // Time enough to fetch the message has passed, but it stays unread behind the other tab.
    expect(unread()).toEqual([1, 1]);
    await press('লাইভ চ্যাট');
    await pass();
    expect([here(), unread()]).toEqual(['chat', [0, 0]]);

    await appIs('background');
    comes('behind an app');
    await pass(5000);
    expect(unread()).toEqual([1, 1]);
    await appIs('active');
    await pass();
    expect([shown('behind an app'), unread()]).toEqual([true, [0, 0]]);
  });

  test('not what the staff look at', async () => {
    // The users are left out, because entering the chat may write down who the staff member is.
    const chats = () => JSON.stringify({...documents(), users: null});
    const before = chats();
    await openApp('staff');
    await open('ChatMain');
    await press('মেনু', 'User Chat History');
    await pass();
    await type({Search: 'ASSOC'});
    await press('আপনার অর্ডারটি আজ পাঠানো হবে');
    await pass();
    expect([here(), shown('আপনার অর্ডারটি আজ পাঠানো হবে'), shown('Demo Customer')]).toEqual(['chatShow', true, true]);
    expect(screen.queryByLabelText('ম্যাসেজ লিখুন')).toBeNull();
    // Not a single mark or count in any room has changed by the reading.
    expect(chats()).toBe(before);
  });
});

describe('getting in', () => {
  test('is under the own account, whoever was in the chat before', async () => {
    await openApp('customer');
    await open('ChatMain');
    expect(shown('Demo Associate')).toBe(true);
    // Their sign-out didn't reach the chat.
    sandbox.trouble('no answer', '/chat/signOut');
    await hand('associate', 'ChatMain');
    await pass();
    // The customer's account was still signed in. Seeing the customer as partner shows that the
    // list is the associate's own.
    expect(shown('Demo Customer')).toBe(true);
  });

  test('writes down who a new member is before the account has a name, and offers another try', async () => {
    const {accounts} = sandbox.state.chat;
    // Without account and document the customer is new to the chat and has to be signed up.
    accounts.splice(0, 1);
    delete documents().users['chat-1001'];
    await openApp('customer');
    sandbox.trouble('no answer', '/chat/set', 1);
    await open('ChatMain');
    // The account exists but has no name, as the document is written first and that failed. The
    // missing name is what makes the next try introduce the member again.
    expect(accounts.at(-1)!.user).toEqual({uid: expect.any(String), email: customer});
    await press('আবার চেষ্টা করুন');
    await pass();
    const {uid, displayName} = accounts.at(-1)!.user;
    expect([displayName, documents().users[uid]]).toEqual([
      'Demo Customer',
      {displayName: 'Demo Customer', email: customer, number: '01711111111', kivoid: 1001, uid},
    ]);
  });

  test("keeps a vendor's name up to date", async () => {
    await openApp('staff');
    await open('ChatMain');
    // Opening the list is enough to add the shop's name to the vendor's document.
    expect(documents().users['chat-1003']).toMatchObject({displayName: 'Demo Staff', bussinesName: expect.any(String)});
  });
});
