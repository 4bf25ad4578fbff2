/*
 * Drives the app against a sandbox server and checks the travel screens: a ticket from request to
 * completion, the rules of its form, what guests entered before signing in, and the agents' work.
 * The tests press what is on the screen by its words, then compare what was posted with what is
 * shown. Where a test writes to sandbox.state itself, it plays a change made elsewhere, which the
 * app has to discover by asking again.
 */
import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {act, fireEvent} from '@testing-library/react-native';
import {asked, beMember, go, here, openApp, press, sandbox, screen, settle, shown, type, type Role} from '../../test/app';
import {signOut} from '../core/member/session';
import {openNotification} from '../core/messages/openTapped';

/**
 * Stands once for each field that is missing, so the tests count it to learn how many gaps the
 * form sees.
 */
const NEEDED = 'সকল তথ্য প্রয়োজন';
const PASSED = 'আজকের আগের তারিখ দেওয়া যাবে না';

/**
 * Taking next year keeps the February days chosen below in the future on whatever day the tests
 * run.
 */
const year = new Date().getFullYear() + 1;
/** Chooses a day of February, next year's if no other is named. */
async function pick(field: string, day: number, of = year) {
  await press(field);
  // The picker is a mock, so no calendar appears. Its last call holds the onChange that a real
  // choice would have reached.
  const [{onChange}] = (DateTimePickerAndroid.open as jest.Mock).mock.lastCall!;
  // Months count from 0, so 1 is February: pick(field, 10) chooses 10 February of next year.
  await act(async () => onChange({type: 'set'}, new Date(of, 1, day)));
}
/**
 * Changes the member while the app goes on running, so that a test can look for what the one
 * before has entered.
 */
const turnTo = async (role: Exclude<Role, 'guest'>) => {
  await act(async () => beMember(role));
  await settle();
};
/** What was posted, with its keys in their order. */
const posts = () => asked('POST airticket').map(({body}) => body);
/**
 * Read afresh at each call, because tests put a new array in the state; a reference kept from
 * earlier would still show the old one.
 */
const requests = () => sandbox.state.travelRequests;
/** Leaves those of one kind and status that the customer has sent, each once. */
const keep = (kind: string, ...statuses: number[]) =>
  (sandbox.state.travelRequests = statuses.map(status =>
    requests().find(request => request.kind === kind && request.uid === 1001 && request.status === status)!,
  ));

/**
 * Fills in just the two fields that start out empty. The airports, the class and the one-way trip
 * have values from the beginning, as the first post below shows.
 */
async function fillFlight() {
  await pick('ভ্রমণ এর তারিখ', 10);
  await press('ভ্রমণকারীর সংখ্যা', '2 জন');
}
async function fillTicket() {
  // The price is typed in Bengali digits, and the first test expects it to go out as 4800.
  await type({'ভ্রমণকারীর নাম': 'Nadia', এয়ারলাইন্স: 'Demo Airways', 'টিকেটের মূল্য': '৪৮০০', সময়: '09:40', Note: 'Come early'});
  await pick('তারিখ', 11);
}

