/*
 * Plays a support center: customers open rooms, supporters take them, both write, and phones fetch
 * their events by request. A room goes from PENDING through PROCESSING and CLOSING to COMPLETE, or
 * through REJECTED to GIVEN_UP; `moves` holds these steps and `move` turns each into a route. What
 * phones send runs through `events`, and `tell` queues the news for each connection until its next
 * request empties the queue. A room repeats its newest text and time and counts unread messages,
 * which `say` keeps in line with the message list.
 */
import type {SupportRoom, SupportUser} from '../src/core/messages/support';
import {status, type Answers, type Ask} from './answers';
import {stored} from './files';
import {nextId, pageOf, takeStep, type Step} from './records';
import type {State} from './state';

type Person = SupportUser & {id: number; type: number};
type Room = SupportRoom & {
  id: number;
  /**
   * The customer, whoever wrote last; the last writer is in `sid`.
   */
  sender: number;
  /**
   * The supporter in charge, null until a step names one.
   */
  reciver: number | null;
  status: number;
  /**
   * Unread messages in a row from the one who wrote last.
   */
  count: number;
  message_at: string;
  review_date?: string;
  reject_comments?: string;
};
type Message = {
  id: number;
  room_id: number;
  sender: number;
  senderName?: string;
  /**
   * 0 while the room has no supporter.
   */
  reciver: number;
  text: string;
  image: string;
  create_at: string;
  isRead: 0 | 1;
};
/** What was said before the room was there: `sender` is 1 for the support center. */
type Line = {text: string; sender: 0 | 1; senderName?: string; createdAt: string};
/** Stands for the support center among the people. */
const CENTER = 0;
/** A phone that is connected: the rooms that it has joined, and the events that it hasn't fetched yet. */
type Connection = {joined: string[]; news: unknown[][]};

/**
 * Phones get these numbers in `status` and send them back as `standing`, so they can't be changed
 * on one side alone.
 */
const [PENDING, COMPLETE, PROCESSING, REJECTED, CLOSING, GIVEN_UP] = [0, 1, 2, 4, 5, 6];

/** A moment by the clocks in Dhaka: "2026-12-20 14:07:09". */
const ago = (minutes: number) => new Date(Date.now() + (6 * 60 - minutes) * 60_000).toISOString().slice(0, 19).replace('T', ' ');

/** No message may have more letters. */
const LONGEST = 5000;

/**
 * Questions refer to these ids, and `createRoom` looks them up. A room keeps the text, not the id.
 */
