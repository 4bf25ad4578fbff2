/*
 * Plays the doctors' service on the shared state: patients choose a doctor and book an offered
 * time, while doctors apply, offer times and write prescriptions. A booking doesn't hold its
 * slot's id; the two are matched by doctor, day and time as text. A direct booking takes the fee
 * from the member's points at once, whereas a temporary one waits for `paid doctor`, which books
 * it or turns the money into points. The prescription then marks the booking as seen, pays the
 * doctor and makes room for one review. Photos must be uploaded before the request that names
 * them.
 */
import {minutesInDhaka, minutesOf} from '../src/core/ui/days';
import {done, memberOf, refused, withToken, type Answers, type Ask} from './answers';
import type {Pocket} from './demoMembers';
import {grouped} from './shopProducts';
import {hoursAgo, LATE, memberById, nextId, pageOf, SHORT, stamp, UNPAID} from './records';
import {give, type State} from './state';

/** What doctors write of themselves comes and goes as it is. */
type Doctor = {
  /**
   * `id` numbers the doctor's record, while `uid` is the member behind it. Slots, bookings and
   * reviews refer to a doctor by `uid`.
   */
  id: number;
  uid: number;
  catid: number;
  name: string;
  photo: string;
  /**
   * Null from the registration until the doctor writes a profile.
   */
  new_patient_fees: number | string | null;
  /**
   * A sum that is taken off the fee, not a percentage.
   */
  discount: number | string;
  /**
   * False until the application is approved; until then `doctorOf` doesn't find the doctor.
   */
  active: boolean;
  /**
   * Being offline only takes a doctor out of the lists. `doctorOf` still finds them, so their
   * schedule and booking keep working.
   */
  online: boolean;
} & Record<string, unknown>;
/** A time that a doctor offers: `slid` counts those that were added together, under `id`. */
type Slot = {id: number; slid: number; uid: number; date: string; from: string; to: string};
/**
 * Of these a prescription needs just `medicine`; the others may be missing.
 */
type Written = Record<'medicine' | 'complain' | 'examination' | 'advice' | 'diagnosis' | 'note', string>;
type Booking = {
  id: number;
  patient_uid: number;
  doc_uid: number;
  /**
   * The day in its shown form, day first, unlike a slot's date, which begins with the year.
   * Compare the two only through `shownDay`.
   */
  schedule_date: string;
  schedule_time: string;
  /**
   * The fee after the discount, fixed when the booking is made. A gateway's payment has to equal
   * it, and the doctor is paid this sum even if the profile's fee has changed since.
   */
  consaltation_fees: number;
  invoice: string;
  /** Temporary until a gateway is paid, then booked, then seen. */
  status: typeof UNPAID | 0 | 1;
  /** The names of the photos, joined by commas. */
  prescription: string;
  report: string;
  at: string;
  written?: Written;
} & Record<`patient_${'name' | 'mobile' | 'age' | 'description' | 'category'}`, string>;
/**
 * `uid` is the patient, `duid` the doctor's member id and `app_id` the booking, which can have one
 * review. `comments` is the doctor's reply, and null means that there is none yet.
 */
type Review = {
  id: number;
  uid: number;
  duid: number;
  app_id: number;
  rating: number;
  rating_desc: string;
  comments: string | null;
  at: string;
};
/** What the doctors' service has taken from a member, or given. */
type Payment = {id: number; uid: number; description: string; amount: number; old_bl: number; new_bl: number; at: string};

const categories = ['মেডিসিন', 'শিশু রোগ', 'হৃদরোগ', 'চর্ম রোগ', 'দন্ত রোগ'].map((name, index) => ({id: index + 1, name: `${name} বিশেষজ্ঞ`}));
const degrees = ['MBBS, FCPS', 'MBBS, MD', 'BDS, MS'];
const TAKEN = 'এই সময়টি আগেই বুকিং হয়ে গেছে। অন্য একটি সময় নির্বাচন করুন';

/**
 * Negative hours ago lie ahead: 2 days ask for -48 hours ago, which is the day after tomorrow. The
 * result is compared as text with `<`, so the year has to stay in front.
 */
const dayFromNow = (days: number) => stamp(hoursAgo(-24 * days)).date;
/** Bookings tell a day as people read it. */
const shownDay = (date: string) => date.split('-').reverse().join('-');
/**
 * This text is also half of the key between slots and bookings. With another format, stored
 * bookings would no longer match their slots, and taken times would look free.
 */
