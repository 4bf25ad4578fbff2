/*
 * Drives the club's screens through the app against a sandbox server: the tests open a route,
 * press and type by visible labels, then compare what is shown, what was sent and what the sandbox
 * holds. `hand` changes the member within a test, so one test can follow an application from the
 * applicant to the staff and back. `sandbox.trouble` spoils a coming answer of one endpoint, so it
 * has to be set before the step that is meant to meet it.
 */
import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {act, fireEvent} from '@testing-library/react-native';
import {FlatList} from 'react-native';
import {asked, beMember, go, here, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';
import {signOut} from '../core/member/session';

// Every pick yields the same PNG, so a replaced picture can be told from the former one only by
// the name the sandbox gives it.
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///event.png', width: 800, height: 400, mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
// No file stands behind the picker's uri, so a small Blob is appended instead. It carries the
// photo's type, which the first event test finds again in the sandbox.
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

/** The next member takes up the phone. */
async function hand(to: Parameters<typeof beMember>[0], ...route: Parameters<typeof go>) {
  // The old session ends before the next begins, and what both set off has settled before the
  // route opens. The sandbox keeps its state, so the next member meets what the last one sent.
  await act(async () => signOut());
  await act(() => beMember(to));
  await settle();
  await go(...route);
}
/**
 * Searches anew at each call, as records are added and changed between checks. A uid without a
 * record gives undefined despite the `!`.
 */
const clubMember = (uid: number) => sandbox.state.clubMembers.find(member => member.uid === uid)!;
const [CUSTOMER, ASSOCIATE, STAFF] = [1001, 1002, 1003];
const [FORM, WAITING, FRONT, JOIN, REASON] = [
  'বিজনেজ ক্লাব এপ্লিকেশন ফর্ম',
  'আপনার আবেদন টি বর্তমানে প্রক্রিয়াধীন রয়েছে!',
  'NID কার্ডের ছবি দিন: Front',
  'আমি আগ্রহি',
  'Write a valid reason to reject',
];

const events = () => sandbox.state.clubEvents;
/**
 * Answers the date picker in the user's place: `lastCall` belongs to the picker that the press has
 * just opened, so the press must come first. The day is taken at noon, local time.
 */
const choose = async (label: string, day: string) => {
  await press(label);
  const [{onChange}] = jest.mocked(DateTimePickerAndroid.open).mock.lastCall!;
  act(() => onChange!({type: 'set'} as never, new Date(`${day}T12:00`)));
  await settle();
};
const [IMAGE, START, END, SUBMIT] = ['Add Event Image', 'Event Start Date', 'Event End Date', 'Submit'];
/** What was sent last, part by part. */
const sent = () => Object.keys(asked('update-event').at(-1)!.body);

describe('an event', () => {
  test('is added with its picture, and not twice when the answer is lost', async () => {
    await openApp('staff', 'AddEvent');
    // Sending the empty form must bring all five messages at once, not just the first.
    await press(SUBMIT);
    expect(
      [
        'Event Image is required*',
        'Title is required*',
        'Description  is required*',
        'Event start date  is required*',
        'Event end date  is required*',
      ].map(shown),
    ).toEqual(Array(5).fill(true));
    await type({Title: 'Dinner', Description: ' With talks '});
    await press(IMAGE);
    await choose(START, '2027-03-09');
    // The end lies a day before the start, so the form is turned down. The empty list of requests
    // covers the first, empty submit as well. An end on the same day as the start is accepted
    // further down.
    await choose(END, '2027-03-08');
    await press(SUBMIT);
    expect([shown('ইভেন্ট শুরুর আগে শেষ হতে পারে না'), asked('add-event')]).toEqual([true, []]);
    await choose(END, '2027-03-09');
    // The sandbox takes the event, but its answer is lost and the list that could tell fails too,
    // so the form stays where it is. After leaving and coming back, Submit finds the event in the
    // list and moves on, and the count of requests stays at 1.
    sandbox.trouble('lost answer', 'add-event', 1);
    sandbox.trouble('no answer', 'all-event', 1);
    await press(SUBMIT);
    expect([here(), asked('add-event').length]).toEqual(['AddEvent', 1]);
    await press('ফিরে যান');
    await go('AddEvent');
    await press(SUBMIT);
    expect([here(), asked('add-event').length]).toEqual(['AdminAllEvent', 1]);
    const event = events().at(-1)!;
    // The description keeps its outer spaces. Noon on 9 March is stored as 06:00 UTC, so this
    // holds in a time zone six hours ahead of UTC.
    expect(event).toMatchObject({
      title: 'Dinner',
      description: ' With talks ',
      start_time: '2027-03-09T06:00:00.000Z',
      image: expect.stringMatching(/^event\d+\.jpg$/),
    });
    // The stored name ends in .jpg whatever was picked; the type is still the picker's PNG.
    expect(sandbox.state.files[`club/${event.image}`].type).toBe('image/png');
  });

  test('keeps its picture and its days when it’s changed, or gets another picture', async () => {
    // A copy keeps the event as it was, whether the sandbox changes its entry in place or puts
    // another there.
    const data = {...events()[1]};
    await openApp('staff', 'AddEvent', {data, from: 'update'});
    await type({Title: 'Moved'});
    await press(SUBMIT);
    expect(events()[1]).toEqual({...data, title: 'Moved'});
    // Nothing was picked, so the picture goes only as `oldImage` and `no_change_image`. The order
    // of the parts is checked along with their names.
    expect(sent()).toEqual(['oldImage', 'no_change_image', 'title', 'start_time', 'end_time', 'description', 'eid']);
    await openApp('staff', 'AddEvent', {data, from: 'update'});
    await press(IMAGE, SUBMIT);
    expect(events()[1]).toEqual({...data, title: 'Moved', image: expect.stringMatching(/^event\d+\.jpg$/)});
    // The former name might fit the pattern too, so this asks that it has really changed.
    expect(events()[1].image).not.toBe(data.image);
  });
});

describe('the membership', () => {
  test('is applied for once, turned down with a reason, corrected and granted', async () => {
    await openApp('customer', 'businessClub');
    await press(FORM, SUBMIT);
    // Collects the messages that are lacking, so a failure names them. The space after 'Address '
    // is meant: the message has two spaces before "is".
    expect(
      ['Profile Image', 'Name', 'Address ', 'Phone ', 'Email ', 'Nid Front Image', 'Nid Back Image'].filter(
        lacking => !shown(`${lacking} is required*`),
      ),
    ).toEqual([]);
    await press('আপনার প্রোফাইল পিক দিন', FRONT, 'NID কার্ডের ছবি দিন: back');
    await type({নাম: 'rahima', 'পূর্ণাঙ্গ ঠিকানা ': 'Dhaka', 'মোবাইল নাম্বার': '01711111111', ইমেল: 'r@example.com'});
    // The card may have to be looked for once more.
    await press('ফিরে যান', FORM);
    // The application arrives though its answer is lost. The form then looks for the record, finds
    // it waiting with status 0 and finishes as if it had been answered: one request, the notice
    // shown, the form gone.
    sandbox.trouble('lost answer', 'add-member', 1);
    await press(SUBMIT);
    expect([asked('add-member').length, clubMember(CUSTOMER).status, shown(WAITING), shown(SUBMIT)]).toEqual([1, 0, true, false]);
    await press('OK', FORM);
    expect([shown(WAITING), shown(SUBMIT)]).toEqual([true, false]);

    await hand('staff', 'PendingMembers');
    // Staff can look at the card, but the open picture offers no button to save it.
    await press('rahima: Details', 'Nid Front');
    expect(shown('ছবি সেভ করুন')).toBe(false);
    await press('বন্ধ');
    await go('PendingMembers');
    // Taken before a dialog opens, so that `cancelled[0]` can later reach another person's row
    // than the one `press` takes.
    const cancelled = screen.getAllByText('Cancel');
    await press('Cancel');
    // The `&` and `=` would split a reason that was sent unencoded in a query string; the stored
    // text is compared with this one further down.
    await type({[REASON]: 'Card & photo = blurred, ছবি দিন'});
    await press('NO');
    // What was written about one person isn't said to another.
    fireEvent.press(cancelled[0]);
    await settle();
    expect([screen.getByLabelText(REASON).props.value, shown(/Demo Member 34 017/)]).toEqual(['', true]);
    // The reason written for the first applicant is there again when that dialog is reopened, so
    // it's submitted without being typed a second time.
    await press('NO', 'Cancel', 'Submit');
    expect(clubMember(CUSTOMER)).toMatchObject({status: 2, reason_to_reject: 'Card & photo = blurred, ছবি দিন'});
    expect(shown('Rahima')).toBe(false);

    await hand('customer', 'businessClub');
    await press(FORM);
    expect(shown('Card & photo = blurred, ছবি দিন')).toBe(true);
    // The record as it was turned down. After the correction all of it must be the same but for
    // the status, back at 0, the emptied reason and the new front picture.
    const before = {...clubMember(CUSTOMER)};
    await press('আবেদন টি আপডেট করুন', FRONT, SUBMIT);
    expect(here()).toBe('businessClub');
    expect(clubMember(CUSTOMER)).toEqual({
      ...before,
      status: 0,
      reason_to_reject: '',
      nid_front: expect.stringMatching(/^nidFront\d+\.jpg$/),
    });
    expect(clubMember(CUSTOMER).nid_front).not.toBe(before.nid_front);

    await hand('staff', 'PendingMembers');
    // Accepting sets the status to 1 and takes the applicant off the list; the customer is then no
    // longer offered the form.
    await press('Accept', 'YES');
    expect([clubMember(CUSTOMER).status, shown('Rahima')]).toEqual([1, false]);
    await hand('customer', 'businessClub');
    expect(shown(FORM)).toBe(false);
  });

  test('isn’t taken for missing while nobody knows, and leads guests to the sign-in', async () => {
    // A failed look-up must not pass for "no member", so the form isn't offered. The retry finds
    // the associate's record, and then neither the form nor the retry is left.
    sandbox.trouble('no answer', 'singlemember', 1);
    await openApp('associate', 'businessClub');
    expect(shown(FORM)).toBe(false);
    await press('আবার চেষ্টা করুন');
    expect([shown(FORM), shown('আবার চেষ্টা করুন')]).toEqual([false, false]);
    await act(async () => signOut());
    await settle();
    await go('businessClub');
    // A guest is offered the form, but pressing it leads to the sign-in.
    await press(FORM);
    expect(here()).toBe('SignInScreen');
  });

  test('is edited by staff as the list in view has it, though the club’s home still shows it as it was', async () => {
    await openApp('staff', 'businessClub');
    const member = sandbox.state.clubMembers[32];
    // Changed in the sandbox once the club's home is open, so the field tells which copy filled
    // it. The body must name the newer card as the one kept, or saving could bring back the former
    // name.
    Object.assign(member, {address: 'Moved to Khulna', nid_front: 'nidFront77.jpg'});
    await go('ClubMembersAdmin');
    await press(`${member.name}: Update`);
    expect(screen.getByLabelText('পূর্ণাঙ্গ ঠিকানা ').props.value).toBe('Moved to Khulna');
    await press(SUBMIT);
    expect(asked('update-member')[0].body).toMatchObject({no_change_nid_front: 'nidFront77.jpg'});
  });

  test('is edited by staff without touching their own, whatever a link says of it', async () => {
    // Both records are copied: the request carries the staff member's own `uid`, so mixing it up
    // with the edited record's `id` would show in `own`.
    const [own, before] = [{...clubMember(STAFF)}, {...sandbox.state.clubMembers[2]}];
    // Of the link's data just the id may count. Had the form been filled from it, profile9.jpg
    // would be stored as the kept picture.
    await openApp('staff', 'UpdateMemberAdmin', {data: {...before, name: 'Forged', image: 'profile9.jpg'}} as never);
    await type({নাম: 'Moved'});
    await press(SUBMIT);
    expect(here()).toBe('ClubMembersAdmin');
    expect(sandbox.state.clubMembers[2]).toEqual({...before, name: 'Moved'});
    expect(clubMember(STAFF)).toEqual(own);
    // Of the sixteen names in the form's list, the three for new pictures have no value and are
    // dropped, which leaves these thirteen in the list's order.
    expect(Object.keys(asked('update-member')[0].body)).toEqual([
      'no_change_profile',
      'no_change_nid_front',
      'no_change_nid_back',
      'name',
      'address',
      'phone',
      'email',
      'uid',
      'oldProfile',
      'oldNid_front',
      'oldNid_back',
      'from',
      'id',
    ]);
  });
});

describe('joining an event', () => {
  const applications = () => sandbox.state.clubApplications.filter(({uid}) => uid === ASSOCIATE);
  const event = {id: 2};

  test('takes one application, whose refusal says why', async () => {
    await openApp('associate', 'EventApplication', {event});
    await press(JOIN, 'NO');
    expect(asked('add-event-application')).toEqual([]);
    // The application arrives, but both its answer and the following status check fail, so joining
    // isn't offered again. The retry then finds the one application waiting.
    sandbox.trouble('lost answer', 'add-event-application', 1);
    sandbox.trouble('no answer', 'check-status', 1);
    await press(JOIN, 'YES');
    expect(shown(JOIN)).toBe(false);
    await press('আবার চেষ্টা করুন');
    expect([applications().length, shown('আপনার আবেদন টি প্রক্রিয়াধীন রয়েছে'), shown(JOIN)]).toEqual([1, true, false]);

    // A link can't have the page say what the club doesn't.
    await go('EventApplication', {event: {id: 99, title: 'Free phones'}} as never);
    expect([shown('Free phones'), shown(JOIN)]).toEqual([false, false]);

    await hand('staff', 'QelmClubDash');
    expect([shown('7'), shown('5')]).toEqual([true, true]);
    await press('Event application Request', 'Cancel');
    expect(shown(/Demo Associate Event name :Business Meet-up 2 /)).toBe(true);
    await type({[REASON]: 'No seats left'});
    await press('Submit');
    expect(applications()).toMatchObject([{status: 2, reason: 'No seats left'}]);

    await hand('associate', 'EventApplication', {event});
    expect([shown('No seats left'), shown(JOIN)]).toEqual([true, false]);
  });

  test('is for members, and offered only once the server has told how the reader stands', async () => {
    await openApp('customer', 'EventApplication', {event});
    // The customer isn't a member, so the notice comes instead of the question that YES would
    // answer.
    await press(JOIN);
    expect([shown('আপনাকে বিজনেস ক্লাবের সদস্য  হতে  হবে।'), shown('YES')]).toEqual([true, false]);
    // While the status is unknown the button is withheld, as an earlier application might be
    // waiting; a successful retry brings it.
    sandbox.trouble('no answer', 'check-status', 1);
    await go('EventApplication', {event: {id: 3}});
    expect(shown(JOIN)).toBe(false);
    await press('আবার চেষ্টা করুন');
    expect(shown(JOIN)).toBe(true);
  });

  test('shows staff who comes, page after page', async () => {
    await openApp('staff', 'EventApplicationAdmin');
    await press('Event Members', events()[0].title);
    expect(shown('Demo Member 18')).toBe(true);
    // Each round scrolls the last mounted list to its end. `lid` must move from 11 to 3, so the
    // second request has to go on from what the first one brought.
    for (const last of [11, 3]) {
      fireEvent(screen.UNSAFE_getAllByType(FlatList).at(-1)!, 'endReached');
      await settle();
      expect(asked('getEventMembers-more').at(-1)!.query).toEqual({eid: '1', lid: String(last)});
    }
  });
});

describe('the blog and the notice', () => {
  test('a changed entry shows at once, for members too, and a deleted one is gone', async () => {
    // Copies, since `second` is still needed for comparison after it's gone from the sandbox.
    const [first, second] = sandbox.state.clubBlogs.map(blog => ({...blog}));
    await openApp('staff', 'BlogDetailsAdmin', {id: first.id});
    await press('Update', 'Add Blog Image');
    await type({Title: 'Autumn Fair'});
    await press(SUBMIT);
    expect([here(), shown('Autumn Fair')]).toEqual(['BlogAdmin', true]);
    expect(sandbox.state.clubBlogs[0]).toEqual({...first, title: 'Autumn Fair', pic: expect.stringMatching(/^blog\d{6,}\.jpg$/)});
    // The second Delete belongs to the second blog, as the checks after YES confirm.
    fireEvent.press(screen.getAllByText('Delete')[1]);
    await settle();
    expect(shown('আপনি কি ব্লগটি ডিলেট করতে আগ্রহি?')).toBe(true);
    await press('YES', 'OK');
    expect([shown(second.title), sandbox.state.clubBlogs.some(({id}) => id === second.id)]).toEqual([false, false]);
    await hand('customer', 'clubevents');
    expect([shown('Autumn Fair'), shown(second.title), shown('Delete')]).toEqual([true, false, false]);
  });

  test('a new notice takes the place of the present one; an empty one isn’t sent', async () => {
    await openApp('staff', 'AddNotice');
    await press(SUBMIT);
    expect(asked('update-notice')).toEqual([]);
    // A title alone is enough; the description then goes as an empty string.
    await type({Title: 'Closed on Friday'});
    await press(SUBMIT);
    expect([here(), asked('update-notice').map(({body}) => body)]).toEqual([
      'QelmClubDash',
      [{title: 'Closed on Friday', description: ''}],
    ]);
    await go('businessClub');
    expect(shown('Closed on Friday')).toBe(true);
  });

  test('a notice can only be read while it’s on its way, and makes room for the next one then', async () => {
    await openApp('staff', 'AddNotice');
    await type({Title: 'Dinner', Description: 'Tonight'});
    // The answer comes 300 ms late, so whoever leaves and returns finds the notice still on its
    // way: readable but disabled. Waiting 400 ms outlasts it, and the field is then enabled and
    // empty without the page having changed.
    sandbox.trouble({late: 300}, 'update-notice', 1);
    await press(SUBMIT, 'ফিরে যান');
    await go('AddNotice');
    // Looked up at each use, so that it's the field on the screen now and not one from an earlier
    // render.
    const title = () => screen.getByLabelText('Title');
    expect(title()).toBeDisabled();
    expect(title().props.value).toBe('Dinner');
    await settle(400);
    expect(title()).toBeEnabled();
    expect([here(), title().props.value]).toEqual(['AddNotice', '']);
  });
});
