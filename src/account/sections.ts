import type {ComponentType} from 'react';
import {validateIsEmail} from '../core/member/otp';
import type {ProfileSection} from '../core/member/profile';
import {referId} from '../core/member/referId';
import {isCustomer, type UserRecord} from '../core/member/session';
import {showDay} from '../core/ui/days';
import type {IconName} from '../core/ui/Field';
import type {FormField} from '../core/ui/Form';
import {AddressForm} from './AddressForm';
import {choices} from './choices';
import {saveNominee, saveProfile, saveUser, type SaveAnswer} from './requests';
import type {profileRoutes} from './routes';

export type Values = Record<string, any>;

type SectionField = FormField<Values> & {
  icon: IconName;
  /** What the view says in place of the stored value; null leaves the row out. */
  shows?: (record: Values, user: UserRecord) => string | null | undefined;
  /** Can be read but not changed. */
  fixed?: true;
};

export type Section = {
  /** Its row in the overview, and the route behind it. */
  row: string;
  route: keyof typeof profileRoutes;
  title: string;
  question: string;
  saved: string;
  /** Whether all fields have to be filled in before it's saved, or one at least; and what is said otherwise. */
  needs: 'all' | 'any';
  refusal: {title?: string; text: string};
  save: (user: UserRecord, edited: Values) => Promise<SaveAnswer>;
  fields: SectionField[];
  /** Inputs that need more than the table. */
  Inputs?: ComponentType<{values: Values; set: (changes: Values) => void; disabled: boolean}>;
};

const some = (text: string) => text.trim() !== '';
const nid = {
  kind: 'digits',
  icon: 'card-outline',
  rule: (text: string) => text.trim().length > 9,
  hint: 'NID Number must be up to 10 digit.!!',
} as const;

/** One of several; the first entry empties the field again. */
const pick = (name: keyof typeof choices, label: string, icon: IconName, prompt: string): SectionField => ({
  name,
  label,
  icon,
  placeholder: prompt,
  kind: 'choice',
  options: [{value: '', label: prompt}, ...choices[name].map(value => ({value, label: value}))],
});
const pickSome = (name: keyof typeof choices, label: string, icon: IconName): SectionField => ({
  name,
  label,
  icon,
  kind: 'choices',
  options: choices[name].map(value => ({value, label: value})),
});
const place = (name: string, label: string, stored: string): SectionField => ({
  name,
  label,
  icon: 'map-outline',
  shows: record => record[stored]?.name,
});

