/*
 * Tries the server calls against faults, delays and sign-outs. Most tests sign a member in, set a
 * fault with `sandbox.trouble` or put their own `fetch` in place, make the call, and then look at
 * the answer, at the requests in `sandbox.seen` and at what the device has stored. The thread
 * through many of them is the rolling token: a request carries the stored one as `rt`, and its
 * answer brings the one for the next request. Hence the order of calls, and who is signed in when
 * an answer arrives, decide the outcome.
 */
import {beMember, sandbox, settle} from '../../test/app';
import {settings} from '../settings';
import {getLocalStorageData, setLocalStorageData} from './device/store';
import {currentUser, isAssociate, keepUser, signOut} from './member/session';
import {refreshUser, reloadUser} from './member/user';
import {balanceLoad} from './money/points';
import {main, otherwise, Refusal, restOf, second} from './servers/servers';

/**
 * The tokens in the order in which the requests arrived; requests without one are left out.
 */
const tokensSent = () => sandbox.seen.map(({body}) => body.rt).filter(Boolean);

test('calls with the rolling token wait for one another, each with the newest', async () => {
  await beMember('customer');
  // All three start at once. Sent side by side they would carry the same rt-1001-0; in turn they
  // carry 0, 1 and 2, and the last answer leaves 3 in the store.
  const answers = await Promise.all([balanceLoad(1001), reloadUser(1001), balanceLoad(1001)]);
  expect(answers).not.toContain(null);
  expect(tokensSent()).toEqual(['rt-1001-0', 'rt-1001-1', 'rt-1001-2']);
  expect(await getLocalStorageData('token')).toBe('rt-1001-3');
});

test('a lost answer, a refusal or an answer without a token leaves the stored one, and the next call goes through', async () => {
  await beMember('customer');
  for (const fault of ['no answer', 'lost answer', 'error status', 'no JSON', 'empty record'] as const) {
    const before = await getLocalStorageData('token');
    // The fault is for one call alone: the first balanceLoad meets it and gives null, the second
    // gets the balance with the token that was kept.
    sandbox.trouble(fault, 'myBalance', 1);
    expect(await balanceLoad(1001)).toBeNull();
    expect(await getLocalStorageData('token')).toBe(before);
    expect(await balanceLoad(1001)).toMatchObject({balance: 5000});
  }
});

test('a code that is none, or that belongs to a reading, drops no new token', async () => {
  await beMember('customer');
  // The token handed out is named after its own path and code, so the stored one tells which
  // answer was last accepted.
  const next = async (path: string, code: unknown) => {
    globalThis.fetch = async () => Response.json({code, rft: `${path} ${code}`});
    await second.post(path, {}, {rt: true});
    return getLocalStorageData('token');
  };
  // The calls run one after another, and the third result rests on that: code 0 on a transfer
  // stores nothing, so the token of the call before is still there.
  expect([await next('/api/myBalance', 0), await next('/api/fundTransfer/earn', null), await next('/api/fundTransfer/earn', 0)]).toEqual([
    '/api/myBalance 0',
    '/api/fundTransfer/earn null',
    '/api/fundTransfer/earn null',
  ]);
});

test('an answer that comes after the sign-out leaves no token behind', async () => {
  await beMember('customer');
  sandbox.trouble({late: 30}, 'myBalance', 1);
  const late = balanceLoad(1001);
  // 10 ms are enough for the request to leave, but not for its answer, which takes 30: the
  // sign-out falls in between.
  await settle(10);
  signOut();
  await settle(30);
  await late;
  expect(await getLocalStorageData('token')).toBeNull();
});

test('a sign-out ends the calls that wait for their turn, whoever signs in next', async () => {
  await beMember('customer');
  sandbox.trouble({late: 500}, 'myBalance', 1);
  const late = balanceLoad(1001);
  // Posted directly, since balanceLoad turns a failure into null and would hide the reason for the
  // rejection.
  const waiting = second.post('/api/myBalance', {uid: 1001}, {sk: true, rt: true});
  await settle(10);
  signOut();
  await beMember('associate');
  // Nor does the next member wait for what the one before was answered.
  expect(await balanceLoad(1002)).not.toBeNull();
  expect(tokensSent()).toEqual(['rt-1001-0', 'rt-1002-0']);
  // The 500 ms let the first member's answer arrive, after the next member's call is long over.
  // The two checks below then show that it set off no further request and didn't replace the new
  // member's token.
  await Promise.all([expect(waiting).rejects.toThrow('Signed out'), settle(500)]);
  await late;
  expect(tokensSent()).toHaveLength(2);
  expect(await getLocalStorageData('token')).toBe('rt-1002-1');
});

test('a spent token and a wrong key are refused', async () => {
  await beMember('customer');
  // Two answers carry the stored token on to rt-1001-2, so the one put back below is two behind.
  await balanceLoad(1001);
  await balanceLoad(1001);
  await setLocalStorageData('token', 'rt-1001-0');
  await expect(second.post('/api/myBalance', {uid: 1001}, {sk: true, rt: true})).rejects.toThrow('Request failed with status code 406');
  // The key stands in the body and the `sk` option is left out. The token is still the spent one
  // from above.
  await expect(second.post('/api/myBalance', {uid: 1001, sk: 'guess'}, {rt: true})).rejects.toThrow('406');
});

