/*
 * Keeps flight, hajj and omrah requests together in `state.travelRequests` and answers the calls
 * that add, list and change them. A POST is told apart by the keys in its body: `posted` picks the
 * handler, which ends in `add` for a member's new request or in `step` for an agent's move.
 * `steps` lays down the order of those moves, from pending to accepted or cancelled, and from
 * accepted to completed. The lists filter the same array by kind and flatten each request with
 * `rowOf`. New requests go to the end of the array, and the newest-first lists rest on that order.
 */
import {isoDay} from '../src/core/ui/days';
import {done, memberOf, refused, withToken, type Answers, type Ask} from './answers';
import {hoursAgo, memberById, nextId, pageOf, stamp, takeStep, told, type Step} from './records';
import type {State} from './state';

/**
 * Hajj and omrah share their steps and the shape of their answers, so the code mostly asks just
 * whether a request is a flight.
 */
type Kind = 'flight' | 'hajj' | 'omrah';

/** Steps of pilgrims' requests name nothing but the id, so all kinds share one sequence of them. */
type TravelRequest = {
  id: number;
  kind: Kind;
  uid: number;
  /**
   * One of the four numbers below, PENDING to COMPLETED.
   */
  status: number;
  at: string;
  /** What the member has entered, and when they want to go. */
  asked: Record<string, unknown>;
  /**
   * A departure day, or departure and return joined by a dash. It stays empty for a hajj or omrah
   * that comes in through `add`.
   */
  days: string;
  /** What the agent has. */
  answer: Record<string, unknown>;
  /**
   * The uid of the agent who last moved the request; absent while it is pending.
   */
  agent?: number;
};

/**
 * The numbers matter beyond their order: the odd ones, ACCEPTED and COMPLETED, are those with an
 * agent's answer, and `seedTravel` tests `status % 2` for that.
 */
const [PENDING, ACCEPTED, CANCELLED, COMPLETED] = [0, 1, 2, 3];
const members = [1001, 1002, 1003];
const names = ['Abdul Karim', 'Rahima Begum', 'Jahanara Akter', 'Nurul Islam', 'Salma Khatun'];
const districts = ['Dhaka', 'Sylhet', 'Rajshahi', 'Khulna'];

/**
 * The first city is where each seeded flight starts. The destination is picked from the other
 * five, so the two never coincide.
 */
const cities = [
  {id: 1, name: 'Dhaka', airport: 'DAC (Hazrat Shahjalal International Airport)'},
  {id: 2, name: 'Chittagong', airport: 'CGP (Shah Amanat International Airport)'},
  {id: 3, name: "Cox's Bazar", airport: "CXB (Cox's Bazar Airport)"},
  {id: 4, name: 'Sylhet', airport: 'ZYL (Osmani International Airport)'},
  {id: 5, name: 'Jeddah', airport: 'JED (King Abdulaziz International Airport)'},
  {id: 6, name: 'Kuala Lumpur', airport: 'KUL (Kuala Lumpur International Airport)'},
];

// prettier-ignore
const posts = [
  {
    image: 'coxbazar.jpg', title: 'কক্সবাজার ভ্রমণের প্রস্তুতি', date: '2026-11-12', time: '10:30',
    text: 'শীতের মৌসুমে কক্সবাজারের টিকেটের চাহিদা বেশি থাকে। অন্তত দুই সপ্তাহ আগে টিকেট বুক করুন।\n\nসকালের ফ্লাইটে ভাড়া সাধারণত কম হয়, আর সাথে সাত কেজি পর্যন্ত হাতব্যাগ নেওয়া যায়।',
  },
  {
    image: 'visa.jpg', title: 'মালয়েশিয়া যেতে যা যা লাগে', date: '2026-10-03', time: '16:45',
    text: 'পাসপোর্টের মেয়াদ অন্তত ছয় মাস থাকতে হবে। ফেরার টিকেট এবং হোটেলের বুকিং সাথে রাখুন।',
  },
  {image: 'baggage.jpg', title: 'লাগেজের নিয়ম', date: '2026-09-21', time: '09:15', text: 'তরল পদার্থ হাতব্যাগে ১০০ মিলিলিটারের বেশি নেওয়া যায় না।'},
];

