/*
 * Checks how staff decide on rewards, with special care for answers that leave doubt. Presses go
 * to the sandbox's server, `told` reads what it really did, and `fields` what the list still
 * shows. `answerNext` lets the server act but replaces its reply, so the two can be made to
 * disagree.
 */
import {fireEvent} from '@testing-library/react-native';
import {asked, openApp, press, sandbox, screen, settle, shown, type} from '../../test/app';

const gift = (id: number, uid: number) =>
  ({id, leader: 1002, uid, level: 1, amount: 700, filename: 'gift.jpg', status: 'success', point: 0}) as const;
/**
 * Reads the server's own record, whatever the app was told.
 */
const told = (id: number) => sandbox.state.rewards.find(reward => reward.id === id)!;
/** Has the server decide as it's asked next, and say this of it. */
function answerNext(text: string) {
  // The real request goes through first and only its answer is replaced. Other requests pass
  // untouched, and after one decision the former `fetch` is back.
  const {fetch} = globalThis;
  globalThis.fetch = async (input, init) => {
    const answer = await fetch(input, init);
    if (!String(input).includes('acceptRequest')) return answer;
    globalThis.fetch = fetch;
    return new Response(text);
  };
}
/** Rewards stand newest first. */
const fields = () => screen.getAllByLabelText('পয়েন্ট দিন').map(({props}) => props.value);

test('of two rewards one gets points and the other none, each for the leader in view, and both leave the list', async () => {
  sandbox.state.rewards = [{...gift(11, 2001)}, {...gift(12, 2002)}];
  await openApp('staff', 'RewardPoints');
  fireEvent.press(screen.getAllByText('সাবমিট')[0]);
  await settle();
  // Without points nothing is sent; the field says how to write them.
  expect([asked('acceptRequest').length, shown('কমা ছাড়া শুধু সংখ্যায় লিখুন, যেমন 500 বা 500.50')]).toEqual([0, true]);
  fireEvent.changeText(screen.getAllByLabelText('পয়েন্ট দিন')[0], '৫০');
  await settle();
  // Bangla digits become plain ones, and only the first row, reward 12, is filled in.
  expect(fields()).toEqual(['50', '']);
  fireEvent.press(screen.getAllByText('সাবমিট')[0]);
  await settle();
  // The question names the leader and the points, and nothing is decided until it's confirmed.
  expect([shown(/^Demo Associate 50 /), told(12).status]).toEqual([true, 'success']);
  await press('সাবমিট');
  expect([told(12), told(11).status, fields()]).toEqual([expect.objectContaining({status: 'authorized', point: 50}), 'success', ['']]);
  // No more are left.
  answerNext('{"success":1,"rewardlist":null}');
  await press('বাতিল', 'বাতিল');
  expect([told(11).status, shown(/হয়েও থাকতে পারে/), screen.queryByLabelText('পয়েন্ট দিন')]).toEqual(['canceled', false, null]);
});

test('a list is the server’s yes, whatever comes with it, so that no points go out twice', async () => {
  sandbox.state.rewards = [{...gift(11, 2001)}];
  await openApp('staff', 'RewardPoints');
  // `success` is 0, yet the list counts as the yes. Taken for a refusal, it would invite a second
  // press for points already given.
  answerNext('{"success":0,"message":"No more rewards","rewardlist":[]}');
  await type({'পয়েন্ট দিন': '50'});
  await press('সাবমিট', 'সাবমিট');
  expect([told(11).point, shown('No more rewards'), screen.queryByLabelText('পয়েন্ট দিন')]).toEqual([50, false, null]);
});

test('what another of the staff has decided is told and goes, and an answer without a list or a word is neither a yes nor a no', async () => {
  sandbox.state.rewards = [{...gift(11, 2001)}, {...gift(12, 2002)}];
  await openApp('staff', 'RewardPoints');
  // Decided on the server while the open list still shows it. Reward 11 is the older one, hence
  // the second row.
  told(11).status = 'canceled';
  fireEvent.changeText(screen.getAllByLabelText('পয়েন্ট দিন')[1], '50');
  fireEvent.press(screen.getAllByText('সাবমিট')[1]);
  await settle();
  await press('সাবমিট');
  expect([shown(/এখন আর করা যাবে না/), told(11).point]).toEqual([true, 0]);
  // Once the question is closed, only reward 12 is left.
  await press('না');
  expect(fields()).toEqual(['']);

  // Without a word of why not it may have been done. The list tells.
  answerNext('{"success":0}');
  await type({'পয়েন্ট দিন': '50'});
  await press('সাবমিট', 'সাবমিট');
  // The server did give the 50 points, so the app says that it may have happened, and the list no
  // longer offers the reward.
  expect([shown(/হয়েও থাকতে পারে/), told(12).point, screen.queryByLabelText('পয়েন্ট দিন')]).toEqual([true, 50, null]);
});
