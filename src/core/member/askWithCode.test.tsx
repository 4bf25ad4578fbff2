/*
 * Plays one withdrawal through the dialog three times: the code can't be sent, a wrong code is
 * typed and the dialog cancelled, then the right one is accepted. The runs build on each other,
 * since the time of sending outlives a closed dialog.
 */
import {act, screen} from '@testing-library/react-native';
import {openApp, press, settle, shown, type} from '../../../test/app';
import {Refusal} from '../servers/servers';
import {askWithCode} from './askWithCode';

test('a code is asked for once it has been sent, can be typed anew, and isn’t sent again by itself', async () => {
  await openApp();
  const sendCode = jest.fn().mockRejectedValueOnce(new Refusal('নাম্বারটি সঠিক নয়')).mockResolvedValue({});
  const send = jest.fn(async (code: string) => {
    if (code !== 'ab12') throw new Refusal('Wrong code');
  });
  const start = async () => {
    let ending: Promise<unknown> = Promise.resolve();
    await act(
      async () =>
        void (ending = askWithCode({about: 'withdrawal 7', text: 'Sent', label: 'Code', yes: 'Go on', sendCode, send}).catch(
          ({message}) => message,
        )),
    );
    await settle();
    // Wrapped in an object, since an async function would otherwise wait for the dialog's end
    // before returning.
    return {ending};
  };
  const refused = await start();
  expect([await refused.ending, shown('Sent')]).toEqual(['নাম্বারটি সঠিক নয়', false]);

  await start();
  await press('Go on');
  expect(send).not.toHaveBeenCalled();
  await type({Code: 'ab21'});
  await press('Go on');
  expect(shown('Wrong code')).toBe(true);
  await press('বাতিল করুন');

  const {ending} = await start();
  await type({Code: 'ab12'});
  await press('Go on');
  // Two sendings: the refused one and the second run's, whose code still counts in the third.
  expect([await ending, screen.queryByText('Sent'), sendCode.mock.calls.length]).toEqual(['done', null, 2]);
});