test('a member asks for a ticket, an agent answers and completes it, and the history shows each step', async () => {
  // Starting from an empty list gives the new request the id 1, which the agent's posts below rely
  // on.
  sandbox.state.travelRequests = [];
  await openApp('customer', 'AirTicketScreen');
  await fillFlight();
  await press('সাবমিট করুন', 'আবেদন করুন');
  // Compared as JSON text because toEqual would overlook the order of the keys. The uid comes
  // last, since submit adds it after the record.
  expect(JSON.stringify(posts())).toBe(
    JSON.stringify([
      {
        from: 'DAC (Hazrat Shahjalal International Airport)',
        to: 'CGP (Shah Amanat International Airport)',
        travellercount: 2,
        triptype: 'One Way',
        tripclass: 'ইকোনোমি',
        date: `${year}-02-10T06:00:00.000Z`,
        return: 'Select',
        uid: 1001,
      },
    ]),
  );
  await press('OK', 'আপনার রিকোয়েস্ট সমূহ দেখুন');
  expect([here(), shown('পেন্ডিং')]).toEqual(['AirHistory', true]);

  await turnTo('staff');
  await go('AirticketAgentScreen');
  // The 1 behind the tab's name is the single request still pending.
  expect(screen.getByRole('tab', {name: /এয়ার টিকেট/})).toHaveTextContent('এয়ার টিকেট1');
  await press('বিস্তারিত');
  await fillTicket();
  await press('গ্রহণ করুন');
  expect(screen.getByRole('tab', {name: /এয়ার টিকেট/})).toHaveTextContent('এয়ার টিকেট');
  // The same details button now leads to the second step, as openRequest goes by the status: a
  // pending request asks for the ticket, an accepted one for its scope.
  await press('OK', 'বিস্তারিত', 'ডোমেস্টিক', 'সম্পন্ন করুন');
  expect(shown('সম্পন্ন')).toBe(true);
  // slice(1) passes over the customer's own post. The two that remain are the agent's, hence the
  // other uid.
  expect(JSON.stringify(posts().slice(1))).toBe(
    JSON.stringify([
      {
        passengername: 'Nadia',
        classtype: 'ইকোনমি',
        ticketprice: '4800',
        airlinesname: 'Demo Airways',
        date: `${year}-02-11T06:00:00.000Z`,
        cashback: '',
        time: '09:40',
        note: 'Come early',
        id: 1,
        uid: 1003,
      },
      {completerequest: 1, id: 1, ttype: 'domestic', uid: 1003},
    ]),
  );

  await turnTo('customer');
  await go('AirHistory');
  // The history gives the day of the ticket, the 11th, and no longer the 10th that the customer
  // asked for.
  expect(shown(`${year}-02-11 09:40`)).toBe(true);
  await press('সম্পন্ন');
  for (const text of ['Demo Airways', '4800', `${year}-02-11`, '09:40', 'Come early']) expect(screen.getByText(text)).toBeTruthy();
  await press('বন্ধ');

  // Nobody has a ticket for it, so its date is another one.
  Object.assign(requests()[0], {status: 2, answer: {}});
  // Going away and coming back lets the history pick up the state that was changed behind its
  // back.
  await go('Home');
  await go('AirHistory');
  await press('বাতিল');
  expect([shown('টিকেটের বিবরণ'), shown('টিকেটের তারিখ')]).toEqual([true, false]);
  await press('বন্ধ');
  sandbox.state.travelRequests = [];
  await go('Home');
  await go('AirHistory');
  expect(shown('কোনো রেকর্ড নেই')).toBe(true);
});

describe('the form for a ticket', () => {
  test('goes out only whole, and tells of a way back only for a round trip', async () => {
    await openApp('customer', 'AirTicketScreen');
    await press('সাবমিট করুন');
    expect(screen.getAllByText(NEEDED)).toHaveLength(2);
    await fillFlight();
    // A form may stand for days before it's sent.
    await pick('ভ্রমণ এর তারিখ', 10, year - 2);
    await press('সাবমিট করুন');
    expect([shown(PASSED), shown('আবেদন করুন')]).toEqual([true, false]);
    await pick('ভ্রমণ এর তারিখ', 10);
    // Each of these choices opens a new gap: a round trip needs a day of return, and another
    // airport needs its name. That makes the two counted below.
    await press('রাউন্ড ট্রিপ', 'কোন এয়ারপোর্ট থেকে', 'অন্য এয়ারপোর্ট', 'সাবমিট করুন');
    expect(screen.getAllByText(NEEDED)).toHaveLength(2);
    await type({'এয়ারপোর্টের নাম': 'Barishal'});
    // The 9th lies before the departure on the 10th, so the form must hold it back; the 20th goes
    // through.
    await pick('ফেরত আসার তারিখ', 9);
    await press('সাবমিট করুন');
    expect([shown(/আগে হতে পারে না/), shown('আবেদন করুন')]).toEqual([true, false]);
    await pick('ফেরত আসার তারিখ', 20);
    await press('সাবমিট করুন', 'আবেদন করুন', 'OK');
    // After a successful post the day and the number have to be entered again. The typed airport
    // is still there, while the trip is back to one way without a return.
    await fillFlight();
    await press('সাবমিট করুন', 'আবেদন করুন');
    expect(posts()).toMatchObject([
      {from: 'Barishal', triptype: 'Round Trip', return: `${year}-02-20T06:00:00.000Z`},
      {from: 'Barishal', triptype: 'One Way', tripclass: 'ইকোনোমি', return: 'Select'},
    ]);
  });

  test('stays filled in while nobody knows whether it has arrived', async () => {
    await openApp('customer', 'AirTicketScreen');
    await fillFlight();
    // The post arrives but its answer doesn't. The form must keep its values, and the count of 1
    // shows that nothing was sent again by itself.
    sandbox.trouble('lost answer', 'airticket?random', 1);
    await press('সাবমিট করুন', 'আবেদন করুন');
    expect([shown(/হয়েও থাকতে পারে/), shown('2 জন'), posts().length]).toEqual([true, true, 1]);
  });
});

