import {payment} from './payments';

// prettier-ignore
const rahman = {
  id: 1, uid: 1003, catid: 1, cat_name: 'মেডিসিন বিশেষজ্ঞ', name: 'ডা. ডেমো রহমান 1', photo: 'doctor1.jpg', designation: 'সহকারী অধ্যাপক', work_place: 'ডেমো মেডিকেল কলেজ',
  degree: 'MBBS, MD', training: 'জরুরি চিকিৎসা সেবা', bmdc_no: 'A-40100', experience_year: 3, experience_details: 'সরকারি ও বেসরকারি হাসপাতালে রোগী দেখেছেন।', myself: 'রোগীর কথা মন দিয়ে শুনি।',
  new_patient_fees: 500, discount: '100', consaltation_fees: 500, foloup_fees: 300, date: '2026-12-01',
};

// prettier-ignore
const booking = {
  id: 7, patient_uid: 1001, doc_uid: 1003, patient_name: 'Demo Patient', patient_mobile: '01712345678', patient_age: '31', patient_category: 'New', schedule_date: '09-01-2027', schedule_time: '9:00 AM - 9:20 AM',
  patient_description: 'তিন দিন ধরে জ্বর ও মাথা ব্যথা।', prescription: 'old1.jpg,old2.jpg', report: '', consaltation_fees: 400, invoice: 'S400S1001S2', date: '2027-01-02', docinfo: [rahman], docreview: [],
  prescriptionInfo: [{medicine: 'Tab. Paracetamol 500 mg\n১ + ১ + ১', complain: 'Fever for 3 days', examination: 'Temp. 101 F', advice: 'CBC', diagnosis: 'Viral fever', note: '৫ দিন পর আবার দেখাবেন।'}],
};

const slot = {
  id: 101,
  slid: 1,
  schedule_date: '2027-01-09',
  schedule_time: '9:00 AM - 9:20 AM',
  booked: 0,
  sepertetime: ['9:00 AM', '9:20 AM'],
};

export const doctor = {
  ApoinmentHistoryDetailsScreen: {item: booking},
  BkashGateWayDoctor: payment,
  DoctorAppDoctorDetailsScreen: {item: rahman},
  DoctorAppDoctorScreen: {item: rahman},
  DoctorAppPrescriptionDetailsScreen: {item: booking},
  DoctorAppTransectionHistoryDetails: {
    details: {id: 1, description: 'ডাক্তারের ফি দিয়েছেন', amount: 400, old_bl: 3000, new_bl: 2600, date: '2027-01-02', time: '10:15'},
  },
  DoctorPrescriptionForm: {postinfo: booking},
  PatientInformationScreen: {postinfo: {duid: 1003, discount: '100', fees: 500, selecteddate: '09-01-2027', selectedtime: slot}},
  PatientReviewForm: {item: booking},
  TimeLineDetailsScreen: {item: booking},
  VisitHistoryDetailsScreen: {item: booking},
} satisfies Partial<ReactNavigation.RootParamList>;
