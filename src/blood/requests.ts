import {parse, plain} from '../core/device/store';
import {currentUser} from '../core/member/session';
import {queryClient, useLoad} from '../core/servers/queries';
import {bloodBaseUrl, listIn, otherwise, restOf} from '../core/servers/servers';
import type {District} from './DistrictChoice';
import {lastDonation} from './rules';

const server = restOf(bloodBaseUrl);
const uid = () => currentUser()?.id;

/** Begins the keys of all that is loaded here. */
export const BLOOD = 'blood';
/** Loads anew what shows: a change stands in the profile, the search and the recent donations alike. */
export const renewBlood = () => queryClient.invalidateQueries({queryKey: [BLOOD]});

export const groups = [
  {button: 'A+', code: 'A(+)', sign: 'p'},
  {button: 'A-', code: 'A(-)', sign: 'n'},
  {button: 'B+', code: 'B(+)', sign: 'p'},
  {button: 'B-', code: 'B(-)', sign: 'n'},
  {button: 'O+', code: 'O(+)', sign: 'p'},
  {button: 'O-', code: 'O(-)', sign: 'n'},
  {button: 'AB-', code: 'AB(-)', sign: 'n'},
  {button: 'AB+', code: 'AB(+)', sign: 'p'},
] as const;

export type Donor = {
  id: number;
  username: string;
  bloodgroup: string;
  number?: string | null;
  isHidden: unknown;
  district_name: string;
  pic?: string;
};
/** Whom the search is for: a group's button and a district's id, each "0" for all. */
export type Wish = {blood: string; district: number | string};

/** The group's plus stands bare in the address, where it may pass for a blank: that's why the server also gets the sign. */
const wishText = ({blood, district}: Wish) =>
  `blood=${blood}&district=${district}&sign=${groups.find(({button}) => button === blood)?.sign ?? 0}&uid=${uid()}`;

/** The donors that fit. */
export const searchBlood = async (wish: Wish) => listIn<Donor>(await server.get(`/blood/search?${wishText(wish)}`));
/** Those behind the last one shown, or whom the server offers by itself. */
export const moreDonors = async (wish: Wish, last?: Donor) =>
  listIn<Donor>(await server.get(`/blood/justforyoumore?${wishText(wish)}${last ? `&lastid=${last.id}` : ''}`));

export type Donation = {
  id: number;
  username: string;
  pic?: string;
  last_receiver_name: string;
  last_receiver_address: string;
  last_donation_date?: string | null;
};
export const recentDonations = async (last?: Donation) =>
  listIn<Donation>(await server.get(last ? `/blood/recent-doner-more?lastid=${last.id}` : `/blood/recent-doner?uid=${uid()}`));

/** A member as a donor. Without a group or a day they have yet to be given. */
export type Profile = {group: string; hidden: boolean; day: string; receiverName: string; receiverAddress: string};
export const profileKey = (member?: number) => [BLOOD, 'profile', member];
const blank: Profile = {group: '', hidden: false, day: '', receiverName: '', receiverAddress: ''};

/** The last change of privacy, and the checks until now. A check with a state from before the change, arriving after it, would publish the number again. */
let saving: Promise<unknown> = Promise.resolve();
let checking: Promise<unknown> = Promise.resolve();

export async function findMyBlood(): Promise<Profile> {
  const [member, since] = [uid(), saving];
  await since;
  const answer = await server.get<{data?: Record<string, any> | null} | null>(`/blood/myblood/${member}`);
  // Whoever never was a donor has no record, and what they have just given may not be in one yet.
  if (!answer?.data) return queryClient.getQueryData<Profile>(profileKey(member)) ?? blank;
  const {blood_group, isHidden, last_receiver_name, last_receiver_address, last_donation_date} = answer.data;
  const profile = {
    group: String(blood_group ?? '').trim(),
    hidden: Number(isHidden) === 1,
    day: lastDonation(last_donation_date),
    receiverName: last_receiver_name ?? '',
    receiverAddress: last_receiver_address ?? '',
  };
  // Whoever has signed in since is another donor.
  if (profile.group && since === saving && member === uid())
    checking = Promise.all([
      checking,
      otherwise(null, server.post('/blood/check-doner', {...asDonor(profile), districtid: currentUser()?.profile?.districtid})),
    ]);
  return profile;
}

/** What the server takes over whenever it's sent: another state than the present one would publish a private number. */
const asDonor = ({group, hidden}: Profile) => ({blood_group: group, uid: uid(), isHidden: hidden ? 1 : 0});

export const saveGroup = (profile: Profile, districtid: unknown) =>
  server.put('/blood/update-profile', {...asDonor(profile), last_donation_date: profile.day, districtid: districtid || undefined});
export function savePrivacy(isHidden: boolean) {
  const body = {isHidden, uid: uid()};
  const answer = checking.then(() => server.put('/blood/update-private-number', body));
  saving = answer.catch(() => {});
  return answer;
}

/** The district that a member has given here. No answer brings it back, so the phone keeps it. */
const districtKey = (member?: number) => `bloodDistrict${member}`;
export const useGivenDistrict = (member?: number) =>
  useLoad([districtKey(member)], async () => parse<District>(await plain.get(districtKey(member))), {once: true}).data;
export async function saveDistrict(district: District) {
  const member = uid();
  await server.put('/blood/update-location', {uid: member, districtid: district.id}, {anyGood: true});
  queryClient.setQueryData([districtKey(member)], district);
  await plain.set(districtKey(member), JSON.stringify(district));
}
export const addDonation = (donation: {date: string; receiverName: string; receiverAddress: string}) =>
  server.post('/blood/add-donation-history', {...donation, uid: uid()});
