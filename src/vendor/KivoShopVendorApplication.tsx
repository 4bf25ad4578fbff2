import {StyleSheet, Text} from 'react-native';
import type {Photo} from '../core/device/photos';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {useLoad} from '../core/servers/queries';
import {Refusal, unusable} from '../core/servers/servers';
import {askShop, postShop} from '../core/shop/askShop';
import {postPhotos} from '../core/shop/postPhotos';
import {Button} from '../core/ui/Button';
import type {Option} from '../core/ui/Choice';
import {firstFailure, Form, useForm, type FormField, type OwnField} from '../core/ui/Form';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {showRules} from '../core/ui/showRules';
import {Tick} from '../core/ui/Tick';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';
import {renewVendor} from './change';
import {vendorPolicy} from './policies';
import {UnderReview} from './UnderReview';

type Values = Record<'name' | 'bname' | 'district' | 'baddress' | 'category' | 'productname', string> &
  Record<'image1' | 'image2' | 'photo' | 'nid', Photo | null> & {agreed: boolean};
const blank: Values = {
  name: '', bname: '', district: '', baddress: '', category: '', productname: '', image1: null, image2: null, photo: null, nid: null, agreed: false,
};

const Consent = ({label, value, onChange, disabled}: OwnField<boolean>) => (
  <Tick label={label} value={value} onChange={onChange} disabled={disabled}>
    <Text style={[type.body, styles.consent]}>
      আমি এতদ্বারা ঘোষণা করছি যে, উপরের সমস্ত তথ্য সঠিক এবং আমি <Text role="link" onPress={() => void showRules(...vendorPolicy)} style={styles.link}>কিভো ভেন্ডরশিপ নীতিমালার</Text> সাথে একমত পোষণ করিলাম।
    </Text>
  </Tick>
);

const picture = (name: 'image1' | 'image2' | 'photo' | 'nid', label: string): FormField<Values> => ({name, label, kind: 'photo', from: 'gallery'});
const fieldsOf = ({districts, category}: Lists): FormField<Values>[] => [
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

type Lists = {category: Option[]; districts: Option[]};
type Named = {name: string}[];
async function askLists(): Promise<Lists> {
  const {category, districts} = await askShop<{category?: Named; districts?: Named}>({category: 1, getdistricts: 1});
  if (!category || !districts) throw unusable('No categories');
  const byName = (rows: Named) => rows.map(({name}) => ({value: name, label: name}));
  return {category: byName(category), districts: byName(districts)};
}
const askStatus = async () => (await askShop<{getApplicationStatus?: string}>({getApplicationStatus: 1})).getApplicationStatus;

/** Where a member applies to sell in the shop, and reads afterwards that the application is under way. */
export function KivoShopVendorApplication() {
  const uid = useUser()?.id;
  const {data: status} = useLoad(['vendor', uid, 'application'], askStatus);
  const lists = useLoad(['vendor', uid, 'applicationLists'], askLists);
  const {values, set, clear} = useForm(blank);
  const [submit, busy] = useAction(async () => {
    const {image1, image2, photo, nid, agreed, district, ...texts} = values;
    const wrong = firstFailure([
      [Object.values(texts).every(Boolean) && !!image1 && !!photo && !!nid, 'Please enter all field data!'],
      [agreed, 'কিভো ভেন্ডরশিপ নীতিমালা গ্রহণ করুন'],
    ]);
    if (wrong) throw new Refusal(wrong);
    const {names} = await postPhotos('urlshop?vendorapplicationfile=1', [image1, image2, photo, nid], {uploadFor: 'vendor_application'});
    const record = {uid: null, ...texts, image2: '', photo, nid, district: district || undefined, ...names};
    await postShop('posturl', {vendorapplication: 1}, record).then(accepted).finally(renewVendor);
    clear();
    toast.done('Application Successfully Submit!', {title: 'Successful', hideAfter: 4000});
    openRoute('MoreButtonScreen');
  });

  if (status === 'applied') {
    return <UnderReview title="আবেদন প্রক্রিয়াধীন" thanks="ধন্যবাদ" lines={['আপনার আবেদন প্রক্রিয়াধীন রয়েছে', 'অনুগ্রহ করে অপেক্ষা করুন...']} />;
  }
  return (
    <Page title="ভেন্ডর আবেদন ফর্ম">
      {lists.failed && !lists.data ? <Message text="জেলা ও ক্যাটাগরির তালিকা আনা যায়নি।" retry={lists.reload} /> : null}
      <Form fields={fieldsOf(lists.data ?? {category: [], districts: []}).map(field => ({...field, disabled: busy}))} values={values} set={set} />
      <Button caption="আবেদন করুন" color={colors.primary} busy={busy} onPress={submit} />
    </Page>
  );
}

const styles = StyleSheet.create({
  consent: {flex: 1},
  link: {fontWeight: 'bold', color: colors.accent},
});
