import {worthOf} from './qelmOrders';
import {hoursAgo, LATE, nextId, pageOf, stamp, taka, UNPAID} from './records';
import type {State} from './state';

/** A bonus that a member has asked for: 0 waiting, 1 given, 2 refused. */
type Claim = {id: number; uid: number; of: string; title: string; text: string; status: 0 | 1 | 2; at: string};

/** The associate has asked for more than a page of them. */
export const seedQelmClaims = ([, associate]: readonly {id: number}[]): Claim[] =>
  Array.from({length: 23}, (_, row) => ({
    id: row + 1,
    uid: associate.id,
    of: `former ${row}`,
    title: `সেলস টার্গেট বোনাস ${1 + (row % 4)}`,
    text: `${500 * (1 + (row % 4))} টাকার বোনাস এর রিকুয়েস্ট`,
    status: ([1, 1, 2] as const)[row % 3],
    at: hoursAgo(700 * (24 - row)),
  }));

const claimed = (state: State, uid: number, of: string) => state.qelmClaims.some(claim => claim.uid === uid && claim.of === of);
const CLAIMED = 'এই বোনাসটি আগেই নেওয়া হয়েছে';
function claim(state: State, uid: number, of: string, {title, text}: {title: string; text: string}) {
  if (claimed(state, uid, of)) return CLAIMED;
  const row: Claim = {id: nextId(state.qelmClaims), uid, of, title, text, status: 0, at: new Date().toISOString()};
  state.qelmClaims.push(row);
  return row;
}
export const claimRows = (state: State, uid: number, last?: string) =>
  pageOf(
    state.qelmClaims.filter(row => row.uid === uid),
    last,
  ).map(({id, title, text, status, at}) => ({id, title, text, status, ...stamp(at), dateF: undefined}));

const month = (at: string | number = Date.now()) => stamp(new Date(at).toISOString()).date.slice(0, 7);
/** The points that a member's own orders have brought this month. */
const bought = (state: State, uid: number) =>
  state.qelmOrders
    .filter(order => order.userid === uid && ![UNPAID, 12].includes(order.status) && month(order.at) === month())
    .reduce((sum, order) => sum + worthOf(order).points, 0);

const TARGET = 500;
/** What the month asks of a member, and how far that is. Nothing yet is told as "%" alone. */
export function qelmInfo(state: State, uid: number) {
  const points = bought(state, uid);
  const percent = (part: number) => (part ? `${part}%` : '%');
  return {
    month: new Date().toLocaleDateString('bn-BD', {month: 'long', timeZone: 'Asia/Dhaka'}),
    renewal: TARGET,
    width: percent(points),
    renewalwidth: percent(Math.min(100, Math.round((100 * points) / TARGET))),
    info: {
      benefittitle: 'বেশি বেশি ক্রয়ের সুবিধা',
      benefittext: 'যত বেশি পয়েন্টের পণ্য একসাথে কিনবেন, কমিশন তত বেশি।',
      benefittext2: '১০০ পয়েন্ট বা তার বেশি কিনলে ডেলিভারি ফ্রি।',
      target3title: 'ক্রয়ের টার্গেট পূর্ণ করার সুবিধা',
      target3text: [
        'টার্গেট পূর্ণ হলে পরের মাসে সকল সেলস কমিশন পাবেন।',
        'নিজের অর্ডার থেকেই পয়েন্ট যোগ হয়।',
        'প্রতি মাসে নতুন করে গণনা শুরু হয়।',
        'বাতিল অর্ডার গণনা হয় না।',
      ],
      moretitle: 'সেলস টার্গেট বোনাস',
      moretext: [
        'সরাসরি রেফারে বিক্রয় হলে পয়েন্ট যোগ হয়।',
        'প্রতিটি তারকায় একটি বোনাস।',
        'বোনাস একবার নেওয়া যায়।',
        'রিকুয়েস্ট পর্যালোচনা করা হয়।',
        'খুচরা বিক্রয় আলাদা গণনা হয়।',
        '১০০ খুচরা পয়েন্টে এক ধাপ।',
        'মাস শেষে গণনা নতুন করে শুরু হয়।',
      ],
    },
  };
}

/** The steps of the month's sales, by where they stand on the scale. */
const bonuses = [2, 5, 9, 14].map((count, place) => ({
  id: place + 1,
  count,
  title: `সেলস টার্গেট বোনাস ${place + 1}`,
  text: `${count * 100} পয়েন্ট বিক্রয়ের জন্য ${500 * (place + 1)} টাকা বোনাস।`,
}));
const SOLD = 5;
export const incentives = () => ({
  count: SOLD,
  countnumber: 100 * SOLD + 20,
  remainpoints: 12.5,
  total: 16,
  eligable: '1',
  incentives: bonuses,
});
export function claimBonus(state: State, uid: number, id: unknown) {
  const bonus = bonuses.find(one => one.id === Number(id));
  return bonus && bonus.count <= SOLD ? claim(state, uid, `${month()} ${bonus.id}`, bonus) : LATE;
}

const levels = [
  'এসোসিয়েট',
  'প্রগ্রেসিভ',
  'ডাইনামিক',
  'পারমানেন্ট',
  'এক্সিকিউটিভ',
  'সিনিয়র এক্সিকিউটিভ',
  'এক্সিকিউটিভ প্যানেল',
  'ডিরেক্টর প্যানেল',
  'গ্লোবাল ডিরেক্টর',
];
const colors = [
  ['#DE3163', '#F5B041'],
  ['#154CCB', '#2196F3'],
  ['#0B8457', '#28A745'],
  ['#8E44AD', '#DE3163'],
  ['#B45309', '#D99411'],
];
/** How far somebody is on each level: the first is reached, the second nearly. */
const done = [6, 3, 1, 0, 0, 0, 0, 0, 0];

