/*
 * Plays the patient's side against a sandbox: finding a doctor, booking a time, paying, rating,
 * and reading the history. Most of it follows one path, from the doctor's page to the form and on
 * to points or a gateway, and breaks it at some step: a tap too many, a slow network, a lost
 * answer, a time or fee that changed meanwhile. The checks compare the screen with the sandbox's
 * bookings and points, so that nobody pays without a booking or twice for one. Helpers walk the
 * usual steps, and what a test changes in the sandbox in between is what others did meanwhile.
 */
import {fireEvent} from '@testing-library/react-native';
import {launchImageLibraryAsync, type ImagePickerResult} from 'expo-image-picker';
import {asked, go, hand, here, openApp, pay, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {goBack} from '../core/routes/openRoute';

// The gallery has no answer of its own here: a test queues one by `picking`.
jest.mock('expo-image-picker', () => ({launchImageLibraryAsync: jest.fn(), getPendingResultAsync: jest.fn(async () => null)}));
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

/**
 * Answers just the next opening of the gallery, with one picture for each name, so it must be
 * called before the press that opens it.
 */
const picking = (...names: string[]) =>
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValueOnce({assets: names.map(name => ({uri: `file:///${name}`, mimeType: 'image/png'}))} as ImagePickerResult);

const DOCTOR = 1003;
const NEXT = 'সামনে এগিয়ে যান',
  PAY = 'পেমেন্ট কনফার্ম করুন';
const MORNING = '9:00 AM - 9:20 AM';
/**
 * Ids up to 18 are there from the start. Rows that a test pushes with the ids 50 or 99 do count.
 */
const bookings = () => sandbox.state.doctorBookings.filter(({id}) => id > 18);
/**
 * What the patient of these tests can pay with: it begins at 3000, and a booking for 400 leaves
 * 2600.
 */
const points = () => sandbox.state.members[0].points.balancePayout;
/** Days to come on which nobody has booked the doctor yet, as patients read them. */
const freeDays = () => {
  // Bookings have the day as patients read it, 05-03-2031, while slots have 2031-03-05. So the
  // slots' dates are turned round before they are compared.
  const taken = sandbox.state.doctorBookings.map(({schedule_date}) => schedule_date);
  // A day has several slots, and the Set keeps it once. The first three days are left out.
  const days = [...new Set(sandbox.state.doctorSlots.filter(({uid}) => uid === DOCTOR).map(({date}) => date))].slice(3);
  return days.map(date => date.split('-').reverse().join('-')).filter(day => !taken.includes(day));
};

/** Of several the one at the top. */
async function pressFirst(caption: string) {
  // `getByText` would throw here, since rows of a list share their caption.
  fireEvent.press(screen.getAllByText(caption)[0]);
  await settle();
}

async function openDoctor() {
  await go('DoctorAppMainScreen');
  await press('ডা. ডেমো রহমান 1', 'এপয়েন্টমেন্ট বুকিং করুন');
}

/** Picks a time of the demo doctor, and fills in the patient. */
async function fillIn(day: string, method: string, time = MORNING) {
  await press(day, time, NEXT);
  // The form must begin empty. A test that comes back to a draft therefore presses on by itself
  // instead of calling this again.
  expect(screen.getByLabelText('রুগীর নাম').props.value).toBe('');
  // The age is typed in Bengali digits, and the booking is expected to have it as '40'.
  await type({'রুগীর নাম': 'Rahim', 'রুগীর মোবাইল নাম্বার': '01812345678', 'রুগীর বয়স': '৪০', 'রুগীর সমস্যার বিবরণ': 'জ্বর'});
  await press(method);
}

test('a patient books a free time with photos, once; nobody else gets it, and the doctor finds both', async () => {
  const [day, other] = freeDays();
  await openApp('customer');
  await openDoctor();
  await press(NEXT);
  expect(shown('Please select any date')).toBe(true);
  // Another day has times of its own.
  await press(day, MORNING, other, NEXT);
  // The time was chosen for the first day, and the other day has one of the same name. It must be
  // dropped all the same when the day changes.
  expect([shown('Please select any time schedule'), here()]).toEqual([true, 'DoctorAppDoctorDetailsScreen']);
  await fillIn(day, 'ভাউচার');
  // Three are picked and the second is taken away, which leaves the two names, joined by a comma,
  // that the booking should have.
  picking('a.png', 'b.png', 'c.png');
  await press('প্রেসক্রিপশন এর ছবি আপলোড করুন', 'প্রেসক্রিপশন এর ছবি: ছবি 2 বাদ দিন');
  // Two taps without settling in between: the second mustn't book or pay again.
  const button = screen.getByText(PAY);
  fireEvent.press(button);
  fireEvent.press(button);
  await settle();
  const [booking, ...more] = bookings();
  expect(more).toEqual([]);
  // The fee is the doctor's 500 less the discount of 100. No report was added, so that field is an
  // empty text.
  expect(booking).toMatchObject({
    status: 0,
    doc_uid: DOCTOR,
    patient_uid: 1001,
    schedule_date: day,
    schedule_time: MORNING,
    patient_category: 'New',
    consaltation_fees: 400,
    patient_name: 'Rahim',
    patient_age: '40',
    prescription: expect.stringMatching(/^\d{6}_\d+\.jpg,\d{6}_\d+\.jpg$/),
    report: '',
  });
  expect([points(), here(), shown('রুগীর নাম: Rahim')]).toEqual([2600, 'ApoinmentHistoryScreen', true]);
  // Back leads to the doctor, whose schedule knows of it.
  goBack();
  await settle();
  await press(day);
  expect([here(), shown('অলরেডি বুকিং')]).toEqual(['DoctorAppDoctorDetailsScreen', true]);

  await hand('staff', 'DoctorDashboardScreen');
  await pressFirst('বিস্তারিত');
  // The doctor finds the two photos that were kept, and no heading for reports, as there are none.
  expect([here(), screen.queryAllByLabelText(/রুগীর পূর্ববর্তী প্রেসক্রিপশন \d/).length, shown('রুগীর পূর্ববর্তী রিপোর্ট')]).toEqual([
    'TimeLineDetailsScreen',
    2,
    false,
  ]);
});

describe('at a gateway', () => {
  test.each(['বিকাশ', 'নগদ'])('by %s a payment that fails leaves no booking, and one that goes well has the photos', async method => {
    const [day] = freeDays();
    await openApp('customer');
    await openDoctor();
    await fillIn(day, method);
    picking('report.png');
    await press('রিপোর্ট এর ছবি আপলোড করুন', PAY);
    await pay('Failed');
    // Either wording of the cancelled payment will do. A booking waits at the server before it's
    // paid, so one may well exist after the failure; those with status 0 are the ones that count
    // as made.
    expect([
      shown('আপনার পেমেন্টটি বাতিল হয়েছে') || shown('আপনার পেয়েন্টটি বাতিল হয়েছে'),
      bookings().filter(({status}) => status === 0),
    ]).toEqual([true, []]);
    goBack();
    await settle();
    // All that was entered is still there.
    await press(PAY);
    await pay();
    const booked = bookings().filter(({status}) => status === 0);
    expect(booked).toMatchObject([{schedule_date: day, patient_name: 'Rahim', report: expect.stringMatching(/^\d+_\d+\.jpg$/)}]);
    // The gateway took the money, so the points stay at 3000. The photo was uploaded once for each
    // of the two attempts.
    expect([points(), asked('uploadReport').length]).toEqual([3000, 2]);
    // Back from the payment nobody finds the form again, to pay once more.
    goBack();
    await settle();
    expect([here(), shown('রুগীর নাম: Rahim')]).toEqual(['ApoinmentHistoryScreen', true]);
    goBack();
    await settle();
    expect(here()).toBe('DoctorAppDoctorDetailsScreen');
  });

  test('a second booking of the same doctor is paid for itself', async () => {
    const [day, other] = freeDays();
    await openApp('customer');
    // The second round starts from the doctor's page again, so its payment must go to the second
    // booking and not to the first, which is already paid.
    for (const one of [day, other]) {
      await openDoctor();
      await fillIn(one, 'নগদ');
      await press(PAY);
      await pay();
      await press('হোম এ যান');
    }
    expect(bookings().map(({schedule_date, status}) => [schedule_date, status])).toEqual([
      [day, 0],
      [other, 0],
    ]);
  });

  test('a booking that was given up on a slow network never takes the place of the one that is paid', async () => {
    const [day, other] = freeDays();
    await openApp('customer');
    await openDoctor();
    await fillIn(day, 'বিকাশ');
    const {fetch} = globalThis;
    // Does nothing until the request has been caught; then it's what lets that request go.
    let arrive = () => {};
    // Holds back the first request that leaves a booking. The real `fetch` is put back before the
    // wait, so that those after it go straight through.
    globalThis.fetch = async (input, init) => {
      if (String(input).includes('patientBookingTemporaryForm')) {
        globalThis.fetch = fetch;
        await new Promise<void>(resolve => (arrive = resolve));
      }
      return fetch(input, init);
    };
    await press(PAY);
    // The person gives up while the booking is still on its way.
    goBack();
    await settle();
    // What was typed is still there, so only day and time are chosen. This booking waits in
    // `holdBooking` until the first has its answer.
    await press(other, MORNING, NEXT, PAY);
    // Let go only now, so the given-up booking would arrive last if the second hadn't waited for
    // it, and the payment would then be for the wrong day.
    arrive();
    await settle();
    await pay();
    expect(bookings().filter(({status}) => status === 0)).toMatchObject([{schedule_date: other}]);
  });

  test('nobody pays before the server has the booking, and whoever comes too late has the money as points', async () => {
    const [day] = freeDays();
    await openApp('customer');
    await openDoctor();
    await fillIn(day, 'বিকাশ');
    sandbox.trouble('no answer', 'patientBookingTemporaryForm', 1);
    await press(PAY);
    // Without an answer to the booking the person stays at the form and no gateway opens; the next
    // press tries again.
    expect([here(), shown(/যোগাযোগ করা যাচ্ছে না/)]).toEqual(['PatientInformationScreen', true]);
    await press(PAY);
    const [mine] = bookings();
    // Somebody else gets the same time while the gateway is open.
    sandbox.state.doctorBookings.push({...mine, id: 99, patient_uid: 1002, status: 0});
    await pay();
    // `mine` is the sandbox's own row, so its status is read as the payment left it. The 400 paid
    // come back as points: 3000 + 400.
    expect([mine.status, points()]).toEqual([-1, 3400]);
  });
});

test('a time that somebody else has taken meanwhile is refused, costs nothing and can be chosen no more; what was typed stays for another one', async () => {
  const [day, other] = freeDays();
  await openApp('customer');
  await openDoctor();
  await fillIn(day, 'ভাউচার');
  // Comes after the form was filled in, so the patient's screen still takes the time for free.
  sandbox.state.doctorBookings.push({...sandbox.state.doctorBookings[17], id: 50, schedule_date: day, schedule_time: MORNING});
  await press(PAY);
  expect([shown(/আগেই বুকিং হয়ে গেছে/), points()]).toEqual([true, 3000]);
  goBack();
  await settle();
  await press(NEXT);
  // The refused time is marked as booked and no longer chosen, so going on asks for another.
  expect([shown('অলরেডি বুকিং'), shown('Please select any time schedule')]).toEqual([true, true]);
  // Nothing is typed and no method pressed here: both must have stayed from the first try.
  await press(other, MORNING, NEXT, PAY);
  expect([here(), points(), shown('রুগীর নাম: Rahim')]).toEqual(['ApoinmentHistoryScreen', 2600, true]);
});

test('a time that the doctor has moved meanwhile is chosen anew, and another fee than the one shown is never paid', async () => {
  const [day] = freeDays();
  const later = '10:00 AM - 10:20 AM';
  await openApp('customer');
  await openDoctor();
  // Goes as far as the form and types nothing, so `fillIn` can be used later on.
  await press(day, MORNING, NEXT);
  const slot = sandbox.state.doctorSlots.find(
    ({uid, date, from}) => uid === DOCTOR && date === day.split('-').reverse().join('-') && from === '9:00 AM',
  )!;
  // Changes the sandbox's own row, as if the doctor had moved the time while the patient was at
  // the form.
  Object.assign(slot, {from: '10:00 AM', to: '10:20 AM'});
  goBack();
  await settle();
  await press(NEXT);
  expect([shown(later), shown('Please select any time schedule')]).toEqual([true, true]);

  // The page was loaded with the old fee, and the form shows what the page knew.
  sandbox.state.doctors[0].new_patient_fees = 900;
  await fillIn(day, 'ভাউচার', later);
  await press(PAY);
  expect([shown(/ফি পরিবর্তন হয়েছে/), points(), bookings()]).toEqual([true, 3000, []]);
  // The doctor's page has the new fee, and all that was chosen and entered.
  goBack();
  await settle();
  await press(NEXT, PAY);
  // 900 less the discount of 100 makes 800, and 3000 - 800 leaves 2200. Nothing was paid at the
  // refused try.
  expect([here(), points(), bookings()]).toMatchObject(['ApoinmentHistoryScreen', 2200, [{schedule_time: later, consaltation_fees: 800}]]);
});

test('a time that the doctor has added to a day later on is booked like those before', async () => {
  const [day] = freeDays();
  const later = '8:00 PM - 8:20 PM';
  // Stands behind the slots of the other days, not beside those of its own, and must still be
  // found under its day.
  sandbox.state.doctorSlots.push({
    id: 9001,
    slid: 1,
    uid: DOCTOR,
    date: day.split('-').reverse().join('-'),
    from: '8:00 PM',
    to: '8:20 PM',
  });
  await openApp('customer');
  await openDoctor();
  // Of the two days the second, whose times are all its own.
  await fillIn(day, 'ভাউচার', later);
  await press(PAY);
  expect([here(), bookings()]).toMatchObject(['ApoinmentHistoryScreen', [{schedule_date: day, schedule_time: later}]]);
});

test.each([null, '', 0])('with the fee %j a doctor is booked only if that is 0, and then without a payment', async fee => {
  // Null and '' are fees that nobody has set, while 0 is free. `feeOf` gives NaN for the first two
  // and 0 for the last.
  Object.assign(sandbox.state.doctors[0], {new_patient_fees: fee, discount: null});
  const [day] = freeDays();
  const NO_FEE = /^ডাক্তারের ফি এখনো ঠিক করা হয়নি/;
  await openApp('customer');
  await go('DoctorAppMainScreen');
  await press('ডা. ডেমো রহমান 1', 'এপয়েন্টমেন্ট বুকিং করুন');
  // Without a fee the page says so and offers no way on.
  expect([shown(NO_FEE), shown(NEXT)]).toEqual([fee !== 0, fee === 0]);
  // A browser's tab keeps what the form was opened with.
  await go('PatientInformationScreen', {
    postinfo: {duid: DOCTOR, fees: fee, discount: null, selecteddate: day, selectedtime: {schedule_time: MORNING} as never},
  });
  // Here the form was opened past the doctor's page, so it has to refuse a missing fee by itself.
  // No method is pressed, as a free booking needs none.
  await type({'রুগীর নাম': 'Rahim', 'রুগীর মোবাইল নাম্বার': '01812345678', 'রুগীর বয়স': '৪০', 'রুগীর সমস্যার বিবরণ': 'জ্বর'});
  await press(PAY);
  expect([shown(NO_FEE), bookings().length, points()]).toEqual([fee !== 0, fee === 0 ? 1 : 0, 3000]);
});

test('whoever leaves the form before the booking goes out pays nothing, and finds all of it again', async () => {
  await openApp('customer');
  await openDoctor();
  await fillIn(freeDays()[0], 'বিকাশ');
  picking('report.png');
  await press('রিপোর্ট এর ছবি আপলোড করুন');
  // Leaves at two different steps: while the booking is on its way to be kept for a gateway, and
  // while a photo is uploaded before paying by points.
  for (const [method, step] of [
    ['বিকাশ', 'patientBookingTemporaryForm'],
    ['ভাউচার', 'uploadReport'],
  ]) {
    const before = asked(step).length;
    // The answer takes 300 ms, so `goBack` comes while the request is under way; the 500 below let
    // it arrive on the left screen.
    sandbox.trouble({late: 300}, step, 1);
    await press(method, PAY);
    goBack();
    await settle(500);
    // One request more shows that the step had begun. Its late answer mustn't open a gateway,
    // book, or take the person off the doctor's page.
    expect([asked(step).length, here(), points(), bookings().filter(({status}) => status === 0)]).toEqual([
      before + 1,
      'DoctorAppDoctorDetailsScreen',
      3000,
      [],
    ]);
    await press(NEXT);
  }
  // The method chosen last, in the second round, still stands, so this pays 400 in points.
  await press(PAY);
  expect([here(), points()]).toEqual(['ApoinmentHistoryScreen', 2600]);
});

test('a lost answer to a booking leads to the appointments, which tell that it is there', async () => {
  await openApp('customer');
  await openDoctor();
  await fillIn(freeDays()[0], 'ভাউচার');
  // The server does the booking and only its answer is lost: the balance of 2,600 shows that it
  // has been paid.
  sandbox.trouble('lost answer', 'patientBookingForm', 1);
  await press(PAY);
  expect([shown('ফলাফল জানা যায়নি'), shown(/বর্তমান ব্যালেন্স: ৳ 2,600/)]).toEqual([true, true]);
  await press('হিস্ট্রি দেখুন');
  expect([here(), shown('রুগীর নাম: Rahim')]).toEqual(['ApoinmentHistoryScreen', true]);
});

test('a patient rates the doctor of a prescription once, the doctor replies, and the next patient reads both', async () => {
  await openApp('customer', 'DoctorAppPrescriptionScreen');
  await pressFirst('প্রেসক্রিপশন দেখুন');
  // Collects the texts that are missing, so a failure names them.
  expect(['CBC', 'Viral fever', 'ID: 11'].filter(text => !shown(text))).toEqual([]);
  goBack();
  await settle();
  await pressFirst('ডাক্তারকে রিভিউ দিন');
  await press('সাবমিট করুন');
  expect(shown('আপনার রিভিউ স্টার দিন')).toBe(true);
  // The later tap counts: the review is expected with 2 stars.
  await press('4 ★', '2 ★');
  await type({'ডাক্তার সম্পর্কে আপনার মূল্যবান মন্তব্য লিখুন': 'তাড়াহুড়া করেন'});
  // The prescription may have to be looked up once more.
  goBack();
  await settle();
  await pressFirst('ডাক্তারকে রিভিউ দিন');
  // No star is pressed again after coming back, so the rating must have been kept with the text.
  await press('সাবমিট করুন');
  expect(here()).toBe('DoctorAppPrescriptionScreen');
  // The same button now leads to the review as given, without a way to send another.
  await pressFirst('ডাক্তারকে রিভিউ দিন');
  expect([shown('আপনার রিভিউ'), shown('তাড়াহুড়া করেন'), shown('সাবমিট করুন')]).toEqual([true, true, false]);

  await hand('staff', 'DoctorReviewsHistory');
  // The first field on the screen belongs to the newest review, which is the last one in the
  // sandbox.
  fireEvent.changeText(screen.getAllByLabelText('এই রিভিউ রিপ্লে দিন')[0], 'দুঃখিত');
  await pressFirst('রিপ্লে');
  expect(sandbox.state.doctorReviews.at(-1)).toMatchObject({rating: 2, app_id: 11, comments: 'দুঃখিত'});

  await hand('associate', 'Home');
  await openDoctor();
  // Pressing the stars narrows the reviews to those with 2, so an older one with another rating
  // disappears.
  await press('রিভিউ', '2 ★');
  expect([shown('তাড়াহুড়া করেন'), shown('দুঃখিত'), shown('মন দিয়ে কথা শুনেছেন।')]).toEqual([true, true, false]);
});

test('the history goes on behind its tenth row, and shows a payment in full', async () => {
  await openApp('customer', 'DoctorAppTransectionHistory');
  // Nothing scrolls in a test, so the list is told by hand that its end was reached.
  fireEvent(screen.UNSAFE_getAllByProps({onEndReachedThreshold: 0.5}).at(-1)!, 'endReached');
  await settle();
  // The first request names no row; the next one carries the id from which the server goes on, as
  // text.
  expect(asked('getTransectionData').map(({query}) => [query.getTransectionData, query.lastid])).toEqual([
    ['first', undefined],
    ['last', '4'],
  ]);
  await pressFirst('বিস্তারিত');
  expect([here(), shown('৳ 4,600')]).toEqual(['DoctorAppTransectionHistoryDetails', true]);
});

test('while no doctor is online patients are told so, and while nobody knows they can ask again', async () => {
  for (const doctor of sandbox.state.doctors) doctor.online = false;
  sandbox.trouble('no answer', 'getDoctorFullInfo', 1);
  await openApp('customer', 'DoctorAppMainScreen');
  // The second try is slow on purpose, to look at the time in between: nobody knows yet whether a
  // doctor is online, so the notice mustn't be there.
  sandbox.trouble({late: 300}, 'getDoctorFullInfo', 1);
  await press('আবার চেষ্টা করুন');
  // Their own records don't wait for the doctors.
  expect([shown('আমার প্রেসক্রিপশন'), shown('বিশেষজ্ঞ ডাক্তারবৃন্দ অনলাইনে আছেন')]).toEqual([true, false]);
  await settle(300);
  expect([shown('আবার চেষ্টা করুন'), shown('বিশেষজ্ঞ ডাক্তারবৃন্দ অনলাইনে আছেন')]).toEqual([false, true]);
});
