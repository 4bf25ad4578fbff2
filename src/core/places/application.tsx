import type {Photo} from '../device/photos';
import {ChoiceChain} from '../ui/ChoiceChain';
import type {OwnField} from '../ui/Form';
import {MapField} from './MapField';
import {askOutletKinds} from './outlets';
import type {PickedPlace} from './pickPlace';
import {PlaceChain, type PlaceIds} from './PlaceChain';

/*
 * Whoever applies for a place of business fills in these fields, in this order: for a local outlet and for a dealer
 * point alike. A form puts its own ones between them.
 */

const required = 'এই তথ্যটি দিন';

export const applicant = [
  {name: 'name', label: 'আপনার নাম', required},
  {name: 'businessName', label: 'আপনার দোকান বা ব্যবসা প্রতিষ্ঠান এর নাম', required},
] as const;

const kind = {field: 'sCat', label: 'ব্যবসার ধরন', placeholder: 'ব্যবসার ধরন নির্বাচন করুন', options: askOutletKinds};

export const business = [
  {name: 'nid', label: 'আপনার জাতীয় পরিচয় পত্র নাম্বার', kind: 'digits'},
  {
    name: 'sCat',
    label: kind.label,
    kind: 'own',
    value: '',
    required: kind.placeholder,
    draw: ({values, set, disabled}: OwnField<number | ''>) => (
      <ChoiceChain name="outletKinds" levels={[kind]} values={values} set={set} disabled={disabled} />
    ),
  },
] as const;

const areaWords = [
  ['শহর বা বিভাগ নির্বাচন করুন:', 'Choose Geo Type...'],
  ['আপনার বিভাগ নির্বাচন করুন:', 'Choose Division...'],
  ['আপনার জেলা নির্বাচন করুন:', 'Choose District...'],
  ['আপনার থানা নির্বাচন করুন:', 'Choose Upazila/Thana...'],
  ['ইউনিয়ন বা ওয়ার্ড নির্বাচন করুন (ঐচ্ছিক):', 'Choose Union/Word...'],
] as const;

const photo = (prefix: string, label: string) => ({label, kind: 'photo', prefix, required: 'ছবিটি দিন'}) as const;

export const whereabouts = [
  {
    name: 'area',
    label: 'ঠিকানা',
    kind: 'own',
    // The levels above a union narrow one another, so that the last of them has the others.
    rule: (area: Partial<PlaceIds> | null) => Number(area?.upazilaid) > 0,
    hint: 'থানা পর্যন্ত ঠিকানা নির্বাচন করুন',
    draw: ({value, onChange, disabled}: OwnField<Partial<PlaceIds> | null>) => (
      <PlaceChain values={value ?? {}} set={changes => onChange({...value, ...changes})} words={areaWords} disabled={disabled} />
    ),
  },
  {
    name: 'address',
    kind: 'long',
    required,
    label: 'কাস্টমার যাতে সহজে খুঁজে পায় এমনভাবে আপনার দোকান বা ব্যবসা প্রতিষ্ঠান ঠিক কোন জায়গায় তা উল্লেখ করুন।',
  },
  {
    name: 'point',
    label: 'ম্যাপে দেখান',
    kind: 'own',
    required: 'ম্যাপে জায়গাটি দেখান',
    draw: (field: OwnField<PickedPlace | null>) => <MapField {...field} />,
  },
  {name: 'photo', ...photo('photo', 'আপনার একটি স্পষ্ট ছবি দিন')},
  {name: 'photo1', ...photo('shop', 'আপনার প্রতিষ্ঠান এর ছবি দিন')},
  {name: 'nidPhoto', ...photo('nid', 'জাতীয় পরিচয় পত্রের ছবি দিন')},
  {name: 'licensePhoto', ...photo('license', 'ট্রেড লাইসেন্স এর ছবি দিন')},
] as const;

type Photos<Held> = Record<'photo' | 'nidPhoto' | 'licensePhoto' | 'photo1', Held>;
type Filled = Photos<Photo | null> & {area: Partial<PlaceIds> | null; point: PickedPlace | null};

/** The photos of a form that is complete; they go up before the record. */
export const photosOf = ({photo, nidPhoto, licensePhoto, photo1}: Photos<Photo | null>) =>
  ({photo, nidPhoto, licensePhoto, photo1}) as Photos<Photo>;

/** The record that such a form makes. The photos stand in it by their files' names, the point on the map as a text. */
export function recordOf({area, point, ...typed}: Filled) {
  const {latitude, longitude} = point!;
  const names = Object.fromEntries(Object.entries(photosOf(typed)).map(([field, {name}]) => [field, name]));
  return {...typed, ...area, geoid: String(area!.geoid), status: 0, geoLocation: JSON.stringify({latitude, longitude}), ...names};
}
