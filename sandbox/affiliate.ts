/*
 * Answers the requests about an associate's referrals, income, commission plans, target bonuses
 * and courses from made-up data. The seed builds the part of the shared state that these answers
 * read: the network, the course owners and the bonus levels. Income and plan figures are constants
 * computed once at loading, while channels and searches filter the state on each request. Claiming
 * a bonus is what writes: it dates the level and pays into the member's balance.
 */
import {done, keyed, refused, status, type Answers, type Ask} from './answers';
import {found, hoursAgo, memberById, pageOf, stamp, taka} from './records';
import {give, type State} from './state';

/** Somebody whom another member has referred, and what has become of them. */
type Referred = {
  id: number;
  /**
   * The id of the direct referrer, which is another row here or, on the first level, the
   * associate.
   */
  referer: number;
  /**
   * Counted from the associate, whose own referrals are level 1.
   */
  level: number;
  name: string;
  number: string;
  /**
   * With 1 a member counts as business and has an activation date; with 0 they count as customer
   * and that date stays empty.
   */
  status: 0 | 1;
  /**
   * Goes out as customerStatus, and picks the rows of type 2 in the paged list.
   */
  outlet: 0 | 1;
  /**
   * Goes out as both resellerStatus and t_rent, and picks the rows of type 3.
   */
  vendor: 0 | 1;
  orders: number;
  leader: number;
};

/**
 * The steps may be numbers or numeric strings, so they need converting before they're compared.
 */
type BonusLevel = {id: number; uid: number; bonusLevel: string; bonusAmount: number; bonusDate: string | null} & Record<
  `step${1 | 2 | 3 | 4}Percentage`,
  number | string
>;

/** The associate's network: 24 members on the first level, and a line of them down to the sixth. */
function network(referer: number): Referred[] {
  // Grows while the recursion runs, and its length gives the next id. It ends with 39 members: 24
  // on the first level and 3 on each of the five below.
  const members: Referred[] = [];
  const refer = (by: number, level: number, path: string, count: number) => {
    for (let place = 1; place <= count; place++) {
      // Ids follow the order of creation, depth first: 2001 is on level 1, 2002 to 2006 are the
      // first ones of levels 2 to 6, and the second member of level 1 gets 2017.
      const id = 2001 + members.length;
      members.push({
        id,
        referer: by,
        level,
        name: `Demo Member ${path}${place}`,
        number: `0170000${id}`,
        status: place % 3 ? 1 : 0,
        outlet: place % 2 ? 1 : 0,
        vendor: place % 4 ? 0 : 1,
        orders: place * 3,
        leader: place % 5,
      });
      // Only the first of each group refers others, which makes one line down to level 6. Its path
      // grows along: 2002 is called "Demo Member 1.1".
      if (place === 1 && level < 6) refer(id, level + 1, `${path}${place}.`, 3);
    }
  };
  refer(referer, 1, '', 24);
  return members;
}

const percentages = (...[step1Percentage, step2Percentage, step3Percentage, step4Percentage]: (number | string)[]) =>
  ({step1Percentage, step2Percentage, step3Percentage, step4Percentage}) as Pick<BonusLevel, `step${1 | 2 | 3 | 4}Percentage`>;

/** What this area's answers remember. */
export const seedAffiliate = ([customer, associate, staff]: readonly {id: number}[]) => ({
  network: network(associate.id),
  /** Members who have the training course. */
  courseOwners: [staff.id],
  bonusLevels: [customer, associate, staff].flatMap(({id: uid}, place): BonusLevel[] => {
    // Ten ids are set aside for each member, so the customer has 1 to 4, the associate 11 to 14
    // and the staff member 21 to 24.
    const level = (number: number, reached: ReturnType<typeof percentages>, bonusDate: string | null = null) => ({
      id: place * 10 + number,
      uid,
      bonusLevel: `${number * 100}`,
      bonusAmount: number * 1000,
      bonusDate,
      ...reached,
    });
    // One level for each case of a claim: the first is already claimed, the second and third are
    // reached and unclaimed, the fourth falls short. The '100' as text and the values over 100
    // must count as reached too.
    return [
      level(1, percentages(100, 100, 100, 100), hoursAgo(240)),
      level(2, percentages(100, '100', 100, 100)),
      level(3, percentages(120, 100, 104, 100)),
      level(4, percentages(60, 35, 10, 80)),
    ];
  }),
});

/**
 * Direct referrals alone, so the associate gets the 24 of the first level. Ids from an address are
 * text, hence the conversion.
 */
