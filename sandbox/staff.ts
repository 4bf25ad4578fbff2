/*
 * Seeds the notices of the demo backend and answers the requests that write, list, change and
 * resend them. Two lists in the state are at work: `messages`, written by staff, and
 * `memberNotices`, from one member to another. Message handlers find a record by id through `one`
 * and mostly change it in place, so a later request sees the change; deleting puts a filtered list
 * into the state instead. `newestNotices` lets a later entry replace an earlier one of the same
 * board, which fits because new messages are added at the end.
 */
import {noticeAudience, type InboxMessage} from '../src/core/messages/notices';
import {done, memberOf, status, type Answers, type Ask} from './answers';
import type {Member} from './demoMembers';
import {relayToken} from './platform';
import {hoursAgo, memberById, nextId, pageOf} from './records';
import type {State} from './state';

/** A notice in a member's list: from one member to another, or to all others. */
export type MemberNotice = {
  id: number;
  notificationType: string;
  notificationFor: string;
  title: string;
  date: string;
  reciver?: {id: number};
} & Record<string, any>;

// prettier-ignore
const written = (id: number, flag: number, messageType: string, title: string, description: string, more: Partial<InboxMessage> = {}): InboxMessage => ({
  id, type: 0, title, description, uploadFile: null, status: 1, date: hoursAgo(9 * (520 - id)), dateF: hoursAgo(9 * (520 - id)), senderid: 1003, link: '', others: '',
  flag, messageType, othersCallMessage: '', time: '', views: id % 7, sendcount: 40 + (id % 50), ...more,
});

/**
 * Picked by `place % 4` together with the entry of `doors` at the same index, so both lists need
 * the same length and order: place 6 gives the third text and the link to the shop.
 */
const news = ['নতুন ড্রাইভ প্যাক এসেছে', 'আজ রাত ৯টায় লাইভ ট্রেনিং', 'অনলাইন শপে নতুন অফার', 'অনলাইন ডাক্তার এখন কিভোতে'];
/** Where some of them lead; to the doctors there's no other door. */
const doors = [{}, {}, {link: 'KivoShopMainScreen', others: 'অনলাইন শপ ভিজিট করুন'}, {link: 'DoctorAppMainScreen', others: 'ডাক্তার দেখান'}];
/** What members did at each of the feeds, by the feeds' order in the posts' ids. */
const deeds = [
  ['BusinessFeed', 'comment', 'অভিনন্দন!'],
  ['buySell', 'reply', 'দাম কি কমানো যাবে?'],
  ['onDemand', 'comment', 'আমার কাছে আছে, মেসেজ করুন'],
] as const;

/**
 * In `messages` the id also sets the age: `written` goes back 9 hours for each id below 520, so
 * 505 is 135 hours old and 401 is 1071. Higher ids are newer, and the list is in ascending order.
 */
export const seedStaff = (accounts: readonly {id: number}[]) => ({
  /** All that staff have written, to inboxes and notice boards. */
  messages: [
    ...Array.from({length: 25}, (_, place) =>
      written(401 + place, 0, 'notification', news[place % 4], 'বিস্তারিত জানতে অ্যাপে দেখুন অথবা 09600000000 নম্বরে কল করুন।', {
        type: place % 5,
        time: place % 3 ? '' : '18:30',
        uploadFile: place % 4 ? null : `news${place}.jpg`,
        ...doors[place % 4],
      }),
    ),
    written(430, 0, 'notification', 'কিভোতে যোগ দিন', 'রেজিস্ট্রেশন করলেই বোনাস।', {type: 32}),
    written(440, 0, 'birthday', 'শুভ জন্মদিন', 'কিভো পরিবারের পক্ষ থেকে শুভেচ্ছা।', {type: 0, uploadFile: 'cake.jpg'}),
    written(441, 0, 'specialday', 'শুভ নববর্ষ', 'নতুন বছরের শুভেচ্ছা।', {uploadFile: 'new-year.jpg'}),
    written(450, 2, 'notice', 'রিসেলারদের মিটিং', 'গত মাসের মিটিং শেষ হয়েছে।', {status: 0}),
    written(451, 3, 'notice', 'ভেন্ডরদের ডেলিভারি', 'ঈদের ছুটিতে ডেলিভারি বন্ধ ছিল।', {status: 0}),
    written(
      501,
      1,
      'notice',
      'ঈদ উপলক্ষে অফিস সময়সূচি',
      'আগামী বৃহস্পতিবার থেকে শনিবার অফিস বন্ধ থাকবে। জরুরি প্রয়োজনে 09600000000 নম্বরে কল করুন।',
      {
        link: 'KivoShopMainScreen',
        others: 'অনলাইন শপ ভিজিট করুন',
        othersCallMessage: 'আরও জানতে আমাদের লিখুন',
      },
    ),
    written(
      505,
      5,
      'notice',
      'এয়ার টিকেট সার্ভিস',
      'টিকেট এর রিকুয়েস্ট প্রতিদিন সকাল ৯টা থেকে রাত ১০টা পর্যন্ত গ্রহণ করা হয়। যাত্রার তারিখের অন্তত ৩ দিন আগে রিকুয়েস্ট করুন।',
    ),
  ],
  memberNotices: Array.from({length: 24 * accounts.length}, (_, row): MemberNotice => {
    // Rows go round the accounts, so each member gets 24 of them. With 3 accounts, row 13 belongs
    // to member 1 at place 4.
    const [member, place] = [row % accounts.length, Math.floor(row / accounts.length)];
    const [notificationType, notificationFor, title] = deeds[place % 3];
    // Later rows are newer, down to 2 hours for the last one. The sender is the next account, and
    // after the last comes the first again. Row 13 of 3 accounts gets the viewid 100 * 2 + 1 + 3 *
    // 1 = 204.
    return {
      id: row + 1,
      type: 0,
      notificationType,
      notificationFor,
      title,
      description: '',
      uploadFile: null,
      date: hoursAgo(2 * (24 * accounts.length - row)),
      uid: accounts[(member + 1) % accounts.length].id,
      reciver: {id: accounts[member].id},
      viewid: 100 * (1 + (place % 3)) + member + 3 * Math.floor(place / 3),
    };
  }),
});