const tips = [
  {
    title: 'ওমরাহ করতে কত দিন লাগে?',
    text: 'ওমরাহর মূল কাজগুলো একদিনেই শেষ করা যায়। মক্কা ও মদিনা মিলিয়ে সাধারণত ১০ থেকে ১৪ দিনের প্যাকেজ নেওয়া হয়।',
  },
  {title: 'হজের নিবন্ধন কখন করতে হয়?', text: 'প্রাক-নিবন্ধন সারা বছর চলে। চূড়ান্ত নিবন্ধনের সময় সরকার ঘোষণা করে।'},
  {title: 'কোন কোন টিকা নিতে হয়?', text: 'মেনিনজাইটিসের টিকা বাধ্যতামূলক। যাত্রার অন্তত ১০ দিন আগে টিকা নিন।'},
];

/**
 * The ids restart at 1 with each call, so an omrah and a hajj package can share an id and are told
 * apart by the list they stand in.
 */
const packages = (name: string, days: number) =>
  [
    ['ইকোনমি', 'হোটেল হারাম শরিফ থেকে ১২০০ মিটার দূরে, চারজনের রুম।'],
    ['বিজনেস', 'হোটেল হারাম শরিফ থেকে ৬০০ মিটার দূরে, তিনজনের রুম।'],
    ['ভি আই পি', 'হোটেল হারাম শরিফের পাশে, দুইজনের রুম।'],
  ].map(([level, text], place) => ({
    id: place + 1,
    title: `${name} ${level} প্যাকেজ`,
    text: `${days} দিন। ${text} ভিসা, টিকেট এবং তিন বেলার খাবার সহ।`,
  }));

const asked: Record<Kind, (place: number) => TravelRequest['asked']> = {
  // With place 4 the destination is index 1 + 4 = 5, Kuala Lumpur, and place 5 wraps round to
  // index 1, Chittagong.
  flight: place => ({
    fromcity: cities[0].airport,
    tocity: cities[1 + (place % 5)].airport,
    triptype: ['One Way', 'Round Trip', 'Multi City'][place % 3],
    classtype: place % 4 ? 'ইকোনোমি' : 'বিজনেস',
    traveller: 1 + (place % 4),
  }),
  hajj: place => ({name: names[place % 5], address: `House ${place + 1}, ${districts[place % 4]}`}),
  omrah: place => ({name: names[(place + 2) % 5], address: `Road ${place + 1}, ${districts[(place + 1) % 4]}`}),
};

/**
 * Sample answers with the same fields that accepting writes: a flight has an airline and a journey
 * time, a pilgrimage has `journeydate` equal to `date`. At place 2 a flight costs 4800 + 700, so
 * '5500', and a hajj 145000 + 10000, so '155000'.
 */
const answered = (kind: Kind, place: number) => ({
  passengername: names[place % 5],
  ticketprice: String(kind === 'flight' ? 4800 + 350 * place : 145_000 + 5000 * place),
  cashback: place % 2 ? '200' : '',
  note: 'যাত্রার তিন ঘণ্টা আগে এয়ারপোর্টে থাকুন।',
  ...(kind === 'flight'
    ? {airlinesname: 'Demo Airways', date: '2027-02-10', journeytime: '09:40', classtype: 'ইকোনমি'}
    : {date: '2027-03-05', journeydate: '2027-03-05', classtype: 'Economy'}),
});

/** Each member's requests of each kind in every status, and more than a page that wait. */
export function seedTravel() {
  // For each kind the first member gets 3 + 12 requests and the other two get 3 + 1, which makes
  // 23 a kind and 69 in all. A pending status is 0, and spreading `0 && {...}` adds nothing, so
  // those rows carry no agent.
  const rows = (['omrah', 'hajj', 'flight'] as const).flatMap(kind =>
    members.flatMap((uid, member) =>
      [COMPLETED, CANCELLED, ACCEPTED, ...Array<number>(member ? 1 : 12).fill(PENDING)].map((status, place) => ({
        kind,
        uid,
        status,
        asked: asked[kind](place),
        days: '2027-02-10',
        answer: status % 2 ? answered(kind, place) : {},
        ...(status && {agent: 1003}),
      })),
    ),
  );
  // Ids and times rise together: the first of the 69 rows gets id 1 and is 138 hours old, the last
  // gets id 69 and is 2 hours old.
  return {travelRequests: rows.map((row, place): TravelRequest => ({...row, id: place + 1, at: hoursAgo(2 * (rows.length - place))}))};
}

