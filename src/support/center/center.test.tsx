/*
 * Plays whole visits to the support center through the app, against a sandbox that acts as the
 * server and keeps rooms, messages and pushes in its state. The tests press and type by caption,
 * while `elsewhere` and the helpers built on it do what another phone would. Time is faked, so
 * nothing moves between the phone and the server until `settle` or `turn` lets it pass.
 * `loseAnswerTo` and `rightBefore` replace the global fetch until one request has come by, for
 * lost answers and close races.
 */
import {onlineManager} from '@tanstack/react-query';
import {act} from '@testing-library/react-native';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../../test/app';
import {getLocalStorageData} from '../../core/device/store';
import {signOut} from '../../core/member/session';
import {keepVisitor, SupportCenter} from '../../core/messages/support';
import {goBack} from '../../core/routes/openRoute';
import {isoDay} from '../../core/ui/days';
import {settings} from '../../settings';

// Puts a real Blob into the form, since there is no file behind the address that the chosen photo
// has here.
jest.mock('../../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, {name, type}: {name: string; type: string}) =>
    form.append(field, new Blob(['picture'], {type}), name),
}));
// The name comes back below, in the stored file and in the address of the message's image.
jest.mock('../../core/ui/choosePhoto', () => ({choosePhoto: async () => ({uri: 'file:///a.jpg', name: '7_chat.jpg', type: 'image/jpeg'})}));

beforeEach(() => void jest.useFakeTimers());

/** Has the connection's next turn come. */
const turn = () => settle(2100);
/**
 * Asks for help as the app does from anywhere. Depending on who asks, it leads to the dialogue, to
 * a room that is known already or to the dashboard.
 */
const enter = async () => {
  await act(async () => void SupportCenter());
  await settle();
};

/**
 * The room is the associate's and at first held by staff member 3; supporter 4 is the colleague
 * who acts from another phone.
 */
const ROOM = 30,
  SUPPORTER = 4;
/**
 * Looks the room up at each call, so an expectation sees its state by then and not an earlier one.
 */
const room = (id = ROOM) => sandbox.state.supportRooms.find(one => one.id === id)!;
const said = (id = ROOM) => sandbox.state.supportMessages.filter(({room_id}) => room_id === id).map(({text}) => text);
/**
 * Null where nothing can be written, by which the tests tell a closed room from an open one.
 */
const box = () => screen.queryByLabelText('বিস্তারিত এখানে লিখুন');
const write = async (text: string) => {
  await type({'বিস্তারিত এখানে লিখুন': text});
  await press('পাঠান');
};

/** What another phone does meanwhile. */
const elsewhere = async (path: string, body: object) => {
  // Goes to the sandbox itself and not through the global fetch, so neither `loseAnswerTo` nor
  // `rightBefore` takes it for a request of the app.
  const answer = await sandbox.fetch(new Request(`${settings.support}/${path}`, {method: 'POST', body: JSON.stringify(body)}));
  return answer.status;
};
/**
 * Has the form in which the app's own connection posts its events, pairs of name and payload, but
 * under another connection's name.
 */
const tellFromElsewhere = (event: string, payload: object) => elsewhere('events', {connection: 'another', sends: [[event, payload]]});
/**
 * Two steps, as on a real phone: first the server changes the room, then the others are told.
 * Tests in which nobody is told call the first alone.
 */
const take = async (id: number, reciver = SUPPORTER) => {
  const status = await elsewhere('api/assignTo', {...room(id), reciver, priority: 'Low', text: 'আমি দেখছি'});
  await tellFromElsewhere('eventRoom', {id});
  return status;
};
/**
 * The sender is looked up at each call, so after a handover it's the new holder who speaks.
 */
const answer = (text: string, id = ROOM, sender = room(id).reciver) =>
  tellFromElsewhere('newMessage', {room_id: id, sender, text, image: ''});

