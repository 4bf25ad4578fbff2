/*
 * Runs the push code against the test sandbox and checks what its servers have received by then.
 * The first test opens the whole app and lets it register the phone, while the others call the
 * senders directly. Pushes pile up in one sandbox list within a test, so later checks slice off
 * those already looked at. The batch test depends on its order: each run starts from what the
 * earlier ones left noted as reached for the same title and description.
 */
import {asked, openApp, sandbox, settle} from '../../../test/app';
import {toast} from '../ui/toast';
import {notifyMember} from './notifyMember';
import {pushInBatches, sendPush} from './sendPush';

// Appends a small blob under the given name and type, so the picture's uri is never read.
jest.mock('../device/addFile', () => ({
  addFile: async (form: FormData, field: string, {name, type}: {name: string; type: string}) =>
    form.append(field, new Blob(['picture'], {type}), name),
}));

const receivers = () => sandbox.state.pushes.map(({to}) => to);

test('a member’s phone is registered as theirs', async () => {
  // Registration gives up at once where `isPhone` is false, so it has to be true before the app
  // opens.
  const phone = jest.replaceProperty(jest.requireMock('../device/notifications'), 'isPhone', true);
  await openApp('customer');
  // The menu, which does it, leaves the first screen its time.
  await settle(600);
  expect([asked('expopushtoken/save').map(({body}) => body), asked('unregisterdexpotoken')]).toEqual([
    [{userId: 1001, expoToken: 'relay-token'}],
    [],
  ]);
  phone.restore();
});

test('a long text is cut before it becomes more than a push service takes', async () => {
  // 'ক্ষ' is three code points, so 900 of them make 2,700 letters. The sender keeps 249 and adds
  // '…'; the null token gets no push.
  sendPush(['relay-1001', null], ` ${'ক্ষ'.repeat(900)}`, 'ছোট ', {url: 'Home'});
  await settle();
  expect(sandbox.state.pushes).toEqual([expect.objectContaining({to: 'relay-1001', title: expect.stringMatching(/^ক্ষ.+…$/), body: 'ছোট'})]);
});

test('a message of the staff goes to a hundred phones at a time, past a refused batch, and says how many it reached', async () => {
  const told = jest.spyOn(toast, 'warn').mockImplementation(() => {});
  const phones = Array.from({length: 250}, (_, place) => `phone-${place}`);
  const message = {id: 9, title: ' ঈদ মোবারক ', description: 'সবাইকে শুভেচ্ছা'};
  const steps: number[][] = [];
  sandbox.trouble('error status', 'push/send', 1);
  // Not awaited on purpose: the next call has to come while this run is under way, and is turned
  // away with a warning.
  const run = pushInBatches(phones, message, (...step) => steps.push(step));
  await pushInBatches(['phone-1'], message, () => {});
  expect(told).toHaveBeenLastCalledWith(expect.stringContaining('এখনো পাঠানো হচ্ছে'));
  await run;
  // The refused first batch is missing here, and the two after it still went out.
  expect(receivers()).toEqual([phones.slice(100, 200), phones.slice(200)]);
  expect(sandbox.state.pushes[0]).toMatchObject({
    title: 'ঈদ মোবারক',
    data: {url: 'Notification', notification: message, tag: 'Notification'},
  });
  // Progress counts phones that have had their turn, so it moves to 100 even though that batch was
  // refused.
  expect(steps).toEqual([
    [0, 250],
    [100, 250],
    [200, 250],
    [250, 250],
  ]);
  // 250 phones were due and 150 reached, which makes it a warning.
  expect(told).toHaveBeenLastCalledWith(expect.stringMatching(/^250.*150/));

  // The next try goes to the others alone, whoever is chosen beside them, and only the one after it to all again.
  const done = jest.spyOn(toast, 'done').mockImplementation(() => {});
  // 150 phones are noted as reached, so the 100 missed and the new one remain: 101, sent as
  // batches of 100 and 1. As none is missed now, the note for this message is dropped.
  await pushInBatches([...phones.slice(0, 100), 'another'], message, () => {});
  expect([receivers().slice(2), done.mock.calls]).toEqual([[phones.slice(0, 100), ['another']], [[expect.stringMatching(/^101.*101/)]]]);
  await pushInBatches(phones, message, () => {});
  // The four pushes before this are two from each earlier run; without a note, all 250 phones get
  // the message again.
  expect(receivers().slice(4).flat()).toEqual(phones);
});

test('a notice to members takes its photo along', async () => {
  const notice = {
    type: 0,
    notificationFor: 'post',
    notificationType: 'outletNotification',
    title: 'নতুন মাল',
    description: '',
    uploadFile: null,
    date: 'today',
    user: {id: 1003},
  } as const;
  expect(await notifyMember(notice, {uri: 'file:///a.png', name: '7.jpg', type: 'image/png'})).toBe(200);
  await settle();
  expect(sandbox.state.memberNotices.at(-1)).toMatchObject({uid: '1003', title: 'নতুন মাল', uploadFile: '7.jpg'});
  expect(sandbox.state.files['notification/7.jpg'].type).toBe('image/png');
  expect(receivers()).toEqual(expect.arrayContaining(['relay-1001', 'relay-1002']));
  // It's saved also where the server names no phones.
  globalThis.fetch = async () => new Response(JSON.stringify({notification: notice, pushExpoTokens: null}));
  expect(await notifyMember(notice)).toBe(200);
});
