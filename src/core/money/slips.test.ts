/*
 * Checks which verdict `sendSlip` reads from an uploaded slip's answer, with the upload itself
 * mocked.
 */
import {upload, type Photo} from '../device/photos';
import {sendSlip} from './slips';

jest.mock('../device/photos', () => ({upload: jest.fn()}));

const photo: Photo = {uri: 'file:///slip.jpg', name: '1.jpg', type: 'image/jpeg'};

test.each([
  [{code: 200}, true],
  [{success: '1'}, true],
  [{id: 7, code: null, success: null}, true],
  [{code: 400, success: 1}, false],
  [{success: 0}, false],
  [null, undefined],
])('%j', async (data, done) => {
  jest.mocked(upload).mockResolvedValue({data} as never);
  // The catch turns a throw into undefined, which keeps "no verdict" apart from a refusal's false.
  expect((await sendSlip(photo, 'voucher', {}).catch(() => undefined))?.done).toBe(done);
});
