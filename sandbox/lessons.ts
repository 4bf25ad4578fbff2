/*
 * Runs a paid course of thirteen sessions: sells it, serves its lessons, follows each member's
 * progress and takes reviews. The sessions are built once on loading and are the same for
 * everybody, while what members have watched, completed and written is in state.study, and who has
 * bought the course in state.courseOwners. A member pays, watches lessons, completes the sessions
 * in order, and may write a review after the last. Points are moved by give, whose result also
 * decides whether a purchase goes through.
 */
import {readFileSync} from 'node:fs';
import {join} from 'node:path';
import type {Lesson} from '../src/core/lessons/openLesson';
import {settings} from '../src/settings';
import {done, memberOf, refused, withToken, type Answers, type Ask} from './answers';
import {SHORT} from './records';
import {give, type State} from './state';

/**
 * In points. The same figure is shown in the introduction, taken on purchase and given back for a
 * second payment, so these can't drift apart.
 */
const FEE = 2000;

// prettier-ignore
const titles = [
  'কিভো ও মার্কেটপ্লেস পরিচিতি', 'একাউন্ট ও প্রোফাইল', 'কেনাকাটা ও রিসেলিং', 'মোবাইল রিচার্জ ও ড্রাইভ প্যাক', 'ডিজিটাল মার্কেটিং এর শুরু', 'ফেসবুক মার্কেটিং', 'ভিডিও তৈরি',
  'গ্রাহকের সাথে যোগাযোগ', 'আউটলেট ও ডিলার', 'পয়েন্টস ও উত্তোলন', 'প্রাক্টিক্যাল আর্নিং', 'টিম গঠন', 'লিডারশীপ',
];

const text = (title: string) =>
  Array.from(
    {length: 24},
    (_, place) =>
      `${place + 1}. ${title} নিয়ে কাজ করার সময় প্রথমে লক্ষ্য ঠিক করুন, তারপর প্রতিদিন একটু একটু করে এগিয়ে যান এবং যা শিখলেন তা লিখে রাখুন।`,
  ).join('\n\n');

/** A lesson of every kind, each of which another player shows. */
const kinds: ((title: string) => Partial<Lesson>)[] = [
  () => ({videotype: 2, linktype: 'shopapp', link2: `${settings.web}/shopapp/lesson.mp4`, time: 8}),
  title => ({videotype: 3, course_text: text(title)}),
  () => ({videotype: 1, link: 'lesson-3'}),
  () => ({videotype: 2, linktype: 'oldlink', link: `${settings.web}/shopapp/lesson.mp4`, time: 8}),
  () => ({videotype: 2, linktype: 'shoptest', newlink: `${settings.web}/shopapp/video.php?videoid=lesson`, time: 8}),
  () => ({videotype: 0, link: '1001'}),
];
/**
 * One for each kind of lesson, matched by position. With fewer entries than kinds, the longest
 * sessions would have lessons titled undefined.
 */
const parts = ['পরিচিতি', 'নিয়মাবলী', 'ধাপে ধাপে', 'উদাহরণ', 'অনুশীলন', 'প্রশ্ন ও উত্তর'];

/**
 * Sessions before the last have 3, 4, 5 or 6 lessons in turn. Lesson ids leave room for ten in a
 * session: the first has 1 to 3, the second 11 to 14, the third 21 to 25. More than ten would make
 * ids collide, and watched lessons are known by id alone.
 */
const sessions = titles.map((title, place) => ({
  id: place + 1,
  title: `সেশন ${place + 1}: ${title}`,
  content: 'এই সেশনে যা যা শিখবেন',
  contents: [`${title} কী এবং কেন প্রয়োজন`, 'শুরু করার সঠিক নিয়ম', `প্রশ্ন থাকলে কল করুন ${settings.contact.phone}`],
  // The last one has a single lesson.
  links: kinds.slice(0, place === titles.length - 1 ? 1 : 3 + (place % 4)).map((kind, order): Lesson => ({
    id: place * 10 + order + 1,
    sid: place + 1,
    title: `${title}: ${parts[order]}`,
    thumbnail: `video-${place}-${order}.png`,
    views: 120 + place * 7 - order,
    watched: 0,
    ...kind(title),
  })),
}));

/**
 * The uid ties a review to its member, which is how a second one is recognised.
 */