const timeOf = ({from, to}: Slot) => `${from} - ${to}`;

// prettier-ignore
const newDoctor = (id: number, uid: number, more: Partial<Doctor>): Doctor => ({
  id, uid, catid: 1, name: '', photo: '', designation: '', work_place: '', degree: degrees[id % 3], training: '', bmdc_no: '', experience_year: 1, experience_details: '', myself: '',
  new_patient_fees: 500, discount: '', old_patient_fees: 400, report_fees: 200, consaltation_fees: 500, foloup_fees: 300, date: dayFromNow(-20 * id), active: true, online: true, ...more,
});

// prettier-ignore
const seedDoctors = (own: {id: number}) =>
  Array.from({length: 24}, (_, place) =>
    newDoctor(place + 1, place ? 5000 + place : own.id, {
      catid: (place % categories.length) + 1, name: `ডা. ডেমো ${['রহমান', 'আক্তার', 'ইসলাম', 'সুলতানা'][place % 4]} ${place + 1}`, photo: `doctor${place + 1}.jpg`,
      designation: ['সহকারী অধ্যাপক', 'কনসালটেন্ট', 'মেডিকেল অফিসার'][place % 3], work_place: ['ডেমো মেডিকেল কলেজ', 'ডেমো জেনারেল হাসপাতাল'][place % 2],
      training: 'জরুরি চিকিৎসা সেবা', bmdc_no: `A-${40_100 + place}`, experience_year: 3 + place, experience_details: 'সরকারি ও বেসরকারি হাসপাতালে রোগী দেখেছেন।',
      myself: 'রোগীর কথা মন দিয়ে শুনি।\nপ্রয়োজন ছাড়া ওষুধ দিই না।', new_patient_fees: 500 + 50 * (place % 5), discount: ['100', '', 0, '50'][place % 4], online: place % 6 !== 5,
    }),
  );

/** From two days ago far into the next month. */
const seedSlots = (doctors: Doctor[]) =>
  doctors.flatMap(({id, uid}) =>
    [-2, 0, 1, 2, 4, 7, 11, 16, 22, 29, 31, 33].flatMap((days, place) =>
      [
        ['9:00 AM', '9:20 AM'],
        ['12:30 PM', '12:50 PM'],
        ['6:05 PM', '6:25 PM'],
        ['11:30 PM', '11:50 PM'],
      ].map(([from, to], index): Slot => ({id: id * 100 + place, slid: index + 1, uid, date: dayFromNow(days), from, to})),
    ),
  );

const written: Written = {
  medicine: 'Tab. Paracetamol 500 mg\n১ + ১ + ১, খাবারের পর, ৫ দিন\n\nORS\nপ্রয়োজন মতো',
  complain: 'Fever for 3 days\nHeadache',
  examination: 'Temp. 101 F\nBP 120/80',
  advice: 'CBC',
  diagnosis: 'Viral fever',
  note: 'প্রচুর পানি পান করবেন এবং ৫ দিন পর আবার দেখাবেন।',
};

