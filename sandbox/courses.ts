/*
 * Answers the leadership pages of the course: the targets of four levels, the places of the global
 * performance, and lists of the members behind the counts. leaderOf finds the caller's Leader, and
 * level, placesOf and overall turn its few numbers into what a page shows. updateCourseStep writes
 * to that Leader in state, so the next getTarget shows the level with its counts at zero. Levels
 * are numbered from 1, while the arrays that describe them start at 0.
 */
import {done, memberOf, refused, type Answers, type Ask} from './answers';
import {lessons, seedLessons} from './lessons';
import {hoursAgo, stamp} from './records';
import {rewardsOf} from './rewards';
import type {State} from './state';

/**
 * In order of level: level n is ranks[n - 1]. own, together and a leader's behind are indexed the
 * same way.
 */
const ranks = ['এসোসিয়েট লিডারশীপ', 'প্রগ্রেসিভ লিডারশীপ', 'ডাইনামিক লিডারশীপ', 'পারমানেন্ট লিডারশীপ'];
/**
 * The order matters, as conditions and counts line up with these six by index.
 */
const tasks = ['কোর্স সেইল', 'রিসেলিং অর্ডার', 'মোবাইল রিচার্জ', 'ড্রাইভ প্যাক রিচার্জ', 'আউটলেট রেফার', 'আউটলেট থেকে অর্ডার'];
/** What each level asks of the member, and of the member's team. */
const own = [
  [10, 5, 20, 10, 2, 5],
  [2, 2, 2, 2, 2, 5],
  [2, 2, 2, 2, 2, 5],
  [2, 2, 2, 2, 2, 5],
];
/**
 * Level 1 asks nothing of a team, so its row is empty and level leaves the team's fields out.
 */
const together = [[], [50, 20, 20, 20, 20, 50], [200, 100, 50, 50, 30, 200], [600, 400, 75, 75, 75, 500]];

/** How far a member is: the highest level ever reached, those whose award page is due, and how many members stand behind each level's counts. */
type Leader = {reached: number; due: number[]; behind: number[]; places: number};

/** The course, who has it, and the levels of leadership. */
export const seedCourses = ([customer, associate, staff]: readonly {id: number}[]) => ({
  study: seedLessons(staff.id),
  leaders: {
    [customer.id]: {reached: 0, due: [], behind: [4, 0, 0, 0], places: 0},
    [associate.id]: {reached: 1, due: [1], behind: [24, 3, 0, 0], places: 1},
    [staff.id]: {reached: 4, due: [2, 4], behind: [6, 12, 24, 10], places: 3},
  } as Record<number, Leader>,
});

/**
 * One object shared by all who have no entry of their own. It stays as it is because
 * updateCourseStep refuses an empty due before it writes.
 */
const beginner: Leader = {reached: 0, due: [], behind: [0, 0, 0, 0], places: 0};
const leaderOf = (ask: Ask) => ask.state.leaders[memberOf(ask)?.user.id ?? 0] ?? beginner;

const day = (age: number) => stamp(hoursAgo(age * 24)).date;
const ordinals = ['১ম', '২য়', '৩য়', '৪র্থ'];
/**
 * The later the task, the lower its count: 24 members give 24, 12, 8, 6, 4 and 4.
 */
const counted = (members: number) => tasks.map((_, place) => Math.floor(members / (place + 1)));

/** The places of the global performance, and the one to come. Each takes three sales. */
const placesOf = (places: number) => [
  ...ordinals.slice(0, places).map((place, index) => ({
    place,
    placenumber: index + 1,
    status: index ? 'অর্জিত' : 'সম্পন্ন',
    ac: 3,
    willGet: '30',
    got: index ? '12' : '30',
    date: day(90 - index * 20),
  })),
  {place: '-', placenumber: places + 1, status: '', ac: 1, willGet: '0', got: '0', date: ''},
];

/**
 * Draws one level. With reached at 4, level 1 shows the fourth rank as recenttype and speaks of a
 * second time; level 4 also speaks of a second time but has null there, since recenttype needs a
 * level above its own. The team's counts start from four times the members.
 */
function level(state: State, uid: number, {reached, due, behind}: Leader, place: number) {
  const number = place + 1,
    members = behind[place];
  // Used by levels 2 and 3, whose third task adds up the points against a target of 200 or 300. A
  // reward without points counts as 0.
  const given = rewardsOf(state, uid, number);
  return {
    id: number,
    title: `${ranks[place]} টার্গেট`,
    nexttarget: reached < number ? '১ম বার' : '২য় বার',
    view: due.includes(number) ? 1 : 0,
    type: ranks[place],
    recenttype: reached > number ? ranks[reached - 1] : null,
    tasks,
    conditions: own[place],
    acv: counted(members),
    ...(place ? {tasks2: tasks, conditions2: together[place], acv2: counted(members * 4)} : {}),
    ...(number === 2 || number === 3
      ? {tasks3: [number * 100], conditions3: [1], acv3: [given.reduce((sum, {point = 0}) => sum + point, 0)]}
      : {}),
  };
}

