import {Text} from 'react-native';
import {moneyScreen} from '../core/money/MoneyForm';
import {outcomeIn} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {dropRoutes, openRoute} from '../core/routes/openRoute';
import {mainPost} from '../core/servers/servers';
import {Card} from '../core/ui/Card';
import type {OwnField} from '../core/ui/Form';
import {Page} from '../core/ui/Page';
import {StarField} from '../core/ui/StarField';
import {toast} from '../core/ui/toast';
import {type} from '../core/ui/tokens';
import type {Booking} from './records';

const title = 'রিপোর্ট ফরম';
const openPrescriptions = () => openRoute('DoctorAppPrescriptionScreen');

const Form = moneyScreen(
  ({item}: {item: Booking}) =>
    transfer({
      title,
      id: `doctor's review ${item.id}`,
      movesNothing: true,
      fields: [
        {
          name: 'rating',
          label: 'এই ডাক্তারকে আপনি কত স্টার রেটিং দিতে চান?',
          kind: 'own',
          value: 0,
          draw: (field: OwnField<number>) => <StarField {...field} />,
        },
        {name: 'rating_desc', label: 'ডাক্তার সম্পর্কে আপনার মূল্যবান মন্তব্য লিখুন', kind: 'long', quietLabel: true},
      ],
      close: null,
      checks: ({rating, rating_desc}) => [
        [rating > 0, 'আপনার রিভিউ স্টার দিন'],
        [rating_desc !== '', 'ডাক্তার সম্পর্কে আপনার মতামত দিন'],
      ],
      send: async typed =>
        outcomeIn(
          await mainPost('doctor', {uid: item.patient_uid, duid: item.doc_uid, app_id: item.id, ...typed}, {submitReviewData: 'add'}),
        ),
      renews: ['doctorBookings', 'doctorReviews'],
      outcomeAt: openPrescriptions,
      done: () => toast.done('ডাক্তার সম্পর্কে আপনার মতামত সম্পন্ন হয়েছে।', {title: 'ধন্যবাদ!!', hideAfter: 4000}),
      next() {
        openPrescriptions();
        dropRoutes('PatientReviewForm');
      },
    }),
  {keeps: true},
);

/** Rates the doctor of one booking, once. */
export function PatientReviewForm({item}: {item: Booking}) {
  const review = item.docreview?.[0];
  if (String(review?.app_id) !== String(item.id)) return <Form item={item} />;
  return (
    <Page title={title}>
      <Card title="আপনার রিভিউ">
        <Text style={type.body}>{review.rating_desc}</Text>
      </Card>
    </Page>
  );
}