test('a guest reads and fills in, signs in when it is to go out, and finds all of it again', async () => {
  // Gives this message a title to look for: the guest must not see it, the customer must, and has
  // to close it before going on.
  Object.assign(
    sandbox.state.messages.find(({flag}) => flag === 5)!,
    {title: 'Cheap flights'},
  );
  await openApp('guest', 'AirTicketScreen');
  expect(shown('Cheap flights')).toBe(false);
  await press('লাগেজের নিয়ম');
  expect([here(), shown(/১০০ মিলিলিটারের/)]).toEqual(['BlogPostScreen', true]);
  await go('AirTicketScreen');
  await fillFlight();
  // A guest gets as far as the question. submit then has nothing to send with, so a yes leads to
  // the sign-in.
  await press('সাবমিট করুন', 'আবেদন করুন');
  expect(here()).toBe('SignInScreen');
  await go('AirTicketScreen');
  await press('ওমরাহ', 'কোন কোন টিকা নিতে হয়?');
  expect(shown(/মেনিনজাইটিসের/)).toBe(true);
  await go('AirTicketScreen');
  await press('ওমরাহ', 'মূল্য জিজ্ঞাসা করুন');
  await type({'গ্রাহকের নাম': 'Rahima', 'গ্রাহকের ঠিকানা': 'Sylhet'});
  // Closing the question and opening it again must not lose the name and address, which the
  // customer sends further down without typing them.
  await press('বন্ধ', 'মূল্য জিজ্ঞাসা করুন', 'আবেদন করুন');
  expect([here(), posts()]).toEqual(['SignInScreen', []]);

  await turnTo('customer');
  await go('AirTicketScreen');
  expect(shown('Cheap flights')).toBe(true);
  await press('বন্ধ');
  expect(shown('2 জন')).toBe(true);
  await press('ওমরাহ', 'মূল্য জিজ্ঞাসা করুন', 'আবেদন করুন');
  expect(JSON.stringify(posts())).toBe(JSON.stringify([{omrahname: 'Rahima', omrahaddress: 'Sylhet', uid: 1001}]));

  await turnTo('associate');
  await go('AirTicketScreen');
  // The guest's entries went over to the customer at sign-in, so the next member finds none of
  // them.
  expect(shown('2 জন')).toBe(false);
  await press('ওমরাহ', 'মূল্য জিজ্ঞাসা করুন');
  expect(screen.getByLabelText('গ্রাহকের নাম').props.value).toBe('');

  // What a guest enters is newer than what the member has left there.
  await act(async () => signOut());
  await go('AirTicketScreen');
  await press('ভ্রমণকারীর সংখ্যা', '3 জন');
  await turnTo('customer');
  await go('AirTicketScreen');
  // The customer's own draft said 2 and the guest's says 3: the guest's wins and replaces the
  // older one.
  expect(shown('3 জন')).toBe(true);
});

test('one can apply for a package that cannot be shown, and look for it again', async () => {
  sandbox.trouble('no answer', 'getPackages');
  await openApp('customer', 'AirTicketScreen');
  await press('হজ');
  expect(shown(/package title/)).toBe(false);
  // Name and address may stay empty here, unlike the fields of a flight, and a missing list of
  // packages doesn't stand in the way.
  await press('মূল্য জিজ্ঞাসা করুন', 'আবেদন করুন', 'OK');
  expect(posts()).toEqual([{hajjname: '', hajjaddress: '', uid: 1001}]);
  sandbox.calm();
  await press('আবার চেষ্টা করুন', 'ভি আই পি');
  expect(shown('হজ ভি আই পি প্যাকেজ')).toBe(true);
});

test('a notification opens texts of the platform, and none of its own', async () => {
  await openApp('customer');
  // Plays a tap on a notification. The cast lets a test pass data of whatever shape it likes.
  const open = async (data: object) => {
    await act(async () => openNotification({url: 'TipsScreen', data} as never));
    await settle();
  };
  await open({title: 'Send your PIN', text: 'to 01700000000'});
  expect([here(), shown(/PIN/), shown('লেখাটি আর নেই।')]).toEqual(['TipsScreen', false, true]);
  // Both have to equal a tip of the sandbox's to the letter, or the page would say that the text
  // is gone.
  const {title, text} = {title: 'কোন কোন টিকা নিতে হয়?', text: 'মেনিনজাইটিসের টিকা বাধ্যতামূলক। যাত্রার অন্তত ১০ দিন আগে টিকা নিন।'};
  await open({title, text});
  expect(shown(text)).toBe(true);
});

