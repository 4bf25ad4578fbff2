/*
 * Keeps the business club of the sandbox in state: members, events, applications, blog posts and
 * notices, seeded by seedClub and served by a table of routes. A membership form becomes a waiting
 * ClubMember, decide settles it once, and an accepted member can then apply to events, where the
 * same decide settles the Application. Forms with pictures go through pictureIn, which changes
 * state.files and gives back the name, so a route writes its record after the pictures are
 * settled. An application holds just the event's id and the applicant's uid; told joins the three
 * for the lists.
 */
import {done, status, type Answers, type Ask} from './answers';
import {stored} from './files';
import {nextId, pageOf} from './records';
import type {State} from './state';

type Texts<Name extends string> = Record<Name, string>;
type ClubEvent = Texts<'title' | 'description' | 'image' | 'start_time' | 'end_time'> & {id: number};
type Blog = Texts<'title' | 'description' | 'pic'> & {id: number};
/** Applications wait, were accepted, or were turned down. */
type Standing = 0 | 1 | 2;
/** An application for the membership, and later the member. */
type ClubMember = Texts<'name' | 'number' | 'email' | 'address' | 'image' | 'nid_front' | 'nid_back'> & {
  id: number;
  /**
   * The account behind the member. add-member refuses a second record with the same uid, and told
   * relies on that when it looks a member up.
   */
  uid: number;
  status: Standing;
  /**
   * Filled when staff turn the application down; a form sent from 'home' empties it again.
   */
  reason_to_reject: string;
};
/**
 * uid is the applicant's account, not the id of the ClubMember. A pair of eid and uid stands in
 * the list at most once, because the route that adds applications looks for it first.
 */
type Application = {id: number; eid: number; uid: number; status: Standing; reason: string};

/**
 * Negative days give a moment in the past: the first seeded event starts at 0 * 7 - 3, three days
 * ago.
 */
const daysOn = (days: number) => new Date(Date.now() + days * 24 * 3_600_000).toISOString();
const PLACES = ['Dhanmondi, Dhaka', 'Agrabad, Chattogram', 'Zindabazar, Sylhet', 'Boalia, Rajshahi', 'Sonadanga, Khulna'];

// prettier-ignore
const memberOf = (id: number, uid: number, name: string, number: string, standing: Standing): ClubMember => ({
  id, uid, name, number, status: standing, reason_to_reject: '', email: `member${id}@example.com`, address: PLACES[id % PLACES.length],
  image: `profile${id}.jpg`, nid_front: `nidFront${id}.jpg`, nid_back: `nidBack${id}.jpg`,
});

/** Of the accounts all who are more than customers belong to the club. */
export const seedClub = (accounts: readonly {id: number; userName: string; number: string; status: number}[]) => {
  // The first 33 are accepted and ids 34 to 38 wait. With twelve to a page, the accepted ones fill
  // more than two pages. The changing part of the number runs from 20000000 to 70242707, so it
  // keeps its eight digits.
  const others = Array.from({length: 38}, (_, place) =>
    memberOf(
      place + 1,
      5001 + place,
      `Demo Member ${place + 1}`,
      `017${String(20_000_000 + place * 1_357_911).slice(0, 8)}`,
      place < 33 ? 1 : 0,
    ),
  );
  // Ids go on from 39, right after the 38 above, so both numbers have to change together. The
  // filter runs before the map, so accounts left out make no gaps.
  const known = accounts
    .filter(account => account.status)
    .map(({id, userName, number}, place) => memberOf(place + 39, id, userName, number, 1));
  // The first 18 applications are accepted and belong to event 1, more than two pages of eight.
  // The other six wait, spread over events 2 to 5: place 18 gives 18 % 4 + 2 = 4, place 20 gives
  // 2. All 24 applicants are accepted members, as the route for new applications demands too.
  return {
    clubMembers: [...others, ...known],
    clubEvents: Array.from({length: 5}, (_, place): ClubEvent => ({
      id: place + 1,
      title: `Business Meet-up ${place + 1}`,
      description: 'An evening for members of the club, with talks and dinner.',
      image: `event${place + 1}.jpg`,
      start_time: daysOn(place * 7 - 3),
      end_time: daysOn(place * 7 - 2),
    })),
    clubApplications: others.slice(0, 24).map(({uid}, place): Application => ({
      id: place + 1,
      eid: place < 18 ? 1 : (place % 4) + 2,
      uid,
      status: place < 18 ? 1 : 0,
      reason: '',
    })),
    clubBlogs: ['Spring Fair', 'Visit to a Garment Factory', 'Evening for New Members', 'Award Ceremony'].map((title, place): Blog => ({
      id: place + 1,
      title,
      pic: `blog${place + 1}.jpg`,
      description: `${place % 2 ? '' : 'Members came from all over the country, showed what they make and sell, and found new partners for the year to come. '}Thanks to all who took part in the event of the club.`,
    })),
    clubNotices: [
      {
        title: 'সাধারণ সভা',
        description:
          'আগামী মাসের প্রথম শুক্রবার বিকাল ৪টায় ক্লাবের সাধারণ সভা অনুষ্ঠিত হবে। সভায় গত বছরের কার্যক্রম এবং নতুন বছরের পরিকল্পনা নিয়ে আলোচনা করা হবে। সকল সদস্যকে সময়মতো উপস্থিত থাকার অনুরোধ করা হলো।',
      },
    ],
  };
};