const categories = [
  {id: 1, problem_type: 'একাউন্ট ও লগইন'},
  {id: 2, problem_type: 'পয়েন্টস ও উত্তোলন'},
  {id: 3, problem_type: 'অনলাইন শপের অর্ডার'},
  {id: 4, problem_type: 'অন্যান্য'},
];
const questions = [
  {
    problem_id: 1,
    question: 'পিন ভুলে গেলে কী করবো?',
    answare:
      'মোবাইল নাম্বার ও পাসওয়ার্ড দিয়ে লগইন করুন। এরপর পিন লেখার পেজে "পিন ভুলে গিয়েছেন?" এ ক্লিক করুন। ' +
      'আপনার মোবাইল নাম্বারে একটি ওটিপি যাবে, সেটি দিয়ে নতুন পিন সেট করুন।',
  },
  {
    problem_id: 1,
    question: 'মোবাইল নাম্বার পরিবর্তন করা যায়?',
    answare: 'অ্যাপ থেকে মোবাইল নাম্বার পরিবর্তন করা যায় না। নিচের বাটনে ক্লিক করে কাস্টমার কেয়ার প্রতিনিধিকে জানান।',
  },
  {
    problem_id: 2,
    question: 'উত্তোলনের টাকা কতদিনে পাবো?',
    answare:
      'মেনু থেকে "উপার্জিত পয়েন্টস" এ গিয়ে "উপার্জিত পয়েন্টস উত্তোলন করুন" এ ক্লিক করুন। উত্তোলনের ফর্মের নিচে সময় লেখা আছে। ' +
      'উত্তোলন সফল হয়েছে কি না, তা "উপার্জিত পয়েন্টস উত্তোলনের হিস্ট্রি" তে দেখুন।',
  },
  {problem_id: 3, question: 'অর্ডার কোথায় আছে দেখবো কীভাবে?', answare: 'অনলাইন শপের "আমার অর্ডার" পেজে প্রতিটি অর্ডারের অবস্থা দেখা যায়।'},
];
const problems = [
  'উত্তোলনের রিকুয়েস্ট দিয়েছি তিন দিন আগে, এখনো টাকা আসেনি।',
  'অর্ডার করা পণ্যটি ভাঙা অবস্থায় পেয়েছি, ফেরত দিতে চাই।',
  'রিচার্জ হয়নি কিন্তু ব্যালেন্স থেকে পয়েন্টস কেটে নিয়েছে।',
  'প্রোফাইল ভেরিফাই করার জন্য ছবি আপলোড হচ্ছে না।',
];
const answers = ['জ্বী, আমি দেখছি। একটু সময় দিন।', 'ধন্যবাদ, অপেক্ষা করছি।', 'আপনার ট্রান্সেকশন নম্বরটি দিন।', 'নম্বরটি 4471002'];
const thanks = ['খুব দ্রুত সমাধান পেয়েছি, ধন্যবাদ।', 'সমাধান হয়েছে, তবে একটু দেরি হয়েছে।', 'ভালো ব্যবহার করেছেন।'];

/**
 * The first two accounts are customers: one without a room, one who writes with the last account, a supervisor. Another supporter
 * exists here alone. Each list goes on behind its first page.
 */
export const seedSupport = (accounts: readonly {number: string; userName: string}[]) => {
  // Ids follow the order of the accounts: 1, 2 and 3. The other supporter is 4, and the customers
  // take 5 to 64.
  const [customer, associate, supervisor] = accounts.map(({number, userName}, place): Person => ({
    id: place + 1,
    name: userName,
    mobile: number,
    type: 0,
  }));
  // A `type` above 0 puts a person on the list of supporters.
  Object.assign(supervisor, {type: 1, problemType: 'সকল বিষয়'});
  const supporter: Person = {id: 4, name: 'Demo Supporter', mobile: '01744444444', type: 2, problemType: categories[1].problem_type};
  // The numbers have to differ, since `personBy` finds people by them: place 1 gives 01911111111.
  const customers = Array.from({length: 60}, (_, place): Person => ({
    id: place + 5,
    name: `Support Customer ${place + 1}`,
    mobile: `019${String(10_000_000 + place * 1_111_111).slice(0, 8)}`,
    type: 0,
  }));

  const supportRooms: Room[] = [];
  const supportMessages: Message[] = [];
  // Adds a room with its talk. Writers alternate, the customer first, so an odd count leaves the
  // customer's word last. Lines lie 3 minutes apart: 2 lines at 60 minutes are 66 and 63 minutes
  // old, while the room itself says 60. Without a supporter there's just the problem.
  function open(from: Person, state: number, by: Person | null, minutes: number, lines = 2) {
    const id = supportRooms.length + 1;
    const problem = problems[id % problems.length];
    for (let line = 0; line < (by ? lines : 1); line++) {
      const [writer, reader] = line % 2 ? [by!, from] : [from, by];
      supportMessages.push({
        id: supportMessages.length + 1,
        room_id: id,
        sender: writer.id,
        senderName: writer.name,
        reciver: reader?.id ?? 0,
        text: line ? answers[(line - 1) % answers.length] : problem,
        image: '',
        create_at: ago(minutes + (lines - line) * 3),
        isRead: 1,
      });
    }
    const last = supportMessages.at(-1)!;
    // Only complete rooms get a review, with 2 to 5 stars: room 1 has 5 - 1 = 4, room 4 has 5 - 0
    // = 5.
    supportRooms.push({
      id,
      token: `room${id}`,
      name: from.name,
      mobile: from.mobile,
      problemType: categories[id % categories.length].problem_type,
      problem_text: problem,
      sender: from.id,
      reciver: by?.id ?? null,
      sid: last.sender,
      status: state,
      priority: by ? ['Low', 'Medium', 'High'][id % 3] : '',
      message_at: ago(minutes),
      text: last.text,
      count: 0,
      avatar: '',
      ...(state === COMPLETE && {review: 5 - (id % 4), comments: thanks[id % thanks.length], review_date: ago(minutes)}),
    } as Room);
  }
  // The order of these calls sets the room ids: 1 to 26 are complete, 27 to 29 in progress, 30 is
  // the associate's, and 31 to 54 wait. Within each group, later rooms are newer.
  customers.slice(0, 26).forEach((from, place) => open(from, COMPLETE, place % 6 ? supervisor : supporter, 300 + (26 - place) * 400));
  customers.slice(26, 29).forEach((from, place) => open(from, PROCESSING, place ? supervisor : supporter, 60 - place * 9, 3));
  open(associate, PROCESSING, supervisor, 8, 45);
  customers.slice(29, 53).forEach((from, place) => open(from, PENDING, null, 200 - place * 5));
  // With 45 lines, the last word in room 30 is the associate's. It becomes unread, and the room's
  // count has to say the same. Both rest on the id 30, so a room opened earlier would shift them.
  const unread = supportMessages.findLast(({room_id, sender}) => room_id === 30 && sender === associate.id)!;
  unread.isRead = 0;
  supportRooms[29].count = 1;
  return {
    supportPeople: [customer, associate, supervisor, supporter, ...customers],
    supportRooms,
    supportMessages,
    supportConnections: {} as Record<string, Connection>,
  };
};