function milestones(state: State, uid: number, of: string, counts: number[], leadershiptype: string) {
  return counts.map((count, place) => {
    const id = `${of}-${place + 1}`;
    return {
      id,
      count,
      title: `ধাপ ${place + 1}`,
      leadershiptype,
      greetings: 'আপনার এই অর্জনে আমরা গর্বিত। এগিয়ে যান!',
      date: stamp(hoursAgo(24 * (9 - place))).date,
      status: claimed(state, uid, id) ? 1 : 0,
    };
  });
}
// prettier-ignore
export const leadershipOf = (state: State, uid: number) => ({
  performance: [
    {title: 'মাসিক পারফরমেন্স', color1: '#154CCB', color2: '#C433CC', eligable: 1, type: 1, targetpoint: '500 পয়েন্ট', targetpointachieved: '520 পয়েন্ট', count: 5, totalwidth: 10, incentives: milestones(state, uid, 'performance-1', [2, 5, 10], 'পারফরমেন্স')},
    {title: 'বার্ষিক পারফরমেন্স', color1: '#F4511E', color2: '#FCCC1A', eligable: 0, type: 2, targetpoint: '6000 পয়েন্ট', performancetarget: '1480 পয়েন্ট', count: 2, totalwidth: 12, incentives: null},
  ],
  data: levels.map((title, place) => ({
    title, color1: colors[place % colors.length][0], color2: colors[place % colors.length][1], eligable: place ? 0 : '1', type: place ? 2 : 1,
    targetpoint: place ? `${3 + place} জন ${levels[place - 1]}` : '600 পয়েন্ট', targetpointachieved: '620 পয়েন্ট', leadername: levels[place - 1] ?? '', count: done[place], totalwidth: 6 + place,
    incentives: milestones(state, uid, `level-${place + 1}`, [3, 6 + place], title),
  })),
});
export function claimLeadership(state: State, uid: number, {claimLeadership: id, bonustype}: Record<string, unknown>) {
  const level = leadershipOf(state, uid).data.find(({incentives: own}) => own.some(one => one.id === id));
  const milestone = level?.incentives.find(one => one.id === id);
  if (!level || !milestone || milestone.count > level.count) return LATE;
  if (bonustype !== 'bonus' && bonustype !== 'gift') return 'বোনাস অথবা গিফট নির্বাচন করুন';
  return claim(state, uid, milestone.id, {
    title: `${level.title} ${milestone.title}`,
    text: bonustype === 'gift' ? 'গিফট এর রিকুয়েস্ট' : 'লিডারশীপ বোনাস এর রিকুয়েস্ট',
  });
}

/** Who below a member has sold, or reached a level. */
export const downline = (type: string, last?: string) =>
  pageOf(
    Array.from({length: type === '2' ? 26 : 14}, (_, row) => {
      const sale = type === 'performance' || type === '1';
      return {
        id: row + 1,
        username: `Demo Member ${row + 1}`,
        number: String(1_720_000_000 + row).padStart(11, '0'),
        ...(sale ? {type: 1, point: 10 + 5 * (row % 7)} : {type: 2, name: levels[Number(type) - 2], count: 1 + (row % 5)}),
      };
    }),
    last,
  );
export const bonusTexts = (type: string) => {
  const title = type === 'performance' ? 'পারফরমেন্স টার্গেট' : levels[Number(type) - 1];
  return [`${title} অর্জন করলে কোম্পানির লাভের একটি অংশ আপনার।`, 'প্রতিটি ধাপে বোনাস অথবা গিফট, যেকোনো একটি নিতে পারবেন।'];
};

const channels = ['সরাসরি রেফারার', 'চ্যানেল ১', 'চ্যানেল ২', 'চ্যানেল ৩', 'ডিলার পয়েন্ট', 'লিডারশীপ ফান্ড'];
/** How the commission on 100, 300 and 1000 points is shared out, for buyers of each size. Some plans come as a list, which has nothing in front. */
export function incomePlan(type: number) {
  const shares = [100, 300, 1000].map(points =>
    channels.map((channel, place) => ({channel, comm: taka((points * (3 + type)) / (8 * (place + 1)))})),
  );
  return {
    gen: type === 3 ? [[], ...shares] : Object.fromEntries(shares.map((rows, place) => [place + 1, rows])),
    note: 'কমিশন প্রতিদিন রাত ১২টার পর আপনার উপার্জনে যোগ হয়। বাতিল অর্ডারের কমিশন ফেরত যায়।',
  };
}

/** What a member has earned by the own goods; the servers write it with a minus. */
export const qelmEarnings = (uid: number, last?: string) => {
  const rows = Array.from({length: uid === 1002 ? 46 : 3}, (_, row) => ({
    id: row + 1,
    amount: 5 + 2.5 * (row % 6),
    at: hoursAgo(20 * (46 - row)),
  }));
  let balance = 0;
  const full = rows.map(({id, amount, at}) => {
    const old_bl = balance;
    balance = taka(balance + amount);
    return {id, description: `-কেল্ম ${['রেফার', 'চ্যানেল'][id % 2]} কমিশন`, amount: `-${amount}`, old_bl, new_bl: balance, ...stamp(at)};
  });
  return pageOf(full, last);
};