/** The staff account is a doctor. The others have seen that doctor before, and will again. */
export const seedDoctor = ([customer, associate, staff]: readonly {id: number}[]) => {
  // The order matters: slots need the doctors, and the bookings below pick their times from the
  // slots.
  const doctors = seedDoctors(staff);
  const doctorSlots = seedSlots(doctors);
  // Ten of the seeded days lie after today, with four times each, so the staff doctor has 40 slots
  // here.
  const open = doctorSlots.filter(({uid, date}) => uid === staff.id && date > dayFromNow(0));
  const doctorBookings = Array.from({length: 18}, (_, place): Booking => {
    // The first 12 are visits from 14 to 3 days ago, before the oldest seeded slot, so they take
    // none. The other 6 use the slots 12 to 17: all four times of the day a week ahead, and two of
    // the day 11 days ahead.
    const seen = place < 12;
    const {date, ...slot} = open[place % open.length];
    return {
      id: place + 1,
      patient_uid: [customer, associate][place % 2].id,
      doc_uid: staff.id,
      schedule_date: shownDay(seen ? dayFromNow(place - 14) : date),
      schedule_time: timeOf({date, ...slot}),
      consaltation_fees: 400,
      invoice: `S400S${[customer, associate][place % 2].id}S2`,
      status: seen ? 1 : 0,
      patient_category: 'New',
      patient_name: `Demo Patient ${place + 1}`,
      patient_mobile: '01712345678',
      patient_age: String(20 + place),
      patient_description: 'তিন দিন ধরে জ্বর ও মাথা ব্যথা।',
      prescription: place % 3 ? '' : `old${place}.jpg,older${place}.jpg`,
      report: place % 4 ? '' : `report${place}.jpg`,
      at: hoursAgo(24 * (20 - place)),
      ...(seen && {written}),
    };
  });
  // Covers bookings 1 to 9, each on the day of its visit, which leaves the seen bookings 10 to 12
  // open for a review. Reviews 3, 6 and 9 have a reply.
  const doctorReviews = doctorBookings.slice(0, 9).map(({id, patient_uid: uid}): Review => ({
    id,
    uid,
    duid: staff.id,
    app_id: id,
    rating: [5, 4, 5, 3, 5][id % 5],
    rating_desc: 'মন দিয়ে কথা শুনেছেন।',
    comments: id % 3 ? null : 'ধন্যবাদ। সুস্থ থাকুন।',
    at: hoursAgo(24 * (15 - id)),
  }));
  // Ids are given after the three lists are joined, so they run from 1 to 39 without repeating
  // between members.
  const doctorPayments = [customer, associate, staff]
    .flatMap(({id: uid}) =>
      Array.from({length: 13}, (_, row) => ({
        uid,
        amount: 400,
        description: uid === staff.id ? 'রোগী দেখার ফি পেয়েছেন' : 'ডাক্তারের ফি দিয়েছেন',
        old_bl: 5000,
        new_bl: uid === staff.id ? 5400 : 4600,
        at: hoursAgo(24 * (30 - row)),
      })),
    )
    .map((payment, index): Payment => ({id: index + 1, ...payment}));
  return {doctors, doctorSlots, doctorBookings, doctorReviews, doctorPayments};
};

/**
 * Takes ids from a query, where they are text, as well as from a body. It returns the record in
 * the state itself, so a caller can change it in place.
 */
const doctorOf = ({doctors}: State, uid: unknown) => doctors.find(doctor => doctor.uid === Number(uid) && doctor.active);
/** A doctor's record as the app gets it. */
const recordOf = ({active, online, ...doctor}: Doctor) => ({...doctor, cat_name: categories.find(({id}) => id === doctor.catid)?.name});
const rowsOf = (doctors: Doctor[]) => doctors.filter(({active, online}) => active && online).map(recordOf);

/**
 * A temporary booking doesn't hold its slot, so several patients may be about to pay for the same
 * time. Visits already seen still count as taken.
 */
const isTaken = ({doctorBookings}: State, {uid, date, ...slot}: Slot) =>
  doctorBookings.some(
    ({doc_uid, schedule_date, schedule_time, status}) =>
      status !== UNPAID && doc_uid === uid && schedule_date === shownDay(date) && schedule_time === timeOf({uid, date, ...slot}),
  );
/**
 * Today's slots end with their start, not their finish: one from 9:00 AM is over at 9:00 sharp, by
 * the clock in Dhaka.
 */
const isOver = ({date, from}: Slot) => date < dayFromNow(0) || (date === dayFromNow(0) && minutesOf(from) <= minutesInDhaka(Date.now()));

function scheduleOf(state: State, uid: unknown) {
  // Times are sorted by minutes because as text '12:30 PM' would come before '9:00 AM'.
  const slots = state.doctorSlots
    .filter(slot => slot.uid === Number(uid))
    .toSorted((one, other) => one.date.localeCompare(other.date) || minutesOf(one.from) - minutesOf(other.from));
  // What was added at another time stands for itself, also on the same day.
  const dayOf = ({date, id}: Slot) => `${date} ${id}`;
  // A Set keeps the order in which its entries came, so the groups stay sorted by day and first
  // start.
  return [...new Set(slots.map(dayOf))].map(day => {
    const own = slots.filter(slot => dayOf(slot) === day);
    const schedule_date = own[0].date;
    const daymatch = schedule_date.slice(-2);
    // Times that are over are listed as well, with nothing to mark them; `freeSlot` turns them
    // down when somebody tries to book.
    const schedule_array = own.map(slot => ({
      id: slot.id,
      slid: slot.slid,
      schedule_date,
      schedule_time: timeOf(slot),
      daymatch,
      booked: isTaken(state, slot) ? 1 : 0,
      sepertetime: [slot.from, slot.to],
    }));
    return {schedule_date, date: shownDay(schedule_date), daymatch, schedule_array};
  });
}

