import {NavigationContainer} from '@react-navigation/native';
import {createNativeStackNavigator} from '@react-navigation/native-stack';
import {QueryClientProvider} from '@tanstack/react-query';
import {act, render, renderHook} from '@testing-library/react-native';
import {launchImageLibraryAsync, type ImagePickerResult} from 'expo-image-picker';
import {beMember, press, screen, settle, shown, type} from '../../../test/app';
import type {Photo} from '../device/photos';
import {moneyScreen} from '../money/MoneyForm';
import {transfer} from '../money/transfer';
import {queryClient} from '../servers/queries';
import {DialogHost} from './present';
import {restoreDrafts, storeDrafts, useDraft} from './useDraft';

jest.mock('expo-image-picker', () => ({launchImageLibraryAsync: jest.fn(), getPendingResultAsync: jest.fn(async () => null)}));

const picked = {assets: [{uri: 'file:///card.png', mimeType: 'image/png'}]} as ImagePickerResult;

test('a form says below each field what it lacks, waits for a photo, and goes out once it has all', async () => {
  const sent = jest.fn<void, [Record<string, unknown>]>();
  const Screen = moneyScreen(
    transfer({
      title: 'Apply',
      slip: true,
      fields: [
        {name: 'title', label: 'Title', required: 'Title is missing'},
        {
          name: 'phone',
          label: 'Phone',
          kind: 'phone',
          required: 'Phone is missing',
          rule: (number: string) => number.length === 11,
          hint: 'Phone is too short',
        },
        {name: 'mail', label: 'Mail', rule: (text: string) => !text || text.includes('@'), hint: 'Mail is wrong'},
        {name: 'area', label: 'Area', kind: 'buttons', options: [{value: 'city', label: 'City'}], required: 'Area is missing'},
        {name: 'card', label: 'Card', kind: 'photo', from: 'gallery', prefix: 'card', required: 'Card is missing'},
        {name: 'old', label: 'Old', kind: 'photo', stored: 'http://localhost/old.jpg', required: 'Old is missing'},
      ],
      checks: () => [],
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
  const wrong = () => screen.queryAllByText(/ is (missing|wrong|too short)$/).map(({props}) => props.children);
  await type({Title: ' '});
  expect(wrong()).toEqual([]);
  await press('সাবমিট করুন');
  expect(wrong()).toEqual(['Title is missing', 'Phone is missing', 'Area is missing', 'Card is missing']);
  await type({Title: 'Shop', Phone: '0171', Mail: 'me'});
  await press('City', 'সাবমিট করুন');
  expect(wrong()).toEqual(['Phone is too short', 'Mail is wrong', 'Card is missing']);

  await type({Phone: '01711111111', Mail: ''});
  let pick!: (result: ImagePickerResult) => void;
  jest.mocked(launchImageLibraryAsync).mockReturnValueOnce(new Promise(resolve => (pick = resolve)));
  await press('Card');
  // It covers the form, so that nobody sends it without the photo.
  expect(screen.queryAllByLabelText('ছবিটি তৈরি হচ্ছে')).toHaveLength(1);
  pick(picked);
  await settle();
  expect([screen.queryAllByLabelText('ছবিটি তৈরি হচ্ছে').length, wrong()]).toEqual([0, []]);
  await press('সাবমিট করুন');
  expect(sent).toHaveBeenCalledWith(
    expect.objectContaining({title: 'Shop', area: 'city', card: expect.objectContaining({name: expect.stringMatching(/^card\d+\.jpg$/)})}),
  );
  expect(shown('Title is missing')).toBe(false);
});

test('photos that two members take at the same moment have names of their own, with what the servers read from them', () => {
  jest.spyOn(Date, 'now').mockReturnValue(1_700_000_000_000);
  const {photoName} = jest.requireActual<typeof import('../device/photos')>('../device/photos');
  const names: Photo['name'][] = Array.from({length: 5}, () => photoName('pimage1', '_front'));
  jest.restoreAllMocks();
  expect([new Set(names).size, names.every(name => /^pimage1\d+_front\.jpg$/.test(name))]).toEqual([5, true]);
});

test('what the phone has stored of unsent forms comes back with its days, and without what was on its way', async () => {
  const {result} = renderHook(() => [useDraft<unknown>('trip', null), useDraft<unknown>('payment', null)]);
  const held = () => result.current.map(([draft]) => draft);
  const keep = (...drafts: unknown[]) => act(() => drafts.forEach((draft, place) => result.current[place][1](draft)));
  const trip = {day: new Date('2027-01-02T06:00:00Z'), to: 'Dhaka'};
  keep(trip, '500');
  storeDrafts(about => about === 'payment');
  keep('another', 'another');
  await act(restoreDrafts);
  expect(held()).toEqual([trip, null]);
});
