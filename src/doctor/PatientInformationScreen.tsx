import type {Photo} from '../core/device/photos';
import {currentUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {pageOf} from '../core/money/GatewayOffers';
import {DoctorNagadGateway} from '../core/money/gateways';
import {moneyScreen} from '../core/money/MoneyForm';
import {invoicePage, invoiceText} from '../core/money/payments';
import {outcomeIn} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {dropRoutes, openRoute} from '../core/routes/openRoute';
import {mainPost} from '../core/servers/servers';
import {DetailRows} from '../core/ui/DetailRows';
import type {OwnField} from '../core/ui/Form';
import {PhotosField} from '../core/ui/PhotosField';
import {toast} from '../core/ui/toast';
import {feeOf, NO_FEE} from './fee';
import {holdBooking} from './holdBooking';
import type {Wish} from './records';
import {sendPhotos} from './sendPhotos';

const photos = {
  kind: 'own',
  value: [],
  draw: (field: OwnField<Photo[]>) => <PhotosField {...field} caption={`${field.label} আপলোড করুন`} />,
} as const;

const openAppointments = () => openRoute('ApoinmentHistoryScreen');

function bookingOf({duid, discount, fees, selecteddate, selectedtime: {schedule_time}}: Wish) {
  const {fee} = feeOf({new_patient_fees: fees, discount});
  // No gateway takes a payment of nothing.
  const free = fee === 0;
  const bodyOf = ({method, prescription, report, ...patient}: Record<string, unknown>) => ({
    doc_uid: duid,
    schedule_date: selecteddate,
    schedule_time,
    patient_category: 'New',
    prescription,
    report,
    consaltation_fees: fee,
    ...patient,
  });
  return transfer({
    title: 'রুগীর বৃত্তান্ত লিখুন',
    id: `doctor ${duid}`,
    from: 'balancePayout',
    intro: () => (
      <DetailRows
        rows={[
          ['তারিখ', selecteddate],
          ['সময়', schedule_time],
          ['কনসালটেশন ফি', showAmount(fee), {large: true}],
        ]}
      />
    ),
    fields: [
      {name: 'patient_name', label: 'রুগীর নাম', placeholder: 'রুগীর নাম লিখুন'},
      {
        name: 'patient_mobile',
        label: 'রুগীর মোবাইল নাম্বার',
        placeholder: 'রুগীর মোবাইল নাম্বার লিখুন',
        kind: 'phone',
        rule: (number: string) => number.length === 11,
        hint: '11 ডিজিটের মোবাইল নাম্বার লিখুন',
      },
      {name: 'patient_age', label: 'রুগীর বয়স', placeholder: 'রুগীর বয়স লিখুন', kind: 'digits'},
      {name: 'patient_description', label: 'রুগীর সমস্যার বিবরণ', placeholder: 'রুগীর সমস্যার বিস্তারিত বিবরণ লিখুন', kind: 'long'},
      {name: 'prescription', label: 'প্রেসক্রিপশন এর ছবি', ...photos},
      {name: 'report', label: 'রিপোর্ট এর ছবি', ...photos},
      {
        name: 'method',
        label: 'পেমেন্ট মেথড নির্বাচন করুন : ',
        kind: 'buttons',
        options: [
          {value: 'voucher', label: 'ভাউচার'},
          {value: 'bkash', label: 'বিকাশ'},
          {value: 'nagad', label: 'নগদ'},
        ],
        when: () => !free,
      },
    ],
    close: null,
    submit: 'পেমেন্ট কনফার্ম করুন',
    amount: () => fee,
    checks: ({method, patient_name, patient_mobile, patient_age, patient_description}, {amount, balance}) => [
      [amount >= 0, NO_FEE],
      [free || method !== '', 'পেমেন্ট মেথড নির্বাচন করুন'],
      [amount <= balance, 'Insufficient Balance!', 'Faild!'],
      [patient_name !== '', 'রুগীর নাম লিখুন'],
      [patient_mobile.length === 11, '11 ডিজিটের মোবাইল নাম্বার লিখুন'],
      [patient_age !== '', 'রুগীর বয়স লিখুন'],
      [patient_description !== '', 'রুগীর সমস্যার বিস্তারিত বিবরণ লিখুন'],
    ],
    prepare: async ({prescription, report}) => ({
      prescription: await sendPhotos('prescription', prescription),
      report: await sendPhotos('report', report),
    }),
    byPage: ({method}) => !free && method !== 'voucher',
    /** The booking waits at the server for the payment, which knows only its invoice. */
    async order(typed) {
      const {id} = currentUser()!;
      const invoice = [fee, id, 2] as const;
      await holdBooking(bodyOf(typed), {puid: id, type: typed.method, invoice: invoiceText(...invoice)});
      if (typed.method === 'bkash') return ['BkashGateWayDoctor', {link: invoicePage('/shop/pages/bkash_doctor.php', ...invoice)}];
      return pageOf(await DoctorNagadGateway(id, invoiceText(...invoice), fee), 'NagadGetway');
    },
    send: async (typed, {id}) => outcomeIn(await mainPost('doctor', bodyOf(typed), {patientBookingForm: 'add', puid: id})),
    renews: ['doctorBookings', 'doctorSchedule'],
    outcomeAt: ['ApoinmentHistoryScreen'],
    done: () => toast.done('আপনার বুকিং সফলভাবে সম্পন্ন হয়েছে!', {title: 'Successful', hideAfter: 4000}),
    next() {
      openAppointments();
      dropRoutes('PatientInformationScreen');
    },
  });
}

/** Whom the doctor will see, and the payment. People go back from it for another time of the doctor's. */
export const PatientInformationScreen = moneyScreen(({postinfo}: {postinfo: Wish}) => bookingOf(postinfo), {keeps: true});