const mission = {
  title: 'একসাথে ব্যবসা, একসাথে উন্নতি',
  description:
    'সারা দেশের উদ্যোক্তাদের এক জায়গায় আনা এবং তাদের অভিজ্ঞতা, পণ্য ও সেবা একে অন্যের কাজে লাগানোর সুযোগ তৈরি করাই ক্লাবের লক্ষ্য। নিয়মিত সভা, প্রশিক্ষণ ও মেলার মাধ্যমে সদস্যরা নতুন ক্রেতা ও অংশীদার খুঁজে পান।',
};

/** Where a form names the new file of a picture, the one that stays and the one that goes. */
type Parts = Record<'file' | 'keep' | 'old', string>;

/** The name of a record's picture after a form has come: of the new file, or the present one that is to stay. Nothing when the form says neither. */
function pictureIn({state, form, body}: Ask, {file, keep, old}: Parts, present = '') {
  const sent = form[file];
  // Without an upload the form must repeat the present name in its keep field. A new record has no
  // present name, so it can't pass without a file.
  if (!(sent instanceof File)) return present && body[keep] === present ? present : undefined;
  // A form that sends a file and also asks to keep the old one contradicts itself and gets
  // nothing.
  if (body[keep]) return undefined;
  // The old file goes before the new one is stored: if both have the same name, the other order
  // would delete the upload.
  delete state.files[`club/${body[old]}`];
  state.files[`club/${sent.name}`] = sent;
  return sent.name;
}
/**
 * Events and blog posts have a single picture, and their forms differ just in the file's field:
 * image, image2 or image3.
 */
const one = (file: string): Parts => ({file, keep: 'no_change_image', old: 'oldImage'});
/**
 * The keys are fields of ClubMember, since the routes spread the result of picturesOfMember
 * straight into the record.
 */
const ofMember = {
  image: {file: 'profile', keep: 'no_change_profile', old: 'oldProfile'},
  nid_front: {file: 'nidFront', keep: 'no_change_nid_front', old: 'oldNid_front'},
  nid_back: {file: 'nidBack', keep: 'no_change_nid_back', old: 'oldNid_back'},
};
/**
 * Runs pictureIn for the three pictures and gives their names by field, or null if one has none.
 * Without a member there are no present names, so a new application has to upload all three.
 */
const picturesOfMember = (ask: Ask, member?: ClubMember) => {
  const pictures = Object.entries(ofMember).map(([field, parts]) => [
    field,
    pictureIn(ask, parts, member?.[field as keyof typeof ofMember]),
  ]);
  return pictures.every(([, name]) => name) ? (Object.fromEntries(pictures) as Record<keyof typeof ofMember, string>) : null;
};

/** The yes of this server has no words. */
const yes = () => new Response('');
/**
 * Ids from forms and queries come as text, hence Number; a missing one becomes NaN, which equals
 * no id.
 */
