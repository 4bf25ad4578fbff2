import {StyleSheet} from 'react-native';
import type {ReactElement} from 'react';
import {useUser} from '../core/member/session';
import {goBack, openRoute} from '../core/routes/openRoute';
import type {Query} from '../core/servers/servers';
import {Buttons} from '../core/ui/Button';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors, space} from '../core/ui/tokens';
import type {Booking} from './records';
import {askRows, doctorPicture} from './requests';

type Kind = {
  title: string;
  query: () => Query;
  /** What the answer calls them. */
  rows: string;
  draw: (booking: Booking) => ReactElement;
  empty: ReactElement;
};

const nothing = (text: string) => <Message text={text} action="Go Back" onPress={goBack} />;

/** Patients look for the doctor. `day` stands before the date. */
const withDoctor = (day: string, ...actions: ((booking: Booking) => {caption: string; color?: string; onPress: () => void})[]) =>
  function draw(booking: Booking) {
    const {photo, name, designation, work_place} = booking.docinfo?.[0] ?? {};
    const lines = [
      designation,
      work_place,
      `রুগীর নাম: ${booking.patient_name}`,
      day + booking.schedule_date,
      `সময়: ${booking.schedule_time}`,
    ];
    return (
      <ItemRow picture={{uri: doctorPicture(photo)}} name={String(name ?? '')} lines={lines}>
        <Buttons row={actions.map(action => ({...action(booking), small: true}))} />
      </ItemRow>
    );
  };

/** Doctors look for the patient. Behind a plain blank, phones draw a ring for the letter that the sign "ঃ" lacks. */
const withPatient = (open: (booking: Booking) => void) =>
  function draw(booking: Booking) {
    const {patient_name, patient_mobile, schedule_date, schedule_time} = booking;
    const lines = [`মোবাইল নাম্বার\u00a0ঃ ${patient_mobile}`, `রুগী দেখার তারিখ: ${schedule_date}`, `সময়: ${schedule_time}`];
    return (
      <ItemRow name={`রোগীর নাম\u00a0ঃ ${patient_name}`} lines={lines} actions={[{caption: 'বিস্তারিত', onPress: () => open(booking)}]} />
    );
  };

const kinds = {
  appointments: {
    title: 'আপনার বর্তমান এপয়েন্টমেন্ট',
    query: () => ({getApoinmentHistory: 1}),
    rows: 'apoinmentHistory',
    draw: withDoctor('রুগী দেখার তারিখ: ', item => ({
      caption: 'বিস্তারিত',
      onPress: () => openRoute('ApoinmentHistoryDetailsScreen', {item}),
    })),
    empty: nothing('দুঃখিত! আপনার এপয়েন্টমেন্ট হিস্ট্রি পাওয়া যায়নি।'),
  },
  prescriptions: {
    title: 'প্রেসক্রিপশন হিস্ট্রি',
    // The server takes its random number under this name here.
    query: () => ({getPrescriptionData: 1, randor: Math.random()}),
    rows: 'prescriptionData',
    draw: withDoctor(
      ' রুগী দেখানোর তারিখ: ',
      item => ({caption: 'ডাক্তারকে রিভিউ দিন', color: colors.primary, onPress: () => openRoute('PatientReviewForm', {item})}),
      item => ({caption: 'প্রেসক্রিপশন দেখুন', onPress: () => openRoute('DoctorAppPrescriptionDetailsScreen', {item})}),
    ),
    empty: nothing('দুঃখিত! আপনার প্রেসক্রিপশন হিস্ট্রি পাওয়া যায়নি।'),
  },
  timeline: {
    title: 'ডাক্তার ড্যাশবোর্ড',
    query: () => ({getBookingInfo: 1}),
    rows: 'getBookingInfo',
    draw: withPatient(item => openRoute('TimeLineDetailsScreen', {item})),
    empty: <Message text="এখনো কোনো এপয়েন্টমেন্ট নেই।" />,
  },
  visits: {
    title: 'ডাক্তার ভিজিট হিস্ট্রি',
    query: () => ({getDoctorVisitHistory: 1}),
    rows: 'visitHistory',
    draw: withPatient(item => openRoute('VisitHistoryDetailsScreen', {item})),
    empty: <Message text="এখনো কোনো ভিজিট নেই।" />,
  },
} satisfies Record<string, Kind>;

/** Bookings of the signed-in patient or doctor, which come whole. */
export function BookingList({of, head}: {of: keyof typeof kinds; head?: ReactElement}) {
  const {id: uid} = useUser()!;
  const {title, query, rows, draw, empty}: Kind = kinds[of];
  const list = usePagedList({key: ['doctorBookings', uid, of], page: () => askRows({...query(), uid}, rows), rowsToGoOn: Infinity});
  useReturn(list.renew);
  return (
    <Page title={title} still>
      <PagedList list={list} row={draw} empty={empty} ListHeaderComponent={head} ListHeaderComponentStyle={styles.head} />
    </Page>
  );
}

export const ApoinmentHistoryScreen = () => <BookingList of="appointments" />;
export const DoctorAppPrescriptionScreen = () => <BookingList of="prescriptions" />;
export const VisitHistoryScreen = () => <BookingList of="visits" />;

const styles = StyleSheet.create({head: {gap: space.m}});
