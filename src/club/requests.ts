import {formOf, type Part} from '../core/device/photos';
import {currentUser} from '../core/member/session';
import {clubBaseUrl, clubHomeBaseUrl, listIn, queryText, restOf, unusable, type Query} from '../core/servers/servers';
import {settings} from '../settings';

const server = restOf(clubBaseUrl);
/** The club's home speaks to a door of its own, and so does the application that is written there. */
const home = restOf(clubHomeBaseUrl);

type Texts<Name extends string> = Record<Name, string>;
/** Also somebody who has applied and waits, or was turned down. */
export type ClubMember = Texts<'image' | 'name' | 'number' | 'email' | 'address' | 'nid_front' | 'nid_back'> & {
  id: number;
  status: number | string;
  reason_to_reject?: string | null;
};
/** The days are moments within them. */
export type ClubEvent = Texts<'image' | 'title' | 'description' | 'start_time' | 'end_time'> & {id: number};
/** Who has applied to an event, and to which one; `mid` is the member's id. */
export type ClubEventApplication = Texts<'event_name' | 'name' | 'image' | 'nid_front' | 'nid_back'> &
  Partial<Texts<'number' | 'email' | 'address'>> & {id: number; eid: number; uid: number; mid: number};
export type ClubBlog = Texts<'title' | 'description' | 'pic'> & {id: number};
export type ClubNotice = Texts<'title' | 'description'>;
export type ClubApplicationStatus = {status?: number | string; message?: string};
export type ClubPendingCounts = Partial<Record<'eventRequest' | 'clubRequest', number>>;

/** How far an application is, for the membership or for an event. Anything else means that there's none. */
export const WAITING = 0,
  ACCEPTED = 1,
  REJECTED = 2;
export const standing = (of: {status?: unknown} | null | undefined) =>
  of?.status === null || of?.status === '' ? NaN : Number(of?.status);

/** Where a picture of the club can be seen. */
export const clubPicture = (name: string | null | undefined) => settings.clubPictures + (name ?? '');

const uid = () => currentUser()?.id;
const reads = async <Answer>(from: typeof server, path: string, query: Query = {}) => {
  const answer = await from.get<Answer | null>(Object.keys(query).length ? `${path}?${queryText(query)}` : path, undefined, {
    anyGood: true,
  });
  if (!answer || typeof answer !== 'object') throw unusable('No record');
  return answer;
};
const listOf = async <Row>(from: typeof server, path: string, query?: Query) => listIn(await reads<{data?: Row[]}>(from, path, query));
const recordOf = async <Data extends object>(from: typeof server, path: string) =>
  (await reads<{data?: Data | null}>(from, path)).data ?? null;

/** What both doors tell. */
const told = (from: typeof server) => ({
  members: () => listOf<ClubMember>(from, ''),
  events: () => listOf<ClubEvent>(from, '/all-event'),
  /** The signed-in user's own record; null for who never applied. */
  membership: async () => (await listOf<ClubMember>(from, '/singlemember', {uid: uid()}))[0] ?? null,
});
export const atHome = {
  ...told(home),
  notice: async () => (await listOf<ClubNotice>(home, '/get-notice'))[0] ?? null,
  mission: () => recordOf<ClubNotice>(home, '/get-mission-vission'),
};
export const {membership} = told(server);

type Rows = {
  members: ClubMember;
  events: ClubEvent;
  blogs: ClubBlog;
  pendingMember: ClubMember;
  eventApplication: ClubEventApplication;
  eventMembers: ClubEventApplication;
};
export type ListName = keyof Rows;
export type RowOf<Name extends ListName> = Rows[Name];
/** What a page is told of its record. Anybody can write a link with any words in it: it only says which record. */
export type About = {id: number; eid?: number};
/** Whence somebody's details were opened, and the list that holds them. */
export const openers = {
  admin: 'members',
  pendingMember: 'pendingMember',
  eventApplication: 'eventApplication',
  eventMembers: 'eventMembers',
} as const;
export type Opener = keyof typeof openers;

/** The club's lists. With as many rows as `rowsToGoOn` there may be more behind the last one; the others come whole. */
export const lists: {[Name in ListName]: {page: (last?: Rows[Name], eid?: number) => Promise<Rows[Name][]>; rowsToGoOn: number}} = {
  members: {page: last => (last ? listOf(server, '/getMoreMembers', {lastid: last.id}) : told(server).members()), rowsToGoOn: 4},
  events: {page: () => told(server).events(), rowsToGoOn: Infinity},
  blogs: {page: () => listOf(server, '/event-blog'), rowsToGoOn: Infinity},
  pendingMember: {page: () => listOf(server, '/getPending-members'), rowsToGoOn: Infinity},
  eventApplication: {page: () => listOf(server, '/check-pending-users'), rowsToGoOn: Infinity},
  eventMembers: {
    page: (last, eid) => (last ? listOf(server, '/getEventMembers-more', {eid, lid: last.id}) : listOf(server, '/getEventMembers', {eid})),
    rowsToGoOn: 6,
  },
};

const form = (to: typeof server, path: string) => async (parts: Part[]) => to.post(path, await formOf(parts));
export const addMember = form(home, '/add-member');
export const updateMember = form(server, '/update-member');
export const addEvent = form(server, '/add-event');
export const updateEvent = form(server, '/update-event');
export const addBlog = form(server, '/add-blog');
export const updateBlog = form(server, '/update-blog');
export const updateNotice = (parts: Part[]) => server.post('/update-notice', Object.fromEntries(parts));

export const deleteEvent = ({id, image}: ClubEvent) => server.delete(`/delete-event/${id}?${queryText({oldImage: image})}`);
export const deleteBlog = ({id, pic}: ClubBlog) => server.delete(`/delete-blog/${id}?${queryText({oldImage: pic})}`);

export const checkStatus = (eid: number) => reads<ClubApplicationStatus>(server, '/check-status', {eid, uid: uid()});
export const applyToEvent = (eid: number, mid: number) => server.post('/add-event-application', {eid, uid: uid(), mid});

export const pendingCounts = async () => (await recordOf<ClubPendingCounts>(server, '/check-pending-request')) ?? {};
/** A yes, or a no with its reason. */
export type Decision = {Type: 'accept'} | {Type: 'cancel'; reason: string};
export const decideMember = ({id}: ClubMember, decision: Decision) =>
  server.get(`/eventMembers-change-status?${queryText({...decision, id})}`);
export const decideApplication = ({eid, uid: applicant}: ClubEventApplication, decision: Decision) =>
  server.get(`/change-status?${queryText({...decision, eid, uid: applicant})}`);