/** Moves points for the service, and writes it into its own history. A gateway's money never was among them. */
function pay(state: State, uid: number, pocket: Pocket | null, amount: number, description: string) {
  // The caller must have made sure that the member exists. The object is kept because `new_bl` is
  // read from it again after the points have moved.
  const points = memberById(state, uid)!.points;
  const old_bl = points[pocket ?? 'balancePayout'];
  // A negative amount takes points. When `give` refuses, nothing is written into the history, and
  // the caller learns of it by the false.
  if (pocket && !give(state, uid, pocket, amount, description)) return false;
  // The amount is stored without its sign; the balances tell the direction. A fee of 400 out of
  // 5000 gives amount 400, `old_bl` 5000 and `new_bl` 4600. Without a pocket both balances are the
  // same.
  state.doctorPayments.push({
    id: nextId(state.doctorPayments),
    uid,
    description,
    amount: Math.abs(amount),
    old_bl,
    new_bl: points[pocket ?? 'balancePayout'],
    at: new Date().toISOString(),
  });
  return true;
}

/**
 * The discount may be text, so both are converted: 500 with a discount of '100' makes 400.
 */
const feeOf = ({new_patient_fees: fee, discount}: Doctor) => Number(fee) - Number(discount);
/** The slot that a booking names, if it can still be had. */
const freeSlot = (state: State, {doc_uid, schedule_date, schedule_time}: Pick<Booking, 'doc_uid' | 'schedule_date' | 'schedule_time'>) =>
  state.doctorSlots.find(
    slot =>
      slot.uid === Number(doc_uid) &&
      shownDay(slot.date) === schedule_date &&
      timeOf(slot) === schedule_time &&
      !isTaken(state, slot) &&
      !isOver(slot),
  );

/** Takes a booking at the doctor's own fee. */
function book(ask: Ask, status: Booking['status']) {
  // All checks come before the payment, and the payment right before the booking is stored, so a
  // refusal leaves neither moved points nor half a booking.
  const {state, query, body} = ask;
  const patient = memberById(state, Number(query.puid));
  const doctor = doctorOf(state, body.doc_uid);
  if (!patient || !doctor) return refused('ডাক্তারকে পাওয়া যায়নি');
  // A time that is taken, over or was never offered gets the same answer, since `freeSlot` finds
  // nothing in each case.
  if (!freeSlot(state, body as Booking)) return refused(TAKEN);
  if (!body.patient_name || body.patient_mobile?.length !== 11 || !body.patient_age || !body.patient_description)
    return refused('সকল তথ্য প্রয়োজন');
  // The body may hold one name, a list or nothing, and `flat` makes a list of each. 'a.jpg' for a
  // report becomes 'report/a.jpg', the key under which the upload keeps it. Photos are optional,
  // but those named must have arrived.
  const photos = (folder: 'prescription' | 'report') => [body[folder] || []].flat().map(name => `${folder}/${name}`);
  if (![...photos('prescription'), ...photos('report')].every(name => state.files[name])) return refused('ছবি আপলোড হয়নি');
  const fee = feeOf(doctor);
  // Nobody is to pay another fee than the one shown.
  if (Number(body.consaltation_fees) !== fee || fee < 0) return refused('ডাক্তারের ফি পরিবর্তন হয়েছে। ডাক্তারকে আবার নির্বাচন করুন');
  // A temporary booking skips this: its money comes through a gateway later.
  if (status !== UNPAID && !pay(state, patient.user.id, 'balancePayout', -fee, 'ডাক্তারের ফি দিয়েছেন')) return refused(SHORT);
  // The body is spread first so that the values worked out here win over those sent under the same
  // names. Several photo names end up as one text, such as 'a.jpg,b.jpg'.
  state.doctorBookings.push({
    ...(body as Booking),
    id: nextId(state.doctorBookings),
    patient_uid: patient.user.id,
    doc_uid: doctor.uid,
    consaltation_fees: fee,
    invoice: query.invoice ?? '',
    status,
    prescription: [body.prescription].flat().join(),
    report: [body.report].flat().join(),
    at: new Date().toISOString(),
  });
  return done();
}