describe('an agent', () => {
  test('hears that another one was faster, and sees what has become of the request', async () => {
    const [request] = keep('flight', 0);
    await openApp('staff', 'AirticketAgentScreen');
    await press('বিস্তারিত');
    await fillTicket();
    // Another agent accepts while this one's form is open. request is the very object in the
    // sandbox's list, so the server already sees the new status when the post arrives.
    Object.assign(request, {status: 1, agent: 1002});
    await press('গ্রহণ করুন');
    expect(shown(/এটি এখন আর করা যাবে না/)).toBe(true);
    await press('বন্ধ');
    expect(shown('গৃহীত')).toBe(true);
    await press('বিস্তারিত');
    expect(shown('Demo Associate')).toBe(true);
  });

  test('sees whether an answer has arrived that nobody has confirmed', async () => {
    keep('flight', 1);
    await openApp('staff', 'AirticketAgentScreen');
    await press('বিস্তারিত');
    sandbox.trouble('lost answer', 'airticket?random', 1);
    await press('সম্পন্ন করুন');
    // The doubt and the new status show together: the step was never confirmed, yet the list
    // already has what the server made of it.
    expect([shown(/হয়েও থাকতে পারে/), shown('সম্পন্ন'), shown('গৃহীত')]).toEqual([true, true, false]);
  });

  test('finds what was typed at its own request, and nowhere else', async () => {
    const [request] = keep('flight', 0);
    // Two requests alike in all but their id. Only the id in the form name that openRequest builds
    // keeps their drafts apart.
    sandbox.state.travelRequests = [2001, 2000].map(id => ({...request, id}));
    await openApp('staff', 'AirticketAgentScreen');
    const open = async (place: number) => {
      // Both rows carry the same words, so the button is chosen by its place in the list.
      fireEvent.press(screen.getAllByText('বিস্তারিত')[place]);
      await settle();
    };
    await open(0);
    await type({এয়ারলাইন্স: 'Demo Airways'});
    await press('গ্রহণ করুন');
    // Of the six values that fillTicket enters, only the airline is there: five are missing, and
    // nothing goes out.
    expect([screen.getAllByText(NEEDED).length, posts()]).toEqual([5, []]);
    await press('বন্ধ');
    const airlines = () => screen.getByLabelText('এয়ারলাইন্স').props.value;
    await open(1);
    expect(airlines()).toBe('');
    await press('বন্ধ');
    await open(0);
    expect(airlines()).toBe('Demo Airways');
  });

  test('gives pilgrims a package, or ends their request once asked', async () => {
    const [hajj] = keep('hajj', 0);
    // A copy of the Hajj request under the next id. The object itself goes into the list, so its
    // status can be read from here afterwards.
    const omrah = {...hajj, id: hajj.id + 1, kind: 'omrah' as const};
    requests().push(omrah);
    await openApp('staff', 'AirticketAgentScreen');
    // The anchors keep the pattern from matching longer texts that contain the same word.
    await press(/^হজ$/, 'বিস্তারিত');
    await type({'যাত্রীর নাম': 'Nadia', 'প্যাকেজের মূল্য': '150000'});
    await pick('যাত্রার সম্ভাব্য তারিখ', 20);
    await press('গ্রহণ করুন', 'OK');
    expect(shown(`${year}-02-20`)).toBe(true);
    await press('বিস্তারিত', 'সম্পন্ন করুন', 'OK', /^ওমরাহ$/, 'বাতিল করুন', 'না');
    // A no must leave the request pending; only the second try, with a yes, cancels it.
    expect(omrah.status).toBe(0);
    await press('বাতিল করুন', 'হ্যাঁ');
    expect([hajj.status, omrah.status]).toEqual([3, 2]);
    // The Hajj request is accepted and completed with omrah keys too, and omrahcacel goes out
    // spelt just like that. No scope was chosen, so ttype falls back to international.
    expect(JSON.stringify(posts())).toBe(
      JSON.stringify([
        {
          hpassengername: 'Nadia',
          hclasstype: 'Economy',
          hticketprice: '150000',
          hdate: `${year}-02-20T06:00:00.000Z`,
          cashback: '',
          hnote: '',
          omrahreceive: 1,
          id: hajj.id,
          uid: 1003,
        },
        {omrahcomplete: 1, id: hajj.id, ttype: 'international', uid: 1003},
        {omrahcacel: 1, id: omrah.id, uid: 1003},
      ]),
    );

    // Nobody had accepted it: what the member has entered is all there is to tell.
    await turnTo('customer');
    await go('OmrahHistory');
    await press('বাতিল');
    expect(shown(String(omrah.asked.address))).toBe(true);
  });

  test('is one whom the server lets in', async () => {
    await openApp('associate', 'AirticketAgentScreen');
    // The page turns an associate away before it asks for anything, so no request for the list
    // went out.
    expect([shown('এই পেজটি দেখার অনুমতি আপনার নেই।'), asked('getAirticketRequest')]).toEqual([true, []]);
  });
});
