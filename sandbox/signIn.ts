/*
 * Answers the requests about a member's account: joining, signing in, password and PIN, profile,
 * nominee and login history. Each entry of `members` pairs a route with a handler that finds the
 * member in the shared state, changes the record there and returns the reply. Changes to the
 * user's data replace `member.user` with a new object, while the password and the PIN lie beside
 * it on the member. Signing in also adds to `state.logins`, from which the location history is
 * read. `seedLogins` and `completeProfile` supply data to start with.
 */
import type {UserRecord} from '../src/core/member/session';
import {OTP} from './appStart';
import {done, keyed, memberOf, nextToken, refused, rolling, status, withToken, type Answers, type Ask} from './answers';
import {newMember, type Member} from './demoMembers';
import {addressLists} from './places';

/**
 * `address` is JSON text of an entry like those in `towns`, not an object.
 */
type Login = {id: number; uid: number; address: string; date: string};

/**
 * The second place has no street number and the third only a country, so whoever shows the history
 * has to cope with absent parts.
 */
const towns = [
  {name: 'Gulshan', street: 'Gulshan Avenue', streetNumber: '12', city: 'Dhaka', district: 'Dhaka', country: 'Bangladesh'},
  {name: 'QCW6+2M', street: 'Station Road', city: 'Gazipur', district: 'Gazipur', country: 'Bangladesh'},
  {country: 'Bangladesh'},
];

/**
 * Logins lie 40 hours apart, the newest first and 40 hours old. Member 1001 gets the ids 100100 to
 * 100124; with 25 rows in a block of 100, members can't share one.
 */
export const seedLogins = (members: readonly {id: number}[]): Login[] =>
  members.flatMap(({id}) =>
    Array.from({length: 25}, (_, age) => ({
      id: id * 100 + age,
      uid: id,
      address: JSON.stringify(towns[age % towns.length]),
      date: new Date(Date.now() - (age + 1) * 40 * 3_600_000).toISOString(),
    })),
  );

/** What a member has filled in who may do everything. */
export const completeProfile = (id: number) => ({
  email: `member${id}@example.com`,
  pic: `member${id}.jpg`,
  nid: `19905${id}00123`,
  nidFront: `front${id}.jpg`,
  nidBack: `back${id}.jpg`,
  profile: withPlaces({
    userId: id,
    fatherName: 'Demo Father',
    motherName: 'Demo Mother',
    birthDate: '1990-05-01T06:00:00.000Z',
    gender: 'Female',
    bloodGroup: 'O(+)',
    religion: 'Islam',
    marital: 'Married',
    country: 'Bangladesh',
    geoid: 1,
    divisionid: 1,
    districtid: 2,
    upazilaid: 3,
    unionid: 7,
    livingdistrictid: 1,
    location: 'House 12, Station Road',
    education: 'Masters',
    profession: 'Businessman',
    incomeLevel: '25001-50000',
    hobby: 'Gardening,Cooking',
    interest: 'Online Business',
    lifestyle: 'Simple Living',
  }),
  nominee: {nomineeName: 'Demo Nominee', nomineeMobile: '01755555555', nomineeNid: '1990512345678', nomineeRelation: 'Brother'},
});

const byNumber = ({state}: Ask, number: string) => state.members.find(({user}) => user.number === number);
const saved = (user: UserRecord) => ({code: 200, user});

/** The names that belong to an address, as the servers add them. */
function withPlaces(profile: Record<string, any>) {
  // Ids from a form may be text, hence `Number`. An id that isn't in the list gives null.
  const place = (list: keyof typeof addressLists, id: unknown) => addressLists[list].find(entry => entry.id === Number(id)) ?? null;
  return {
    ...profile,
    divisions: place('divisions', profile.divisionid),
    districts: place('districts', profile.districtid),
    upazials: place('upazials', profile.upazilaid),
    unions: place('unions', profile.unionid),
    livingDistricts: place('districts', profile.livingdistrictid),
  };
}

/** Notes the name of an uploaded picture in the member's record. */
const picture =
  (field: (body: Ask['body']) => 'pic' | 'nidFront' | 'nidBack'): Answers[string] =>
  ask => {
    const member = memberOf(ask);
    if (!member) return refused('User not found');
    // Only the file's name is kept. The request must bring at least one file.
    member.user = {...member.user, [field(ask.body)]: ask.files[0].name};
    return {user: member.user};
  };

const changed = (member: Member, pin: string) => {
  // Tested before anything is written, so a refused PIN leaves the old one in force. A part that
  // is missing from pin1 to pin4 becomes the word "undefined" in the joined text and fails here
  // too.
  if (!/^\d{4}$/.test(pin)) return refused('৪ ডিজিটের পিন দিন');
  member.pin = pin;
  return done({message: 'আপনার পিন সেট করা হয়েছে'});
};