const named = <Row extends {id: number}>(rows: Row[], id: unknown) => rows.find(row => row.id === Number(id));

/** Takes a record away, with its picture. */
const removing =
  (of: 'clubEvents' | 'clubBlogs'): Answers[string] =>
  ({state, params, query}) => {
    const place = state[of].findIndex(({id}) => id === Number(params.id));
    if (place < 0) return status(404);
    state[of].splice(place, 1);
    delete state.files[`club/${query.oldImage}`];
    return yes();
  };

/** What staff decide; of two who do so at the same time the second comes too late. */
function decide<Row extends {status: Standing}>(row: Row | undefined, {query}: Ask, turnedDown: (reason: string) => Partial<Row>) {
  // Catches a missing row too, whose status is undefined.
  if (row?.status !== 0) return status(409);
  // Any Type but accept turns the row down. turnedDown lets each kind of row keep the reason in
  // its own field: reason_to_reject for members, reason for applications.
  Object.assign(row, query.Type === 'accept' ? {status: 1} : {status: 2, ...turnedDown(query.reason ?? '')});
  return yes();
}

/**
 * Filters before paging, so those who wait or were turned down take no places on a page.
 */
const members = ({clubMembers}: State, last?: string) =>
  done({
    data: pageOf(
      clubMembers.filter(member => member.status === 1),
      last,
      12,
    ),
  });
const pendingMembers = ({clubMembers}: State) => clubMembers.filter(member => member.status === 0);
const pendingUsers = ({clubApplications}: State) => clubApplications.filter(application => application.status === 0);
/**
 * An application is found by event and account, not by its own id, when one is added, checked or
 * decided.
 */
const applicationOf = ({clubApplications}: State, {eid, uid}: Record<string, unknown>) =>
  clubApplications.find(application => application.eid === Number(eid) && application.uid === Number(uid));

/** An application to an event, with what the lists say of event and applicant. */
const told = (state: State, {id, eid, uid}: Application) => {
  // The member's id moves to mid, because id is the application's in the result; the status that
  // goes along is the member's. The lookup counts on a member for each uid: applications take
  // theirs from a member, and no route here removes members.
  const {id: mid, ...member} = state.clubMembers.find(other => other.uid === uid)!;
  // Deleting an event leaves its applications in place, so the title may be missing and is then
  // empty.
  return {...member, id, eid, uid, mid, event_name: named(state.clubEvents, eid)?.title ?? ''};
};
/**
 * Joins after paging, so members and events are looked up just for the rows shown.
 */
const taking = (state: State, eid: string, last?: string) =>
  done({
    data: pageOf(
      state.clubApplications.filter(application => application.eid === Number(eid) && application.status === 1),
      last,
      8,
    ).map(row => told(state, row)),
  });