/**
 * Both sides become text, so an id matches as a number from a body and as text from a path.
 */
const personBy = ({supportPeople}: State, key: 'id' | 'mobile', value: unknown) =>
  supportPeople.find(person => String(person[key]) === String(value));
const roomBy = ({supportRooms}: State, id: unknown) => supportRooms.find(room => room.id === Number(id));
/**
 * A search without a result is answered with JSON `null` and status 200, not with an error.
 */
const told = (value: unknown) => new Response(JSON.stringify(value ?? null));
const no = (why: string) => new Response(JSON.stringify(why), {status: 409});

/** A person with the room in which they wait or write. */
const withRoom = (state: State, person: Person | undefined) =>
  person && {
    ...person,
    room: state.supportRooms.findLast(room => room.sender === person.id && ![COMPLETE, GIVEN_UP].includes(room.status)) ?? null,
  };

const messagesOf = ({supportMessages}: State, room: number, last?: unknown) =>
  pageOf(
    supportMessages.filter(({room_id}) => room_id === room),
    last,
  );

/**
 * Without a token each connection hears of it, otherwise those that joined the room. Rooms and
 * messages change in place, so the values are cloned to show how things were at this moment. A
 * phone that joined twice still gets the event once.
 */
const tell = (state: State, event: string, values: unknown[], token?: string) => {
  for (const {joined, news} of Object.values(state.supportConnections))
    if (!token || joined.includes(token)) news.push([event, ...structuredClone(values)]);
};

/**
 * Adds a message, brings the room up to date and tells the phones in it. Whether this person may
 * write here is for the caller to check.
 */