/** Joining, signing in, the security PIN, the profile. */
export const members: Answers = {
  'POST /api/indoor': keyed(ask => {
    const member = byNumber(ask, ask.body.mobileNumber);
    if (member?.password !== ask.body.crdntl) return {isFound: false};
    const {logins} = ask.state;
    // Put at the front to keep the history newest first. The id is 1,000,000 plus the number of
    // logins so far, well above the seeded ones.
    logins.unshift({id: 1e6 + logins.length, uid: member!.user.id, address: JSON.stringify(towns[0]), date: new Date().toISOString()});
    return {isFound: true, user: member!.user, rft: nextToken(member!)};
  }),
  'POST /api/userexist': ask => {
    const member = byNumber(ask, ask.body.mobileNumber);
    return {isFound: !!member, userId: member?.user.id};
  },
  'POST /api/refererexist': keyed(ask => status(memberOf(ask) ? 200 : 204)),
  'POST /api/user/registry': keyed(ask => {
    const {number, password, userName, referer} = ask.body.user;
    // A bad number, one already in use and an unknown referer all get the same code. Numbers in
    // use include those of guests for whom `placeOrder` has made a member. The referer is looked
    // up by handing `memberOf` a copy of the request with that id as its user.
    if (!/^01\d{9}$/.test(number) || byNumber(ask, number) || !memberOf({...ask, body: {userId: referer}})) return {code: 406};
    // One more than the highest id, as `customerFor` does it, so gaps in the list don't matter:
    // after 1003 comes 1004.
    const user = {id: Math.max(...ask.state.members.map(member => member.user.id)) + 1, number, userName, status: 0} as UserRecord;
    const member = newMember(user, password);
    ask.state.members.push(member);
    return {...saved(member.user), rft: member.token};
  }),
  'GET notification?registered': () => done(),
  'GET other?setFirstNotice': () => done(),
  'POST /api/changeCrediential': keyed(ask => {
    const change = (_: Ask, member: Member) => ((member.password = ask.body.crdntl), {code: 200});
    // The presence of the key decides, not its value: a request with an empty `trnxId` still has
    // to match the OTP.
    if (!('trnxId' in ask.body)) return rolling(change)(ask);
    const member = memberOf(ask);
    return member && ask.body.trnxId === OTP ? change(ask, member) : status(406);
  }),

  'GET securitypin?RequetPin': ask => done({pinstatus: memberOf(ask)?.pin ? 2 : 1}),
  'POST securitypinpost?setsecuritypin': withToken(({body: {pin1, pin2, pin3, pin4}}, member) =>
    changed(member, `${pin1}${pin2}${pin3}${pin4}`),
  ),
  'POST securitypinpost?securitypincheck': withToken(({body}, member) =>
    body.securitypin === member.pin ? done() : refused('আপনার পিন সঠিক নয়'),
  ),
  'POST securitypinpost?pinretrivalotp': withToken(({body}, member) =>
    body.forgetpinmobile === member.user.number ? done() : refused('এই নম্বরটি আপনার একাউন্টের নয়'),
  ),
  'POST securitypinpost?setnewpin': withToken(({body}, member) =>
    body.inputotp === OTP ? changed(member, body.newpin) : refused('OTP is not matched'),
  ),

  'POST /api/user/prechange': keyed(
    rolling(({body: {name, email, nid}}, member) => {
      // A field that wasn't sent keeps its stored value; without the filter, its undefined would
      // overwrite it in the spread below. Sending just an email leaves name and nid alone.
      const given = Object.entries({userName: name, email, nid}).filter(([, value]) => value !== undefined);
      member.user = {...member.user, ...Object.fromEntries(given)};
      return saved(member.user);
    }),
  ),
  'POST /api/profile/save': keyed(ask => {
    // The record names its owner.
    const member = ask.state.members.find(({user}) => user.profile?.userId === ask.body.profile?.userId);
    if (!member) return {code: 406};
    // The sent profile replaces the old one as a whole, so a field left out is lost. `verified` is
    // the exception: it comes after the spread and is taken from the stored record, whatever was
    // sent. The place names are looked up anew to fit the ids.
    member.user = {...member.user, profile: withPlaces({...ask.body.profile, verified: member.user.profile?.verified})};
    return saved(member.user);
  }),
  'POST /api/nominee/prechange': keyed(ask => {
    const member = memberOf(ask);
    if (!member) return {code: 406};
    // Replaced, not merged: the request has to bring all of the nominee's fields.
    member.user = {...member.user, nominee: ask.body.nominee};
    return saved(member.user);
  }),
  'uploaded profile': picture(() => 'pic'),
  'uploaded nid': picture(({nidPhotoSide}) => (nidPhotoSide === 'back' ? 'nidBack' : 'nidFront')),
  'GET profileverify/profileVerifySubmit': ask => {
    const member = memberOf(ask);
    if (!member || Number(ask.query.persent) < 97) return refused('আপনার প্রোফাইল ১০০% কমপ্লিট করুন');
    // Lies inside the profile, which is why saving the profile has to carry it over.
    member.user = {...member.user, profile: {...member.user.profile, verified: 1}};
    return done({message: 'আপনার প্রোফাইল ভেরিফাই করা হয়েছে'});
  },
  'GET /api/getMyLocationHistoryData/:id': ({state, params}) => {
    const mine = state.logins.filter(({uid}) => uid === Number(params.id));
    // A member who has joined but not yet signed in has no logins and gets the text "done" instead
    // of an empty list.
    return mine.length ? mine : 'done';
  },
};
