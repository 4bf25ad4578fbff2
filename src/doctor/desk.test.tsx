/*
 * Plays the doctor's side of the app against a sandbox: prescriptions, the schedule, the profile
 * and the application to become a doctor. A test opens the app in a role, acts by captions and
 * labels, and compares what is shown and what was asked with the sandbox's state. Where a change
 * matters to somebody else, `hand` passes the app to another role within the same test, so the
 * steps of a test build on one another and can't be reordered.
 */
import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {fireEvent} from '@testing-library/react-native';
import {asked, go, hand, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {goBack} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';

// The gallery gives one picture at once, and no result is pending from an earlier start, so
// attaching a photo needs no device.
jest.mock('expo-image-picker', () => ({
  getPendingResultAsync: jest.fn(async () => null),
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///me.png', mimeType: 'image/png'}]})),
}));
// No file lies behind the picture's uri here, so a Blob with the photo's type and name goes into
// the form instead.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

/**
 * The uid of the 'staff' role as a doctor: the prescription below goes out with it as `doc_uid`.
 */
const DOCTOR = 1003;
/**
 * Looks the record up at each call, so that a test can compare it before and after a save.
 */
const own = () => sandbox.state.doctors.find(({uid}) => uid === DOCTOR)!;
/**
 * The pairs keep the order of the sandbox's list, so the expectations below fix the order too.
 */
const slotsOn = (day: string) =>
  sandbox.state.doctorSlots.filter(({uid, date}) => uid === DOCTOR && date === day).map(({from, to}) => [from, to]);

/** Picks a day or a time from the phone's own dialog. */
async function pick(label: string, value: Date) {
  // The dialog opens by a function call and renders nothing to press. The press must come first,
  // so that the newest call is this field's; its `onChange` is then answered by hand.
  await press(label);
  jest.mocked(DateTimePickerAndroid.open).mock.lastCall![0].onChange!({type: 'set'} as never, value);
  await settle();
}
/**
 * Hour and minute are what counts; the date is a filler, as the slots below are expected on
 * another day.
 */
const at = (hour: number, minute: number) => new Date(2027, 0, 1, hour, minute);

test('the doctor writes a prescription, may look something up meanwhile, and earns the fee once', async () => {
  await openApp('staff', 'DoctorDashboardScreen');
  // Read before anything is sent: a fee earned twice would end at `before + 800` instead of
  // `before + 400`.
  const before = sandbox.state.members[2].points.balance;
  fireEvent.press(screen.getAllByText('বিস্তারিত')[0]);
  await settle();
  await press('সম্পন্ন করুন', 'সাবমিট করুন');
  expect([shown('মেডিসিনের নাম লিখুন'), asked('doctorPrescriptionForm')]).toEqual([true, []]);
  await type({'মেডিসিনের নাম ও খাওয়ার নিয়ম': 'Napa\n১ + ১ + ১', Diagnosis: 'Cold'});
  // Leaving and coming back mustn't lose the draft: the body expected below still has the medicine
  // and the diagnosis.
  goBack();
  await settle();
  await press('সম্পন্ন করুন');
  // Both taps hit the same button without settling in between, so the second comes while the first
  // is still under way.
  const button = screen.getByText('সাবমিট করুন');
  fireEvent.press(button);
  fireEvent.press(button);
  await settle();
  // Comparing the whole list proves that one request went out, and that fields left empty go as
  // ''.
  expect(asked('doctorPrescriptionForm').map(({body}) => body)).toEqual([
    {
      id: 18,
      doc_uid: DOCTOR,
      patient_uid: 1002,
      consaltation_fees: 400,
      invoice: 'S400S1002S2',
      medicine: 'Napa\n১ + ১ + ১',
      complain: '',
      examination: '',
      advice: '',
      diagnosis: 'Cold',
      note: '',
    },
  ]);
  expect([here(), shown(/Demo Patient 18$/), sandbox.state.members[2].points.balance]).toEqual(['VisitHistoryScreen', true, before + 400]);
  // Neither form nor booking can be sent again.
  goBack();
  await settle();
  expect([here(), shown(/Demo Patient 18$/)]).toEqual(['DoctorDashboardScreen', false]);
  // The patient of this booking, uid 1002, is the 'associate' role, who now reads the same
  // prescription from the other side.
  await hand('associate', 'DoctorAppPrescriptionScreen');
  fireEvent.press(screen.getAllByText('প্রেসক্রিপশন দেখুন')[0]);
  await settle();
  expect(shown('Cold')).toBe(true);
});

test('a doctor offers a day with three times, moves one and deletes another, and patients see it so', async () => {
  const day = '2031-03-05';
  await openApp('staff', 'DoctorScheduleAddFormScreen');
  await press('Save');
  expect([shown(/শুরু ও শেষ নির্বাচন করুন/), asked('DoctorScheduleAdd')]).toEqual([true, []]);
  // The form begins with one row: three more and one less leave the three that the loop fills,
  // numbered anew from 1 to 3.
  await press('সময় যোগ করুন', 'সময় যোগ করুন', 'সময় যোগ করুন', 'সময় 2 বাদ দিন');
  // Months count from 0 in a Date, so 2 is March.
  await pick('তারিখ', new Date(2031, 2, 5));
  for (const row of [1, 2, 3]) {
    // Row 1 gives 9:05 to 9:30 and row 3 gives 11:05 to 11:30. The 5 minutes also check that the
    // zero is written.
    await pick(`শুরু ${row}`, at(8 + row, 5));
    await pick(`শেষ ${row}`, at(8 + row, 30));
  }
  await press('Save', 'YES');
  expect(slotsOn(day)).toEqual([
    ['9:05 AM', '9:30 AM'],
    ['10:05 AM', '10:30 AM'],
    ['11:05 AM', '11:30 AM'],
  ]);
  // What was sent isn't sent again.
  await press('Save');
  expect(asked('DoctorScheduleAdd')).toHaveLength(1);

  await go('DoctorScheduleInfoScreen');
  const list = screen.UNSAFE_getAllByProps({initialNumToRender: 8}).find(({props}) => props.data?.[0]?.schedule_array)!;
  expect(list.props.data.at(-1).schedule_date).toBe(day);
  // The new day came last, and a list may not render its last rows at first. Without this doctor's
  // other days, the buttons to edit and delete it are sure to be within reach.
  sandbox.state.doctorSlots = sandbox.state.doctorSlots.filter(({uid, date}) => uid !== DOCTOR || date === day);
  await go('Home');
  await go('DoctorScheduleInfoScreen');
  await press(`Edit ${day} 10:05 AM - 10:30 AM`);
  // It begins with its own times.
  await pick('শেষ', at(13, 0));
  await press('Update', `Delete ${day} 9:05 AM - 9:30 AM`, 'YES');
  // Only the end was picked, so 10:05 AM is the slot's own, and 13:00 is kept as 1:00 PM.
  expect(slotsOn(day)).toEqual([
    ['10:05 AM', '1:00 PM'],
    ['11:05 AM', '11:30 AM'],
  ]);
  // The cross only closes the question; "Cancel" leaves the list.
  await press(`Edit ${day} 11:05 AM - 11:30 AM`, 'বন্ধ');
  expect(here()).toBe('DoctorScheduleInfoScreen');
  await press(`Edit ${day} 11:05 AM - 11:30 AM`, 'Cancel');
  expect(here()).not.toBe('DoctorScheduleInfoScreen');

  await hand('customer', 'DoctorAppMainScreen');
  // Patients read the day turned round: 2031-03-05 is 05-03-2031 to them.
  await press('ডা. ডেমো রহমান 1', 'এপয়েন্টমেন্ট বুকিং করুন', '05-03-2031');
  expect([shown('10:05 AM - 1:00 PM'), shown('11:05 AM - 11:30 AM'), shown('9:05 AM - 9:30 AM')]).toEqual([true, true, false]);
});

test('a changed fee keeps the rest of the profile, and a new photo what is being typed', async () => {
  await openApp('staff', 'DoctorFeesInfoScreen');
  // `rest` holds the old values of the fields that saving the fees must hand back unchanged.
  const {discount, new_patient_fees, ...rest} = own();
  await press('Edit');
  await type({'New Patient Fees': '1,000'});
  await press('Save');
  // The comma is refused before the question comes up, so there's no YES to press.
  expect([shown(/^কমা ছাড়া শুধু সংখ্যায় লিখুন/), shown('YES')]).toEqual([true, false]);
  // Digits may be Bengali: the fee ends as '650' in the record. A discount of 700 is above it and
  // is refused.
  await type({'New Patient Fees': '৬৫০', 'New Patient Discount': '700'});
  await press('Save');
  expect(shown('New Patient Discount আপনার New Patient Fees এর চেয়ে বেশি হতে পারে না।')).toBe(true);
  // An emptied discount counts as none and passes both checks.
  await type({'New Patient Discount': ''});
  await press('Save', 'YES');
  expect([discount, new_patient_fees, own()]).toEqual([
    '100',
    500,
    {...rest, cat_name: 'মেডিসিন বিশেষজ্ঞ', discount: '', new_patient_fees: '650'},
  ]);
  expect([shown('Successfully Updated!'), shown('Save')]).toEqual([true, false]);

  await go('DoctorBasicInfoScreen');
  await press('Edit');
  await type({Training: 'ICU'});
  goBack();
  await settle();
  await go('DoctorBasicInfoScreen');
  await press('Change Profile Picture');
  // The name is made of the prefix and suffix that the editor gives to `choosePhoto`.
  expect(own().photo).toMatch(/^update\d+_MyProfile\.jpg$/);
  // The upload loads the record again, which mustn't replace what is typed but not saved.
  expect(screen.getByLabelText('Training').props.value).toBe('ICU');
  await press('Cancel');
  expect([shown('ICU'), own().training]).toEqual([false, rest.training]);
});

test('a profile that has not come can be asked for again, but not saved', async () => {
  sandbox.trouble('no answer', 'getDocInfo', 1);
  await openApp('staff', 'DoctorMySelfInfoScreen');
  expect(screen.queryByLabelText('Edit')).toBeNull();
  await press('আবার চেষ্টা করুন');
  expect(shown('আবার চেষ্টা করুন')).toBe(false);
  await press('Edit');
  await type({'Myself Information': 'আমি'});
  await go('Home');
  // Saved without the rest of the profile, what was typed would be all that's left of it.
  queryClient.clear();
  sandbox.trouble('no answer', 'getDocInfo', 1);
  await go('DoctorMySelfInfoScreen');
  expect(shown('Save')).toBe(false);
  await press('আবার চেষ্টা করুন');
  // The draft opens the form by itself as soon as the record is there, without another press on
  // Edit.
  expect([shown('Save'), screen.getByLabelText('Myself Information').props.value]).toEqual([true, 'আমি']);
});

test('a member applies as a doctor, and patients find the new one once the platform agrees', async () => {
  await openApp('associate', 'DoctorRegistrationForm');
  await type({'Your Name': 'ডা. নতুন', Designation: 'কনসালটেন্ট', 'BMDC No': 'A-77'});
  await press('বিশেষজ্ঞের ধরন', 'শিশু রোগ বিশেষজ্ঞ', 'SUBMIT APPLICATION');
  // With the other fields filled in, the missing photo alone holds the application back.
  expect([shown('আপনার ছবি দিন'), asked('DoctorRegistrationRequest')]).toEqual([true, []]);
  await press('Attach Your Photo', 'গ্যালারি', 'SUBMIT APPLICATION');
  expect([here(), shown('Application Successfully Submitted!')]).toEqual(['Home', true]);
  // Reads the list's data rather than its rendered rows, so that a doctor far down is found as
  // well.
  const found = async () => {
    await go('DoctorAppDoctorScreen', {item: sandbox.state.doctors[1]});
    const {data} = screen.UNSAFE_getAllByProps({numColumns: 2}).at(-1)!.props;
    return data.some(({name}: {name: string}) => name === 'ডা. নতুন');
  };
  await hand('customer', 'Home');
  expect(await found()).toBe(false);
  // 1002 is the 'associate' who applied above; until this step patients mustn't see the new
  // doctor.
  await sandbox.play('approve', {doctor: 1002});
  await go('Home');
  // No years of experience were given, so a dash stands in their place.
  expect([await found(), shown('অভিজ্ঞতা: –')]).toEqual([true, true]);
});
