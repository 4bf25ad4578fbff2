/*
 * Checks that `addFile` hands the phone's form a file's address and not its contents, using React
 * Native's own form with Expo's patch applied.
 */
import {addFile} from './addFile';

// The phone's form, which the app's runtime changes; Node.js has another one.
const {installFormDataPatch} = jest.requireActual('expo/src/winter/FormData');
/**
 * `requireActual` gets the real classes even where Jest has mocks for them.
 */
const PhoneFormData = installFormDataPatch(jest.requireActual('react-native/Libraries/Network/FormData').default);

test('the phone sends a photo under its name, from where it lies', async () => {
  const form = new PhoneFormData();
  form.append('uploadType', 'nid');
  await addFile(form, 'file', {uri: 'file:///cache/1.jpeg', name: '17_front.jpg', type: 'image/jpeg'});
  // A text becomes a `string` part; a photo keeps its `uri`, and its name goes into the header.
  expect(form.getParts()).toEqual([
    {fieldName: 'uploadType', string: 'nid', headers: {'content-disposition': 'form-data; name="uploadType"'}},
    {
      fieldName: 'file',
      uri: 'file:///cache/1.jpeg',
      name: '17_front.jpg',
      type: 'image/jpeg',
      headers: {'content-disposition': 'form-data; name="file"; filename="17_front.jpg"', 'content-type': 'image/jpeg'},
    },
  ]);
});