test('the log names the action and never a secret', async () => {
  const log = jest.spyOn(console, 'warn').mockImplementation(() => {});
  await beMember('customer');
  sandbox.trouble('no answer');
  await balanceLoad(1001);
  await otherwise(null, main('other/otpvalidate', {otp: '654321', tokenid: 'device'}));
  await otherwise(null, main('bubble?getBubbleBusinessMain=1', {uid: 1001}));
  const text = log.mock.calls.flat().join('\n');
  // The exact text leaves no room for the code, the device's token or the user's id. Of an action
  // with a query only the name stays: `=1` is cut off.
  expect(text).toBe('/api/myBalance: no answer\nother/otpvalidate: no answer\nbubble?getBubbleBusinessMain: no answer');
  expect(text).not.toContain(settings.securityKey);
  log.mockRestore();
});

test('a request on a dead connection ends, also one whose answer has begun', async () => {
  jest.useFakeTimers();
  // Settles only when the signal is aborted. A request made without a signal would hang for good,
  // and `ended` would never be called for it.
  const dead = (signal?: AbortSignal | null) =>
    new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
  // The first never answers. The second gives its response at once and then hangs while the body
  // is read, so the time limit has to cover the reading, too.
  const answers: (typeof fetch)[] = [
    (_, init) => dead(init?.signal),
    async (_, init) => Object.assign(new Response(), {text: () => dead(init?.signal)}),
  ];
  const ended = jest.fn();
  for (const answer of answers) {
    globalThis.fetch = answer;
    void otherwise('no answer', main('other/otpvalidate')).then(ended);
  }
  await jest.advanceTimersByTimeAsync(60_000);
  expect(ended.mock.calls).toEqual([['no answer'], ['no answer']]);
});

describe('refreshing the user signs out', () => {
  // Each row holds a name, what goes wrong and whether the user is signed out. Only an answer
  // about the user does that; where none can be read, the user stays. The changes are functions
  // because they must run after beMember.
  const cases: [string, () => void, boolean][] = [
    ['when suspended', () => (sandbox.state.members[0].user.status = 2), true],
    ['when there is no such user any more', () => void sandbox.state.members.shift(), true],
    ['when its answer names nobody', () => void (globalThis.fetch = async () => Response.json({user: null})), true],
    ['not when the phone is offline', () => sandbox.trouble('no answer'), false],
    ['not when the server has a bad day', () => sandbox.trouble('error status'), false],
    ['not when a hotspot answers in its place', () => sandbox.trouble('no JSON'), false],
    ['not when the answer is empty', () => sandbox.trouble('empty record'), false],
    ['not when all is well', () => (sandbox.state.members[0].user.userName = 'Newer name'), false],
  ];
  test.each(cases)('%s', async (_, happen, out) => {
    await beMember('customer');
    happen();
    await refreshUser();
    expect(currentUser() === null).toBe(out);
  });
  test('not whoever has signed in since, who keeps their own record', async () => {
    await beMember('customer');
    const former = currentUser()!;
    sandbox.state.members[0].user.status = 2;
    sandbox.trouble({late: 30}, 'api/iam', 1);
    // The answer will say that the first member is suspended, but by then the second is signed in.
    // Taken for whoever is there, it would sign out the wrong person.
    const late = refreshUser();
    await settle(10);
    signOut();
    await beMember('associate');
    await settle(30);
    await late;
    // Keeping a record late must not bring its owner back, neither in memory nor in the store.
    await keepUser(former);
    expect([currentUser()?.id, await getLocalStorageData('users')]).toEqual([1002, expect.stringContaining('Demo Associate')]);
  });
  test('and the newer record is kept, with a status that came as a text read as the number that it means', async () => {
    await beMember('customer');
    // The member signed in as a customer. The text '1' has to become the number 1 for isAssociate
    // to say yes, both for the record returned and for the one kept.
    Object.assign(sandbox.state.members[0].user, {userName: 'Newer name', status: '1'});
    expect(isAssociate(await refreshUser())).toBe(true);
    expect([currentUser()?.userName, isAssociate(currentUser())]).toEqual(['Newer name', true]);
    expect(await getLocalStorageData('users')).toContain('Newer name');
  });
});

test('on a server of its own, status 200 alone is a yes, and its own words say why not', async () => {
  // Turns each outcome into a plain value: the answer itself, a text with "no: " for a refusal in
  // the server's words, or kind and status for other failures.
  const ask = (status: number, text: string, options?: {anyGood: boolean}) => {
    globalThis.fetch = async () => new Response(text, {status});
    return restOf('https://club.example')
      .put('/room', {id: 1}, options)
      .catch(problem => (problem instanceof Refusal ? `no: ${problem.message}` : [problem.kind, problem.status]));
  };
  expect(await ask(200, '')).toBeNull();
  expect(await ask(200, 'OK')).toBe('OK');
  expect(await ask(200, '{"data":[]}')).toEqual({data: []});
  // A bare word such as OK passes as an answer, but a web page doesn't, even with status 200.
  expect(await ask(200, '<html>Welcome to the free network</html>')).toEqual(['no JSON', undefined]);
  expect(await ask(202, '"The room is taken"')).toBe('no: The room is taken');
  expect(await ask(406, '"The room is closed"')).toBe('no: The room is closed');
  expect(await ask(201, '')).toEqual(['error status', 201]);
  expect(await ask(201, '', {anyGood: true})).toBeNull();
  // `anyGood` widens a yes from 200 to 201, not to an error such as 502.
  expect(await ask(502, 'Bad gateway', {anyGood: true})).toEqual(['error status', 502]);
});