/**
 * An unknown uid ends as `Number(undefined)`, which is NaN and not 1, so it counts as no agent
 * instead of throwing.
 */
const isAgent = (state: State, uid: unknown) => Number((state.business.agents[Number(uid)] as {status?: number} | undefined)?.status) === 1;

/**
 * The member who asked must exist, as their name and number are read without a check; an agent who
 * can't be found just leaves `acceptedby` undefined.
 */
function rowOf(state: State, {id, uid, status, at, asked, days, answer, agent}: TravelRequest) {
  const {userName, number} = memberById(state, uid)!.user;
  const {date, time} = stamp(at);
  const acceptedby = agent && memberById(state, agent)?.user.userName;
  // The order of the spreads decides: the agent's `classtype` replaces the one the member asked
  // for, and the answer's `date` replaces the day of the request. `dates` is built beforehand and
  // still shows the day of the request.
  return {id, status, username: userName, number, date, dates: `যাত্রা ${days}, রিকুয়েস্ট ${date}`, time, acceptedby, ...asked, ...answer};
}

/** Where there are none the answer has no list. */
const listed = (state: State, requests: TravelRequest[]) =>
  done(requests.length ? {data: requests.map(request => rowOf(state, request))} : {});

/** A page of everybody's requests, newest first. */
const all =
  (kind: Kind, key: string): Answers[string] =>
  ({state, query}) =>
    listed(
      state,
      pageOf(
        state.travelRequests.filter(request => request.kind === kind),
        query[key],
      ),
    );

/**
 * Here the query's value is the member's uid, not a page key, so the whole list comes at once.
 * Reversing puts the newest first because `add` appends.
 */
const own =
  (kind: Kind, key: string): Answers[string] =>
  ({state, query}) =>
    listed(state, state.travelRequests.filter(request => request.kind === kind && request.uid === Number(query[key])).toReversed());

/**
 * 'Select' stands for a day that was not picked. It becomes an empty string, which callers can
 * test as false.
 */
const day = (sent: unknown) => (sent === 'Select' ? '' : isoDay(String(sent)));

/**
 * Checks nothing itself: the caller has to validate `entered` and make sure that a member is
 * asking. The empty `answer` lets `rowOf` spread it before an agent has replied.
 */
function add({state, body}: Ask, kind: Kind, entered: TravelRequest['asked'], days = '') {
  const id = nextId(state.travelRequests);
  state.travelRequests.push({
    id,
    kind,
    uid: Number(body.uid),
    status: PENDING,
    at: new Date().toISOString(),
    asked: entered,
    days,
    answer: {},
  });
  return done({message: 'আপনার রিকুয়েস্ট গ্রহণ করা হয়েছে', message2: 'আমাদের এজেন্ট শীঘ্রই মূল্য জানাবেন।'});
}

type Given = Record<string, any>;
/**
 * Accepting replaces the whole answer while completing only adds `ttype` to it, so what the agent
 * entered on accepting survives completion.
 */
const steps: Record<'accept' | 'cancel' | 'complete', Step<TravelRequest>> = {
  accept: {from: PENDING, to: ACCEPTED, also: (_, request, {answer}) => void (request.answer = answer)},
  cancel: {from: PENDING, to: CANCELLED},
  complete: {from: ACCEPTED, to: COMPLETED, also: (_, request, {ttype}) => void (request.answer.ttype = ttype)},
};

/**
 * Moves one request on behalf of an agent. `flight` must match the request's kind, so a flight's
 * step can't reach a pilgrimage with the id it was given, while hajj and omrah go through the same
 * steps.
 */
function step({state, body}: Ask, name: keyof typeof steps, flight: boolean, given: Given = {}) {
  const request = state.travelRequests.find(({id, kind}) => id === Number(body.id) && (kind === 'flight') === flight);
  if (!isAgent(state, body.uid)) return refused('আপনি ট্রাভেল এজেন্ট নন');
  const outcome = takeStep(state, request, steps[name], {...given, ttype: body.ttype});
  // A text is the reason for a refusal, and then the agent on record stays as it was.
  if (typeof outcome !== 'string') outcome.agent = Number(body.uid);
  return told(outcome, {message: 'রিকুয়েস্টটি আপডেট হয়েছে'});
}