function say(state: State, room: Room, from: Person, typed: string, image = '') {
  // Servers clean up what comes in: a number that was copied from a contact stands between signs that nobody sees.
  const text = typed.replace(/[\u202a-\u202e\u2066-\u2069]/g, '').trim();
  // A customer's word goes to the supporter in charge, or to 0 if there's none; anybody else's
  // goes to the customer.
  const reciver = from.id === room.sender ? (room.reciver ?? 0) : room.sender;
  const message: Message = {
    id: nextId(state.supportMessages),
    room_id: room.id,
    sender: from.id,
    senderName: from.name,
    reciver,
    text,
    image,
    create_at: ago(0),
    isRead: 0,
  };
  state.supportMessages.push(message);
  // `room.sid` is still the previous writer while the count is worked out. Someone who goes on
  // writing raises it, say from 2 to 3; someone who replies starts again at 1.
  Object.assign(room, {text, message_at: message.create_at, count: room.sid === from.id ? room.count + 1 : 1, sid: from.id});
  // Comes after the changes, so the page that is sent already has the new message.
  tell(state, 'roomMessage', [messagesOf(state, room.id), message], room.token);
}

/** What a step takes over from the record that comes with it. The room keeps its customer's name. */
type Move = Step<Room> & {takes: readonly (keyof Room)[]; word: string; greets?: true};
/**
 * Each key ends a path. A rejected room still counts as open in `withRoom`, so its customer can't
 * start another until `canceled` has been called.
 */
const moves: Record<string, Move> = {
  assignTo: {from: PENDING, to: PROCESSING, takes: ['reciver', 'priority'], word: 'সাপোর্ট রিকুয়েস্টটি গ্রহণ করা হয়েছে', greets: true},
  reject: {from: PENDING, to: REJECTED, takes: ['reciver', 'reject_comments', 'text'], word: 'সাপোর্ট রিকুয়েস্টটি বাতিল করা হয়েছে'},
  assignToOthers: {from: PROCESSING, to: PROCESSING, takes: ['reciver', 'priority'], word: 'অন্য একজনকে দায়িত্ব দেওয়া হয়েছে', greets: true},
  preClosed: {from: PROCESSING, to: CLOSING, takes: [], word: 'সাপোর্ট চ্যাটটি বন্ধ করা হয়েছে'},
  closed: {from: CLOSING, to: COMPLETE, takes: ['review', 'comments'], word: 'আপনার মতামতের জন্য ধন্যবাদ'},
  canceled: {from: REJECTED, to: GIVEN_UP, takes: [], word: 'আপনি নতুন করে সাপোর্ট নিতে পারেন'},
};
const move =
  ({takes, word, greets, ...step}: Move): Answers[string] =>
  ({state, body}) => {
    const room = roomBy(state, body.id);
    const moved = takeStep(state, room, step);
    // `takeStep` gives a text when it refuses; that goes back with status 409, before any field is
    // copied.
    if (typeof moved === 'string') return no(moved);
    for (const field of takes) Object.assign(moved, {[field]: body[field]});
    // `reviewed` reads this date from complete rooms without checking that it's there.
    if (step.to === COMPLETE) moved.review_date = ago(0);
    // The greeting is written in the name of the supporter whom the body names, so that id must
    // belong to a known person.
    if (greets) say(state, moved, personBy(state, 'id', body.reciver)!, body.text);
    // The room has left the waiting list, which concerns phones that never joined it, hence no
    // token.
    if (step.from === PENDING) tell(state, 'pendingRooms', []);
    return told(word);
  };