/** Lists of bookings, newest first, with what goes with a row. */
const bookings =
  (
    name: string,
    side: 'doc_uid' | 'patient_uid',
    status: 0 | 1,
    more: (state: State, booking: Booking) => object = () => ({}),
  ): Answers[string] =>
  ask => {
    // `side` decides whether the member is looked up as the patient or as the doctor. Without a
    // member nothing matches, and the list is empty.
    const rows = ask.state.doctorBookings.filter(booking => booking[side] === memberOf(ask)?.user.id && booking.status === status);
    // What the doctor wrote, the status and the raw time are left out of the row. `more` still
    // gets the whole booking, which is how the patient's list can add the prescription.
    return done({
      [name]: rows.toReversed().map(({written, status: _, at, ...booking}) => ({
        ...booking,
        date: stamp(at).date,
        ...more(ask.state, {...booking, written, status, at}),
      })),
    });
  };
/**
 * Filters instead of using `doctorOf`, as the answer holds a list, and a booking keeps its
 * doctor's details whether or not that doctor is active.
 */
const withDoctor = (state: State, {doc_uid}: Booking) => ({docinfo: state.doctors.filter(({uid}) => uid === doc_uid).map(recordOf)});

const stores =
  (folder: 'prescription' | 'report'): Answers[string] =>
  ({state, form}) => {
    // The parts must come in order and without a gap: 'report1', 'report2'. One wrong part refuses
    // the whole upload before anything is stored.
    const files = Object.entries(form);
    // Each stands under its place, counted from 1.
    if (!files.length || files.some(([part, file], index) => part !== folder + (index + 1) || !(file instanceof File)))
      return refused('ছবি আপলোড হয়নি');
    for (const [, file] of files) state.files[`${folder}/${(file as File).name}`] = file as File;
    return done();
  };

const patients: Answers = {
  'GET doctor?getDoctorFullInfo': ({state}) => done({getDoctorFullInfo: rowsOf(state.doctors)}),
  'GET doctor?getDoctorFullInfoByCategory': ({state, query}) =>
    done({getDoctorFullInfoByCategoryId: rowsOf(state.doctors.filter(({catid}) => catid === Number(query.catid)))}),
  'GET doctor?getDocScheduleInfo': ({state, query}) =>
    doctorOf(state, query.uid) ? done({DocScheduleInfo: scheduleOf(state, query.uid)}) : refused(''),
  'GET doctor?getDoctorReviews': ({state, query}) => {
    const doctor = doctorOf(state, query.duid);
    // An unknown doctor gives undefined, which no review carries, so the refusal below covers that
    // case and `doctor` surely exists afterwards.
    const rows = state.doctorReviews.filter(({duid}) => duid === doctor?.uid).toReversed();
    if (!rows.length) return refused('');
    return done(
      grouped(
        rows.map(({at, ...row}) => ({...row, date: stamp(at).date, name: memberById(state, row.uid)?.user.userName})),
        {mypic: null, doctorpic: doctor!.photo},
      ),
    );
  },
  'POST doctor?uploadPrescription': stores('prescription'),
  'POST doctor?uploadReport': stores('report'),
  'POST doctor?patientBookingForm': ask => book(ask, 0),
  'POST doctor?patientBookingTemporaryForm': ask => book(ask, UNPAID),
  // Neither gateway tells the booking: it's the newest one that the patient left.
  'paid doctor'({state, body: {uid, amount}}) {
    // New bookings are added at the end, so the last match is the newest.
    const booking = state.doctorBookings.findLast(({patient_uid, status}) => patient_uid === uid && status === UNPAID);
    // The slot is checked again because another patient may have got it, or its time may have
    // come, since the form was sent. The booking doesn't stand in its own way, as unpaid ones
    // aren't counted.
    if (booking && freeSlot(state, booking) && booking.consaltation_fees === amount) {
      booking.status = 0;
      // No pocket is named, so this only writes the history; the points stay as they are.
      return pay(state, uid, null, amount, 'ডাক্তারের ফি দিয়েছেন');
    }
    // The money has been paid by now, so it's given as points. If two patients pay for one slot,
    // the first gets the booking and the second the sum in `balancePayout`. The booking itself
    // stays temporary.
    return pay(state, uid, 'balancePayout', amount, 'বুকিং হয়নি, ফি ফেরত পেয়েছেন');
  },
  'GET doctor?getApoinmentHistory': bookings('apoinmentHistory', 'patient_uid', 0, withDoctor),
  'GET doctor?getPrescriptionData': bookings('prescriptionData', 'patient_uid', 1, (state, booking) => ({
    ...withDoctor(state, booking),
    prescriptionInfo: [booking.written],
    docreview: state.doctorReviews.filter(({app_id}) => app_id === booking.id),
  })),
  'POST doctor?submitReviewData'({state, body}) {
    const {uid, duid, app_id, rating, rating_desc} = body;
    const booking = state.doctorBookings.find(({id, status}) => id === Number(app_id) && status === 1);
    // `uid` and `duid` are compared strictly and must come as numbers, while `app_id` may be text.
    // The last test keeps it to one review for each visit.
    if (booking?.patient_uid !== uid || booking?.doc_uid !== duid || state.doctorReviews.some(review => review.app_id === booking?.id))
      return refused(LATE);
    // Phrased as a negated range so that a missing rating, which fails both comparisons, is
    // refused too.
    if (!(rating >= 1 && rating <= 5) || !rating_desc) return refused('রিভিউ দিন');
    state.doctorReviews.push({
      id: nextId(state.doctorReviews),
      uid,
      duid,
      app_id: booking!.id,
      rating,
      rating_desc,
      comments: null,
      at: new Date().toISOString(),
    });
    return done();
  },
  'GET doctor?getTransectionData': ask =>
    done({
      earningData: pageOf(
        ask.state.doctorPayments.filter(({uid}) => uid === memberOf(ask)?.user.id),
        ask.query.lastid,
        10,
      ).map(({at, ...row}) => ({...row, date: stamp(at).date, time: stamp(at).time})),
    }),
};