const of = ({network: members}: State, uid: unknown) => members.filter(({referer}) => referer === Number(uid));

/**
 * Rows use a member's id as the number of hours: 2001 joined 2001 hours ago and became active 100
 * hours later.
 */
const day = (hours: number) => stamp(hoursAgo(hours));
const pagedRow = ({id, name, number, status: kind}: Referred) => {
  const [joined, active] = [day(id), day(id - 100)];
  return {
    id,
    userName: name,
    number,
    status: kind,
    jDate: joined.date,
    jTime: joined.time,
    aDate: kind ? active.date : '',
    aTime: kind ? active.time : '',
  };
};
// prettier-ignore
const wholeRow = ({id, name, number, status: kind, outlet, vendor, orders, leader}: Referred) => ({
  id, username: name, number, status: kind, orders, resellerStatus: vendor, customerStatus: outlet, t_rent: vendor, leadershipStatus: leader,
});

/** A member's channel, and who has referred that member. */
const channel = ({state, query: {userid}}: Ask) => {
  // Undefined for somebody outside the network. The name is sought among the network first and
  // then among the members, as the first level's referer is the associate, who has no row in the
  // network.
  const referer = state.network.find(({id}) => id === Number(userid))?.referer;
  const name = state.network.find(({id}) => id === referer)?.name ?? memberById(state, referer ?? 0)?.user.userName;
  return {channels: of(state, userid).map(wholeRow), refererid: referer, referername: name};
};

/** The answer's field with what a search finds, by the kind of channel. */
const finds: Record<string, string> = {5: 'getoutletcustomer', 6: 'getdriveoffer', 7: 'getrechargeshop', 8: 'getleadership'};

/**
 * The other periods are multiples of today's figure: 15 today gives 22.5 yesterday, 123.75 in
 * seven days and 465 in thirty.
 */
const income = (level: string, today: number) => ({
  level,
  today,
  yesterday: today * 1.5,
  sevenDays: today * 8.25,
  thirthDays: today * 31,
  total: taka(today * 400.1),
});
/**
 * Today's figures run from 15 down to 1. They add up to 120, the figure of the Total row, so both
 * change together.
 */
const levels = Array.from({length: 15}, (_, place) => income(`Level ${place + 1}`, 15 - place));
/** Some reports come with their sum. */
const summed = [...levels, income('Total', 120)];
// prettier-ignore
const incomes: Record<string, string> = {
  2: 'incomeBussinessLevel', 3: 'incomeOutletLevel', 5: 'incomeRechargeLevel', 6: 'incomeCashOutLevel', 7: 'incomeBusTicketLevel', 9: 'incomeResellerShopLevel',
  10: 'incomeUtilityBillLevel', 11: 'incomeAirticketLevel', 12: 'incomeCrowdFundLevel', 13: 'incomeVoucherLevel', 14: 'incomePowerCardLevel',
};
/**
 * Today, the last 30 days and the grand total match the Total row: 120, 120 × 31 = 3720 and 120 ×
 * 400.1 = 48,012.
 */
const sums = {todayIncome: 120, yesterDayIncome: 0, last7DaysIncome: 990.5, last30DaysIncome: 3720, grandTotalIncome: 48_012};

/**
 * The first row gets three times the amount. If it has a name of its own, its level stays empty:
 * the air ticket plan starts with "referer", no level and 16.5, then goes on with level 2 and 5.5.
 */
const share = (count: number, field: 'percent' | 'commision', amount: number, first = 'channel') =>
  Array.from({length: count}, (_, place) => ({
    channel: place ? 'channel' : first,
    level: first === 'channel' || place ? place + 1 : '',
    [field]: place ? amount : taka(amount * 3),
  }));
const plans: Record<string, object> = {
  1: {shopperComm: share(15, 'percent', 5.1)},
  2: {onlineShoppingComm: share(15, 'commision', 4.9)},
  3: {rechargeComm: share(15, 'commision', 0.1)},
  4: {cashOutComm: share(15, 'percent', 1)},
  5: {busTicketComm: share(15, 'commision', 0.15)},
  6: {airTicketComm: share(15, 'commision', 5.5, 'referer')},
  7: {refComm: share(10, 'commision', 20)},
  8: {courseComm: share(15, 'commision', 50)},
  9: {rechargeCommP2P: share(15, 'commision', 0.1)},
};

/**
 * Each name is sent with six endings, and the value comes from both positions: rechargePoint, at
 * place 7, gives 7 without an ending, 15 with 2 and 47 with All.
 */