/** Loses the next answer to what carries this event. */
function loseAnswerTo(event: string) {
  // The request goes through before the error is thrown: the server has done its part, and only
  // the phone believes that it failed.
  const {fetch} = globalThis;
  globalThis.fetch = async (input, init) => {
    const answer = await fetch(input, init);
    // Looks for the name with its quotes in the body. Other requests pass untouched, and the trap
    // stays until the right one comes.
    if (!String(init?.body).includes(`"${event}"`)) return answer;
    // Put back before the error, so that the next try gets its answer.
    globalThis.fetch = fetch;
    throw new TypeError('Network request failed');
  };
}

/** Has something happen right before the next such event arrives. */
function rightBefore(event: string, happens: () => Promise<unknown>) {
  const {fetch} = globalThis;
  globalThis.fetch = async (input, init) => {
    if (String(init?.body).includes(`"${event}"`)) {
      // Put back before anything else happens, so the event is held up only once.
      globalThis.fetch = fetch;
      // This is faked time too: the request waits here until the test lets 100 ms pass.
      await new Promise(resolve => setTimeout(resolve, 100));
      await happens();
    }
    return fetch(input, init);
  };
}

/**
 * Longer than nine characters, as the dialogue accepts nothing shorter.
 */
const PROBLEM = 'উত্তোলনের টাকা তিন দিনেও আসেনি';

/** Goes through the dialogue up to the problem. */
async function describeProblem(mobile: string) {
  // Stops before the last tap, so a test can still arrange trouble for the request. A member has
  // to give their own number here, while a guest may give any with 11 digits.
  await type({'আপনার নাম': 'Guest'});
  await press('সাবমিট');
  await type({'মোবাইল নাম্বার': mobile});
  await press('সাবমিট', 'পয়েন্টস ও উত্তোলন', /^সরাসরি কাস্টমার কেয়ার/);
  await type({'আপনার সমস্যা টি বিস্তারিত এখানে লিখুন': PROBLEM});
}

