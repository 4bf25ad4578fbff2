/*
 * Maps the route names of the doctors' service to its screens, for patients and doctors alike.
 * Each screen is given as a function that calls require, so its module isn't loaded by merely
 * reading this table. The helpers below add the conditions for entry: a member, and for pages
 * about one thing also the parameter that carries it. The gateway gets its conditions from
 * paymentRoute instead.
 */
import {paymentRoute} from '../core/money/payments';
import {route, type Route} from '../core/routes/routes';
import type {Row} from '../core/servers/lists';
import type {Doctor, Wish} from './records';

/**
 * For pages that can open without a parameter. One that can't do without its row belongs in
 * `about`, which names it in `needs`.
 */
const page = (screen: Route['screen']) => route({screen, who: 'member'});

/** What a row leads to. Another row's is another page. */
const about = <Name extends 'item' | 'postinfo' | 'details', What = Row>(name: Name, screen: Route['screen']) =>
  route<Record<Name, What>>({screen, who: 'member', needs: [name]});

/**
 * Picks one of several screens in a module by name. The name is a plain string and must match the
 * export exactly: the compiler doesn't check it, and a wrong one gives undefined.
 */
const list = (name: string) => () => require('./bookings')[name];
const booking = (name: string) => () => require('./bookingPages')[name];
/**
 * Gives a finished route, unlike `list` and `booking`, which give just the loader and still have
 * to go through `page` or `about`.
 */
const editor = (name: string) => page(() => require('./editors')[name]);

/** Doctors online: the patients' side and the doctors' own desk. */
export const doctorRoutes = {
  DoctorAppMainScreen: page(() => require('./DoctorAppMainScreen').DoctorAppMainScreen),
  // Changed in place, the card would be out of view.
  DoctorAppDoctorScreen: {
    ...about<'item', Doctor>('item', () => require('./DoctorAppDoctorScreen').DoctorAppDoctorScreen),
    // Stands after the spread, so it wins over a mark that `about` may have set. Doctors with the
    // uids 12 and 15 get different marks, while newer data about doctor 12 keeps the same one.
    // Without an item it is undefined instead of an error.
    mark: ({item}: Record<string, any>) => item?.uid,
  },
  DoctorAppDoctorDetailsScreen: about<'item', Doctor>('item', () => require('./DoctorAppDoctorDetailsScreen').DoctorAppDoctorDetailsScreen),
  PatientInformationScreen: about<'postinfo', Wish>('postinfo', () => require('./PatientInformationScreen').PatientInformationScreen),
  BkashGateWayDoctor: paymentRoute(() => require('./paymentPages').BkashGateWayDoctor),
  ApoinmentHistoryScreen: page(list('ApoinmentHistoryScreen')),
  ApoinmentHistoryDetailsScreen: about('item', booking('ApoinmentHistoryDetailsScreen')),
  DoctorAppPrescriptionScreen: page(list('DoctorAppPrescriptionScreen')),
  DoctorAppPrescriptionDetailsScreen: about(
    'item',
    () => require('./DoctorAppPrescriptionDetailsScreen').DoctorAppPrescriptionDetailsScreen,
  ),
  PatientReviewForm: about('item', () => require('./PatientReviewForm').PatientReviewForm),
  DoctorAppTransectionHistory: page(() => require('./payments').DoctorAppTransectionHistory),
  DoctorAppTransectionHistoryDetails: about('details', () => require('./payments').DoctorAppTransectionHistoryDetails),

  DoctorRegistrationForm: page(() => require('./DoctorRegistrationForm').DoctorRegistrationForm),
  DoctorDashboardScreen: page(() => require('./DoctorDashboardScreen').DoctorDashboardScreen),
  TimeLineDetailsScreen: about('item', booking('TimeLineDetailsScreen')),
  DoctorPrescriptionForm: about('postinfo', () => require('./DoctorPrescriptionForm').DoctorPrescriptionForm),
  VisitHistoryScreen: page(list('VisitHistoryScreen')),
  VisitHistoryDetailsScreen: about('item', booking('VisitHistoryDetailsScreen')),
  DoctorReviewsHistory: page(() => require('./reviews').DoctorReviewsHistory),
  MultipleImageUpload: page(() => require('./UploadPlaceholder').UploadPlaceholder),

  DoctorProfileScreen: page(() => require('./DoctorProfileScreen').DoctorProfileScreen),
  DoctorBasicInfoScreen: editor('DoctorBasicInfoScreen'),
  DoctorExperienceInfoScreen: editor('DoctorExperienceInfoScreen'),
  DoctorMySelfInfoScreen: editor('DoctorMySelfInfoScreen'),
  DoctorFeesInfoScreen: editor('DoctorFeesInfoScreen'),
  DoctorScheduleAddFormScreen: page(() => require('./DoctorScheduleAddFormScreen').DoctorScheduleAddFormScreen),
  DoctorScheduleInfoScreen: page(() => require('./DoctorScheduleInfoScreen').DoctorScheduleInfoScreen),
};