/** The profile's sections, one after the other. What each field is worth stands with the completion score. */
export const sections: Record<ProfileSection, Section> = {
  basic: {
    row: 'Basic Information',
    route: 'MyBasicInfo',
    title: 'Basic Information Edit',
    question: 'Are you sure want to edit your Basic profile?',
    saved: 'Edited your basic profile.',
    needs: 'all',
    refusal: {text: 'Invalid!, Must be entire all field value.'},
    save: ({id}, {userName, email}) => saveUser({userId: id, name: userName, email}),
    fields: [
      {name: 'userName', label: 'Name', icon: 'person-outline', rule: some, hint: 'Name can not be empty.!!'},
      {name: 'number', label: 'Mobile', icon: 'call-outline', fixed: true},
      {
        name: 'id',
        label: 'My Affiliate ID',
        icon: 'id-card-outline',
        fixed: true,
        shows: (_, user) => (isCustomer(user) ? 'Upgrade to Bussiness Acc for Refer ID' : String(referId(user))),
      },
      {
        name: 'email',
        label: 'Email',
        icon: 'mail-outline',
        kind: 'email',
        rule: text => validateIsEmail(text.trim()),
        hint: 'Email Address is not Valid!!',
      },
    ],
  },
  personal: {
    row: 'Personal Information',
    route: 'MyPersonalInfo',
    title: 'Personal Information Edit',
    question: 'Are you sure want to edit your Personal Information?',
    saved: 'Edited your personal profile.',
    needs: 'any',
    refusal: {title: 'Invalid', text: 'Minimum select one field value.'},
    save: (_, profile) => saveProfile(profile),
    fields: [
      {
        name: 'fatherName',
        label: 'Father Name :',
        placeholder: 'Father Name',
        icon: 'man-outline',
        rule: some,
        hint: 'Father Name can not be empty.!!',
      },
      {
        name: 'motherName',
        label: 'Mother Name :',
        placeholder: 'Mother Name',
        icon: 'woman-outline',
        rule: some,
        hint: 'Mother Name can not be empty.!!',
      },
      {
        name: 'birthDate',
        label: 'Birth Date :',
        icon: 'calendar-outline',
        kind: 'date',
        until: new Date(),
        shows: ({birthDate}) => showDay(birthDate),
      },
      pick('gender', 'Gender :', 'male-female-outline', 'Choose Gender...'),
      pick('religion', 'Religion :', 'moon-outline', 'Choose Religion...'),
      pick('bloodGroup', 'Blood Group :', 'water-outline', 'Choose Blood...'),
      pick('marital', 'Marital Status :', 'heart-outline', 'Choose Marital...'),
    ],
  },
  document: {
    row: 'Documents',
    route: 'MyDocument',
    title: 'Document Information Edit',
    question: 'Are you sure want to edit your NID number?',
    saved: 'Edited your NID Information.',
    needs: 'all',
    refusal: {title: 'Invalid', text: 'Must entire NID field value.'},
    save: ({id}, {nid: number}) => saveUser({userId: id, nid: number}),
    fields: [
      {name: 'nid', label: 'NID Number :', placeholder: 'NID Number', ...nid},
      {name: 'nidFront', label: 'NID Front Part', icon: 'image-outline', kind: 'photo', suffix: '_MyDocument'},
      {name: 'nidBack', label: 'NID Back Part', icon: 'image-outline', kind: 'photo', suffix: '_MyDocument'},
    ],
  },
  address: {
    row: 'Address',
    route: 'MyAddressInfo',
    title: 'Address Information Edit',
    question: 'Are you sure want to edit your Address?',
    saved: 'Edited your address profile.',
    needs: 'all',
    refusal: {text: 'Invalid!, Must select all field value.'},
    save: (_, profile) => saveProfile(profile),
    Inputs: AddressForm,
    fields: [
      {name: 'country', label: 'Country', icon: 'flag-outline', fixed: true},
      {name: 'geoid', label: 'Geo Type', icon: 'map-outline', shows: () => null},
      place('divisionid', 'Division', 'divisions'),
      place('districtid', 'District', 'districts'),
      place('upazilaid', 'Upazial/Thana', 'upazials'),
      place('unionid', 'Union/Word', 'unions'),
      {name: 'location', label: 'Location', icon: 'location-outline'},
      place('livingdistrictid', 'Living District', 'livingDistricts'),
    ],
  },
  nominee: {
    row: 'Nominee',
    route: 'MyNomineeInfo',
    title: 'Nominee Information Edit',
    question: 'Are you sure want to edit your Nominee Information?',
    saved: 'Edited your Nominee Profile.',
    needs: 'all',
    refusal: {title: 'Invalid', text: 'Must entire all field value.'},
    save: ({id}, nominee) => saveNominee({nominee, userId: id}),
    fields: [
      {
        name: 'nomineeName',
        label: 'Nominee Name :',
        placeholder: 'Nominee Name',
        icon: 'person-outline',
        rule: some,
        hint: 'Nominee Name can not be empty.!!',
      },
      {
        name: 'nomineeMobile',
        label: 'Nominee Mobile :',
        placeholder: 'Nominee Mobile',
        icon: 'call-outline',
        kind: 'digits',
        rule: text => text.trim().length > 10,
        hint: 'Mobile Number must be 11 digit.!!',
      },
      {name: 'nomineeNid', label: 'Nominee NID :', placeholder: 'Nominee NID', ...nid},
      {
        name: 'nomineeRelation',
        label: 'Relation with :',
        placeholder: 'Relation with',
        icon: 'people-outline',
        rule: some,
        hint: "Relation  can't be empty.!!",
      },
    ],
  },
  additional: {
    row: 'Additional Information',
    route: 'MyAdditionalInfo',
    title: 'Additional Information Edit',
    question: 'Are you sure want to edit your Additional Information?',
    saved: 'Edited your additional profile.',
    needs: 'any',
    refusal: {text: 'Invalid!, Minimum select one field value.'},
    save: (_, profile) => saveProfile(profile),
    fields: [
      pick('education', 'Education :', 'school-outline', 'Choose Highest Education...'),
      pick('profession', 'Profession :', 'briefcase-outline', 'Choose Profession...'),
      pick('incomeLevel', 'Monthly Income Level :', 'cash-outline', 'Choose Income Level...'),
      pickSome('hobby', 'Hobby :', 'color-palette-outline'),
      pickSome('interest', 'Interest :', 'star-outline'),
      pickSome('lifestyle', 'Lifestyle :', 'leaf-outline'),
    ],
  },
};