describe('who needs help', () => {
  test('finds a ready answer, or opens a room and sees a supporter take it', async () => {
    await openApp('guest');
    await enter();
    // A guest gets the dialogue without the server being asked who they are.
    expect([here(), asked('/api/users')]).toEqual(['CreateToken', []]);
    await press('সাবমিট');
    expect(shown('আপনার নাম প্রদান করুন')).toBe(true);
    await type({'আপনার নাম': 'Guest'});
    await press('সাবমিট');
    // Ten digits, one fewer than the rule wants.
    await type({'মোবাইল নাম্বার': '0181234567'});
    await press('সাবমিট');
    expect(shown('মোবাইল নম্বর ১১ সংখ্যার হতে হবে')).toBe(true);
    await type({'মোবাইল নাম্বার': '01812345678'});
    await press('সাবমিট', 'পয়েন্টস ও উত্তোলন', 'উত্তোলনের টাকা কতদিনে পাবো?');
    expect(shown(/ফর্মের নিচে সময় লেখা আছে/)).toBe(true);
    await press('পূর্ববর্তী ধাপে ফিরে যান', 'একাউন্ট ও লগইন', /^সরাসরি কাস্টমার কেয়ার/);
    // Nine characters, just too few: the rule wants more than nine.
    await type({'আপনার সমস্যা টি বিস্তারিত এখানে লিখুন': '123456789'});
    await press('সাবমিট');
    expect(shown('আপনার সমস্যা টি বিস্তারিত লিখুন')).toBe(true);
    await type({'আপনার সমস্যা টি বিস্তারিত এখানে লিখুন': PROBLEM});
    await press('সাবমিট');
    await turn();
    // Nobody has taken the room yet, so the customer sees the problem and a request to wait, but
    // can't write.
    expect([here(), shown(PROBLEM), shown(/দয়া করে অপেক্ষা করুন/), box()]).toEqual(['SupportChat', true, true, null]);
    const {problemType, messages} = asked('support/events')
      .flatMap(({body}) => body.sends)
      .find(([event]) => event === 'createRoom')[1];
    // The first text, the greeting, is left out. The category chosen first is missing from the
    // rest, because going back took its line away.
    expect([problemType, messages.map(({text}: {text: string}) => text).slice(1)]).toEqual([
      1,
      ['Guest', '01812345678', 'একাউন্ট ও লগইন', PROBLEM],
    ]);

    // The supporter's phone may lose the answer, and then tells nobody: the greeting has to do.
    await elsewhere('api/assignTo', {...sandbox.state.supportRooms.at(-1), reciver: SUPPORTER, priority: 'Low', text: 'আমি দেখছি'});
    await turn();
    expect([shown('আমি দেখছি'), !!box()]).toEqual([true, true]);
  });

  test('is led nowhere by an answer that comes once the help is closed', async () => {
    await openApp('customer', 'Home');
    // The answer takes 300 ms and the help is closed before that. At 400 ms it has come, and must
    // not open anything.
    sandbox.trouble({late: 300}, 'api/users', 1);
    await press('সাপোর্ট সেন্টার', /^সাপোর্টের জন্য/, 'বন্ধ');
    await settle(400);
    expect([asked('api/users').length, here()]).toEqual([1, 'Home']);
    await press('সাপোর্ট সেন্টার', /^সাপোর্টের জন্য/);
    expect(here()).toBe('CreateToken');
  });

  test('gets one room, also when the answer is lost and nobody can be asked for it', async () => {
    const before = sandbox.state.supportRooms.length;
    await openApp('customer', 'Notifications');
    await enter();
    await describeProblem('01711111111');
    // The room is made but its answer is lost, and the question that follows fails too, so the
    // phone can't tell whether there is a room.
    loseAnswerTo('createRoom');
    sandbox.trouble('no answer', '/api/users', 1);
    await press('সাবমিট');
    await turn();
    expect(here()).toBe('CreateToken');
    // Sends the kept request again; the server's count below shows that no second room came of it.
    await press('সাবমিট');
    await turn();
    expect([here(), sandbox.state.supportRooms.length - before]).toEqual(['SupportChat', 1]);
    // Back leads past the dialogue: a second room would be refused.
    await act(async () => goBack());
    expect(here()).toBe('Notifications');
  });

  test('finds the typed problem again after a look elsewhere, and can ask anew once a room has ended', async () => {
    await openApp('customer');
    await enter();
    await describeProblem('01711111111');
    await go('Home');
    await enter();
    // Coming back has set the dialogue to its beginning, so name and number are asked again; the
    // problem alone was kept as a draft.
    await type({'আপনার নাম': 'Demo'});
    await press('সাবমিট');
    await type({'মোবাইল নাম্বার': '01711111111'});
    await press('সাবমিট', 'পয়েন্টস ও উত্তোলন', /^সরাসরি কাস্টমার কেয়ার/);
    expect(screen.queryByDisplayValue(PROBLEM)).toBeTruthy();

    loseAnswerTo('createRoom');
    sandbox.trouble('no answer', '/api/users', 1);
    await press('সাবমিট');
    await turn();
    await go('Home');
    await enter();
    await turn();
    // The phone was never told of this room. It is found on the return, and the visit goes on in
    // it.
    expect(here()).toBe('SupportChat');
    await elsewhere('api/reject', {...sandbox.state.supportRooms.at(-1), reciver: SUPPORTER, reject_comments: 'ভুল বিষয়'});
    await tellFromElsewhere('eventRoom', {id: sandbox.state.supportRooms.at(-1)!.id});
    await turn();
    // Who has gone on meanwhile stays there.
    sandbox.trouble({late: 300}, 'api/canceled', 1);
    await press('পুনরায় সাপোর্ট নিন');
    await go('Notifications');
    await settle(400);
    // The late answer comes after they have gone to another page: the room is given up, which is
    // status 6, but nobody is taken Home.
    expect([sandbox.state.supportRooms.at(-1)!.status, here()]).toEqual([6, 'Notifications']);
    await enter();
    expect([here(), screen.queryByLabelText('আপনার নাম')]).toEqual(['CreateToken', expect.anything()]);
  });

  test('is known at the next visit, until the room has come to its end', async () => {
    await openApp('guest');
    await enter();
    await describeProblem('01812345678');
    await press('সাবমিট');
    await turn();
    const {id} = sandbox.state.supportRooms.at(-1)!;
    await go('Home');
    // A failed lookup must not lead into the dialogue, as there may be a room already. It tells of
    // the failure and stays at Home.
    sandbox.trouble('error status', '/api/users', 1);
    await enter();
    await press('OK');
    expect(here()).toBe('Home');
    await enter();
    expect([here(), shown(PROBLEM)]).toEqual(['SupportChat', true]);
    await elsewhere('api/reject', {...room(id), reciver: SUPPORTER, reject_comments: 'ভুল নাম্বার'});
    await tellFromElsewhere('eventRoom', {id});
    await turn();
    expect(shown('ভুল নাম্বার')).toBe(true);
    await press('পুনরায় সাপোর্ট নিন');
    // With the kept visitor gone, nothing on the phone points to the ended room any more.
    expect([here(), await getLocalStorageData('support_center')]).toEqual(['Home', null]);
  });
});

