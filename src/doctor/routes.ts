import {toCome} from '../core/routes/routes';

/** Doctors online: the patients' side and the doctors' own desk. */
export const doctorRoutes = toCome([
  'DoctorAppMainScreen', 'DoctorAppDoctorScreen', 'DoctorAppDoctorDetailsScreen', 'DoctorAppPrescriptionScreen', 'DoctorAppPrescriptionDetailsScreen',
  'PatientInformationScreen', 'DoctorRegistrationForm', 'DoctorScheduleAddFormScreen', 'ApoinmentHistoryScreen', 'ApoinmentHistoryDetailsScreen',
  'DoctorAppTransectionHistory', 'DoctorAppTransectionHistoryDetails', 'PatientReviewForm', 'DoctorProfileScreen', 'DoctorDashboardScreen',
]);