/** The newest notice on each board, by the board's number. */
export const newestNotices = ({messages}: State) =>
  Object.fromEntries(
    messages.filter(({messageType, status}) => messageType === 'notice' && status === 1).map(message => [message.flag, message]),
  );

/**
 * Ids from paths are text, and `Number` lets them match too. A missing id becomes NaN, which
 * equals nothing, so no message is found.
 */
const one = ({messages}: State, id: unknown) => messages.find(message => message.id === Number(id));

/** Keeps what staff have written, in place of the one with its id. */
function save({state, body}: Ask) {
  const {uploadType, ...record} = body;
  const message = {...record} as InboxMessage;
  // The lists compare `flag`, `status` and `id` with `===`, so a text like "1" would drop the
  // message out of its board. A field that wasn't sent isn't added here.
  for (const field of ['id', 'type', 'status', 'senderid', 'flag'] as const) if (field in message) message[field] = Number(message[field]);
  // A missing date parses to NaN as well, so title and date are both required, for changes too.
  if (!message.title?.trim() || Number.isNaN(Date.parse(message.date!))) return status(400);
  const before = one(state, message.id);
  // The counters come from the stored message, or start at 0, whatever the request says about
  // them.
  const {views = 0, sendcount = 0} = before ?? {};
  // An id that matches no message isn't kept; the message gets a new one.
  const kept = {...message, id: before?.id ?? nextId(state.messages), dateF: new Date(message.date!).toISOString(), views, sendcount};
  // The old object is filled, not replaced, which keeps its place in the list and the fields that
  // the request left out.
  if (before) Object.assign(before, kept);
  else state.messages.push(kept);
  return done();
}

/** What becomes of a message, if it's there. */
const change =
  (how: (message: InboxMessage, ask: Ask) => void): Answers[string] =>
  ask => {
    // Looked up before `how` runs, so a callback can count on a message. It gets the whole ask
    // too, because deleting changes the state and a new status comes from the path.
    const message = one(ask.state, ask.params.id);
    if (!message) return status(404);
    how(message, ask);
    return done();
  };

/** The phones of a segment. Of those without an account there are more than go into one batch. */
const phonesOf = ({members}: State, segment: number) =>
  segment === 32
    ? Array.from({length: 250}, (_, place) => `relay-guest-${place}`)
    : members.filter(({user}) => noticeAudience(user).includes(segment)).map(({user}) => relayToken(user));

const noticeRow = (state: State, {uid, ...notice}: MemberNotice) => {
  // The sender is in `uid` or else in `user`. If no such member is found, the notice is still
  // listed, with undefined for the sender's details.
  const {id, userName, pic} = memberById(state, Number(uid ?? notice.user?.id))?.user ?? {};
  return {...notice, user: {id, userName, pic}};
};
/**
 * With a receiver, only that member's id decides. Without one, the sender's id is compared, so
 * that nobody is notified of their own deed.
 */
const isFor =
  ({user}: Member) =>
  ({reciver, uid, user: sender}: MemberNotice) =>
    reciver ? Number(reciver.id) === user.id : Number(uid ?? sender?.id) !== user.id;

/** What staff write to members, and the list behind everybody's bell. */
export const staff: Answers = {
  'POST /api/message/save': save,
  'uploaded inbox': save,
  'POST /api/message/fetchAdminMessage': ({state, body}) =>
    pageOf(
      state.messages.filter(({flag, messageType}) => flag === Number(body.flag) && messageType === body.messageType),
      body.fetchFor === 'before' ? body.notificationId : 0,
    ),
  'GET /api/message/update/:id/:status': change((message, {params}) => void (message.status = Number(params.status))),
  'GET /api/message/delete/:id': change(({id}, {state}) => void (state.messages = state.messages.filter(message => message.id !== id))),
  'GET /api/message/viewcount/:id': change(message => void (message.views = message.views! + 1)),
  'POST /api/message/resend'({state, body}) {
    const message = one(state, body.id);
    if (!message) return status(404);
    const pushExpoTokens = phonesOf(state, message.type!);
    // Replaces the earlier number, it doesn't add to it. The message seeded with type 32 gets 250.
    message.sendcount = pushExpoTokens.length;
    return {pushExpoTokens, kivoInbox: message};
  },
  /** The newest notice of a board, for one of these kinds of reader. */
  'POST /api/message/notice': ({state, body}) =>
    pageOf(state.messages.filter(({flag, type, status}) => flag === body.flag && status === 1 && body.types.includes(type)))[0] ??
    status(204),
  'GET /api/expotoken/getAll': ({state}) => state.members.map(({user}) => relayToken(user)),

  'POST /api/notification/fetchNotification'(ask) {
    const member = memberOf(ask);
    // Filtering comes before paging, so other members' notices take no room on a page, and senders
    // are looked up just for the rows that are sent. Without a member the answer is an empty list,
    // not an error.
    return member
      ? pageOf(ask.state.memberNotices.filter(isFor(member)), ask.body.notificationId).map(notice => noticeRow(ask.state, notice))
      : [];
  },
};
