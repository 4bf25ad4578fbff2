/*
 * Tests the chat on two levels. The earlier tests go through chat.ts to the chat in the sandbox,
 * whose recorded requests and stored documents they inspect. The last two import the hosted
 * service directly and answer its requests themselves, through a replaced fetch or XMLHttpRequest.
 * Those replacements and the chat settings stay in place afterwards, so tests that need the
 * sandbox belong before them.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {beMember, sandbox, settle} from '../../../test/app';
import {settings} from '../../settings';
import {signOut} from '../member/session';
import * as ask from '../ui/ask';
import {chatAccount, chatDatabase, chatIdentity, chatSignOut, findChatUser, signIn, signUp, type ChatDocument} from './chat';

const me = chatIdentity(1001);
/**
 * Serves as the password, too: the sandbox accepts it for the account of `me`.
 */
const number = '01711111111';
/**
 * Keeps dialogs from opening and records their titles.
 */
const told = jest.spyOn(ask, 'tell').mockResolvedValue(true);
/**
 * Cutting 11 characters off an action leaves "signIn" or "signUp", the form in which the cases
 * list them. Sign-outs don't match and so don't count.
 */
const attempts = () =>
  sandbox.seen.filter(({action}) => /sign(In|Up)/.test(action)).map(({action, body}) => [action.slice(11), body.password]);

const signedIn = async () => (await chatAccount())?.email ?? null;

describe('signing in to the chat', () => {
  beforeEach(() => {
    told.mockClear();
    sandbox.state.chat.accounts[1].user.email = 'taken@x.co';
  });

  // prettier-ignore
  const cases: [string, () => Promise<unknown>, [string, string][], string[], string | null][] = [
    ['the number', () => signIn(me, number), [['signIn', number]], [], me],
    ['a wrong number', () => signIn(me, '1'), [['signIn', '1']], ['Password provided is not corrected'], null],
    ['the former number', () => signIn(me, '1', number), [['signIn', '1'], ['signIn', number]], [], me],
    ['two wrong numbers', () => signIn(me, '1', '2'), [['signIn', '1'], ['signIn', '2']], ['Password provided is not corrected'], null],
    ['nobody known', () => signIn('x@x.co', '1', '2'), [['signIn', '1']], ['Email address not found'], null],
    ['a new account', () => signUp('x@x.co', '1'), [['signUp', '1']], [], 'x@x.co'],
    ['an account that there is', () => signUp(me, number), [['signUp', number], ['signIn', number]], [], me],
    ['no e-mail address', () => signUp('x', '1'), [['signUp', '1']], ['Email provided is invalid'], null],
  ];
  // Each case gives the call, the requests expected with their passwords, the titles told and who
  // is signed in at the end. With two wrong numbers, '1' is refused as a wrong password, '2' is
  // tried without a further one, and only then is the user told, once. An unknown address has
  // another kind of failure, so its second password is never sent.
  test.each(cases)('%s', async (_, enter, sent, texts, user) => {
    const failed = await enter().then(
      () => false,
      () => true,
    );
    // A case has to fail exactly when it leaves nobody signed in.
    expect([attempts(), failed]).toEqual([sent, !user]);
    expect(told.mock.calls.map(([{title}]) => title)).toEqual(texts);
    expect(await signedIn()).toBe(user);
  });

  // A missing answer isn't a wrong password, so the second one isn't tried, and `explain` passes
  // the failure on untouched.
  test('without an answer it fails, and leaves it to the screen to say so', async () => {
    sandbox.trouble('no answer', '/chat/');
    await expect(signIn(me, number, '2')).rejects.toMatchObject({kind: 'no answer'});
    expect(told).not.toHaveBeenCalled();
  });

  test('lasts until the sign-out, also when the app left meanwhile', async () => {
    await signIn(me, number);
    expect(await signedIn()).toBe(me);
    await chatSignOut();
    expect(await signedIn()).toBeNull();

    // The sign-in compares the member before and after its request, so there has to be one who can
    // leave.
    await beMember('customer');
    sandbox.trouble({late: 300}, '/chat/signIn', 1);
    const late = signIn(me, number);
    // Lets the request get under way before the member leaves.
    await settle(10);
    signOut();
    // This ends before the delayed answer arrives. The late sign-in then finds the member gone,
    // signs out of the chat by itself and throws.
    await chatSignOut();
    // The rejection is awaited from before the 300 ms pass, so it never goes unhandled.
    await Promise.all([expect(late).rejects.toThrow(), settle(300)]);
    expect(await signedIn()).toBeNull();
  });
});