/** A doctor's own requests. */
const asDoctor = (answer: (ask: Ask, doctor: Doctor) => unknown) =>
  withToken((ask, {user}) => {
    // Having applied isn't enough: until the approval, a member is refused here like one who never
    // applied.
    const doctor = doctorOf(ask.state, user.id);
    return doctor ? answer(ask, doctor) : refused('আপনি ডাক্তার হিসেবে যুক্ত নন');
  });

/**
 * Stores the photo and tells whether there was one, all in one expression: the assignment yields
 * the file, which counts as true.
 */
const keepPhoto = ({state, form: {photo}}: Ask) => photo instanceof File && !!(state.files[`doctor/${photo.name}`] = photo);

/**
 * Slots added together share their `id`, so it takes both numbers to name one. The first doctor's
 * 12:30 PM slot of today is seeded as id 101, slid 2.
 */
const slotOf = ({doctorSlots}: State, id: unknown, slid: unknown) =>
  doctorSlots.find(slot => slot.id === Number(id) && slot.slid === Number(slid));
/**
 * Returns the text to refuse with, or an empty one when all is well. The end must come later on
 * the same day, so a slot can't run past midnight.
 */
const wrongTimes = (date: string, from: string, to: string) =>
  date < dayFromNow(0) || !(minutesOf(from) < minutesOf(to)) ? 'সঠিক তারিখ ও সময় দিন' : '';

