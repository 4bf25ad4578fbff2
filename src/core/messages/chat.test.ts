import AsyncStorage from '@react-native-async-storage/async-storage';
import {beMember, sandbox, settle} from '../../../test/app';
import {settings} from '../../settings';
import {signOut} from '../member/session';
import * as ask from '../ui/ask';
import {chatDatabase, chatIdentity, chatSignOut, findChatUser, signIn, signUp, type ChatDocument} from './chat';

const me = chatIdentity(1001);
const number = '01711111111';
const told = jest.spyOn(ask, 'tell').mockResolvedValue(true);
const attempts = () => sandbox.seen.filter(({action}) => /sign(In|Up)/.test(action)).map(({action, body}) => [action.slice(11), body.password]);

/** Who is signed in to the chat, as a database that has just been connected tells. */
const signedIn = async () => {
  const chat = await chatDatabase();
  return new Promise(resolve => {
    const stop = chat.watchUser(user => {
      resolve(user?.email ?? null);
      setTimeout(stop);
    });
  });
};

describe('signing in to the chat', () => {
  beforeEach(() => {
    told.mockClear();
    sandbox.state.chat.accounts[1].user.email = 'taken@x.co';
  });

  const cases: [string, () => Promise<void>, [string, string][], string[], string | null][] = [
    ['the number', () => signIn(me, number), [['signIn', number]], [], me],
    ['a wrong number', () => signIn(me, '1'), [['signIn', '1']], ['Password provided is not corrected'], null],
    ['the former number', () => signIn(me, '1', number), [['signIn', '1'], ['signIn', number]], [], me],
    ['two wrong numbers', () => signIn(me, '1', '2'), [['signIn', '1'], ['signIn', '2']], ['Password provided is not corrected'], null],
    ['nobody known', () => signIn('x@x.co', '1', '2'), [['signIn', '1']], ['Email address not found'], null],
    ['a new account', () => signUp('x@x.co', '1'), [['signUp', '1']], [], 'x@x.co'],
    ['an account that there is', () => signUp(me, number), [['signUp', number], ['signIn', number]], [], me],
    ['no e-mail address', () => signUp('x', '1'), [['signUp', '1']], ['Email provided is invalid'], null],
  ];
  test.each(cases)('%s', async (_, enter, sent, texts, user) => {
    await enter();
    await settle(20);
    expect(attempts()).toEqual(sent);
    expect(told.mock.calls.map(([{title}]) => title)).toEqual(texts);
    expect(await signedIn()).toBe(user);
  });

  test('without an answer it says so once', async () => {
    sandbox.trouble('no answer', '/chat/');
    await signIn(me, number, '2');
    expect(told.mock.calls).toEqual([[{title: 'Network Error'}]]);
  });

  test('lasts until the sign-out, also when the app left meanwhile', async () => {
    await signIn(me, number);
    expect(await signedIn()).toBe(me);
    await chatSignOut();
    expect(await signedIn()).toBeNull();

    await beMember('customer');
    sandbox.trouble({late: 30}, '/chat/signIn', 1);
    const late = signIn(me, number);
    await settle(10);
    signOut();
    await chatSignOut();
    await late;
    expect(await signedIn()).toBeNull();
  });
});

test('documents come back as they were stored, in order and by pages', async () => {
  const chat = await chatDatabase();
  const texts = (rows: ChatDocument[]) => rows.map(({text}) => text);
  for (const minute of [2, 1, 3]) await chat.add('rooms/r/messages', {text: `m${minute}`, createdAt: new Date(minute * 60_000)});
  const page = await chat.find('rooms/r/messages', {orderBy: ['createdAt', 'desc'], limit: 2});
  expect(texts(page)).toEqual(['m3', 'm2']);
  expect(page[1].createdAt).toEqual(new Date(120_000));
  expect(texts(await chat.find('rooms/r/messages', {orderBy: ['createdAt', 'desc'], after: page[1].createdAt}))).toEqual(['m1']);

  await chat.set('rooms', 'r', {participantsArray: [me]});
  await chat.update('rooms', 'r', {lastMessage: {text: 'm3', createdAt: new Date(180_000)}});
  expect(await chat.get('rooms', 'r')).toEqual({id: 'r', participantsArray: [me], lastMessage: {text: 'm3', createdAt: new Date(180_000)}});
  expect(await chat.get('rooms', 'nowhere')).toBeNull();
  await expect(chat.update('rooms', 'nowhere', {})).rejects.toThrow();
  expect(await findChatUser('1002')).toMatchObject({displayName: 'Demo Associate'});
  expect(await findChatUser(7)).toBeNull();
});

test('a watched query tells each change once, outlives failures and is quiet when stopped', async () => {
  jest.useFakeTimers();
  const chat = await chatDatabase();
  const heard: number[] = [];
  const stop = chat.watch('rooms', {}, rooms => heard.push(rooms.length));
  await settle(4000);
  sandbox.trouble('no answer', '/chat/', 2);
  await settle(4000);
  sandbox.state.chat.documents.rooms.other = {};
  await settle(4000);
  expect(heard).toEqual([1, 2]);
  stop();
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
    globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(body), {status}));
  };
  for (const [message, kind] of [
    ['INVALID_LOGIN_CREDENTIALS', 'wrong password'],
    ['INVALID_PASSWORD', 'wrong password'],
    ['EMAIL_NOT_FOUND', 'no such user'],
    ['INVALID_EMAIL', 'invalid email'],
    ['EMAIL_EXISTS', 'already registered'],
    ['TOO_MANY_ATTEMPTS_TRY_LATER', undefined],
  ] as const) {
    answer({error: {message}}, 400);
    expect([message, await hosted.signIn(me, number).catch(({kind}) => kind)]).toEqual([message, kind]);
  }
  const token = ['{}', JSON.stringify({exp: 2e9, iat: 1e9})].map(part => btoa(part)).join('.');
  answer({localId: 'u1', email: me, idToken: `${token}.x`, refreshToken: 'r', expiresIn: '3600', users: [{localId: 'u1', email: me}]});
  await hosted.signIn(me, number);
  expect((await AsyncStorage.getAllKeys()).join()).toContain('firebase:authUser');
  await hosted.signOut();
  expect((await AsyncStorage.getAllKeys()).join()).not.toContain('firebase:authUser');
});
