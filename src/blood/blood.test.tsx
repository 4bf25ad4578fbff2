/*
 * Runs the blood bank's screens in the opened app against a sandbox server, checking both what is
 * shown and what the sandbox has stored or was asked. The first test follows one member from an
 * empty profile to a recorded donation, the second covers search and calls. The next two delay or
 * break answers to make sure that a hidden number doesn't become public by a stale state. The last
 * one checks the date rules alone, without any screen.
 */
import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {act, fireEvent} from '@testing-library/react-native';
import {FlatList, Linking} from 'react-native';
import {accounts} from '../../sandbox/demoMembers';
import {asked, go, hand, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {isoDay} from '../core/ui/days';
import {settings} from '../settings';
import {renewBlood} from './requests';
import {lastDonation, mayDonate} from './rules';

const [RECENT, SEARCH, PROFILE] = ['সাম্প্রতিক', 'ব্লাড খুঁজুন', 'ডোনার প্রোফাইল'];
/**
 * Counted by isoDay, as recordDonation does for the date it sends and for the latest day that can
 * be picked.
 */
const today = isoDay(new Date());
const GIVE = 'সম্প্রতি ব্লাড দানের তথ্য দিন ';
/**
 * A function, so that each expectation reads the donor's record as it stands at that moment.
 */
const me = () => sandbox.state.donors.find(({uid}) => uid === accounts.customer.id);
const hide = async (on: boolean) => {
  // The label names the state before the change: to hide the number, the toggle has to be found as
  // "Public".
  fireEvent(screen.getByLabelText(`নাম্বার: ${on ? 'Public' : 'Private'}`), 'valueChange', on);
  await settle();
};

test('a member gives group and district, hides the number and records a donation, which then heads the recent ones', async () => {
  await openApp('customer', 'BloodDonnerNavigation');
  await press(PROFILE);
  await hide(true);
  expect([shown('017******1'), shown('নাম্বার: Private')]).toEqual([true, true]);
  await press('লোকেশন', 'Gazipur', 'ব্লাড গ্রুপ', 'AB-');
  expect(me()).toMatchObject({blood_group: 'AB(-)', isHidden: 1, districtid: 2});
  // Both selects are gone once group and district are given, and the number is still masked after
  // those two changes.
  expect([screen.queryAllByRole('combobox').length, shown('AB(-)'), shown('Gazipur'), shown('017******1')]).toEqual([0, true, true, true]);

  await press(GIVE, 'Submit');
  // With no earlier donation the day is empty, so the form opens; sent empty, it names each
  // missing field.
  expect(['Date is required*', 'Receiver name is required*', 'Receiver address is required*'].map(shown)).toEqual([true, true, true]);
  await press('সর্বশেষ ব্লাড দানের তারিখ');
  const [{maximumDate, onChange}] = jest.mocked(DateTimePickerAndroid.open).mock.lastCall!;
  expect(isoDay(maximumDate)).toBe(today);
  // The picker gives a day of the phone's own calendar, which may not be Dhaka's yet.
  act(() => onChange!({type: 'set'} as never, new Date(`${today}T12:00`)));
  await type({'ব্লাড গ্রহিতার নাম': 'Demo Receiver', 'ব্লাড গ্রহিতার ঠিকানা': 'Dhaka Medical'});
  await press('Submit');
  expect(sandbox.state.donations.at(-1)).toMatchObject({donor: me()!.id, date: today, receiverName: 'Demo Receiver'});
  // The day in the profile is now today's. Pressing it again is refused before any form opens,
  // because three months haven't passed.
  await press(today);
  expect(shown('আপনার ব্লাড দেওয়ার সময় ৩ মাস অতিক্রম করেনি')).toBe(true);
  await press(RECENT);
  expect(screen.getAllByText(/^Demo (Customer|Donor \d+)$/)[0].props.children).toBe('Demo Customer');

  // No answer tells the district: this phone remembers whose it is.
  sandbox.state.members.find(({user}) => user.id === accounts.associate.id)!.user.profile = {};
  // The kept district is stored under the member's id. The associate, on the same phone, has to be
  // asked for one, while the customer finds Gazipur again afterwards.
  for (const [member, given] of [
    ['associate', false],
    ['customer', true],
  ] as const) {
    await hand(member, 'BloodDonnerNavigation');
    await press(PROFILE);
    expect([shown('Gazipur'), shown('আপনার লোকেশন সিলেক্ট করুন')]).toEqual([given, !given]);
  }
});

test('the search finds the donors of a group in a district; for a private number the support answers', async () => {
  const call = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  const {donors} = sandbox.state;
  Object.assign(donors[0], {blood_group: 'A(+)', districtid: 1, isHidden: 0, number: '01812345678'});
  Object.assign(donors[1], {blood_group: 'A(+)', districtid: 1, isHidden: 1, number: '01912345679'});
  // Without a name, and without a word on whether the number is public.
  Object.assign(donors[2], {blood_group: 'A(+)', districtid: 1, isHidden: null, number: '01512345678', username: undefined});
  // Nobody can call without a number.
  Object.assign(donors[3], {blood_group: 'A(+)', districtid: 1, isHidden: 0, number: undefined});
  // Moves the others out of district 1, so that only the four donors prepared above can match.
  for (const donor of donors.slice(4)) donor.districtid = 2;
  await openApp('associate', 'BloodDonnerNavigation');
  await press(SEARCH, 'ব্লাড সার্চ করুন', 'লোকেশন', 'Dhaka', 'ব্লাড গ্রুপ', 'A+', 'সাবমিট');
  // The third donor matches too but has no name, which is why only three names are found.
  expect(screen.getAllByText(/Demo Donor/).map(({props}) => props.children)).toEqual(['Demo Donor 4', 'Demo Donor 2', 'Demo Donor 1']);
  // A masked number keeps its first three digits and its eleventh: 01912345679 becomes 019******9.
  // The donor whose privacy is null is masked as well.
  expect([/019\*{6}9/, /015\*{6}8/, /01812345678/, /01912345679/, /01512345678/].map(shown)).toEqual([true, true, true, false, false]);
  for (const button of screen.getAllByLabelText('কল করুন')) fireEvent.press(button);
  // In list order, donor 4 has no number and no button, donors 3 and 2 count as private and lead
  // to the support, and donor 1 is called directly.
  expect(call.mock.calls).toEqual([[`tel:${settings.contact.phone}`], [`tel:${settings.contact.phone}`], ['tel:01812345678']]);

  // Closed, the search lets go of group and sign alike.
  await press('ব্লাড সার্চ করুন');
  const last = asked('blood/search').at(-1)!;
  expect(last.query).toMatchObject({blood: '0', district: '0', sign: '0'});
  fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
  await settle();
  // Further pages come from the other address even after a search. They carry the id of the last
  // donor shown, and the sign stays 0 as no group is chosen.
  expect(asked('justforyoumore').at(-1)!.query).toMatchObject({lastid: '29', sign: '0'});
});

test('a number that was made private stays so when an older profile arrives late', async () => {
  await openApp('customer', 'BloodDonnerNavigation');
  // The group is needed first: findMyBlood sends the server its check only for a profile that has
  // one, and that check is what could undo the privacy.
  await press(PROFILE, 'ব্লাড গ্রুপ', 'AB-');
  sandbox.trouble({late: 300}, 'myblood', 1);
  // Starts a load whose answer is held back. The number is hidden in the meantime, so findMyBlood
  // sees that a newer privacy change has begun and sends no check with the old state.
  act(() => void renewBlood());
  await settle();
  await hide(true);
  // Waits longer than the answer's delay, so that the late profile has come in before the
  // expectation.
  await settle(500);
  expect([me()!.isHidden, shown('নাম্বার: Private')]).toEqual([1, true]);
});

test('nothing about a donor changes before the profile is there, nor while nobody knows what the last change has done', async () => {
  await openApp('customer');
  sandbox.trouble('error status', 'myblood');
  await go('BloodDonnerNavigation');
  await press(PROFILE);
  const controls = () => [/^নাম্বার: /, 'ব্লাড গ্রুপ', GIVE].map(shown);
  expect(controls()).toEqual([false, false, false]);
  sandbox.calm();
  await press('আবার চেষ্টা করুন');
  expect(controls()).toEqual([true, true, true]);

  // The change does reach the server here, as the last expectation shows, but the app can't know
  // it. With the profile failing to load as well, the controls have to stay away.
  sandbox.trouble('lost answer', 'update-private-number', 1);
  sandbox.trouble('no answer', 'myblood');
  await hide(true);
  expect(controls()).toEqual([false, false, false]);
  sandbox.calm();
  await press('আবার চেষ্টা করুন', 'ব্লাড গ্রুপ', 'AB-');
  // Sending a group also sends the privacy. It remains 1 only because the profile was loaded
  // afresh before the group could be chosen.
  expect([me()!.isHidden, me()!.blood_group, shown('নাম্বার: Private')]).toEqual([1, 'AB(-)', true]);
});

test('the last donation has to lie more than three months back', () => {
  // Three months before 10 April is 10 January, which isn't later than a donation on that day, so
  // the 11th is the first day allowed. From 31 May the month goes back to 31 February, which rolls
  // over to 3 March: a donation on 2 March passes, one on 3 March doesn't.
  const cases: [last: string | null, now: string, may: boolean][] = [
    ['2024-01-10', '2024-04-10T06:00Z', false],
    ['2024-01-10', '2024-04-11T06:00Z', true],
    // The third month back has no 31st day.
    ['2023-03-02', '2023-05-31T06:00Z', true],
    ['2023-03-03', '2023-05-31T06:00Z', false],
    [null, '2024-04-10T06:00Z', true],
    // It's the 11th in Dhaka already; the 12th can't have been yet.
    ['2024-04-11', '2024-04-10T20:00Z', false],
    ['2024-04-12', '2024-04-10T20:00Z', true],
    ['1970-01-01T00:00:00.000Z', '2024-04-10T06:00Z', true],
    ['-000001-11-30T00:00:00.000Z', '2024-04-10T06:00Z', true],
  ];
  expect(cases.map(([last, now]) => mayDonate(lastDonation(last), new Date(now)))).toEqual(cases.map(([, , may]) => may));
  // Days are compared as text, and a leading minus sorts before "1970-01-01", so a year before our
  // era counts as no donation.
  expect(lastDonation('-000001-11-30T00:00:00.000Z')).toBe('');
  expect(lastDonation('2024-01-10T20:00:00+06:00')).toBe('2024-01-10');
});
