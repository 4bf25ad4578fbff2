/*
 * Checks the count of unread chat messages, first on bare room data and then as the number shown
 * in the running app, and that signing out ends the chat. The sandbox plays the server: the second
 * test changes a room there in place and waits for the app to notice. Its timers are faked,
 * because the chat starts only some seconds after the app.
 */
import {act, cleanup} from '@testing-library/react-native';
import {asked, openApp, sandbox, screen, settle} from '../../test/app';
import {signOut} from '../core/member/session';
import {chatDatabase, chatIdentity, signIn} from '../core/messages/chat';
import {roomsOf} from '../core/messages/rooms';

const me = chatIdentity(1001);
const other = {email: chatIdentity(1002)};

test('unread is what others wrote last', () => {
  const cases: [lastMessage: object | null | undefined, unread?: number][] = [
    [{user: other, count: 2}, 2],
    [{user: other, count: '3'}, 3],
    [{user: other, count: 0}, 0],
    [{user: other}, 0],
    [{user: {email: me}, count: 4}, 0],
    [{user: {}, count: 4}, 0],
    [{count: 4}, 0],
    [null, undefined],
    [undefined, undefined],
  ];
  // Puts the message into a single room and gives that room's count, or undefined if `roomsOf`
  // yields no room for it.
  const countOf = (lastMessage: unknown, participants: unknown = [{email: me}, other]) =>
    roomsOf([{id: 'r', lastMessage, participants, participantsArray: [me, other.email]}], me)[0]?.count;
  expect(cases.map(([lastMessage]) => [lastMessage, countOf(lastMessage)])).toEqual(cases);
  // Nobody can open a room that has no partner.
  expect([[{email: me}, {email: me}], null].map(people => countOf({user: other, count: 2}, people))).toEqual([undefined, undefined]);
});

test('the fifth tab counts what is unread, until it is read or the member leaves', async () => {
  jest.useFakeTimers();
  await openApp('customer');
  expect(asked('/chat/')).toEqual([]);
  // The wait covers the 3000 ms that `useUnreadChats` holds the chat back; the next one leaves
  // time for the answers.
  await settle(3000);
  await settle(100);
  expect(screen.getByText('2')).toBeTruthy();
  sandbox.state.chat.documents.rooms['room-1'].lastMessage.count = 0;
  await settle(2000);
  await settle(100);
  expect(screen.queryByText('2')).toBeNull();

  act(signOut);
  await settle(2000);
  // Requests in the first two seconds after signing out are tolerated. The number reached by then
  // must not grow in the ten seconds that follow.
  const before = asked('/chat/').length;
  await settle(10_000);
  expect(asked('/chat/')).toHaveLength(before);
  jest.useRealTimers();
});

test('who leaves the app leaves the chat, at the latest when a guest starts the app', async () => {
  const chat = await chatDatabase();
  const heard = jest.fn();
  const stop = chat.watchUser(heard);
  await openApp('customer');
  await signIn(me, '01711111111');
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({email: me}));
  act(signOut);
  await settle();
  expect(heard).toHaveBeenLastCalledWith(null);

  // The app is taken down and the member signed in to the chat again, so a session is left over
  // when the guest starts.
  cleanup();
  await signIn(me, '01711111111');
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({email: me}));
  await openApp('guest');
  expect(heard).toHaveBeenLastCalledWith(null);
  stop();
});