type Review = {id: number; uid: number; pic: string; rated: number; name: string; designation: string; comment: string};

/**
 * The owner starts in the middle of the course: two sessions completed and one lesson of the
 * third, number 21, watched.
 */
export const seedLessons = (owner: number) => ({
  /** The lessons that members have watched, by the member's id, and the last session that they have completed. */
  watched: {[owner]: [1, 2, 3, 11, 12, 21]} as Record<number, number[]>,
  step: {[owner]: 2} as Record<number, number>,
  /** Who wants to lead a team. */
  applicants: [] as number[],
  reviews: ['শিক্ষার্থী', 'উদ্যোক্তা', 'গৃহিণী', 'ব্যবসায়ী'].map((designation, place): Review => ({
    id: place + 1,
    uid: 2001 + place,
    pic: `member${place}.jpg`,
    rated: 5 - (place % 3),
    name: `Demo Member ${place + 1}`,
    designation,
    comment: 'কোর্সটি করে অনেক কিছু শিখেছি। প্রতিটি সেশন সহজ ভাষায় বোঝানো হয়েছে।',
  })),
});

/**
 * Returns the stored list itself, creating it when needed, so that a push by the caller changes
 * the state.
 */
const watchedBy = ({study}: State, uid: number) => (study.watched[uid] ??= []);
/**
 * The number of the last completed session; 0 means none, which makes session 1 the next.
 */
const stepOf = ({study}: State, uid: number) => study.step[uid] ?? 0;

/** In percent: the whole course, then each session. Watching alone doesn't fill it: the member has to say that it's done. */
function progressOf(state: State, uid: number) {
  // A completed session counts in full, whatever was watched. Otherwise the divisor is one more
  // than the lessons, and that last share comes with completing it: with 1 of the third session's
  // 5 lessons watched it's 100 / 6, about 16.7, and with all 5 about 83.3.
  const each = sessions.map(({id, links}) =>
    id <= stepOf(state, uid) ? 100 : (100 * links.filter(({id}) => watchedBy(state, uid).includes(Number(id))).length) / (links.length + 1),
  );
  // The course is the plain average, so a session with one lesson weighs as much as one with six.
  // For the seeded owner that's (100 + 100 + 16.7) / 13, about 16.7. The values aren't rounded.
  return [each.reduce((sum, done) => sum + done, 0) / each.length, ...each];
}

/** Whoever has paid twice gets the second payment back as points. */
function own(state: State, uid: number) {
  // This branch serves 'paid course', where the payment has already been made and can't be refused
  // any more. A purchase through buy doesn't reach it, because owners are turned away there first.
  if (state.courseOwners.includes(uid)) return give(state, uid, 'balancePayout', FEE, 'কোর্স ফি ফেরত');
  state.courseOwners.push(uid);
}

function buy({state}: Ask, uid: number) {
  // Has to come before the charge, or an owner would pay again.
  if (state.courseOwners.includes(uid)) return refused('কোর্সটি আপনার কেনা আছে');
  // A negative amount takes points away. When give reports failure the purchase ends here, before
  // the member is made an owner.
  if (!give(state, uid, 'balancePayout', -FEE, 'কোর্স ফি')) return refused(SHORT);
  own(state, uid);
  // Derived from the member rather than counted: member 1002 gets 71002.
  return done({invoice: 70_000 + uid});
}

function review({state, body}: Ask, uid: number) {
  const {reviews} = state.study;
  // The step is the last completed session, so it has to reach 13 before a review is accepted.
  if (stepOf(state, uid) < sessions.length) return refused('প্রথমে কোর্সটি সম্পূর্ণ করুন');
  if (reviews.some(row => row.uid === uid)) return refused('আপনি আগেই মতামত দিয়েছেন');
  if (!body.rated) return refused('কত ষ্টার দিতে চান তা নির্বাচন করুন');
  const {userName, pic} = state.members.find(({user}) => user.id === uid)!.user;
  // The newest goes first. The id is worked out before the insertion: with the four seeded
  // reviews, the next is 5. Name and picture are copied, so later changes to the member don't
  // reach the review.
  reviews.unshift({
    id: reviews.length + 1,
    uid,
    pic: pic ?? '',
    rated: body.rated,
    name: userName,
    designation: body.designation,
    comment: body.text,
  });
  return done({message: 'আপনার মতামতের জন্য ধন্যবাদ'});
}

