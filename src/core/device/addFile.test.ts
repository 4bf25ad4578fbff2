import {addFile} from './addFile';

jest.mock('expo-file-system', () => ({
  File: function (uri: string) {
    return {bytes: async () => new TextEncoder().encode(`what is in ${uri}`)};
  },
}));

// What the phone's `fetch` makes of a form; Node.js has another one.
const {installFormDataPatch} = jest.requireActual('expo/src/winter/FormData');
const {convertFormDataAsync} = jest.requireActual('expo/src/winter/fetch/convertFormData');
const PhoneFormData = installFormDataPatch(jest.requireActual('react-native/Libraries/Network/FormData').default);

test('the phone sends a photo under its name, with what is in the file', async () => {
  const form = new PhoneFormData();
  form.append('uploadType', 'nid');
  await addFile(form, 'file', {uri: 'file:///cache/1.jpeg', name: '17_front.jpg', type: 'image/jpeg'});
  const {body} = await convertFormDataAsync(form, 'border');
  expect(new TextDecoder().decode(body).split('\r\n')).toEqual([
    '--border', 'content-disposition: form-data; name="uploadType"', '', 'nid',
    '--border', 'content-disposition: form-data; name="file"; filename="17_front.jpg"', 'content-type: image/jpeg', '', 'what is in file:///cache/1.jpeg',
    '--border--', '',
  ]);
});