const tour = [
  'totalreseller',
  'resellerOrder',
  'resellerPoints',
  'OutletCustomer',
  'OutletOrder',
  'OutletRefer',
  'DriveOrder',
  'rechargePoint',
];

/** What associates earn with their network. */
export const affiliate: Answers = {
  'POST /api/mychannel': keyed(({state, body}) => {
    // A member with direct referrals sees the whole tree, not just their own rows; anybody else
    // gets six levels of zeros. Level 1 comes to 24 in total, 16 business and 8 customers.
    const mine = state.members.some(({user}) => user.id === Number(body.userId)) && of(state, body.userId).length ? state.network : [];
    const myChannel = [1, 2, 3, 4, 5, 6].map(level => {
      const there = mine.filter(member => member.level === level);
      const business = there.filter(member => member.status).length;
      return {channel: level, total: there.length, business, customer: there.length - business};
    });
    return {code: 200, myChannel};
  }),
  'POST /api/fetchMyChanel': ({state, body: {userId, type, fetchId}}) =>
    pageOf(
      of(state, userId).filter(({outlet, vendor}) => [true, outlet, vendor][Number(type) - 1]),
      fetchId,
    ).map(pagedRow),
  ...Object.fromEntries(
    ['ResellerWithCourseChannel', 'OutletCustomerChannel', 'DriveOfferCustomerChannel', 'RechargeShopCustomerChannel'].map(action => [
      `GET channel?${action}`,
      channel,
    ]),
  ),
  'GET channel?getLeadershipCourseChannel': ({state, query}) => ({LeadershipChannels: of(state, query.userid).map(wholeRow)}),
  'GET channel?MyChannelSearch'({state, query: {MyChannelSearch: text, searchType, userId}}) {
    // Looks through direct referrals only, by name or number. The search type then decides the
    // answer's field and the form of its rows: below 4 they are the dated ones, otherwise the full
    // ones.
    const rows = found(of(state, userId), text, ({name, number}) => [name, number]);
    return rows.length
      ? done({[finds[searchType] ?? 'channelsearch']: rows.map(row => (Number(searchType) < 4 ? pagedRow(row) : wholeRow(row)))})
      : refused('');
  },

  'GET /api/incomelevel/:uid/:type/:parameter': ({params: {type}}) =>
    Number(type) ? {[incomes[type]]: Number(type) % 2 ? summed : levels} : {incomeTotalLevel: summed, ...sums},
  'GET /api/incomeplan/:type': ({params}) => plans[params.type],
  'GET channel?CoxbazarTourPlanData': () => ({
    ownresellerOrder: 4,
    OwnOutletOrder: 2,
    outletorderAll: 31,
    ...Object.fromEntries(
      tour.flatMap((field, place) => ['', 2, 3, 4, 5, 'All'].map((suffix, more) => [field + suffix, place * (more + 1) + more])),
    ),
  }),

  'GET /api/mytargetbonus/:uid': ({state, params}) => state.bonusLevels.filter(({uid}) => uid === Number(params.uid)),
  'POST /api/setBonusClaim'({state, body}) {
    // Both ids are compared without conversion, so the body must send them as numbers. An unknown
    // level, one that has its date and one with a step under 100 all get 406. The date set by a
    // claim is what bars the next one; level 2 pays 2000 once.
    const level = state.bonusLevels.find(({id, uid}) => id === body.uid && uid === body.userId);
    const open = level && [1, 2, 3, 4].some(step => Number(level[`step${step}Percentage` as 'step1Percentage']) < 100);
    if (!level || level.bonusDate || open) return status(406);
    level.bonusDate = new Date().toISOString();
    give(state, level.uid, 'balance', level.bonusAmount, 'টার্গেট বোনাস');
    return state.bonusLevels.filter(({uid}) => uid === level.uid);
  },

  // 'url/courseCheck' brings products.
  'GET url?courseCheck': ({state, query}) => ({courseCheck: state.courseOwners.includes(Number(query.courseCheck))}),
  'GET url?getFrelancerTutorialLink': ({query: {getFrelancerTutorialLink: key}}) =>
    key === 'hajj_omrah_tutorial' ? refused('') : done({youtube_tutorial: `https://video.kivo.example/${key}`}),
  'GET url?FreelencerCourseTutorial': ({query: {FreelencerCourseTutorial: key}}) =>
    done({
      courseTutorialData: {
        id: 7,
        sid: 1,
        title: key,
        videotype: key === 'leadership' ? 3 : 2,
        link: key,
        course_text: 'লিডারশীপ',
        views: 12,
      },
    }),
};