describe('a conversation', () => {
  test('takes texts without a network, and brings each over once, in order', async () => {
    const before = said().length;
    await openApp('associate', 'SupportChat', {room: {id: ROOM}});
    await turn();
    sandbox.trouble('no answer', '/support/');
    await write('ok');
    // The same words twice on purpose: the second must not be taken for a repeat of the first.
    await write('ok');
    await turn();
    expect(screen.getAllByText(/আবার চেষ্টা করুন|পাঠানো হচ্ছে/)).toHaveLength(2);
    await go('Home');
    sandbox.calm();
    // The manager tells its listeners only of a change, so it goes offline first. The texts then
    // have to leave although the chat isn't open.
    act(() => [false, true].forEach(there => onlineManager.setOnline(there)));
    await turn();
    expect(said().slice(before)).toEqual(['ok', 'ok']);

    await go('SupportChat', {room: {id: ROOM}});
    await turn();
    // The server has this 'ok' and the phone doesn't know. It must find it among the messages,
    // next to two equal ones from before, and not send it again.
    loseAnswerTo('newMessage');
    await write('ok');
    await turn();
    await turn();
    await write('তারপর?');
    await turn();
    expect(said().slice(before)).toEqual(['ok', 'ok', 'ok', 'তারপর?']);
    expect(screen.queryByText(/আবার চেষ্টা করুন|পাঠানো হচ্ছে/)).toBeNull();
  });

  test('brings over once what the server keeps otherwise, and what is written after that or after something refused', async () => {
    const before = said().length;
    await openApp('staff', 'SupportChat', {room: {id: ROOM}});
    await turn();
    // The number stands between two invisible marks of writing direction. The server keeps it
    // without them, so what comes back differs from what was sent.
    const pasted = '\u202a01712345678\u202c';
    await write(pasted);
    await turn();
    loseAnswerTo('newMessage');
    await write(pasted);
    await turn();
    await turn();
    // Too long for the server. The text written after it must get through all the same.
    await write('ক'.repeat(6000));
    await write('তারপর?');
    await turn();
    await settle(60_000);
    expect(said().slice(before)).toEqual(['01712345678', '01712345678', 'তারপর?']);
    // One mark remains and it belongs to the long text: it's refused for its size, not waiting.
    expect(screen.getAllByText(/আবার চেষ্টা করুন|পাঠানো হচ্ছে/)).toEqual([screen.getByText(/^ম্যাসেজটি অনেক বড়/)]);

    // What is refused goes again with each visit, and the server doesn't say which message it means.
    const other = sandbox.state.supportRooms.find(({id, status, reciver}) => id !== ROOM && status === 2 && reciver === 3)!.id;
    await go('SupportChat', {room: {id: other}});
    await write('হ্যালো?');
    await turn();
    sandbox.trouble('no answer', '/support/');
    await write('আছেন?');
    // Forty seconds without answers, then sixty with them. The text has to arrive once, although
    // the refused one of the other room is still kept on the phone.
    await settle(40_000);
    sandbox.calm();
    await settle(60_000);
    expect([said(other).slice(-2), shown(/আবার চেষ্টা করুন|পাঠানো হচ্ছে/)]).toEqual([['হ্যালো?', 'আছেন?'], false]);
  });

  test('is read when somebody sees it; what stays unread sends a notice that names little more than the room', async () => {
    await openApp('associate', 'Home');
    sandbox.trouble({late: 500}, 'api/message', 1);
    // Said just before the phone joins the room, so no event brings it there. It has to show
    // nevertheless.
    rightBefore('joinroom', () => answer('হ্যালো?'));
    await go('SupportChat', {room: {id: ROOM}});
    await turn();
    // Counts the requests that mark a room as read.
    const marks = () => asked('/api/read').length;
    expect([shown('হ্যালো?'), marks()]).toEqual([true, 1]);
    await answer('কোন ব্যাংক?');
    await turn();
    expect([shown('কোন ব্যাংক?'), marks(), room().count]).toEqual([true, 2, 0]);
    await write('ইসলামী ব্যাংক');
    await turn();
    await turn();
    // One's own text marks nothing as read, so the number stays 2. It lies unread on the other
    // side, and after the wait one notice goes out.
    expect([marks(), sandbox.state.pushes.map(({title, body}) => [title, body])]).toEqual([
      2,
      [['Demo Associate support chat to you', 'ইসলামী ব্যাংক']],
    ]);
    expect(sandbox.state.pushes[0].data).toMatchObject({url: 'SupportChat', room: {id: ROOM}, user: {id: 3}});

    await write('শেষ চার সংখ্যা 4471');
    // Supporter 3 reads the text before the wait is over, so no notice follows: the pushes below
    // still number one.
    await sandbox.fetch(new Request(`${settings.support}/api/read/${ROOM}/3`));
    await go('Home');
    await answer('ধন্যবাদ');
    await turn();
    await turn();
    // At Home nobody sees the new message, so the room keeps it as unread.
    expect([sandbox.state.pushes.length, marks(), room().count]).toEqual([1, 3, 1]);
    rightBefore('joinroom', () => answer('আছেন?'));
    await go('SupportChat', {room: {id: ROOM}});
    await turn();
    expect(shown('আছেন?')).toBe(true);
  });

  test('takes photos, and sends one that was refused with the next try', async () => {
    await openApp('associate', 'SupportChat', {room: {id: ROOM}});
    await turn();
    // By then the app has sent what an earlier run may have left.
    await turn();
    const before = said().length;
    sandbox.trouble('error status', 'uploadFiles', 1);
    await press('গ্যালারি', 'Send');
    await turn();
    // A failed upload leaves no message in the room, not even one without its picture.
    expect([shown(/^Image upload faild/), said().length]).toEqual([true, before]);
    await press(/^Image upload faild/);
    await turn();
    const {text, image} = sandbox.state.supportMessages.at(-1)!;
    // The second try makes one message, whose image is the address of the stored file, and there
    // is only one such file.
    expect([text, image, Object.keys(sandbox.state.files)]).toEqual([
      'Attachment',
      `${settings.support}/api/downloadFile/7_chat.jpg`,
      ['support/7_chat.jpg'],
    ]);
  });

  test('goes on with whoever holds it by then', async () => {
    await openApp('associate', 'SupportChat', {room: {id: ROOM}});
    await turn();
    await elsewhere('api/assignToOthers', {...room(), reciver: SUPPORTER, priority: 'Low', text: 'এখন থেকে আমি আছি'});
    await tellFromElsewhere('eventRoom', {id: ROOM});
    await turn();
    await write('ঠিক আছে');
    await turn();
    // The text goes to the new holder, though the chat was opened while another had the room.
    expect([shown('এখন থেকে আমি আছি'), sandbox.state.supportMessages.at(-1)]).toMatchObject([true, {text: 'ঠিক আছে', reciver: SUPPORTER}]);
  });

  test('goes on with whoever holds it by now, also when nobody told of the change', async () => {
    await openApp('associate', 'SupportChat', {room: {id: ROOM}});
    await turn();
    await elsewhere('api/assignToOthers', {...room(), reciver: SUPPORTER, priority: 'High', text: 'আমি যুক্ত আছি'});
    await turn();
    await write('এখনো টাকা পাইনি');
    await turn();
    const sent = asked('support/events')
      .flatMap(({body}) => body.sends)
      .find(([event]) => event === 'newMessage')[1];
    // Looks at what the phone sent and not just at what was stored: it has to name the new holder
    // itself, with no event to tell it.
    expect([sent.reciver, said().at(-1)]).toEqual([SUPPORTER, 'এখনো টাকা পাইনি']);
  });

  test('is nobody else’s', async () => {
    await openApp('customer', 'SupportChat', {room: {id: ROOM}});
    // The messages aren't even asked for, so the refusal isn't just a matter of what is drawn.
    expect([shown(/আপনার জন্য নয়/), asked('/api/message')]).toEqual([true, []]);
    act(signOut);
    await settle();
    // Guests who ask for help may give any number, also a supporter's.
    await keepVisitor(sandbox.state.supportPeople[2]);
    await go('SupportChat', {room: {id: ROOM}});
    expect([shown(/আপনার জন্য নয়/), asked('/api/message')]).toEqual([true, []]);
  });

  test('ends with the customer’s review, which the staff find', async () => {
    await openApp('associate');
    await enter();
    await turn();
    await press('মেনু', 'Close Chat');
    expect([room().status, box()]).toEqual([5, null]);
    await press(/রিভিউ দিন$/, 'সাবমিট করুন');
    // Sent empty, the review complains of both fields and the room stays at 5, closed but not yet
    // reviewed.
    expect([shown('কত স্টার দিতে চান তা নির্বাচন করুন'), shown('দয়া করে আপনার মন্তব্য লিখুন'), room().status]).toEqual([true, true, 5]);
    await press('4 ★');
    await type({মতামত: 'ভালো'});
    await press('সাবমিট করুন');
    // The review is what moves the room from 5 to 1, completed.
    expect([here(), room()]).toMatchObject(['Home', {status: 1, review: 4, comments: 'ভালো', name: 'Demo Associate'}]);

    await hand('staff', 'SupportDashboard');
    await press('কমপ্লিট');
    expect(shown('Demo Associate')).toBe(true);
    await press('রিভিউ');
    await settle();
    expect(shown('ভালো')).toBe(true);
  });
});