const doctors: Answers = {
  'GET doctor?getDoctorCategory': () => done({categoryList: categories}),
  'POST doctor?uploadApplicationimage': withToken(ask => (keepPhoto(ask) ? done() : refused('ছবি দিন'))),
  'POST doctor?DoctorRegistrationRequest': withToken(({state, body}, {user}) => {
    if (state.doctors.some(({uid}) => uid === user.id)) return refused('আপনি আগেই আবেদন করেছেন');
    // The photo has to have come through `uploadApplicationimage`, which keeps it under this same
    // key.
    if (!state.files[`doctor/${body.photo}`]) return refused('ছবি দিন');
    const id = nextId(state.doctors);
    // The doctor has yet to write the rest.
    state.doctors.push(
      newDoctor(id, user.id, {...body, catid: Number(body.catid) || 1, experience_year: null, new_patient_fees: null, active: false}),
    );
    return done();
  }),
  'GET /approve?doctor': ({state, query}) => {
    // Looks among the waiting ones only, so approving the same doctor twice is refused.
    const doctor = state.doctors.find(({uid, active}) => uid === Number(query.doctor) && !active);
    if (!doctor) return refused('No such application');
    doctor.active = true;
    return done();
  },

  'GET doctor?getBookingInfo': bookings('getBookingInfo', 'doc_uid', 0),
  'GET doctor?getDoctorVisitHistory': bookings('visitHistory', 'doc_uid', 1),
  'POST doctor?doctorPrescriptionForm'({
    state,
    body: {id, doc_uid, patient_uid, medicine, complain, examination, advice, diagnosis, note},
  }) {
    const booking = state.doctorBookings.find(row => row.id === id && row.doc_uid === doc_uid && row.patient_uid === patient_uid);
    // Only a booking with status 0 passes, and the next step sets it to 1, so the doctor can't be
    // paid twice for one visit.
    if (booking?.status !== 0 || !medicine) return refused(LATE);
    Object.assign(booking, {status: 1, written: {medicine, complain, examination, advice, diagnosis, note}});
    // Doctors are paid into `balance`, although patients pay from `balancePayout`.
    pay(state, booking.doc_uid, 'balance', booking.consaltation_fees, 'রোগী দেখার ফি পেয়েছেন');
    return done();
  },
  'GET doctor?submitreplay'({state, query}) {
    const review = state.doctorReviews.find(({id}) => id === Number(query.id));
    // Null is the mark of a review without a reply, so a reply can be given once and not changed
    // here.
    if (!review || review.comments !== null || !query.submitreplay) return refused(LATE);
    review.comments = query.submitreplay;
    return done();
  },

  'GET doctor?getDocInfo': ask => {
    const doctor = doctorOf(ask.state, ask.query.uid);
    return doctor ? done({DocInfo: recordOf(doctor)}) : refused('');
  },
  // What doesn't come is gone.
  'POST doctor?DoctorBasicProfilUpdate': asDoctor(({state, body}, {id, uid, catid, photo, active, online}) => {
    // The fields named after the body keep their old values whatever was sent. The photo has its
    // own request, and a profile can't approve itself. The record is replaced by a new object, so
    // one fetched earlier no longer belongs to the state.
    state.doctors = state.doctors.map(doctor => (doctor.id === id ? {...(body as Doctor), id, uid, catid, photo, active, online} : doctor));
    return done();
  }),
  'POST doctor?DoctorPhotoUpdate': asDoctor((ask, doctor) => {
    if (!keepPhoto(ask)) return refused('ছবি দিন');
    doctor.photo = (ask.form.photo as File).name;
    return done({message: 'ছবিটি পরিবর্তন হয়েছে'});
  }),

  'POST doctor?DoctorScheduleAdd': asDoctor(({state, body: {schedule_date: date, schedule_time}}, {uid}) => {
    // The times come as JSON text within the body. Without them the list is empty, which the next
    // line refuses.
    const times: {from: string; to: string}[] = JSON.parse(schedule_time ?? '{"arr":[]}').arr;
    if (!times.length || times.some(({from, to}) => wrongTimes(date, from, to))) return refused('সঠিক তারিখ ও সময় দিন');
    // Asked for once, since all times of a request share it and are told apart by `slid`: three
    // times become 1, 2 and 3. `scheduleOf` groups by this id.
    const id = nextId(state.doctorSlots);
    state.doctorSlots.push(...times.map(({from, to}, index) => ({id, slid: index + 1, uid, date, from, to})));
    return done({message: 'সিডিউল যোগ হয়েছে'});
  }),
  'POST doctor?DoctorScheduleUpdate': asDoctor(
    ({state, body: {schedule_date: date, fromtime1: from, totime1: to, itemid, serialid}}, {uid}) => {
      const slot = slotOf(state, itemid, serialid);
      // A booked slot must stay put: its booking knows only the old day and time, and would match
      // nothing after a move. An unknown slot fails the first comparison.
      if (slot?.uid !== uid || isTaken(state, slot)) return refused(LATE);
      if (wrongTimes(date, from, to)) return refused(wrongTimes(date, from, to));
      // Changed in place, so the slot keeps its two numbers and stays with the group it was added
      // in.
      Object.assign(slot, {date, from, to});
      return done({message: 'সিডিউল পরিবর্তন হয়েছে'});
    },
  ),
  'GET doctor?getDeleteScheduleTime': ({state, query}) => {
    const slot = slotOf(state, query.sid, query.slid);
    if (!slot || isTaken(state, slot)) return refused(LATE);
    // Compares the object itself because `id` alone would also remove the times added together
    // with it. The others keep their `slid`, even if that leaves a gap.
    state.doctorSlots = state.doctorSlots.filter(other => other !== slot);
    return done();
  },
};

/** Doctors, their schedules and bookings. */
export const doctor: Answers = {...patients, ...doctors};
