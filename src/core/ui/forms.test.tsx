/*
 * Tests forms the way a person meets them: it draws a screen, types, presses and reads what stands
 * there afterwards. The first test fills in a whole money form with its photo, the second looks at
 * the names of photos alone. The rest follow one text through leaving a page, coming back,
 * changing members and closing the app. The answers of the picker and of the requests are promises
 * which the tests settle by hand, and that fixes what happens before an answer and what after.
 */
import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {QueryClientProvider} from '@tanstack/react-query';
import {act, render, renderHook} from '@testing-library/react-native';
import {launchImageLibraryAsync, type ImagePickerResult} from 'expo-image-picker';
import {beMember, press, screen, settle, shown, type} from '../../../test/app';
import type {Photo} from '../device/photos';
import {moneyScreen} from '../money/MoneyForm';
import {transfer} from '../money/transfer';
import {signOut} from '../member/session';
import {queryClient} from '../servers/queries';
import {Failure, Refusal} from '../servers/servers';
import {DialogHost} from './present';
import {Button} from './Button';
import {forget, restoreDraft, whileAway} from './drafts';
import {Form} from './Form';
import {ToastHost} from './toast';
import {useAction} from './useAction';
import {useDraft} from './useDraft';
import {useKeptForm} from './useKeptForm';

// Jest lifts this above the imports, so the modules that load the picker get the mock. The null
// says that no photo is waiting from before the app was closed.
jest.mock('expo-image-picker', () => ({launchImageLibraryAsync: jest.fn(), getPendingResultAsync: jest.fn(async () => null)}));

const picked = {assets: [{uri: 'file:///card.png', mimeType: 'image/png'}]} as ImagePickerResult;

// Messages are looked for only after the form was sent once. From then on they follow what is
// typed or picked, without another press.
test('a form says below each field what it lacks, waits for a photo, and goes out once it has all', async () => {
  const sent = jest.fn<void, [Record<string, unknown>]>();
  const Screen = moneyScreen(
    transfer({
      title: 'Apply',
      movesNothing: true,
      fields: [
        {name: 'title', label: 'Title', required: 'Title is missing'},
        {
          name: 'phone',
          label: 'Phone',
          kind: 'phone',
          required: 'Phone is missing',
          // An empty phone is reported by `required` and not by this rule as well; "0171" has four
          // digits and gets the hint.
          rule: (number: string) => number.length === 11,
          hint: 'Phone is too short',
        },
        {name: 'mail', label: 'Mail', rule: (text: string) => !text || text.includes('@'), hint: 'Mail is wrong'},
        {name: 'area', label: 'Area', kind: 'buttons', options: [{value: 'city', label: 'City'}], required: 'Area is missing'},
        {name: 'card', label: 'Card', kind: 'photo', from: 'gallery', prefix: 'card', required: 'Card is missing'},
        {name: 'old', label: 'Old', kind: 'photo', stored: 'http://localhost/old.jpg', required: 'Old is missing'},
      ],
      checks: () => [],
      // The comma records what was typed and then answers with success, so `sent` shows exactly
      // what would have gone out.
      send: async typed => (sent(typed), {done: true}),
      done: () => {},
    }),
  );
  const Stack = createNativeStackNavigator();
  await beMember('customer');
  render(
    <QueryClientProvider client={queryClient}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Apply" component={Screen} />
        </Stack.Navigator>
      </NavigationContainer>
      <DialogHost />
    </QueryClientProvider>,
  );
  await settle();
  // Collects the messages in the order in which they are drawn, which lets the expectations below
  // check the order of the fields too.
  const wrong = () => screen.queryAllByText(/ is (missing|wrong|too short)$/).map(({props}) => props.children);
  await type({Title: ' '});
  expect(wrong()).toEqual([]);
  await press('সাবমিট করুন');
  // The title holds one space and still counts as missing. Mail isn't listed because its rule lets
  // an empty text pass, nor Old, because a stored photo satisfies `required`.
  expect(wrong()).toEqual(['Title is missing', 'Phone is missing', 'Area is missing', 'Card is missing']);
  await type({Title: 'Shop', Phone: '0171', Mail: 'me'});
  await press('City', 'সাবমিট করুন');
  expect(wrong()).toEqual(['Phone is too short', 'Mail is wrong', 'Card is missing']);

  await type({Phone: '01711111111', Mail: ''});
  // Keeps the picker open until `pick` is called, so the time between the press and the photo can
  // be looked at.
  let pick!: (result: ImagePickerResult) => void;
  jest.mocked(launchImageLibraryAsync).mockReturnValueOnce(new Promise(resolve => (pick = resolve)));
  await press('Card');
  // It covers the form, so that nobody sends it without the photo.
  expect(screen.queryAllByLabelText('ছবিটি তৈরি হচ্ছে')).toHaveLength(1);
  pick(picked);
  await settle();
  // The last message goes as soon as the photo is there, before the form is sent again.
  expect([screen.queryAllByLabelText('ছবিটি তৈরি হচ্ছে').length, wrong()]).toEqual([0, []]);
  await press('সাবমিট করুন');
  // The photo goes out under a name made of the field's prefix, digits and .jpg, though the picked
  // file was a png.
  expect(sent).toHaveBeenCalledWith(
    expect.objectContaining({title: 'Shop', area: 'city', card: expect.objectContaining({name: expect.stringMatching(/^card\d+\.jpg$/)})}),
  );
  expect(shown('Title is missing')).toBe(false);
});

