import {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {act} from '@testing-library/react-native';
import {asked, here, openApp, press, sandbox, settle, shown, type} from '../../test/app';
import type {Photo} from '../core/device/photos';

jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(async () => ({assets: [{uri: 'file:///event.png', width: 800, height: 400, mimeType: 'image/png'}]})),
  getPendingResultAsync: jest.fn(async () => null),
}));
jest.mock('../core/device/addFile', () => ({
  addFile: async (form: FormData, field: string, photo: Photo) => form.append(field, new Blob(['picture'], {type: photo.type}), photo.name),
}));

const events = () => sandbox.state.clubEvents;
const choose = async (label: string, day: string) => {
  await press(label);
  const [{onChange}] = jest.mocked(DateTimePickerAndroid.open).mock.lastCall!;
  act(() => onChange!({type: 'set'} as never, new Date(`${day}T12:00`)));
  await settle();
};
const [IMAGE, START, END, SUBMIT] = ['Add Event Image', 'Event Start Date', 'Event End Date', 'Submit'];
/** What was sent last, part by part. */
const sent = () => Object.keys(asked('-event').at(-1)!.body);

describe('an event', () => {
  test('is added with its picture, and not twice when the answer is lost', async () => {
    await openApp('staff', 'AddEvent');
    await press(SUBMIT);
    expect(['Event Image is required*', 'Title is required*', 'Description  is required*', 'Event start date  is required*', 'Event end date  is required*'].map(shown)).toEqual(Array(5).fill(true));
    await type({'Title': 'Dinner', 'Description': ' With talks '});
    await press(IMAGE);
    await choose(START, '2027-03-09');
    await choose(END, '2027-03-08');
    await press(SUBMIT);
    expect([shown('ইভেন্ট শুরুর আগে শেষ হতে পারে না'), asked('add-event')]).toEqual([true, []]);
    await choose(END, '2027-03-09');
    sandbox.trouble('lost answer', 'add-event', 1);
    sandbox.trouble('no answer', 'all-event', 1);
    await press(SUBMIT);
    expect([here(), asked('add-event').length]).toEqual(['AddEvent', 1]);
    await press(SUBMIT);
    expect([here(), asked('add-event').length]).toEqual(['AdminAllEvent', 1]);
    const event = events().at(-1)!;
    expect(event).toMatchObject({title: 'Dinner', description: ' With talks ', start_time: '2027-03-09T06:00:00.000Z', image: expect.stringMatching(/^event\d+\.jpg$/)});
    expect(sandbox.state.files[`club/${event.image}`].type).toBe('image/png');
  });

  test('keeps its picture and its days when it’s changed, or gets another picture', async () => {
    const data = {...events()[1]};
    await openApp('staff', 'AddEvent', {data, from: 'update'});
    await type({'Title': 'Moved'});
    await press(SUBMIT);
    expect(events()[1]).toEqual({...data, title: 'Moved'});
    expect(sent()).toEqual(['oldImage', 'no_change_image', 'title', 'start_time', 'end_time', 'description', 'eid']);
    await openApp('staff', 'AddEvent', {data, from: 'update'});
    await press(IMAGE, SUBMIT);
    expect(events()[1]).toEqual({...data, image: expect.stringMatching(/^event\d+\.jpg$/)});
    expect(events()[1].image).not.toBe(data.image);
  });
});