test('documents come back as they were stored, in order and by pages', async () => {
  const chat = await chatDatabase();
  const texts = (rows: ChatDocument[]) => rows.map(({text}) => text);
  // Stored out of order, so that the order found can't be that of writing.
  for (const minute of [2, 1, 3])
    await chat.set('rooms/r/messages', `${minute}`, {text: `m${minute}`, createdAt: new Date(minute * 60_000)});
  const page = await chat.find('rooms/r/messages', {orderBy: ['createdAt', 'desc'], limit: 2});
  expect(texts(page)).toEqual(['m3', 'm2']);
  expect(page[1].createdAt).toEqual(new Date(120_000));
  // `after` leaves out the row it names: behind minute 2, going down, there's just minute 1.
  expect(texts(await chat.find('rooms/r/messages', {orderBy: ['createdAt', 'desc'], after: page[1].createdAt}))).toEqual(['m1']);

  await chat.set('rooms', 'r', {participantsArray: [me]});
  // Unlike `set`, this adds to the document: the participants stay.
  await chat.writeTogether([], () => [['rooms', 'r', {lastMessage: {text: 'm3', createdAt: new Date(180_000)}}]]);
  expect(await chat.get('rooms', 'r')).toEqual({id: 'r', participantsArray: [me], lastMessage: {text: 'm3', createdAt: new Date(180_000)}});
  expect(await chat.get('rooms', 'nowhere')).toBeNull();
  expect(await findChatUser('1002')).toMatchObject({displayName: 'Demo Associate'});
  expect(await findChatUser(7)).toBeNull();
});

test('what belongs together is written together, from what is there at that moment', async () => {
  const chat = await chatDatabase();
  // Names the log entry after the sum it read. Two runs that started from the same sum would share
  // an entry and leave the sum below 3.
  const add = () =>
    chat.writeTogether([['rooms', 'r']], ([room]) => [
      ['rooms', 'r', {sum: (room?.sum ?? 0) + 1}],
      ['log', String(room?.sum ?? 0), {}],
    ]);
  await Promise.all([add(), add(), add()]);
  const {rooms, log} = sandbox.state.chat.documents;
  expect([rooms.r, Object.keys(log)]).toEqual([{sum: 3}, ['0', '1', '2']]);
});

test('a watched query tells each change once, outlives failures and is quiet when stopped', async () => {
  jest.useFakeTimers();
  const chat = await chatDatabase();
  const before = Object.keys(sandbox.state.chat.documents.rooms).length;
  const heard: number[] = [];
  const stop = chat.watch('rooms', {}, rooms => heard.push(rooms.length));
  await settle(4000);
  sandbox.trouble('no answer', '/chat/', 2);
  await settle(4000);
  // Changed behind the connection's back, so that only watching can find it out.
  sandbox.state.chat.documents.rooms.other = {};
  await settle(4000);
  // Neither the quiet seconds nor the two unanswered requests may add a call.
  expect(heard).toEqual([before, before + 1]);
  stop();
  // A request already on its way may still end before the count is taken.
  await settle(2000);
  const asked = sandbox.seen.length;
  await settle(10_000);
  expect(sandbox.seen).toHaveLength(asked);
  jest.useRealTimers();
});

