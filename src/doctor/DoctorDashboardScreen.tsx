/*
 * Puts a banner, five shortcuts and a heading on top of the doctor's bookings. `BookingList` does
 * the rest: it is told which bookings to show by 'timeline' and gets the top part as its `head`.
 */
import {openRoute} from '../core/routes/openRoute';
import {Banner, Bar} from '../core/ui/Banner';
import {Tiles, type Tile} from '../core/ui/Tiles';
import {BookingList} from './bookings';

const tiles: Tile[] = [
  {title: 'ডাক্তার প্রোফাইল', icon: 'person', look: 'rose', press: () => openRoute('DoctorProfileScreen')},
  {title: 'ডাক্তার সিডিউল', icon: 'calendar', look: 'blue', press: () => openRoute('DoctorScheduleAddFormScreen')},
  {title: 'ভিজিট হিস্ট্রি', icon: 'checkmark', look: 'amber', press: () => openRoute('VisitHistoryScreen')},
  {title: 'ট্রানজেকশন হিস্ট্রি', icon: 'list', look: 'violet', press: () => openRoute('DoctorAppTransectionHistory')},
  {title: 'ডাক্তার রিভিউ', icon: 'heart-outline', look: 'sky', press: () => openRoute('DoctorReviewsHistory')},
];

/**
 * Needs nothing from a render, so it is made once and stays the same element whenever the screen
 * is drawn.
 */
const head = (
  <>
    <Banner label="অনলাইন ডক্টর" height={170} picture={require('../../assets/home/doctor.webp')} />
    <Tiles band tiles={tiles} />
    <Bar title="ডাক্তার ভিজিট টাইম লাইন" />
  </>
);

/** A doctor's desk, with the patients who have booked. */
export const DoctorDashboardScreen = () => <BookingList of="timeline" head={head} />;
