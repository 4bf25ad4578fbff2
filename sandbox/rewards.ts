import {done, memberOf, refused, withToken, type Answers, type Ask} from './answers';
import {LATE, nextId, pageOf} from './records';
import type {State} from './state';

/** A gift of a leader to a member of the team. The member says whether it came; then the staff give the leader points for it. */
export type Reward = {
  id: number;
  leader: number;
  /** Who got it. */
  uid: number;
  /** The level of leadership for which it counts. */
  level: number;
  amount: number;
  filename: string;
  status: 'pending' | 'success' | 'canceled' | 'authorized';
  point: number;
};

/** One of each kind, from a leader to the associate's network. */
export const seedRewards = ([, , staff]: readonly {id: number}[]) => ({
  rewards: (['authorized', 'canceled', 'success', 'pending'] as const).map((status, place): Reward => ({
    id: place + 1,
    leader: staff.id,
    uid: 2001 + place,
    level: 3,
    amount: 500 * (place + 1),
    filename: `gift${place}.jpg`,
    status,
    point: place ? 0 : 50,
  })),
});

/** Whom a leader can give something: the accounts, and the members whom they have referred. */
const people = ({members, network}: State) => [
  ...members.map(({user: {id, userName, number}}) => ({id, name: userName, number})),
  ...network,
];
const person = (state: State, id: number) => people(state).find(one => one.id === id)!;

/** What a leader has given on a level, as the level shows it. */
export const rewardsOf = (state: State, giver: number, of: number) =>
  pageOf(
    state.rewards.filter(({leader, level}) => leader === giver && level === of),
    0,
    100,
  ).map(({uid, status, amount, filename, point}) => {
    const {name, number} = person(state, uid);
    return {ausername: name, anumber: number, statustext: status, filename, amount, ...(point ? {point} : {})};
  });

/** Gifts that came, for which the leader still has no points. */
const rewardlist = (state: State, last?: string) =>
  pageOf(
    state.rewards.filter(({status}) => status === 'success'),
    last,
  ).map(({id, leader, uid, amount, filename}) => {
    const [from, to] = [person(state, leader), person(state, uid)];
    return {id, username: from.name, number: from.number, ausername: to.name, anumber: to.number, amount, filename};
  });

/** The same as an answer, which says a wordless no once there are none left. */
const listed = (state: State, last?: string) => {
  const rows = rewardlist(state, last);
  return {success: rows.length ? 1 : 0, rewardlist: rows};
};

/** What the staff decide about one of them. */
const decide = (key: string, change: (ask: Ask) => Partial<Reward> | null) => (ask: Ask) => {
  const reward = ask.state.rewards.find(({id}) => id === Number(ask.query[key]));
  const changes = change(ask);
  if (Number(memberOf(ask)?.user.isAdmin) !== 1 || reward?.status !== 'success' || !changes) return refused(LATE);
  Object.assign(reward, changes);
  return listed(ask.state);
};

/** Rewards within a team: from the leader, to the member, and before the staff. */
export const rewards: Answers = {
  'GET courseapi/getaffiliateinfo': ask => {
    const found = people(ask.state).find(({number}) => number === ask.query.affid);
    return found && found.id !== memberOf(ask)?.user.id ? done({info: {username: found.name, number: found.number}}) : refused('');
  },
  'POST courseapi/uploadrewardimage?uploadrewardimage': withToken(({state, files: [file]}) => {
    if (!file) return refused('ছবি দিন');
    state.files[`course/${file.name}`] = file;
    return done();
  }),
  'POST courseapi/requestreward': ask => {
    const {
      state,
      body: {affid, amount, filename, type},
    } = ask;
    const leader = memberOf(ask)?.user.id;
    const uid = people(state).find(({number}) => number === affid)?.id;
    if (!leader || !uid || uid === leader || !state.files[`course/${filename}`]) return refused('রিওয়ার্ড এর তথ্য সঠিক নয়');
    state.rewards.push({
      id: nextId(state.rewards),
      leader,
      uid,
      level: Number(type),
      amount: Number(amount),
      filename,
      status: 'pending',
      point: 0,
    });
    return done();
  },

  'GET courseapi/getRewardInfo': ask => {
    const open = ask.state.rewards.filter(({uid, status}) => uid === memberOf(ask)?.user.id && status === 'pending');
    return open.length
      ? done({info: open.map(({id, leader, filename}) => ({id, username: person(ask.state, leader).name, filename}))})
      : refused('');
  },
  'POST courseapi/rewardaction': withToken(({state, body}, {user}) => {
    const reward = state.rewards.find(({id, uid}) => id === Number(body.id) && uid === user.id);
    if (reward?.status !== 'pending') return refused('Reward not found');
    reward.status = body.type === 'accept' ? 'success' : 'canceled';
    return done();
  }),

  'GET other/getRewardList': ({state, query}) => listed(state, query.getRewardList),
  'GET other/acceptRequest?acceptRequest': decide('acceptRequest', ({query}) =>
    Number(query.point) > 0 ? {status: 'authorized', point: Number(query.point)} : null,
  ),
  'GET other/acceptRequest?cancelRequest': decide('cancelRequest', () => ({status: 'canceled'})),
};
