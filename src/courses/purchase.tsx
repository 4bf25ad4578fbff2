/*
 * Describes the purchase of the course as one transfer, which `moneyScreen` turns into a page.
 * `find` first makes sure that the member may still buy, then the fields and `checks` collect the
 * way of paying and both consents. `byPage` parts the ways: a gateway gets its page from `order`,
 * while vouchers are sent straight to the servers by `send` and finished by `done`. Gateway
 * payments are noted elsewhere, when their page reports success.
 */
import {StyleSheet, Text} from 'react-native';
import {currentUser} from '../core/member/session';
import {pageOf} from '../core/money/GatewayOffers';
import {CoursePurchaseNagadGateway} from '../core/money/gateways';
import {moneyScreen} from '../core/money/MoneyForm';
import {invoicePage} from '../core/money/payments';
import {outcomeIn} from '../core/money/points';
import {consent, consented} from '../core/money/RefundConsent';
import {transfer} from '../core/money/transfer';
import {navigation} from '../core/routes/openRoute';
import {main, mainPost, otherwise} from '../core/servers/servers';
import {showTaken} from '../core/shop/OrderTaken';
import {DetailRows} from '../core/ui/DetailRows';
import type {OwnField} from '../core/ui/Form';
import {showRules} from '../core/ui/showRules';
import {toast} from '../core/ui/toast';
import {Tick} from '../core/ui/Tick';
import {colors, type} from '../core/ui/tokens';
import {courseRules} from './courseRules';
import {isOnSale, notePurchase} from './owners';

/**
 * Stands in the summary and in the invoice link. The Nagad gateway gets only the member's id and
 * the voucher request names no amount, so a change here reaches neither.
 */
const FEE = 2000;
const summary = [
  ['কোর্স এর নাম', 'কিভো প্রফেশনাল আর্নিং কোর্স'],
  ['মেয়াদ', 'আজীবন'],
  ['সর্বমোট সেশন', '১৩'],
  ['কোর্স ফি', FEE],
  ['অগ্রিম প্রদান', FEE],
  ['সর্বমোট', FEE],
] as const;

const RulesConsent = ({label, value, onChange, disabled}: OwnField<boolean>) => (
  <Tick label={label} value={value} onChange={onChange} disabled={disabled}>
    <Text style={[type.body, styles.text]}>
      কোর্সটির মডিউল এবং{' '}
      <Text role="link" onPress={() => showRules(courseRules.title, {...courseRules, heading: 'নীতিমালাঃ'})} style={styles.link}>
        নীতিমালার
      </Text>{' '}
      সাথে আমি সম্পূর্ণ একমত।
    </Text>
  </Tick>
);

/** The course, paid from voucher points or at a gateway. */
const coursePurchase = transfer({
  title: 'কোর্স ক্রয় এর বিবরণ',
  from: 'balancePayout',
  intro: () => <DetailRows rows={summary} />,
  fields: [
    {
      name: 'way',
      label: 'পেমেন্ট মেথড নির্বাচন করুন :',
      kind: 'buttons',
      options: [
        {value: 'voucher', label: 'ভাউচার'},
        {value: 'nagad', label: ' নগদ'},
        {value: 'bkash', label: 'অন্যান্য'},
      ],
    },
    {name: 'rules', label: 'কোর্সটির মডিউল এবং নীতিমালার সাথে আমি সম্পূর্ণ একমত।', kind: 'own', value: false, draw: RulesConsent},
    consent('coursepolicy'),
  ],
  close: null,
  submit: 'অর্ডার কনফার্ম করুন',
  // Turns false into null, so that nothing is found for a member who has the course or has paid.
  // `isOnSale` itself tells the member why.
  find: async (_, {id}) => (await isOnSale(id)) || null,
  checks: typed => [
    [typed.rules, 'কিভো এর নীতিমালা গ্রহন করুন।', 'Warning'],
    consented(typed),
    [typed.way !== '', 'পেমেন্ট মেথড নির্বাচন করুন'],
  ],
  byPage: ({way}) => way !== 'voucher',
  async order({way}) {
    const uid = currentUser()!.id;
    if (way === 'nagad') return pageOf(await CoursePurchaseNagadGateway(uid), 'CourseNagadGatewayScreen');
    return ['BkashGatewayCoursePurchase', {link: invoicePage('/java/aamarpay/aamarpay_course_purchase.php', FEE, uid, way)}];
  },
  // The method can be fixed, as `byPage` lets only the voucher way come here.
  send: async (_, {id}) => outcomeIn(await mainPost('courseapipost', {CoursePurchase: 1, CourseMethod: 'voucher', uid: id})),
  renews: ['hasCourse'],
  outcomeAt: ['CourseDashboard'],
  async done(_, {answer}) {
    const invoice = answer?.invoice ?? '';
    // Must be read before `notePurchase`, which drops both of these routes; afterwards the member
    // would seem to have gone elsewhere and would get only the toast.
    const there = ['CoursePreview', 'CoursePurchase'].includes(navigation.getCurrentRoute()?.name ?? '');
    await notePurchase();
    // A late answer mustn't lead away whoever has gone on to something else.
    if (there) showTaken(invoice, 'CourseSuccess', {invoice});
    else toast.done('আপনার অর্ডার টি সফল হয়েছে', {title: 'সফল'});
    // The order is complete by now, so nothing waits for this request.
    void otherwise(null, main('other?setFirstNotice=1', {type: 3, uid: currentUser()?.id}));
  },
});

export const CoursePreview = moneyScreen(coursePurchase);

const styles = StyleSheet.create({
  text: {flex: 1},
  link: {fontWeight: 'bold', color: colors.danger},
});
