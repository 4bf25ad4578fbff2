import {main, otherwise, succeeded, type MainApiAnswer} from '../servers/servers';
import {ASSOCIATE, currentUser, type UserRecord} from './session';

/** The points that each filled field brings its section; every section has 100. */
const points = {
  basic: {userName: 20, number: 20, status: 20, email: 20, pic: 20},
  document: {nid: 40, nidFront: 30, nidBack: 30},
  personal: {fatherName: 20, motherName: 20, birthDate: 20, gender: 10, bloodGroup: 10, religion: 10, marital: 10},
  address: {country: 5, divisionid: 15, districtid: 15, upazilaid: 15, unionid: 15, livingdistrictid: 15, location: 20},
  nominee: {nomineeName: 30, nomineeMobile: 25, nomineeNid: 25, nomineeRelation: 20},
  additional: {education: 20, profession: 20, incomeLevel: 15, hobby: 15, interest: 15, lifestyle: 15},
};
export type ProfileSection = keyof typeof points;

/** Whether a field counts as filled in. */
export function filled(section: ProfileSection, field: string, value: unknown) {
  if (field === 'status') return value === ASSOCIATE;
  if (section === 'address' && field.endsWith('id')) return Number(value) > 0;
  return value !== null && value !== undefined && String(value).length > 0;
}

/** The part of the user's record that holds a section. */
export function sectionRecord(user: UserRecord, section: ProfileSection) {
  const records: Partial<Record<ProfileSection, unknown>> = {basic: user, document: user, nominee: user.nominee};
  return ((section in records ? records[section] : user.profile) ?? {}) as Record<string, any>;
}

function profilePercentageState(user: UserRecord, section: ProfileSection) {
  const record = sectionRecord(user, section);
  return Object.entries(points[section]).reduce((sum, [field, worth]) => sum + (filled(section, field, record[field]) ? worth : 0), 0);
}

/** How complete a section of the profile is, or "all" of it, from 0 to 100. */
export function profileVerified(user: UserRecord, section: ProfileSection | 'all') {
  if (section !== 'all') return section in points ? profilePercentageState(user, section) : 0;
  const sections = Object.keys(points) as ProfileSection[];
  return Math.round(sections.reduce((sum, each) => sum + profilePercentageState(user, each), 0) / sections.length);
}

/** What the gate offers: 1 open the profile, 2 submit it, 4 both; otherwise only the message. */
export type ProfileGateFlag = number;

/** Asks whether the profile allows money actions: true, or what to tell the user and to offer. */
export async function ProfileVerifyStatus(): Promise<true | [message: string, flag: ProfileGateFlag] | undefined> {
  const user = currentUser();
  if (!user) return undefined;
  const query = {uid: user.id, persent: profileVerified(user, 'all')};
  const ask = main<MainApiAnswer & {message: string; flag: number}>('profileverify/getProfileVerifyStatus?getProfileVerifyStatus=1', query);
  return otherwise(
    undefined,
    ask.then(answer => (succeeded(answer) ? true : [answer.message, answer.flag])),
  );
}

/** The account label that the course leadership gives; false when it gives none. */
export const getCoursePurchaseStatus = (uid: number, profile: number) =>
  otherwise(
    undefined,
    main<MainApiAnswer & {cStatus?: string}>('courseapi/menuleadershipstatus', {uid, profile}).then(
      answer => succeeded(answer) && answer.cStatus,
    ),
  );