/**
 * Read at each request, so a missing file fails that request and not the start of the program.
 */
const film = () => new Response(readFileSync(join(__dirname, 'lesson.mp4')), {headers: {'content-type': 'video/mp4'}});

/** The course: its offer, who buys it, and how far they come. */
export const lessons: Answers = {
  'GET /shopapp/lesson.mp4': film,
  'GET courseapi?getIntro': () => ({
    introtitle: 'কোর্স পরিচিতি',
    introlink: 'course-intro',
    introthumbnail: 'intro-course.png',
    fee: FEE,
    texts: {
      onetitle: 'কোর্সটি কাদের জন্য',
      onetext: 'যারা মোবাইল দিয়ে ঘরে বসে আয় করতে চান, কোর্সটি তাদের জন্য। আগে থেকে কোনো অভিজ্ঞতার প্রয়োজন নেই।',
      twotitle: 'কোর্সে যা যা থাকছে',
      twotext: ['১৩ টি সেশন, নিজের সময় অনুযায়ী দেখার সুযোগ।', 'ভিডিও ও লেখার মাধ্যমে ধাপে ধাপে শেখা।'],
      threetitle: 'কোর্স শেষে যা পাবেন',
      threetext: ['লিডারশীপ প্রোগ্রামে অংশগ্রহণের সুযোগ।', 'আজীবন কোর্সটি দেখার সুযোগ।'],
    },
  }),
  'GET courseapi?getReview': ({state}) => ({review: state.study.reviews}),
  'POST courseapipost': ask => {
    // Purchases and reviews take the member from the request itself, not from a uid in the body.
    // If both flags are set, the purchase wins; with neither, there's no answer.
    const uid = memberOf(ask)?.user.id;
    if (!uid) return refused('');
    if (ask.body.CoursePurchase) return buy(ask, uid);
    return ask.body.SubmitReview ? review(ask, uid) : undefined;
  },
  'paid course': ({state, body}) => own(state, body.uid),

  'GET courseapi?getClassesNew&getProgress': ({state, query}) => {
    // Converted because the reviews hold numbers and are compared strictly.
    const uid = Number(query.uid);
    return {
      classes: sessions,
      step: stepOf(state, uid),
      progress: progressOf(state, uid),
      reviewed: state.study.reviews.some(row => row.uid === uid) ? 1 : 0,
    };
  },
  'GET courseapi?getWatchedStatus': ({state, query}) => ({
    links: JSON.parse(query.getWatchedStatus).map((lesson: Lesson) => ({
      ...lesson,
      watched: watchedBy(state, Number(query.uid)).includes(Number(lesson.id)) ? 1 : 0,
    })),
  }),
  'GET courseapi?countvideo': ({query}) => {
    const lesson = sessions.flatMap(({links}) => links).find(({id}) => id === Number(query.countvideo));
    return lesson ? done() : refused('');
  },
  'GET courseapi?updateReadStatus': ({state, query}) => {
    const watched = watchedBy(state, Number(query.uid));
    // Watching a lesson again adds nothing, so its id isn't stored twice.
    if (!watched.includes(Number(query.vid))) watched.push(Number(query.vid));
    return done();
  },
  'GET courseapi?CompleteStep': ({state, query}) => {
    const [uid, session] = [Number(query.uid), Number(query.CompleteStep)];
    // Sessions are completed one at a time and in order: a member at step 2 can only complete 3,
    // while 2 and 4 are refused. So is a session that isn't a number, since NaN equals nothing.
    if (!state.courseOwners.includes(uid) || session !== stepOf(state, uid) + 1) return refused('এই সেশনটি এখন সম্পন্ন করা যাবে না');
    state.study.step[uid] = session;
    // Withdrawals that waited for the course are open now.
    if (session === sessions.length && state.wallet.gate[uid] === 2) state.wallet.gate[uid] = 1;
    return done();
  },

  'GET recharge?applyForLeadershipApplication': withToken(({state}, {user}) => {
    // One application for each member; a second is refused before the list changes.
    if (state.study.applicants.includes(user.id)) return refused('আপনি আগেই আবেদন করেছেন');
    state.study.applicants.push(user.id);
    return done({message: 'আপনার আবেদনটি গ্রহণ করা হয়েছে'});
  }),
};
