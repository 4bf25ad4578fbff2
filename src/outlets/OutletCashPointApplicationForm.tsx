/*
 * Describes the form by which an outlet applies to become a cash point, with its contact data, the
 * kind of business, three photos and a consent to the rules. The photos and the record go to the
 * same endpoint in two requests. The record holds no files, just the photos' names, which tie the
 * two together.
 */
import {StyleSheet, Text} from 'react-native';
import {photoForm, type Photo} from '../core/device/photos';
import {postSigned} from '../core/member/asMember';
import {moneyScreen} from '../core/money/MoneyForm';
import {outcomeIn} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {askOutletKinds} from '../core/places/outlets';
import {goBack, openRoute} from '../core/routes/openRoute';
import {ChoiceChain} from '../core/ui/ChoiceChain';
import type {OwnField} from '../core/ui/Form';
import {isMobile} from '../core/ui/mobileNumber';
import {showRules} from '../core/ui/showRules';
import {Tick} from '../core/ui/Tick';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {accepted} from '../core/ui/useAction';
import {banner} from './heads';

const rules = {
  intro:
    'আমি কিভো প্ল্যাটফর্মে একজন বিজনেস এসোসিয়েট হিসেবে যুক্ত হতে ইচ্ছুক। আমি স্বজ্ঞানে ও স্বেচ্ছায় নিচের শর্তাবলীতে সম্মতি দিচ্ছি এবং সেগুলো সম্পূর্ণভাবে মেনে চলার অঙ্গীকার করছি।',
  heading: 'শর্তাবলীঃ',
  rules: [
    'শুধুমাত্র বাংলাদেশের নাগরিকগণ কিভো প্ল্যাটফর্মের বিজনেস এসোসিয়েট হতে পারবেন।',
    'বিজনেস এসোসিয়েট এর বয়স কমপক্ষে ১৮ বছর হতে হবে।',
    'একজন ব্যক্তি শুধুমাত্র একটি বিজনেস একাউন্ট রাখতে পারবেন। কেউ একাধিক একাউন্ট চালালে বা কোনো উপায়ে জুয়া খেলার চেষ্টা করলে কোম্পানি ব্যবস্থা নেওয়ার অধিকার রাখে।',
    'কোনো বিজনেস এসোসিয়েট কোম্পানির জন্য ক্ষতিকর কোনো কাজে জড়িত হলে কোম্পানি তার একাউন্ট বাতিল করতে পারবে।',
  ],
};

/**
 * The link inside the sentence opens the rules, while the tick around it holds the field's value,
 * which starts as false.
 */
const Consent = ({label, value, onChange, disabled}: OwnField<boolean>) => (
  <Tick label={label} value={value} onChange={onChange} disabled={disabled}>
    <Text style={[type.body, styles.text]}>
      আমি এই সেবাটির{' '}
      <Text role="link" onPress={() => showRules('আউটলেট ক্যাশ পয়েন্টস এর শর্তসমূহ ?', rules)} style={styles.link}>
        শর্তাবলী এবং নীতিমালার
      </Text>{' '}
      সাথে একমত পোষণ করিলাম।
    </Text>
  </Tick>
);

/**
 * The field must be called as the form's own field is, because the choice is read from and written
 * to the form's values under this name.
 */
const kind = {field: 'sCat', label: 'ব্যবসার ধরণ', placeholder: 'ব্যবসার ধরণ নির্বাচন করুন', options: askOutletKinds};
/**
 * Spaces at the ends don't count: "ab " is trimmed to two letters and fails, "abc" passes.
 */
const text = {rule: (text: string) => text.trim().length > 2, hint: 'কমপক্ষে ৩ অক্ষরে লিখুন'};
/**
 * What the three photo fields have in common. The const assertion keeps the kind a literal type
 * instead of a plain string.
 */
const photo = (prefix: string, label: string) => ({label, kind: 'photo', prefix, required: 'ছবিটি দিন'}) as const;

const application = transfer({
  title: 'আউটলেট ক্যাশ পয়েন্ট এপ্লিকেশন ফর্ম',
  movesNothing: true,
  fields: [
    {name: 'name', label: 'আউটলেট নাম', ...text},
    {name: 'number', label: 'মোবাইল নাম্বার', kind: 'phone', rule: isMobile, hint: 'Mobile number is Invalid!'},
    {name: 'bank_account', label: 'আপনার কোন কোন ব্যাংকে একাউন্ট আছে?', ...text},
    {name: 'address', label: 'দোকানের ঠিকানা লিখুন', kind: 'long', ...text},
    {
      name: 'sCat',
      label: kind.label,
      kind: 'own',
      // The chain gets the form's whole values and its setter, so the choice lands in the form
      // without a copy kept here.
      draw: ({values, set, disabled}: OwnField<number | null>) => (
        <ChoiceChain name="outletKinds" levels={[kind]} values={values} set={set} disabled={disabled} />
      ),
    },
    {name: 'photo', ...photo('photo', 'আপনার একটি স্পষ্ট ছবি দিন')},
    // The servers' name for it is that of another form's photo.
    {name: 'license_photo', ...photo('license', 'আপনার দোকানের ছবি দিন')},
    {name: 'nid_photo', ...photo('nid', 'জাতীয় পরিচয় পত্রের ছবি দিন')},
    {name: 'consent', label: 'শর্তাবলী এবং নীতিমালা', kind: 'own', value: false, required: 'শর্তাবলীতে সম্মতি দিন', draw: Consent},
  ],
  close: null,
  submit: 'আবেদন করুন',
  checks: () => [],
  // Sends the three photos in one request under their field names. The answer is put through
  // accepted before this step ends, so whatever that throws also ends the step.
  async prepare({photo, nid_photo, license_photo}) {
    accepted(
      await postSigned(
        'otherpost',
        {OutletCashPointFileUpload: 1},
        await photoForm({photo, nid_photo, license_photo} as Record<string, Photo>),
      ),
    );
  },
  // The consent is taken out here, as it is a condition for sending and no part of the record.
  async send({consent: _, sCat, photo, nid_photo, license_photo, ...typed}) {
    // The exclamation marks rely on the photos being required fields. A kind that wasn't chosen is
    // null, and spreading null adds nothing, so the record then has no sCat at all instead of an
    // empty one.
    const record = {...typed, ...(sCat && {sCat}), photo: photo!.name, nid_photo: nid_photo!.name, license_photo: license_photo!.name};
    return outcomeIn(await postSigned('otherpost', {OutletCashPointApplication: 'add'}, record));
  },
  // The tile of the voucher points tells there how far the application is.
  outcomeAt: () => openRoute('OutletDashboard'),
  done: () => toast.done('Application Successfully Submitted!', {title: 'Successful', hideAfter: 4000}),
  next: goBack,
});

/** Applies for the right to give customers points and pay them cash. */
export const OutletCashPointApplicationForm = moneyScreen(application, {keeps: true, above: banner});

const styles = StyleSheet.create({text: {flex: 1}, link: {fontWeight: 'bold', color: colors.primary}});