test('the hosted service: its refusals by kind, and a sign-in that the phone keeps', async () => {
  Object.assign(settings.chat, {apiKey: 'key', projectId: 'demo'});
  const {hosted} = await import('./chatHosted');
  const answer = (body: object, status = 200) => {
    // Makes a new response for each request, since a body can be read only once.
    globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(body), {status}));
  };
  // A refusal without a kind is the last case; for it `explain` shows the failure's own message.
  for (const [message, kind] of [
    ['INVALID_LOGIN_CREDENTIALS', 'wrong password'],
    ['INVALID_PASSWORD', 'wrong password'],
    ['EMAIL_NOT_FOUND', 'no such user'],
    ['INVALID_EMAIL', 'invalid email'],
    ['EMAIL_EXISTS', 'already registered'],
    ['TOO_MANY_ATTEMPTS_TRY_LATER', undefined],
  ] as const) {
    answer({error: {message}}, 400);
    // The message stands in the comparison to show which refusal went wrong.
    expect([message, await hosted.signIn(me, number).catch(({kind}) => kind)]).toEqual([message, kind]);
  }
  const token = ['{}', JSON.stringify({exp: 2e9, iat: 1e9})].map(part => btoa(part)).join('.');
  // One body serves both the sign-in and the look-up of the account that follows it.
  answer({localId: 'u1', email: me, idToken: `${token}.x`, refreshToken: 'r', expiresIn: '3600', users: [{localId: 'u1', email: me}]});
  await hosted.signIn(me, number);
  expect((await AsyncStorage.getAllKeys()).join()).toContain('firebase:authUser');
  await hosted.signOut();
  expect((await AsyncStorage.getAllKeys()).join()).not.toContain('firebase:authUser');
});

test('the hosted service writes what belongs together, anew if somebody was faster, and gives up where nothing answers', async () => {
  Object.assign(settings.chat, {apiKey: 'key', projectId: 'demo'});
  const place = 'projects/demo/databases/(default)/documents/rooms/r';
  const at = (second: number) => `2026-01-01T00:00:0${second}Z`;
  const room = (text: string, second: number) => ({
    found: {
      name: place,
      fields: {lastMessage: {mapValue: {fields: {text: {stringValue: text}, createdAt: {timestampValue: at(second)}}}}},
      createTime: at(1),
      updateTime: at(second),
    },
    readTime: at(second),
  });
  // Taken in turn: a read, a commit refused because the document changed, a second read and a
  // commit that succeeds.
  const answers: [number, unknown][] = [
    [200, [room('one', 1)]],
    [409, {error: {code: 409, status: 'ABORTED', message: 'Changed meanwhile'}}],
    [200, [room('two', 2)]],
    [200, {commitTime: at(3), writeResults: [{updateTime: at(3)}]}],
  ];
  const commits: any[] = [];
  // The library speaks through this, and not through `fetch`.
  class Connection {
    status = 0;
    readyState = 0;
    responseText = '';
    onreadystatechange?: () => void;
    open(_: string, address: string) {
      this.address = address;
    }
    address = '';
    setRequestHeader() {}
    abort() {}
    send(body: string) {
      if (this.address.includes(':commit')) commits.push(...JSON.parse(body).writes);
      const answer = answers.shift();
      // Once the answers are used up a request stays open for good, which the end of this test
      // relies on.
      if (!answer) return;
      setTimeout(() => {
        Object.assign(this, {readyState: 4, status: answer[0], responseText: JSON.stringify(answer[1])});
        this.onreadystatechange?.();
      });
    }
  }
  Object.assign(globalThis, {XMLHttpRequest: Connection});
  const {hosted} = await import('./chatHosted');
  const seen: unknown[] = [];
  const write = () =>
    hosted.writeTogether([['rooms', 'r']], ([known]) => {
      seen.push(known?.lastMessage);
      // The undefined field mustn't reach the server: the mask expected below names `lastMessage`
      // alone.
      return [['rooms', 'r', {lastMessage: {text: 'three'}, left: undefined}]];
    });
  await write();
  // The refused commit has `follow` asked again, with the newer document.
  expect(seen).toEqual([
    {text: 'one', createdAt: new Date(at(1))},
    {text: 'two', createdAt: new Date(at(2))},
  ]);
  // The whole field is named: what the last message had and this one hasn't goes.
  expect(commits.at(-1)).toMatchObject({
    update: {fields: {lastMessage: {mapValue: {fields: {text: {stringValue: 'three'}}}}}},
    updateMask: {fieldPaths: ['lastMessage']},
    currentDocument: {updateTime: expect.stringContaining('00:00:02')},
  });

  // The first write needed real timers for its answers. This one gets none, and the clock is moved
  // on until it gives up.
  jest.useFakeTimers();
  const lost = expect(write()).rejects.toMatchObject({kind: 'no answer'});
  await jest.advanceTimersByTimeAsync(30_000);
  await lost;
});