/** What phones send over their connection. */
const events: Record<string, (state: State, connection: Connection, payload: Record<string, any>) => void> = {
  joinroom: (_, {joined}, token) => void joined.push(String(token)),
  newMessage(state, {news}, {room_id, sender, text, image}) {
    const room = roomBy(state, room_id);
    const from = personBy(state, 'id', sender);
    // An unknown room fails the first test, since undefined isn't PROCESSING. The refusal goes to
    // the sending phone alone.
    if (room?.status !== PROCESSING || !from || ![room.sender, room.reciver].includes(from.id))
      return void news.push(['chaterror', 'এই চ্যাটে এখন ম্যাসেজ পাঠানো যাচ্ছে না']);
    // Measured before `say` cleans the text: 5000 passes, 5001 doesn't.
    if (text.length > LONGEST) return void news.push(['chaterror', 'ম্যাসেজটি অনেক বড়']);
    say(state, room, from, text, image);
  },
  eventRoom(state, _, {id}) {
    const room = roomBy(state, id);
    // A step such as `preClosed` tells the joined phones nothing by itself; this passes on the
    // room as it now stands.
    if (room) tell(state, 'effectRoom', [room], room.token);
  },
  createRoom(state, {news}, {name, mobile, problemType, problemText, token, messages, connectext}) {
    let from = personBy(state, 'mobile', mobile);
    // A known number keeps the name stored with it; the room takes the name from the request.
    if (!from) state.supportPeople.push((from = {id: nextId(state.supportPeople), name, mobile, type: 0}));
    if (withRoom(state, from)?.room) return void news.push(['tokenerror', 'এই নাম্বারে একটি সাপোর্ট ইতিমধ্যে চালু আছে']);
    // `message_at` is empty only until `say` fills it further down.
    const room: Room = {
      id: nextId(state.supportRooms),
      token,
      name,
      problemType: categories.find(({id}) => id === problemType)?.problem_type,
      problem_text: problemText,
      sender: from.id,
      reciver: null,
      status: PENDING,
      priority: '',
      message_at: '',
      count: 0,
      avatar: '',
    };
    state.supportRooms.push(room);
    const {id} = from;
    // Stores an earlier line as read, with its own time, no event and no change to the room. `ago`
    // wants minutes, so a line from 90 seconds back becomes `ago(1.5)`.
    const keep = ({text, sender, senderName, createdAt}: Line) =>
      state.supportMessages.push({
        id: nextId(state.supportMessages),
        room_id: room.id,
        sender: sender ? CENTER : id,
        senderName,
        reciver: sender ? id : CENTER,
        text,
        image: '',
        create_at: ago((Date.now() - Date.parse(createdAt)) / 60_000),
        isRead: 1,
      });
    // The last line is left out, and `problemText` goes through `say` in its place, which makes it
    // unread with a count of 1. `connectext` is added after it, so the ids follow the order of the
    // talk.
    messages.slice(0, -1).forEach(keep);
    say(state, room, from, problemText);
    keep(connectext);
    news.push(['takeRoom', structuredClone(withRoom(state, from))]);
    tell(state, 'pendingRooms', []);
  },
};

/** Rooms with the newest word first, behind the one that is named with its time. */
const rooms = ({state, params: {last, at, supporter, standing}}: Ask) => {
  // Supporter 0 means all of them, and finds rooms that have no supporter too.
  const all = state.supportRooms.filter(room => room.status === Number(standing) && [0, room.reciver].includes(Number(supporter)));
  // The times have a fixed width, so comparing them as text puts them in order. Equal times go by
  // the higher id.
  const sorted = all.toSorted((one, other) => other.message_at.localeCompare(one.message_at) || other.id - one.id);
  // Id and time must both match, because a new message moves a room up. A room at index 19 makes
  // the next page start at 20; if none matches, -1 + 1 starts at the top again.
  const from = Number(last) ? sorted.findIndex(({id, message_at}) => id === Number(last) && message_at === at) + 1 : 0;
  return sorted.slice(from, from + 20);
};
/**
 * Both ends count as whole days: "2026-12-20 14:07:09" is within a range that ends on
 * "2026-12-20". The limits need that same form.
 */
const dated = (date: string, {from, to}: Record<string, string>) => date.slice(0, 10) >= from && date.slice(0, 10) <= to;
const reviewed = ({state, params}: Ask) =>
  state.supportRooms.filter(
    ({status: now, reciver, review_date}) =>
      now === COMPLETE && [0, reciver].includes(Number(params.supporter)) && dated(review_date!, params),
  );