/** The business club. It asks nobody who they are. */
export const club: Answers = {
  'GET /club/uploads/:name': ({state, params: {name}}) => stored(state, `club/${name}`),

  'GET /club': ({state}) => members(state),
  'GET /club/getMoreMembers': ({state, query}) => members(state, query.lastid),
  'GET /club/singlemember': ({state, query}) => done({data: state.clubMembers.filter(({uid}) => uid === Number(query.uid))}),
  'POST /club/add-member'(ask) {
    const {clubMembers} = ask.state;
    const {name, address, phone, email, uid} = ask.body;
    // Holds whatever the standing: someone turned down applies again through update-member.
    if (clubMembers.some(member => member.uid === Number(uid))) return status(409);
    const pictures = picturesOfMember(ask);
    // Refuses a uid that is missing, zero or not a number.
    if (!pictures || !Number(uid)) return status(400);
    clubMembers.push({
      id: nextId(clubMembers),
      uid: Number(uid),
      name,
      address,
      number: phone,
      email,
      ...pictures,
      status: 0,
      reason_to_reject: '',
    });
    return yes();
  },
  'POST /club/update-member'(ask) {
    const {id, uid, from, name, address, phone, email} = ask.body;
    // Staff name the record by its id, members by their account.
    const member = ask.state.clubMembers.find(other => (from === 'admin' ? other.id === Number(id) : other.uid === Number(uid)));
    const pictures = member && picturesOfMember(ask, member);
    if (!pictures) return status(400);
    // A form from 'home' sets the member back to waiting, even an accepted one, and drops the old
    // reason. Other forms leave the standing alone, as spreading false adds nothing.
    Object.assign(member, {name, address, number: phone, email, ...pictures, ...(from === 'home' && {status: 0, reason_to_reject: ''})});
    return yes();
  },
  'GET /club/getPending-members': ({state}) => done({data: pendingMembers(state)}),
  'GET /club/eventMembers-change-status': ask =>
    decide(named(ask.state.clubMembers, ask.query.id), ask, reason_to_reject => ({reason_to_reject})),

  'GET /club/all-event': ({state}) => done({data: state.clubEvents}),
  'POST /club/add-event'(ask) {
    const {title, description, start_time, end_time} = ask.body;
    const image = pictureIn(ask, one('image'));
    if (!image) return status(400);
    ask.state.clubEvents.push({id: nextId(ask.state.clubEvents), title, description, start_time, end_time, image});
    return yes();
  },
  'POST /club/update-event'(ask) {
    const {eid, title, description, start_time, end_time} = ask.body;
    const event = named(ask.state.clubEvents, eid);
    // For an unknown event pictureIn isn't reached, so the files stay as they are.
    const image = event && pictureIn(ask, one('image2'), event.image);
    if (!image) return status(400);
    Object.assign(event, {title, description, start_time, end_time, image});
    return yes();
  },
  'DELETE /club/delete-event/:id': removing('clubEvents'),

  'POST /club/add-event-application'({state, body}) {
    const member = named(state.clubMembers, body.mid);
    // The membership must be accepted and belong to the named account, the event must exist, and
    // the pair must be new. Even a turned-down application blocks another one to the same event.
    if (member?.status !== 1 || member.uid !== Number(body.uid) || !named(state.clubEvents, body.eid) || applicationOf(state, body))
      return status(409);
    // eid is converted and uid comes from the member, because later searches compare them as
    // numbers.
    state.clubApplications.push({id: nextId(state.clubApplications), eid: Number(body.eid), uid: member.uid, status: 0, reason: ''});
    return yes();
  },
  'GET /club/check-status'({state, query}) {
    const application = applicationOf(state, query);
    // An empty object says that there is no application; the reason goes along just with a
    // refusal.
    return application ? {status: application.status, ...(application.status === 2 && {message: application.reason})} : {};
  },
  'GET /club/check-pending-request': ({state}) =>
    done({data: {eventRequest: pendingUsers(state).length, clubRequest: pendingMembers(state).length}}),
  'GET /club/check-pending-users': ({state}) => done({data: pendingUsers(state).map(row => told(state, row))}),
  'GET /club/change-status': ask => decide(applicationOf(ask.state, ask.query), ask, reason => ({reason})),
  'GET /club/getEventMembers': ({state, query}) => taking(state, query.eid),
  'GET /club/getEventMembers-more': ({state, query}) => taking(state, query.eid, query.lid),

  'GET /club/event-blog': ({state}) => done({data: state.clubBlogs}),
  'POST /club/add-blog'(ask) {
    const {title, description} = ask.body;
    const pic = pictureIn(ask, one('image'));
    if (!pic) return status(400);
    ask.state.clubBlogs.push({id: nextId(ask.state.clubBlogs), title, description, pic});
    return yes();
  },
  'POST /club/update-blog'(ask) {
    const {id, title, description} = ask.body;
    const blog = named(ask.state.clubBlogs, id);
    const pic = blog && pictureIn(ask, one('image3'), blog.pic);
    if (!pic) return status(400);
    Object.assign(blog, {title, description, pic});
    return yes();
  },
  'DELETE /club/delete-blog/:id': removing('clubBlogs'),

  'GET /club/get-notice': ({state}) => done({data: state.clubNotices}),
  'POST /club/update-notice'({state, body: {title, description}}) {
    // The newest notice goes to the front, and the earlier ones stay behind it.
    state.clubNotices.unshift({title, description});
    return yes();
  },
  'GET /club/get-mission-vission': () => done({data: mission}),
};
