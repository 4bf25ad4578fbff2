/*
 * Describes the form with which a member applies as a vendor: its blank values, its fields and the
 * options behind two of them. askLists() has to come first, since fieldsOf() builds the two
 * choices from its result. The entries are held as Values, where pictures start as null and the
 * consent as false. Each field is named after a key of Values, so a new field needs its entry in
 * the type, in the blank values and in fieldsOf().
 */
import {StyleSheet, Text} from 'react-native';
import type {Photo} from '../core/device/photos';
import {unusable} from '../core/servers/servers';
import {askShop} from '../core/shop/askShop';
import type {Option} from '../core/ui/Choice';
import type {FormField, OwnField} from '../core/ui/Form';
import {showRules} from '../core/ui/showRules';
import {Tick} from '../core/ui/Tick';
import {colors, type} from '../core/ui/tokens';
import {vendorPolicy} from './policies';

/** What an applicant has entered. */
export type Values = Record<'name' | 'bname' | 'district' | 'baddress' | 'category' | 'productname', string> &
  Record<'image1' | 'image2' | 'photo' | 'nid', Photo | null> & {agreed: boolean};
// prettier-ignore
export const blank: Values = {
  name: '', bname: '', district: '', baddress: '', category: '', productname: '', image1: null, image2: null, photo: null, nid: null, agreed: false,
};

/**
 * The form draws this through the field of kind `own` and hands in value and onChange, so the tick
 * holds no state of its own. Nothing waits for the rules that the link opens.
 */
const Consent = ({label, value, onChange, disabled}: OwnField<boolean>) => (
  <Tick label={label} value={value} onChange={onChange} disabled={disabled}>
    <Text style={[type.body, styles.consent]}>
      আমি এতদ্বারা ঘোষণা করছি যে, উপরের সমস্ত তথ্য সঠিক এবং আমি{' '}
      <Text role="link" onPress={() => void showRules(...vendorPolicy)} style={styles.link}>
        কিভো ভেন্ডরশিপ নীতিমালার
      </Text>{' '}
      সাথে একমত পোষণ করিলাম।
    </Text>
  </Tick>
);

/**
 * The narrow type of `name` admits just the keys of Values that hold a picture.
 */
const picture = (name: 'image1' | 'image2' | 'photo' | 'nid', label: string): FormField<Values> => ({
  name,
  label,
  kind: 'photo',
  from: 'gallery',
});
export const fieldsOf = ({districts, category}: Lists): FormField<Values>[] => [
  {name: 'name', label: 'আপনার নাম', placeholder: 'আপনার নাম লিখুন'},
  {name: 'bname', label: 'প্রতিষ্ঠান এর নাম'},
  {name: 'district', label: 'আপনার জেলা', kind: 'choice', options: districts, placeholder: 'আপনার জেলা সিলেক্ট করুন'},
  {name: 'baddress', label: 'প্রতিষ্ঠান এর ঠিকানা'},
  {name: 'category', label: 'প্রোডাক্ট ক্যাটাগরি', kind: 'choice', options: category, placeholder: 'ক্যাটাগরি সিলেক্ট করুন'},
  {name: 'productname', label: 'কয়েকটি প্রোডাক্ট এর নাম লিখুন', kind: 'long', placeholder: 'উদাহরণ : প্রোডাক্ট ১ , প্রোডাক্ট ২'},
  picture('image1', 'প্রোডাক্ট স্যাম্পল ছবি ১'),
  picture('image2', 'প্রোডাক্ট স্যাম্পল ছবি ২'),
  picture('photo', 'আপনার ছবি'),
  picture('nid', 'আপনার এন আই ডি'),
  {name: 'agreed', label: 'কিভো ভেন্ডরশিপ নীতিমালা গ্রহণ করুন', kind: 'own', draw: Consent},
];

export type Lists = {category: Option[]; districts: Option[]};
type Named = {name: string}[];
/** The districts and categories to choose from, by their names. */
export async function askLists(): Promise<Lists> {
  const {category, districts} = await askShop<{category?: Named; districts?: Named}>({category: 1, getdistricts: 1});
  // An empty list passes, since an empty array is truthy. If either list is missing the whole
  // request fails, so no caller gets half of Lists.
  if (!category || !districts) throw unusable('No categories');
  // The name serves as the value too, so an application carries a text such as 'Kids' and no id.
  const byName = (rows: Named) => rows.map(({name}) => ({value: name, label: name}));
  return {category: byName(category), districts: byName(districts)};
}

const styles = StyleSheet.create({
  consent: {flex: 1},
  link: {fontWeight: 'bold', color: colors.accent},
});
