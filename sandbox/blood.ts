/*
 * Keeps donors and their donations in the shared state and answers searches, lists and changes
 * from them. Donations point to a donor's `id`, while members are found by `uid`, so each call by
 * a member first goes from one to the other. Any change makes the member a donor if they aren't
 * one yet. Names and numbers are looked up when a list is made, so a member's changed record shows
 * at once.
 */
import {done, type Answers, type Ask} from './answers';
import {addressLists} from './places';
import {memberById, nextId, pageOf} from './records';
import type {State} from './state';

/** A donor; of a member the name, number and picture are those of their record. */
type Donor = {
  /**
   * Counted apart from the members' ids; `Donation.donor` refers to this one.
   */
  id: number;
  /**
   * Left out for the seeded donors, who carry their own name and number instead.
   */
  uid?: number;
  username?: string;
  number?: string;
  /**
   * Null until the member sends a group; such a donor is in no search result.
   */
  blood_group: string | null;
  isHidden: 0 | 1;
  /**
   * Kept as it was sent, perhaps as text, so readers turn it into a number before they compare.
   */
  districtid?: number;
};
type Donation = {id: number; donor: number; date: string; receiverName: string; receiverAddress: string};

/**
 * The letters have to stand before the bracket and the sign within it, since the search takes the
 * text apart there.
 */
const GROUPS = ['A(+)', 'O(+)', 'B(+)', 'AB(+)', 'A(-)', 'O(-)', 'B(-)', 'AB(-)'];
const {districts} = addressLists;

/**
 * Every third donor is hidden, from the first one on. Donations run from 30 days ago to 5 days
 * ago, the oldest first, the order in which new ones are appended, too.
 */
export const seedBlood = () => ({
  donors: Array.from({length: 48}, (_, place): Donor => ({
    id: place + 1,
    username: `Demo Donor ${place + 1}`,
    number: `018${String(10_000_000 + place * 1_234_567).slice(0, 8)}`,
    blood_group: GROUPS[place % GROUPS.length],
    isHidden: place % 3 ? 0 : 1,
    districtid: districts[place % districts.length].id,
  })),
  donations: Array.from({length: 26}, (_, place): Donation => ({
    id: place + 1,
    donor: place + 1,
    date: new Date(Date.now() - (30 - place) * 24 * 3_600_000).toISOString().split('T')[0],
    receiverName: `Demo Patient ${place + 1}`,
    receiverAddress: `${districts[place % districts.length].name} Medical College Hospital`,
  })),
});

/**
 * A donor without `uid` is looked up as member 0; when nobody is found, the donor's own fields
 * serve and the picture is empty.
 */
const known = (state: State, donor: Donor) => {
  const {
    userName: username,
    number,
    pic = '',
  } = memberById(state, donor.uid ?? 0)?.user ?? {userName: donor.username, number: donor.number};
  return {username, number, pic};
};

const listed = (state: State, donor: Donor) => ({
  id: donor.id,
  ...known(state, donor),
  bloodgroup: donor.blood_group,
  isHidden: donor.isHidden,
  district_name: districts.find(({id}) => id === Number(donor.districtid))?.name ?? '',
});

/** A group's plus arrives as a blank: the letters and the sign tell which one it is. */
function fitting({state, query: {blood, sign, district}}: Ask) {
  // "AB( )" becomes "AB". Without any letters every group fits.
  const letters = blood.replace(/[^ABO]/g, '');
  // Letters are compared whole, so "A" with sign "p" finds A(+) but not AB(+). "0" stands for any
  // sign or district, and a sign other than "0" and "p" means minus. Hidden donors are found, too,
  // and marked by `isHidden`.
  return state.donors.filter(
    ({blood_group: group, districtid}) =>
      group &&
      (!letters || group.split('(')[0] === letters) &&
      (sign === '0' || group.includes(sign === 'p' ? '+' : '-')) &&
      (district === '0' || Number(district) === Number(districtid)),
  );
}

/**
 * Each donation's donor has to exist: the seeded ones do, `donorOf` makes the others, and nothing
 * here removes any.
 */
const recent = (state: State, last?: string) =>
  done({
    data: pageOf(state.donations, last).map(({id, donor, date, receiverName, receiverAddress}) => ({
      id,
      ...known(
        state,
        state.donors.find(other => other.id === donor)!,
      ),
      last_receiver_name: receiverName,
      last_receiver_address: receiverAddress,
      last_donation_date: `${date}T00:00:00.000Z`,
    })),
  });

/**
 * A missing uid becomes NaN, which equals nothing, so it can't hit a seeded donor without one.
 */
const memberAs = (state: State, uid: unknown) => state.donors.find(donor => donor.uid === Number(uid));

/** The member as a donor, who is one from the first change on. */
function donorOf({state, body}: Ask) {
  const uid = Number(body.uid);
  const old = memberAs(state, uid);
  if (old) return old;
  // The id is taken before the push, from the donors there are so far.
  const donor: Donor = {id: nextId(state.donors), uid, blood_group: null, isHidden: 0};
  state.donors.push(donor);
  return donor;
}

/** Keeps what was sent of the donor. The server says yes without a word. */
const keeping: Answers[string] = ask => {
  const {blood_group, isHidden, districtid} = ask.body;
  // What wasn't sent is dropped, or `Object.assign` would overwrite kept values with undefined. A
  // body with only `isHidden: "1"` sets 1 and leaves group and district alone.
  const given = Object.entries({blood_group, isHidden: isHidden === undefined ? undefined : Number(isHidden), districtid}).filter(
    ([, value]) => value !== undefined,
  );
  Object.assign(donorOf(ask), Object.fromEntries(given));
  // An empty Response and not undefined, which would mean that nobody knows the request.
  return new Response('');
};

/** The blood bank. */
export const blood: Answers = {
  'GET /donors/blood/search': ask => done({data: pageOf(fitting(ask)).map(donor => listed(ask.state, donor))}),
  'GET /donors/blood/justforyoumore': ask => done({data: pageOf(fitting(ask), ask.query.lastid).map(donor => listed(ask.state, donor))}),
  'GET /donors/blood/recent-doner': ({state}) => recent(state),
  'GET /donors/blood/recent-doner-more': ({state, query}) => recent(state, query.lastid),
  'GET /donors/blood/myblood/:uid': ask => {
    const donor = memberAs(ask.state, ask.params.uid);
    // A member who is no donor yet gets a success without `data`, and isn't made one by looking.
    if (!donor) return done();
    const {id, blood_group, isHidden} = donor;
    // The one entered last, whatever its date says.
    const last = ask.state.donations.findLast(({donor}) => donor === id);
    return done({
      data: {
        blood_group,
        isHidden,
        last_receiver_name: last?.receiverName ?? '',
        last_receiver_address: last?.receiverAddress ?? '',
        last_donation_date: last ? `${last.date}T00:00:00.000Z` : null,
      },
    });
  },
  'POST /donors/blood/check-doner': keeping,
  'PUT /donors/blood/update-profile': keeping,
  'PUT /donors/blood/update-private-number': keeping,
  'PUT /donors/blood/update-location': keeping,
  'POST /donors/blood/add-donation-history': ask => {
    const {date, receiverName, receiverAddress} = ask.body;
    // The date has to be a plain day such as 2024-05-01, because readers append the time to it.
    ask.state.donations.push({id: nextId(ask.state.donations), donor: donorOf(ask).id, date, receiverName, receiverAddress});
    return new Response('');
  },
};