test('photos that two members take at the same moment have names of their own, with what the servers read from them', () => {
  // With the clock standing still, names that differed by the time alone would be the same five
  // times.
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  // Takes the real module, even where a test setup puts another in its place.
  const {photoName} = jest.requireActual<typeof import('../device/photos')>('../device/photos');
  const names: Photo['name'][] = Array.from({length: 5}, () => photoName('pimage1', '_front'));
  jest.restoreAllMocks();
  expect([new Set(names).size, names.every(name => /^pimage1\d+_front\.jpg$/.test(name))]).toEqual([5, true]);
});

describe('a form holds one text', () => {
  const blank = {name: ''};
  const fields = [{name: 'name', label: 'Name'}] as const;
  const request = jest.fn<Promise<unknown>, []>();
  // A reset also drops answers that were queued and not used, which a mere clear would leave for
  // the next test.
  beforeEach(() => request.mockReset());
  /** A page that sends a name, as it's drawn each time it's opened. */
  function Page() {
    const {values, set, sending, agree, send} = useKeptForm('application', blank);
    // A no ends here: `send` runs only after `agree` has given a yes, so `request` isn't called.
    const [submit] = useAction(async () => (await agree({title: 'Sure?', text: 'It goes out.'})) && send(request));
    return (
      <>
        <Form fields={fields.map(field => ({...field, disabled: sending}))} values={values} set={set} />
        <Button caption="Send" busy={sending} onPress={submit} />
        <DialogHost />
        <ToastHost />
      </>
    );
  }
  const open = async () => {
    render(<Page />);
    await settle();
    return screen.getByLabelText('Name');
  };
  /** Sends a name, and leaves the page before there's an answer. */
  const leave = async () => {
    // Hands out both ends of the request's promise. The caller decides when the answer comes and
    // which one, long after the page has gone.
    let end!: {yes: (answer: unknown) => void; no: (problem: unknown) => void};
    request.mockReturnValueOnce(new Promise((yes, no) => (end = {yes, no})));
    await open();
    await type({Name: 'Rahima'});
    await press('Send', 'YES');
    screen.unmount();
    return end;
  };

  // The second column is what stands in the field after the answer, the third what the request
  // fails with; null lets it succeed.
  test.each([
    ['accepted', '', null],
    ['refused', 'Rahima', new Refusal('Too long')],
    ['unsure', 'Rahima', new Failure('no answer', '')],
  ] as const)('%s: whoever comes back sees it as it was sent, then "%s"', async (outcome, left, problem) => {
    await beMember('customer');
    const {yes, no} = await leave();
    const name = await open();
    // This page has sent nothing itself. The text and the closed field must come from what was
    // kept under the form's name, not from the state of the page that was left.
    expect(name.props.value).toBe('Rahima');
    expect(name).toBeDisabled();
    if (problem) no(problem);
    else yes({});
    await settle();
    expect(name.props.value).toBe(left);
    expect(name).toBeEnabled();
    expect([shown('Too long'), shown(/পৌঁছেছে কি না জানা যায়নি/)]).toEqual([outcome === 'refused', outcome === 'unsure']);
    if (outcome !== 'unsure') return;
    // It may be there already, so it doesn't go twice unasked, nor after a refusal of the second.
    request.mockRejectedValueOnce(new Refusal('Too long'));
    // The yes sends the second request, which is refused. That says nothing about the first one,
    // so the next press must warn again, and the no then sends nothing.
    for (const answer of ['YES', 'NO']) {
      await press('Send');
      expect([shown('It goes out.'), shown(/দুইবার হতে পারে/)]).toEqual([false, true]);
      await press(answer);
    }
    // One request from `leave` and one from the yes.
    expect(request).toHaveBeenCalledTimes(2);
  });

  test('and what one member sent neither closes the next one’s nor tells them anything', async () => {
    await beMember('customer');
    const {no} = await leave();
    signOut();
    await beMember('associate');
    const name = await open();
    expect(name).toBeEnabled();
    expect(name.props.value).toBe('');
    // The answer comes while someone else is signed in. It belongs to the draft of the member who
    // sent it, and a message here would tell a stranger about it.
    no(new Refusal('Too long'));
    await settle();
    expect(shown('Too long')).toBe(false);
    screen.unmount();
    signOut();
    await beMember('customer');
    expect((await open()).props.value).toBe('Rahima');
  });

  test('which the phone’s store holds while the camera is open, and for a day at most', async () => {
    const {result} = renderHook(() => useDraft<unknown>('trip', null));
    // The day is a Date on purpose: JSON alone would bring it back as a text, and the comparison
    // at the end would fail.
    const trip = {day: new Date('2027-01-02T06:00:00Z'), to: 'Dhaka'};
    // Without a value of its own the spy passes on the real time, until `comeBack` sets one.
    const now = jest.spyOn(Date, 'now');
    /** The phone closes the app, and the person comes back half a day later. */
    const comeBack = async () => {
      // Empties the drafts in memory as a closed app would. What the hook shows afterwards can
      // only come from the store.
      forget('');
      // Adds to the time that was set before, so two returns make 26 hours: the first at 13 is
      // within the day, the second is past it.
      now.mockReturnValue(Date.now() + 13 * 3_600_000);
      await act(restoreDraft);
      return result.current[0];
    };
    const openCamera = async (back: Promise<unknown>) => {
      void whileAway('trip', () => back);
      await settle();
    };
    act(() => result.current[1](trip));
    const found = [];
    // These promises don't settle, so `whileAway` doesn't get to its clearing up and the store
    // keeps the draft, as when the app is closed behind the camera.
    for (const back of [new Promise(() => {}), new Promise(() => {})]) {
      await openCamera(back);
      found.push(await comeBack());
    }
    act(() => result.current[1](trip));
    // Here the camera does come back. `whileAway` removes what it stored, and a later start finds
    // nothing to restore.
    await openCamera(Promise.resolve());
    found.push(await comeBack());
    now.mockRestore();
    expect(found).toEqual([trip, null, null]);
  });
});