/**
 * The greeting names the level asked for, not the one reached. A number outside 1 to 4, or NaN,
 * finds no rank and falls back to the global performance.
 */
const overall = ({reached}: Leader, asked: number) => ({
  id: 5,
  type: String(reached),
  title: 'এচিভ করুন এবং গ্লোবাল লিডারশীপ ইনকামে প্রবেশ করুন',
  geetings: `আপনি কিভো ${ranks[asked - 1] ?? 'গ্লোবাল পারফরমেন্স'} অর্জন করেছেন। এখন থেকে মাসিক গ্লোবাল লিডারশীপ ইনকাম উপভোগ করুন।`,
  geetings2: 'দেখা হবে বিজয়ের মঞ্চে',
  rankdate: day(40),
  notice: 'বিশেষ দ্রষ্টব্যঃ প্রতি মাসের ১ তারিখে টার্গেট এর হিসাব করা হয়।',
});

/** The level whose members each kind of list names. */
const listed: Record<string, number> = {1: 1, 2: 2, 4: 3, 6: 4};

/** The members behind a count, as many as it says. Behind a place stand its three sales. */
function behind(ask: Ask, type: string) {
  const {
    state,
    query: {place, skip = 0},
  } = ask;
  const leader = leaderOf(ask);
  // Type 8 takes the three sales of a place; the types in listed lead to a level, so type 4 reads
  // behind[2]. If that is 24 and the network is long enough, skip 0 gives 20 rows and skip 20 the
  // last four. The date follows the formula in placesOf: place 1 gives 70 days ago.
  const rows = state.network.slice(0, type === '8' ? 3 : leader.behind[listed[type] - 1]).map(({id, name, number, orders}) => ({
    image: `member${id}.jpg`,
    name,
    username: '',
    number,
    count: orders,
    date: day(90 - Number(place ?? 0) * 20),
  }));
  return {data: rows.slice(Number(skip), Number(skip) + 20)};
}

export const courses: Answers = {
  ...lessons,
  'GET courseapi?getTarget': ask => {
    const {state, query} = ask;
    const uid = memberOf(ask)?.user.id;
    if (!uid) return refused('');
    const leader = leaderOf(ask),
      asked = Number(query.getTarget);
    const performance = {
      id: 6,
      title: 'গ্লোবাল পারফরমেন্স ইনকাম',
      type: 'পারফরমেন্স',
      recenttype: leader.places ? ordinals[leader.places - 1] : null,
      conditions: placesOf(leader.places),
    };
    // The status is set while the oldest level still comes first, so the last one reached is
    // active. Four levels date from 200, 160, 120 and 80 days ago; toReversed then puts the newest
    // on top.
    const history = ranks
      .slice(0, leader.reached)
      .map((title, place) => ({title, date: day(200 - place * 40), status: place === leader.reached - 1 ? 'Active' : 'Expired'}));
    // Ids 1 to 4 are the levels, 5 is overall and 6 the performance. The history and the rewards
    // go along just when the query asks for them.
    return {
      data: [...ranks.map((_, place) => level(state, uid, leader, place)), overall(leader, asked), performance],
      ...(query.getClassStep ? {list: history.toReversed()} : {}),
      ...(query.getrewarddata ? {rewards: rewardsOf(state, uid, Number(query.getrewarddata))} : {}),
    };
  },
  'GET courseapi?updateCourseStep': ask => {
    const leader = leaderOf(ask),
      number = Number(ask.query.updateCourseStep);
    // Guards the writes below: once a level has left due, a second call for it is refused.
    if (!leader.due.includes(number)) return refused('এই লিডারশীপ টি অর্জিত হয়নি');
    leader.due = leader.due.filter(other => other !== number);
    // The next round counts from zero. reached isn't touched, so the level still counts as
    // attained.
    leader.behind[number - 1] = 0;
    return done();
  },
  'GET courseapi?getIntro&getAmount&getrank': ask => {
    const {reached, places} = leaderOf(ask);
    // Makes the keys leadership1 to leadership4; with reached at 1 the first gets the text and the
    // other three get 0.
    const standing = ranks.map((_, place) => [`leadership${place + 1}`, reached > place ? '১ম বার' : 0]);
    return {
      leadership: {performance: places ? ordinals[places - 1] : '', ...Object.fromEntries(standing)},
      amount: {team1: 125_400.5, team2: 84_300, team3: 61_250.25, team4: 40_000, daily: 1200},
      courseMonth: 'জানুয়ারি',
    };
  },
  'GET courseapi?getUsersNew': ask => behind(ask, ask.query.getUsersNew),
  'GET courseapi?getUsersMore': ask => behind(ask, ask.query.getUsersMore),
};
