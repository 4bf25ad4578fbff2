/*
 * Follows messages through the app and the sandbox's server: written, listed, hidden, edited, sent
 * again and opened on a phone. Steps go through the screen, and results are read both there and in
 * `sandbox.state`. Lost answers and errors are ordered just before the press that is to meet them,
 * and two tests wrap `sandbox.fetch` to fail or hold back the pushes. `newMessage` is also called
 * by itself, to compare all kinds at once.
 */
import {act} from '@testing-library/react-native';
import {go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {GoNotification, type PushData} from '../core/messages/openTapped';
import {longTime} from '../core/ui/days';
import {blank, newMessage} from './message';

// The gallery opens outside the app, so one picked PNG is answered at once, and no earlier pick is
// waiting.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///new.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// A Blob takes the place of the file on the phone, which doesn't exist here. It keeps the photo's
// type and name, which the last lines of the greeting's test rely on.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

/**
 * Looks anew at each call; the server adds new messages at the end.
 */
const newest = () => sandbox.state.messages.at(-1)!;
/**
 * Presses a label, then its option, in the order given. The kind has to come first: it decides
 * which fields are there, and changing it to anything but a notification empties the button link.
 */
const choose = async (choices: Record<string, string>) => {
  for (const [label, option] of Object.entries(choices)) await press(label, option);
};
/**
 * Does what a tap on a push does, with the data that was really sent to the phones.
 */
const tap = async (push: unknown) => {
  await act(() => GoNotification((push as {data: PushData}).data));
  await settle();
};
/**
 * How many phones each push request went to. `to` may be one address or a list, and flattening
 * makes both countable.
 */
const phones = () => sandbox.state.pushes.map(({to}) => [to].flat().length);

test('a notice with an invitation to write stands on the vendors’ board until it is hidden', async () => {
  sandbox.state.members[1].user.tVendor = 1;
  await openApp('staff', 'PushNotification');
  // With nothing filled in, both complaints show and the question never comes.
  await press('Send');
  expect([shown('Write Title..'), shown('Details or Photo select.'), shown('YES')]).toEqual([true, true, false]);
  await choose({
    Message: 'Notice Board',
    'Send to': 'Vendor Users',
    'Notice Board': 'Vendor Notice Board',
    'Button Link': 'Vendor Dashboard',
  });
  await type({'Type Title here': 'নতুন কমিশন', 'Type Message here....': 'আগামীকাল থেকে', 'Call to Action Message': 'প্রশ্ন থাকলে লিখুন'});
  await press('Send');
  expect(shown(/Are you sure want to send Notice Board to selected users\? নতুন কমিশন Vendor Users Vendor Notice Board/)).toBe(true);
  await press('YES');
  // The third board is 3 and the fifth audience is 4, since boards count from 1 and audiences from
  // 0. `others` keeps the button's caption, and `link` is the route found by it.
  expect(newest()).toMatchObject({
    flag: 3,
    type: 4,
    messageType: 'notice',
    senderid: 1003,
    link: 'KivoShopVendorDashboard',
    others: 'ভেন্ডরশীপ ড্যাশবোর্ডে যান',
  });
  // The form is emptied once the server has said yes.
  expect(screen.queryByDisplayValue('নতুন কমিশন')).toBeNull();

  await hand('associate', 'KivoShopVendorDashboard');
  expect([shown('নতুন কমিশন'), shown('প্রশ্ন থাকলে লিখুন')]).toEqual([true, true]);
  await hand('staff', 'PushNotification');
  // The options are opened a second time to see that the row in the list has changed along with
  // the server.
  await press('Vendor Notice Board History', 'নতুন কমিশন: অপশন', 'Hide Message', 'YES', 'নতুন কমিশন: অপশন');
  expect(shown('Show Message')).toBe(true);
  await press('বন্ধ');
  await go('KivoShopVendorDashboard');
  expect([newest().status, shown('প্রশ্ন থাকলে লিখুন')]).toEqual([0, false]);
});

test('what was filled in for another kind stays behind, but for a photo and the board of a live message', () => {
  const entered = {
    ...blank,
    title: 'x',
    flag: 3,
    video: 'live-1',
    othersCallMessage: 'লিখুন',
    others: 'অনলাইন শপ ভিজিট করুন',
    time: '18:30',
    day: new Date('2027-02-21T06:00:00Z'),
  };
  // Everything is filled in for every kind, so whatever is empty below was left out by
  // `newMessage`.
  const sent = [1, 2, 3, 4, 5].map(kind => {
    const {messageType, flag, link, others, othersCallMessage, time, date} = newMessage({...entered, kind}, 1003);
    // Only a special day takes the day entered; the others get the present moment.
    return [messageType, flag, link, others !== '', othersCallMessage, time, date === 'Sun, 21 Feb 2027 06:00:00 GMT'];
  });
  expect(sent).toEqual([
    ['notification', 0, 'KivoShopMainScreen', true, '', '18:30', false],
    ['notice', 3, 'KivoShopMainScreen', true, 'লিখুন', '', false],
    ['live', 3, 'live-1', false, '', '', false],
    ['birthday', 0, '', false, '', '', false],
    ['specialday', 0, '', false, '', '', true],
  ]);
});

test('a message whose answer is lost stays in the form, and its list tells that it is there', async () => {
  // An older live message on the same board, by which an outdated list can be told.
  sandbox.state.messages.push({...newest(), id: 600, flag: 1, messageType: 'live', title: 'গতকালের লাইভ'});
  await openApp('staff', 'PushNotification');
  // The list has to be loaded before the sending. Otherwise there would be no old rows that could
  // wrongly show up afterwards.
  await go('MassageHistory', {flag: 1, messageType: 'live', title: 'Kivo Live History'});
  await press('ফিরে যান');
  await choose({Message: 'Kivo Live'});
  await type({'Live Title here': 'আজকের লাইভ', 'Type Message here....': 'যোগ দিন', 'Live Embeded Link Hare': 'live-7'});
  // The message is saved but the app doesn't hear of it, and then the list fails to load once. Had
  // the old rows been kept, they would show now.
  sandbox.trouble('lost answer', 'message/save', 1);
  sandbox.trouble('no answer', 'fetchAdminMessage', 1);
  await press('Send', 'YES');
  // The list as it was before would say that it isn't.
  expect(shown('গতকালের লাইভ')).toBe(false);
  await press('আবার চেষ্টা করুন');
  expect([here(), shown('Kivo Live History'), shown('আজকের লাইভ')]).toEqual(['MassageHistory', true, true]);
  // Leaves the composer as well, so that the title found below comes from the kept form and not
  // from a page still open.
  await press('ফিরে যান', 'ফিরে যান');
  expect(here()).not.toBe('PushNotification');
  await go('PushNotification');
  expect(screen.getByLabelText('Live Title here').props.value).toBe('আজকের লাইভ');
});

test('a greeting gets another picture and stands changed in its own list', async () => {
  await openApp('staff', 'PushNotification');
  await press('Special Day History', 'শুভ নববর্ষ: অপশন', 'Edit Notificaton');
  const {id, date} = sandbox.state.messages.find(({messageType}) => messageType === 'specialday')!;
  // Looked up by id each time, as saving may put another object in the list.
  const stored = () => sandbox.state.messages.find(message => message.id === id)!;
  // Its picture alone will do.
  await type({'Type Title here': 'শুভ ঈদ', 'Type Message here....': ''});
  await press('Photo', 'গ্যালারি');
  // The photo takes the whole record along in one request, so when that fails the title must be
  // unchanged too. The page stays for another try.
  sandbox.trouble('error status', 'uploadFile', 1);
  await press('Edit & Send', 'YES');
  expect([here(), stored().title]).toEqual(['NotificationEdit', 'শুভ নববর্ষ']);
  await press('Edit & Send', 'YES');
  expect([here(), shown('Special Day History'), shown('শুভ ঈদ'), shown('শুভ নববর্ষ')]).toEqual(['MassageHistory', true, true, false]);
  expect(stored()).toMatchObject({title: 'শুভ ঈদ', description: '', flag: 0, link: '', uploadFile: expect.stringMatching(/^\d+\.jpg$/)});
  // The date goes out as UTC text, which has no milliseconds: a time ending in .750 comes back as
  // .000 of the same second.
  expect(Date.parse(stored().date!)).toBe(Math.floor(Date.parse(date!) / 1000) * 1000);
  expect(sandbox.state.files[`inbox/${stored().uploadFile}`].type).toBe('image/png');
});

test('a message sent again to 250 phones says how many it reached; whoever taps it reads it whole, follows its button and is counted', async () => {
  const message = sandbox.state.messages.find(({type}) => type === 32)!;
  // The last word shows whether the long text was cut off anywhere.
  const text = `${'বাংলা লেখা '.repeat(200)}শেষ`;
  // Views that are null must count as 0 in the options.
  Object.assign(message, {description: text, link: 'IncomeSummaryComponent2', others: 'আয় দেখুন', views: null, dateF: null});
  await openApp('staff', 'PushNotification');
  await press('Notification History', `${message.title}: অপশন`);
  expect(shown(`View Message 0/${message.sendcount}`)).toBe(true);
  await press('Resend Message');
  const send = sandbox.fetch;
  // 250 phones make batches of 100, 100 and 50. Once two have arrived the third gets a network
  // error, so 200 are reached.
  sandbox.fetch = async request => (request.url.includes('push/send') && phones().length === 2 ? Response.error() : send(request));
  await press('YES');
  // The pushes run on after the question has closed, so they need time of their own.
  await settle(50);
  expect([phones(), shown(/^250টি ফোনের মধ্যে 200টিতে/), message.sendcount]).toEqual([[100, 100], true, 250]);

  await hand('customer', 'Home');
  await tap(sandbox.state.pushes[0]);
  // Opening it from the push counts as one view, which the staff see below as 1/250.
  expect([here(), shown(text), shown(longTime(message.date)), message.views]).toEqual(['Notification', true, true, 1]);
  await press('আয় দেখুন');
  expect(here()).toMatch(/IncomeSummary/);
  await hand('staff', 'MassageHistory', {flag: 0, messageType: 'notification', title: 'Notification History'} as never);
  await press(`${message.title}: অপশন`);
  expect(shown('View Message 1/250')).toBe(true);
});

test('while a message goes out others can be dealt with, but none goes out beside it', async () => {
  await openApp('staff', 'MassageHistory', {flag: 0, messageType: 'notification', title: 'Notification History'});
  const send = sandbox.fetch;
  // The promise hands out its resolver at once, so `answer` can later let the held pushes go.
  let answer = () => {};
  const answered = new Promise<void>(resolve => (answer = resolve));
  sandbox.fetch = async request => {
    if (request.url.includes('push/send')) await answered;
    return send(request);
  };
  await press('কিভোতে যোগ দিন: অপশন', 'Resend Message');
  expect(shown(/কিভোতে যোগ দিন UnRegistered User /)).toBe(true);
  // Nobody has got it while the app doesn't know their phones.
  sandbox.trouble('lost answer', 'message/resend', 1);
  // The answer that names the phones was lost, so nothing can have been pushed, and the question
  // stays open. The next YES tries again and starts the run that is held back.
  await press('YES');
  expect(shown(/কোনো ফোনে পাঠানো যায়নি/)).toBe(true);
  await press('YES', 'নতুন ড্রাইভ প্যাক এসেছে: অপশন', 'Resend Message', 'YES');
  // The second message is turned away while the first is still under way.
  expect(shown(/আগের ম্যাসেজটি এখনো পাঠানো হচ্ছে/)).toBe(true);
  answer();
  await settle(50);
  // Only the first message's three batches went out, and the progress is gone when they are done.
  expect([phones(), shown(/Total Notification/)]).toEqual([[100, 100, 50], false]);
});

test('developers reach every phone once they have confirmed how many that are', async () => {
  await openApp('staff', 'DetailsScreen');
  await press('Send');
  // The number is told before anything is sent.
  expect([shown(/all 3 phones/), phones()]).toEqual([true, []]);
  await press('YES');
  expect([phones(), shown('Total Notification: 3')]).toEqual([[3], true]);
});