/** No record names what is asked for: the first of these keys that it has does. */
const posted: Record<string, (ask: Ask) => unknown> = {
  // Needs a departure day and all five fields, and the return day is optional. Departure
  // 2027-02-10 with return 2027-02-20 is kept as '2027-02-10 – 2027-02-20', without a return as
  // the first day alone. `return` is a reserved word, hence `back`.
  travellercount(ask) {
    const {from, to, travellercount, triptype, tripclass, date, return: back} = ask.body;
    const entered = {fromcity: from, tocity: to, triptype, classtype: tripclass, traveller: travellercount};
    return day(date) && Object.values(entered).every(Boolean)
      ? add(ask, 'flight', entered, [day(date), day(back)].filter(Boolean).join(' – '))
      : refused('সকল তথ্য প্রয়োজন');
  },
  omrahname: ask => add(ask, 'omrah', {name: ask.body.omrahname, address: ask.body.omrahaddress}),
  hajjname: ask => add(ask, 'hajj', {name: ask.body.hajjname, address: ask.body.hajjaddress}),
  airlinesname(ask) {
    const {passengername, classtype, ticketprice, airlinesname, date, cashback, time, note} = ask.body;
    return step(ask, 'accept', true, {
      answer: {passengername, classtype, ticketprice, airlinesname, date: day(date), cashback, journeytime: time, note},
    });
  },
  cancelrequest: ask => step(ask, 'cancel', true),
  completerequest: ask => step(ask, 'complete', true),
  // Serves hajj and omrah alike. The form has one day, which is stored as both `date` and
  // `journeydate`.
  omrahreceive(ask) {
    const {hpassengername, hclasstype, hticketprice, hdate, cashback, hnote} = ask.body;
    const date = day(hdate);
    return step(ask, 'accept', false, {
      answer: {
        passengername: hpassengername,
        classtype: hclasstype,
        ticketprice: hticketprice,
        date,
        journeydate: date,
        cashback,
        note: hnote,
      },
    });
  },
  omrahcacel: ask => step(ask, 'cancel', false),
  omrahcomplete: ask => step(ask, 'complete', false),
};

/** Members who ask for tickets and pilgrimages, and the agents who answer them. */
export const travel: Answers = {
  'badges travel'(ask) {
    // Others get an empty record, so no counts are shown to them. For agents only pending requests
    // count: right after seeding that is 12 + 1 + 1 = 14 of each kind and 42 in total.
    if (!isAgent(ask.state, ask.query.uid)) return {};
    const waiting = (kind: Kind) => ask.state.travelRequests.filter(request => request.kind === kind && request.status === PENDING).length;
    const [airticketcount, hajjcount, omrahcount] = [waiting('flight'), waiting('hajj'), waiting('omrah')];
    return {airticketcount, hajjcount, omrahcount, airticketagenttotal: airticketcount + hajjcount + omrahcount};
  },
  'GET airticket?getCities&getPosts&getTips&getPackages': () =>
    done({cities, posts, tips, packages: [{omrah: packages('ওমরাহ', 14)}, {hajj: packages('হজ', 40)}]}),
  'GET airticket?getAirticketAccess': withToken(({state}, {user}) => ({access: isAgent(state, user.id) ? 1 : 0})),
  'GET airticket?getAirticketRequest': all('flight', 'getAirticketRequest'),
  'GET airticket?getHajjRequest': all('hajj', 'getHajjRequest'),
  'GET airticket?getOmrahRequest': all('omrah', 'getOmrahRequest'),
  'GET airticket?getAirticketRequestUser': own('flight', 'getAirticketRequestUser'),
  'GET airticket?getHajjRequestUser': own('hajj', 'getHajjRequestUser'),
  'GET airticket?getOmrahRequestUser': own('omrah', 'getOmrahRequestUser'),
  'POST airticket'(ask) {
    // Handlers are tried in the order they are written in `posted`, so a body with several of the
    // keys goes to the earliest. The `?? []` lets the destructuring work when no key matches, and
    // `answer` is then undefined.
    const [, answer] = Object.entries(posted).find(([key]) => key in ask.body) ?? [];
    return memberOf(ask) ? answer?.(ask) : refused('আবার লগইন করুন');
  },
};