describe('the staff', () => {
  test('share one queue, from which each room goes to one of them', async () => {
    await openApp('staff');
    await enter();
    await turn();
    // These are the sandbox's own objects, so what happens to a room later can be read from them
    // directly.
    const [first, second, third] = sandbox.state.supportRooms.filter(({status}) => status === 0).toReversed();
    expect(here()).toBe('SupportDashboard');
    await take(first.id);
    await turn();
    expect(shown(first.name)).toBe(false);

    // The second 'Accept' comes without a priority: the sheet says so and the room stays in the
    // queue.
    await press(second.name, 'Accept', 'Accept');
    expect([shown('Please set priority first!'), second.status]).toEqual([true, 0]);
    await press('সেট প্রায়োরিটি', 'High');
    // The colleague takes the room while the sheet is open and all is filled in. The late 'Accept'
    // must not take it away again.
    await take(second.id);
    await press('Accept');
    expect([second.reciver, shown(/এখন আর করা যাবে না/)]).toEqual([SUPPORTER, true]);
    await press('বন্ধ');
    await turn();
    expect(shown(second.name)).toBe(false);

    await press(third.name, 'বাতিল');
    await type({'বাতিলের কারণ': 'ভুল বিষয়'});
    await press('বাতিল করুন');
    await turn();
    // A rejected room keeps the reason and who rejected it, and leaves the queue as an accepted
    // one does.
    expect([third, shown(third.name)]).toMatchObject([{status: 4, reject_comments: 'ভুল বিষয়', reciver: 3}, false]);
  });

  test('hand a conversation on, and whoever had it can only read', async () => {
    await openApp('staff', 'SupportChat', {room: {id: ROOM}});
    await turn();
    expect(box()).toBeTruthy();
    await elsewhere('api/assignToOthers', {...room(), reciver: SUPPORTER, priority: 'High', text: 'আমি যুক্ত আছি'});
    await tellFromElsewhere('eventRoom', {id: ROOM});
    await turn();
    // The handover alone takes the writing box away, while the chat stays open.
    expect(box()).toBeNull();

    await go('SupportHistory', {type: 2});
    await press('Supporters', 'All Suppoters', 'Demo Associate');
    // The room is the colleague's by now. From its history it can still be handed on, here back to
    // oneself.
    await press('মেনু', 'Assign Task to Others', 'Supporters', /^Demo Staff/, 'Assign Task to Others');
    await turn();
    expect([here(), room()]).toMatchObject([
      'SupportDashboard',
      {reciver: 3, status: 2, name: 'Demo Associate', text: expect.stringContaining('আমি Demo Staff যুক্ত')},
    ]);
  });

  test('read what was said since they last looked, and leave no room to others that has been closed', async () => {
    await openApp('staff', 'SupportChatHistory', {room: {id: ROOM, reciver: 3}});
    await turn();
    expect(screen.queryByLabelText('মেনু')).toBeTruthy();
    await go('SupportDashboard');
    await answer('পেয়েছেন?');
    await elsewhere('api/preClosed', room());
    await go('SupportChatHistory', {room: {id: ROOM, reciver: 3}});
    await turn();
    // The room was closed while they were away, so the history has to load it anew: only one in
    // progress can be left to others.
    expect([shown('পেয়েছেন?'), screen.queryByLabelText('মেনু')]).toEqual([true, null]);
  });

  test('see what was asked and how it was liked, of anybody', async () => {
    // Dates the rooms today, so the figures don't depend on the day the test runs.
    for (const one of sandbox.state.supportRooms) one.message_at = `${isoDay(new Date())} 12:00:00`;
    await openApp('staff', 'SupportDashboard');
    await press('রিপোর্ট');
    // Counts how often a figure stands on the screen. For all supporters together fewer of them
    // are 0 than for one alone.
    const figures = (text: string) => screen.getAllByText(text).length;
    const own = figures('0');
    await press('Supporters', 'All Suppoters');
    // The queue belongs to nobody yet.
    expect([shown('24'), own > figures('0')]).toEqual([true, true]);
    await press('রিভিউ', '1 ★');
    expect(shown('কোনো রিভিউ পাওয়া যায়নি।')).toBe(true);
  });

  test('are known by the server, not by what the phone remembers', async () => {
    await openApp('customer', 'SupportDashboard');
    // A customer who gets to the dashboard's route sees no tabs, and the queue isn't asked for.
    expect([shown('পেন্ডিং'), asked('/api/pendingrooms')]).toEqual([false, []]);
    await hand('staff', 'Home');
    await enter();
    // The phone was just used by staff. After signing out, the same call for help has to lead to
    // the dialogue like any guest's.
    act(signOut);
    await settle();
    await enter();
    expect(here()).toBe('CreateToken');
  });
});
