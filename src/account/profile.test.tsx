/*
 * Runs the profile, the gate before money, the settings and the face check through the whole app,
 * with a sandbox in the server's place. Tests press and type by visible captions, then compare the
 * screen with sandbox.state, the server's records, and sandbox.seen, the requests it got. An odd
 * record is put into the state before the app opens, so that it is loaded like a real one. The
 * camera, the gallery and the phone's settings are mocked.
 */
import {act, fireEvent} from '@testing-library/react-native';
import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {getPendingResultAsync, launchImageLibraryAsync} from 'expo-image-picker';
import {beMember, go, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';
import {openSettings} from '../core/device/links';
import type {Photo} from '../core/device/photos';
import {getLocalStorageData, parse} from '../core/device/store';
import {profileVerified} from '../core/member/profile';
import {profileGate} from '../core/member/profileGate';
import {currentUser, keepUser} from '../core/member/session';
import {navigation} from '../core/routes/openRoute';
import {gesturesOf, type Face} from './faces';

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///card.png', mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));
jest.mock('../core/device/links', () => ({openSettings: jest.fn()}));
// Jest lifts these mocks above the variables they use and allows that for names beginning with
// mock. They are read when the hook runs, so a test can replace the permission beforehand.
jest.mock('expo-camera', () => ({CameraView: 'CameraView', useCameraPermissions: () => [mockPermission, mockAsk]}));
// Keeps the real gesturesOf, but instead of starting a timer it stores the listener, so a test
// decides when a face is seen.
jest.mock('./faces', () => ({...jest.requireActual('./faces'), scriptedFaces: (hear: typeof mockHear) => ((mockHear = hear), () => {})}));
let mockHear: (faces: Face[]) => void;
/**
 * The last test swaps this for a refusal that stays, so tests that need the camera belong before
 * it.
 */
let mockPermission = {granted: true};
const mockAsk = async () => mockPermission;

const open = () => navigation.getCurrentRoute()?.name;
const customer = () => sandbox.state.members[0].user;
/**
 * Matches by part of the action's name; a count of 0 proves that a form was stopped before
 * sending.
 */
const saves = () => sandbox.seen.filter(({action}) => /save|prechange/.test(action));

const choose = async (field: string, ...options: (string | RegExp)[]) => press(field, ...options);
const save = () => press('Save', 'YES', 'OK');

const fill: [route: string, fill: () => Promise<void>][] = [
  ['Basic Information', () => type({Email: 'nadia@example.com'})],
  [
    'Personal Information',
    async () => {
      await type({'Father Name :': 'Karim', 'Mother Name :': 'Salma'});
      await press('Birth Date :');
      // The date picker is native and shows nothing here, so the options of its first call are
      // taken and onChange is called by hand.
      const [[{maximumDate, onChange}]] = (DateTimePickerAndroid.open as jest.Mock).mock.calls;
      expect(Date.now() - maximumDate).toBeLessThan(86_400_000);
      // Months count from 0: 4 is May, which the saved birthDate below shows as 05.
      await act(async () => onChange({type: 'set'}, new Date(1990, 4, 1)));
      await choose('Gender :', 'Female');
      await choose('Religion :', 'Islam');
      await choose('Blood Group :', 'O(+)');
      await choose('Marital Status :', 'Married');
    },
  ],
  [
    'Documents',
    async () => {
      await type({'NID Number :': '1990512345678'});
      await press('NID Front Part', 'গ্যালারি', 'OK', 'NID Back Part', 'গ্যালারি', 'OK');
    },
  ],
  [
    'Address',
    async () => {
      // Goes from the top down, as a new division empties the places beneath it. The bracket in
      // /^Dhaka \(/ tells the district from names such as Dhaka Sadar.
      await choose('Geo Type', 'City');
      await choose('Division', /Dhaka North/);
      await choose('District', /^Dhaka \(/);
      await choose('Upazial/Thana', /Dhaka Sadar/);
      await choose('Union/Word', /Ward 2/);
      await choose('Living District', /Gazipur/);
      await type({Location: 'Station Road'});
    },
  ],
  [
    'Nominee',
    () =>
      type({'Nominee Name :': 'Rina', 'Nominee Mobile :': '01755555555', 'Nominee NID :': '1990512345678', 'Relation with :': 'Sister'}),
  ],
  [
    'Additional Information',
    async () => {
      await choose('Education :', 'HSC');
      await choose('Profession :', 'Doctor');
      await choose('Monthly Income Level :', '0-10000');
      // Takes several options and needs a closing tap. They are kept in the order of tapping:
      // 'Fishing,Writing' is expected below, though the list of choices has Writing first.
      await choose('Hobby :', 'Fishing', 'Writing', 'ঠিক আছে');
      await choose('Interest :', 'Sports', 'ঠিক আছে');
      await choose('Lifestyle :', 'Food', 'ঠিক আছে');
    },
  ],
];

test('a customer completes the profile as far as it goes, and the gate opens', async () => {
  await openApp('customer', 'Profile');
  for (const [row, enter] of fill) {
    await press(row, 'Edit');
    await enter();
    await save();
    await go('MyProfile');
  }
  await press('Basic Information', 'Change Profile Picture', 'গ্যালারি');
  await go('MyProfile');
  // Six sections were saved, yet five read Complete and the total stops at 97%: what is left can't
  // be filled in by the member.
  expect([shown(/Profile Complete 97%/), screen.getAllByText('Complete').length]).toEqual([true, 5]);
  expect(parse(await getLocalStorageData('users'))).toEqual(customer());
  expect(customer()).toMatchObject({
    pic: expect.stringMatching(/_MyProfile\.jpg$/),
    nidBack: expect.stringMatching(/_MyDocument\.jpg$/),
    profile: {birthDate: '1990-05-01T06:00:00.000Z', hobby: 'Fishing,Writing', upazials: {name: 'Dhaka Sadar'}, country: 'Bangladesh'},
  });
  expect(await profileGate()).toBe(true);
});

describe('a section', () => {
  test('with gaps leads to filling them in; one without goes on', async () => {
    await openApp('customer', 'MyBasicInfo');
    await press('তথ্য পূরণ করুন');
    await type({Email: 'nadia@example.com'});
    await save();
    // The picture and the status are no fields of the form.
    expect([shown('Information Complete 60%'), shown('তথ্য পূরণ করুন')]).toEqual([true, false]);
    await press('Skip');
    expect([open(), shown('তথ্য পূরণ করুন')]).toEqual(['MyPersonalInfo', true]);
  });

  test.each([
    ['MyBasicInfo', 'Invalid!, Must be entire all field value.'],
    ['MyPersonalInfo', 'Minimum select one field value.'],
    ['MyDocument', 'Must entire NID field value.'],
    ['MyAddressInfo', 'Invalid!, Must select all field value.'],
    ['MyNomineeInfo', 'Must entire all field value.'],
    ['MyAdditionalInfo', 'Invalid!, Minimum select one field value.'],
  ] as const)('%s that lacks what it needs is not sent', async (route, told) => {
    await openApp('customer', route);
    // The message comes on Save itself, before the question that YES would answer.
    await press('Edit', 'Save');
    expect([shown(told), saves().length]).toEqual([true, 0]);
  });

  test('keeps what was typed when the save fails or the member steps back, and drops it on Cancel', async () => {
    await openApp('associate', 'MyProfile');
    await press('Nominee', 'Edit');
    await type({'Nominee Mobile :': '0175555555'});
    await press('Save');
    expect([shown('Mobile Number must be 11 digit.!!'), saves().length]).toEqual([true, 0]);
    await type({'Nominee Mobile :': '01766666666'});
    // Fails a single request, so later saves in this test get through.
    sandbox.trouble('no answer', 'prechange', 1);
    await press('Save', 'YES');
    await act(async () => navigation.goBack());
    await press('Nominee', 'Edit');
    expect(screen.getByLabelText('Nominee Mobile :').props.value).toBe('01766666666');
    await press('Cancel');
    expect(shown('01755555555')).toBe(true);
    await press('Edit');
    expect(screen.getByLabelText('Nominee Mobile :').props.value).toBe('01755555555');

    // What has been changed on another phone meanwhile counts more.
    await type({'Nominee Mobile :': '01766666666'});
    await act(async () => navigation.goBack());
    const {user} = sandbox.state.members[1];
    // Changes the stored nominee beneath an open draft, so the draft gives way to 01777777777
    // instead of overwriting it.
    await act(() => keepUser({...user, nominee: {...user.nominee, nomineeMobile: '01777777777'}}));
    await press('Nominee', 'Edit');
    expect(screen.getByLabelText('Nominee Mobile :').props.value).toBe('01777777777');

    // On its way it can only be read.
    sandbox.trouble({late: 300}, 'prechange', 1);
    await type({'Nominee Mobile :': '01766666666'});
    await press('Save', 'YES');
    await act(async () => navigation.goBack());
    await press('Nominee');
    expect(screen.getByLabelText('Nominee Mobile :')).toBeDisabled();
    await settle(400);
    expect([shown('Edited your Nominee Profile.'), shown('01766666666'), shown('Save')]).toEqual([true, true, false]);
  });

  test('sends no place of the division before', async () => {
    await openApp('associate', 'MyAddressInfo');
    // Choosing Dhaka leaves the union as it is, while Sylhet empties it, and the form then refuses
    // to save.
    await press('Edit', 'Division', /^Dhaka \(/);
    expect(shown('Choose Union/Word...')).toBe(false);
    await press('Division', /Sylhet/, 'Save');
    expect([shown('Invalid!, Must select all field value.'), shown('Choose Union/Word...')]).toEqual([true, true]);
    await press('Cancel', 'Edit');
    await type({Location: 'New Road'});
    await save();
    // The whole profile goes along, not just the address: fatherName belongs to another section.
    expect(saves()).toMatchObject([{body: {profile: {location: 'New Road', divisionid: 1, unionid: 7, fatherName: 'Demo Father'}}}]);
  });

  test('of the address waits for the lists of places, and asks again for those that came in part', async () => {
    await openApp('associate', 'MyAddressInfo');
    const real = globalThis.fetch;
    // An answer with empty or null lists counts as incomplete, and the member is offered another
    // try. The real fetch is back before that press, so the second request reaches the sandbox.
    globalThis.fetch = async (input, init) =>
      String(input).includes('addressing') ? Response.json({divisions: [], districts: null, upazials: [], unions: []}) : real(input, init);
    await press('Edit');
    globalThis.fetch = real;
    sandbox.trouble({late: 1500}, 'addressing', 1);
    await press('আবার চেষ্টা করুন');
    // One for each list that has to be fetched: the four levels of the address and the living
    // district.
    expect(screen.getAllByText('Loading...')).toHaveLength(5);
    await settle(1700);
    expect([shown('Loading...'), shown(/Gazipur Sadar/)]).toEqual([false, true]);
  });

  test('takes numbers for texts and texts for numbers', async () => {
    const {user} = sandbox.state.members[1];
    // A number as NID, an id as the text '2' and a number as location: the form has to cope with
    // each.
    Object.assign(user, {nid: 1990512345678, profile: {...user.profile, livingdistrictid: '2', location: 12}});
    await openApp('associate', 'MyDocument');
    await press('Edit');
    expect(screen.getByLabelText('NID Number :').props.value).toBe('1990512345678');
    await go('MyAddressInfo');
    await press('Edit');
    expect([screen.getByLabelText('Location').props.value, screen.getAllByText(/^Gazipur \(/).length]).toEqual(['12', 2]);
  });

  test('shows what can only be read while the rest is edited', async () => {
    await openApp('associate', 'MyBasicInfo');
    await press('Edit');
    expect([shown('01722222222'), shown('113235'), screen.queryByLabelText('Mobile')]).toEqual([true, true, null]);
  });

  test('takes no second picture while one is on its way', async () => {
    await openApp('customer', 'MyDocument');
    await press('Edit');
    sandbox.trouble({late: 1500}, 'uploadFile', 1);
    await press('NID Front Part', 'গ্যালারি');
    expect(screen.getByLabelText('NID Back Part')).toBeDisabled();
    await settle(1700);
    expect(screen.getByLabelText('NID Back Part')).toBeEnabled();
  });

  test('takes up the picture behind which the phone had closed the app, in its own place alone', async () => {
    const launch = jest.mocked(launchImageLibraryAsync);
    const pick = async (field: string) => {
      launch.mockClear();
      jest.mocked(getPendingResultAsync).mockResolvedValueOnce({canceled: false, assets: [{uri: 'file:///left.png', width: 1, height: 1}]});
      await press(field, 'গ্যালারি', 'OK');
      return launch.mock.calls.length;
    };
    await openApp('customer', 'MyDocument');
    await press('Edit');
    // A left picture waits before each pick, yet just the second spares opening the gallery. The
    // first has no earlier pick to belong to, and the third is for the other side of the card. All
    // three end in an upload.
    expect([await pick('NID Front Part'), await pick('NID Front Part'), await pick('NID Back Part')]).toEqual([1, 0, 1]);
    expect(sandbox.seen.filter(({action}) => action.includes('uploadFile'))).toHaveLength(3);
  });

  test('tells of a picture that cannot be had', async () => {
    await openApp('customer', 'MyDocument');
    jest.mocked(launchImageLibraryAsync).mockRejectedValueOnce(new Error('unreadable'));
    await press('Edit', 'NID Back Part', 'গ্যালারি');
    expect(shown(/ছবিটি নেওয়া যায়নি/)).toBe(true);
  });

  test('of a verified profile can only be read; a record without its parts counts as empty', async () => {
    // Null in place of profile and nominee must neither break the screen nor count as filled: 7%
    // remain.
    sandbox.state.members[0].user = {...customer(), profile: null, nominee: null};
    await openApp('customer', 'Profile');
    expect(shown(/Profile Complete 7%/)).toBe(true);
    sandbox.state.members[0].user = {...customer(), profile: {verified: 1}};
    await act(async () => beMember('customer'));
    await go('MyBasicInfo');
    expect([shown(/Profile Verified/), screen.queryByLabelText('Edit'), screen.queryByLabelText('Change Profile Picture')]).toEqual([
      true,
      null,
      null,
    ]);
    await press('Skip');
    expect(open()).toBe('MyPersonalInfo');
  });
});

describe('the gate before money', () => {
  // Answers the status request with the given flag and hands back a function rather than the
  // promise. The gate stays undecided until a button is pressed, so awaiting it here would hang,
  // and a plain value would stay undefined for good.
  const ask = async (flag: unknown) => {
    await openApp('associate');
    const real = globalThis.fetch;
    globalThis.fetch = async (input, init) =>
      String(input).includes('getProfileVerifyStatus')
        ? new Response(JSON.stringify({success: 0, message: 'Not yet', flag}))
        : real(input, init);
    let answer: boolean | undefined;
    void profileGate().then(open => (answer = open));
    await settle();
    return () => answer;
  };

  test.each([
    [1, ['প্রোফাইল ১০০% কম্পলিট করুন']],
    ['2', ['প্রোফাইল সাবমিট করুন']],
    [3, []],
    [4, ['প্রোফাইল আপডেট করুন', 'পূণরায় সাবমিট করুন']],
  ])('offers under flag %p: %p', async (flag, offers) => {
    const answer = await ask(flag);
    // The pattern picks the offers out of the other texts by their wording, and trim removes the
    // spaces around a caption. The flag '2' as text works like a number.
    expect([shown('Not yet'), screen.queryAllByText(/^\s*প্রোফাইল .*করুন$|^\s*পূণরায়/).map(({props}) => props.children.trim())]).toEqual([
      true,
      offers,
    ]);
    await press('বন্ধ');
    expect(answer()).toBe(false);
  });

  test('submits the profile, tells a refusal, and leads to the profile', async () => {
    const answer = await ask(4);
    await press(/সাবমিট করুন/);
    // A successful submission still answers false: the profile counts as 100, but whoever asked
    // the gate has to ask again.
    expect([currentUser() && profileVerified(currentUser()!, 'all'), shown('আপনার প্রোফাইল ভেরিফাই করা হয়েছে'), answer()]).toEqual([
      100,
      true,
      false,
    ]);
    void profileGate();
    await settle();
    await press(/আপডেট করুন/);
    expect(open()).toBe('MyProfile');
  });

  test('stays shut without an answer, and says so', async () => {
    await openApp('associate');
    sandbox.trouble('no answer', 'getProfileVerifyStatus');
    // Awaited directly, since without an answer the gate closes by itself and waits for no press.
    expect(await profileGate()).toBe(false);
    await settle();
    expect(shown(/সার্ভারে/)).toBe(true);
  });
});

describe('the settings', () => {
  test('show where the account was signed in, whatever an address holds', async () => {
    sandbox.state.logins[1].address = 'not JSON';
    Object.assign(sandbox.state.logins[2], {address: JSON.stringify({name: 7, city: 'Khulna'}), date: null});
    await openApp('customer', 'Settings');
    await press('Last Login History');
    expect([shown(/Gulshan, Gulshan Avenue, 12, Dhaka, Bangladesh/), screen.getAllByText(/Date & Time/).length > 5]).toEqual([true, true]);
    // 1970 would show up if the null date were read as time 0.
    expect([shown(/7, Khulna/), shown(/1970/)]).toEqual([true, false]);
  });

  test("have switches of their own, and a way to the phone's", async () => {
    await openApp('customer', 'SettingsPermissionScreen');
    expect(screen.getByLabelText('Gallery Access')).toBeEnabled();
    // Moving the switch must not open the phone's settings; pressing the row's title must.
    fireEvent(screen.getByLabelText('Camera Access'), 'valueChange', true);
    expect(['Camera Access', 'Gallery Access'].map(label => screen.getByLabelText(label).props.on)).toEqual([true, false]);
    expect(openSettings).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('Camera Access'));
    expect(openSettings).toHaveBeenCalledTimes(1);
  });
});

describe('the face check', () => {
  // Makes no gesture: both eyes are open, and 0.7 is just at the limit, which a smile has to
  // exceed.
  const face: Face = {bounds: {left: 1, top: 2, width: 3, height: 4}, leftEyeOpen: 0.9, rightEyeOpen: 0.9, smiling: 0.7};

  const see = async (...faces: Face[]) => act(async () => mockHear(faces));

  test('asks for each gesture until it was seen, and only while there is a face', async () => {
    await openApp('customer', 'FaceDetection');
    expect(screen.queryByRole('alert')).toBeNull();
    // Just the first face counts. Its smile is noted before it is asked for, while the second
    // one's closed eyes are ignored, so closing the eyes is still asked.
    await see({...face, smiling: 0.8}, {...face, leftEyeOpen: 0, rightEyeOpen: 0});
    expect(shown(/একসাথে বন্ধ করুন/)).toBe(true);
    await see({...face, leftEyeOpen: 0, rightEyeOpen: 0});
    expect(shown(/মিট মিট করুন/)).toBe(true);
    await see();
    expect([shown(/মিট মিট করুন/), screen.queryByTestId('face')]).toEqual([false, null]);
    await see({...face, leftEyeOpen: 0});
    // One shut eye was the last gesture needed, as the smile had been seen at the start; the frame
    // takes the face's bounds.
    expect([screen.queryByRole('alert'), screen.getByTestId('face').props.style]).toEqual([null, expect.arrayContaining([face.bounds])]);
  });

  // An eye is closed below 0.1. In the third row 0.1 is open and 0.05 closed, hence a blink; in
  // the fourth 0.09 and 0.05 are both closed, hence close and no blink.
  test.each([
    [{}, []],
    [{smiling: 0.71}, ['smile']],
    [{leftEyeOpen: 0.1, rightEyeOpen: 0.05}, ['blink']],
    [{leftEyeOpen: 0.09, rightEyeOpen: 0.05, smiling: 0.8}, ['close', 'smile']],
  ])('%p shows %p', (changes, seen) => {
    expect(gesturesOf({...face, ...changes})).toEqual(seen);
  });

  test('says when it may not see', async () => {
    mockPermission = {granted: false};
    await openApp('customer', 'FaceDetection');
    expect(shown('No access to camera')).toBe(true);
  });
});