/** The support center's server. It asks nobody who they are. */
export const support: Answers = {
  'GET /support/api/users/:number': ({state, params}) => told(withRoom(state, personBy(state, 'mobile', params.number))),
  'GET /support/api/username/:id': ({state, params}) => told(personBy(state, 'id', params.id)?.name),
  'GET /support/api/userandroom/:id/:room'({state, params}) {
    const [person, room] = [personBy(state, 'id', params.id), roomBy(state, params.room)];
    return told(person && room && {...person, room});
  },
  'GET /support/api/suppoters': ({state}) => state.supportPeople.filter(({type}) => type > 0),
  'GET /support/api/question': () => ({type: categories, question: questions}),

  'GET /support/api/message/:room/:last': ({state, params}) => messagesOf(state, Number(params.room), params.last),
  'GET /support/api/read/:room/:reader'({state, params}) {
    const room = roomBy(state, params.room);
    if (!room) return status(404);
    const reader = Number(params.reader);
    // Marks what the other side wrote; any reader but the customer counts as support. In room 30
    // the customer is 2, so reader 3 marks the messages from 2 and leaves those from 3.
    for (const message of state.supportMessages)
      if (message.room_id === room.id && (message.sender === room.sender) !== (reader === room.sender)) message.isRead = 1;
    // The count belongs to the side that wrote last, so that side's own reading doesn't clear it.
    if ((room.sid === room.sender) !== (reader === room.sender)) room.count = 0;
    return told('ok');
  },
  'GET /support/api/isread/:room': ({state, params}) => told(messagesOf(state, Number(params.room))[0]?.isRead ?? 1),

  'GET /support/api/pendingrooms/:last': ({state, params}) =>
    pageOf(
      state.supportRooms.filter(room => room.status === PENDING),
      params.last,
    ),
  'GET /support/api/myrooms/:last/:at/:supporter/:standing': rooms,
  'GET /support/api/review/:last/:supporter/:stars/:from/:to': ask =>
    pageOf(
      reviewed(ask).filter(({review}) => [0, review].includes(Number(ask.params.stars))),
      ask.params.last,
    ).map(({id, name, review_date: date, review: rating, comments, reciver}) => ({id, name, date, rating, comments, reciver})),
  'GET /support/api/report/:supporter/:from/:to'(ask) {
    const {state, params} = ask;
    const all = state.supportRooms.filter(
      ({reciver, message_at}) => [0, reciver].includes(Number(params.supporter)) && dated(message_at, params),
    );
    // Ten numbers whose places carry their meaning: rooms by state, then reviews from 1 to 5
    // stars. The first five go by the time of the last message, the others by the review date, so
    // a room may be in one half only. GIVEN_UP isn't counted.
    return [
      ...[PENDING, COMPLETE, PROCESSING, REJECTED, CLOSING].map(standing => all.filter(room => room.status === standing).length),
      ...[1, 2, 3, 4, 5].map(stars => reviewed(ask).filter(({review}) => review === stars).length),
    ];
  },

  ...Object.fromEntries(Object.entries(moves).map(([path, step]) => [`POST /support/api/${path}`, move(step)])),

  'POST /support/api/uploadFiles'({state, files: [file]}) {
    if (!file) return status(400);
    // The download route builds the same key. A second file with the same name replaces the first.
    state.files[`support/${file.name}`] = file;
    return status(200);
  },
  'GET /support/api/downloadFile/:name': ({state, params}) => stored(state, `support/${params.name}`),

  /** In place of an event connection: a phone hands in what it has to say, and fetches what there is for it. */
  'POST /support/events'({state, body: {connection, sends}}) {
    const own = (state.supportConnections[connection] ??= {joined: [], news: []});
    // Run in the order sent, so a phone that joins a room and then writes in one request hears its
    // own message.
    for (const [event, payload] of sends) events[event](state, own, payload);
    // Empties the queue while returning it, so each event is handed out once, including what
    // `sends` has just caused.
    return own.news.splice(0);
  },
};
