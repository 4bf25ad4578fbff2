/*
 * Lets a doctor write a prescription for a booking and sends it. The booking's own identifiers and
 * fee are taken from the route's `postinfo` and go out with the typed fields in one body. Success
 * renews the doctor's bookings and leads to the visits.
 */
import {moneyScreen} from '../core/money/MoneyForm';
import {outcomeIn} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {dropRoutes, openRoute} from '../core/routes/openRoute';
import {mainPost} from '../core/servers/servers';
import {toast} from '../core/ui/toast';
import type {Booking} from './records';

const text = {kind: 'long'} as const;
const openVisits = () => openRoute('VisitHistoryScreen');

/** Ends a booking. Doctors go back from it to the patient's photos. */
export const DoctorPrescriptionForm = moneyScreen(
  ({postinfo: {id, doc_uid, patient_uid, consaltation_fees, invoice}}: {postinfo: Booking}) =>
    transfer({
      title: 'রুগীর জন্য প্রেজক্রিপসন লিখুন',
      id: `prescription ${id}`,
      movesNothing: true,
      fields: [
        {name: 'medicine', label: 'মেডিসিনের নাম ও খাওয়ার নিয়ম', placeholder: 'Rx..', ...text},
        {name: 'complain', label: 'Chief Complaints', placeholder: 'Chief Complaints..', ...text},
        {name: 'examination', label: 'On Examination', placeholder: 'On Examination..', ...text},
        {name: 'advice', label: 'Investigation Advised', placeholder: 'Investigation Advised..', ...text},
        {name: 'diagnosis', label: 'Diagnosis', placeholder: 'Diagnosis..', ...text},
        {name: 'note', label: 'Note', placeholder: 'Chember/Serial Details..', ...text},
      ],
      close: null,
      // The medicine alone is demanded; the other five fields may stay empty and are sent that
      // way.
      checks: ({medicine}) => [[medicine !== '', 'মেডিসিনের নাম লিখুন']],
      send: async typed =>
        outcomeIn(
          await mainPost('doctor', {id, doc_uid, patient_uid, consaltation_fees, invoice, ...typed}, {doctorPrescriptionForm: 'add'}),
        ),
      renews: ['doctorBookings'],
      outcomeAt: openVisits,
      done: () => toast.done('আপনার প্রেজক্রিপসন সফলভাবে সম্পন্ন হয়েছে!', {title: 'Successful', hideAfter: 4000}),
      // The visits are opened first, and then this form and the booking's details are taken out of
      // the routes. Going back from the visits therefore doesn't lead to a form for a booking that
      // has ended.
      next() {
        openVisits();
        dropRoutes('DoctorPrescriptionForm', 'TimeLineDetailsScreen');
      },
    }),
  {keeps: true},
);
