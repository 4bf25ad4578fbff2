import {settings} from '../../settings';
import {toBase64} from '../device/cipher';
import {getLocalStorageData, setLocalStorageData} from '../device/store';
import {EndpointTable, type Family} from './endpoints';

export const clubBaseUrl = settings.clubApi;
export const clubHomeBaseUrl = settings.clubHomeApi;
export const bloodBaseUrl = settings.bloodApi;
export const baseURL = async () => settings.secondApi;
export const jks = async () => settings.securityKey;

/** Where a file of the second API server can be seen. */
export const fileAddress = (folder: string, name: string) => `${settings.secondApi}/api/downloadFile/${folder}/${encodeURIComponent(name)}`;

export type FailureKind = 'no answer' | 'error status' | 'no JSON';

/** A request that brought no usable answer. With "no answer" nobody knows whether the server did what was asked. */
export class Failure extends Error {
  /** The server doesn't know the phone's rolling token any more: only a new sign-in helps. */
  spent = false;
  /** What was sent may have arrived, and stands in its form still. */
  unsure = false;
  constructor(
    readonly kind: FailureKind,
    message: string,
    readonly status?: number,
  ) {
    super(message);
  }
}

/** For an answer that lacks what was asked for. */
export const unusable = (missing: string) => new Failure('no JSON', missing);

/** A record as the app reads it: servers write null where nothing is, and a default catches missing fields alone. */
export const withoutNulls = <T extends object>(told: T) =>
  Object.fromEntries(Object.entries(told).filter(([, value]) => value !== null)) as T;

/** A server's words, if they are any: what is drawn as a text and is none takes the screen down. */
export const wordsIn = (message: unknown) => (typeof message === 'string' || typeof message === 'number' ? String(message) : undefined);

/** A server's "no", in its own words. */
export class Refusal extends Error {
  constructor(
    message?: string,
    readonly title?: string,
  ) {
    super(wordsIn(message) || 'রিকুয়েস্টটি সফল হয়নি।');
  }
}

/**
 * Says in the log what is neither of these nor a word of the phone's own parts, which have a code: it's a mistake in
 * the app, and would pass for a bad network. Tests fail on it.
 */
export function heed(problem: unknown) {
  if (problem instanceof Failure || problem instanceof Refusal || (problem as {code?: unknown} | null)?.code) return;
  console.error('mishap:', problem);
}

/** The shared requests never fail: each gives its own value when there's no usable answer. */
export const otherwise = <T, F>(value: F, request: Promise<T>): Promise<T | F> =>
  request.catch(problem => {
    heed(problem);
    return value;
  });

/** Longest wait for an answer: without it a dead connection would leave a screen waiting for ever. */
const PATIENCE = 60_000;
/** Photos take their time over a poor network. */
const PATIENCE_WITH_FILES = 600_000;

/**
 * Every request of the app passes here. The log gets the action's name and the kind of failure, never the address
 * or the body, which hold keys and tokens.
 */
async function send(action: string, address: string, init?: RequestInit) {
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), init?.body instanceof FormData ? PATIENCE_WITH_FILES : PATIENCE);
  try {
    const response = await fetch(address, {...init, signal: patience.signal});
    return {status: response.status, ok: response.ok, text: await response.text()};
  } catch {
    console.warn(`${action}: no answer`);
    throw new Failure('no answer', 'Network Error');
  } finally {
    clearTimeout(timer);
  }
}

/** Signs that turn the direction of what is written behind them, also behind the text that brings them: a name could turn an amount around. */
const TURNS = /[\u202a-\u202e\u2066-\u2069]/g;
const withoutTurns = (_: string, value: unknown) => (typeof value === 'string' ? value.replace(TURNS, '') : value);
/** An answer as it's shown. Few bring such signs, and only those are looked through. */
const parsed = (text: string) => JSON.parse(text, /[\u202a-\u202e\u2066-\u2069]|\\u20[26]/i.test(text) ? withoutTurns : undefined);

function read<T>(action: string, text: string): T {
  try {
    return parsed(text) as T;
  } catch {
    console.warn(`${action}: no JSON`);
    throw new Failure('no JSON', 'The answer could not be read');
  }
}

export type Query = Record<string, string | number | null | undefined>;

/** The query's text; undefined values are left out, null is sent as the word. */
export const queryText = (query: Query) =>
  Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`)
    .join('&');

const JSON_HEADERS = {Accept: 'application/json', 'Content-Type': 'application/json'};

/** What a request brings along: a record goes as JSON, a form with photos as it is. */
const bringing = (body: object) =>
  // A form sets its own header, which names its boundary.
  body instanceof FormData ? {headers: {Accept: 'application/json'}, body} : {headers: JSON_HEADERS, body: JSON.stringify(body)};

/** The answer of the main API server: 1 means done, else `message` says why not. Its HTTP status says nothing. */
export type MainApiAnswer = {success?: number | string; message?: string};
export const succeeded = (answer: MainApiAnswer | null | undefined) => Number(answer?.success) === 1;

/** 'other/otpvalidate' or 'bubble?getKivoVideoStatus=1': a family, then the action. */
type Action = `${Family}${'' | `/${string}` | `?${string}`}`;

function mainAddress(action: Action, query: Query) {
  const end = action.search(/[/?]|$/);
  const address = EndpointTable[action.slice(0, end) as Family] + action.slice(end);
  // `random` keeps caches from answering.
  return `${address}${address.includes('?') ? '&' : '?'}${queryText({random: Math.random(), ...query})}`;
}
const actionName = (action: string) => action.replace(/=[^&]*/g, '');

/** The main API server always answers with a record. */
function record<T>(action: string, text: string): T {
  const answer = read<T | null>(action, text);
  if (answer === null) throw unusable('No record');
  return answer;
}

/** Reads from the main API server. */
export async function main<T = MainApiAnswer>(action: Action, query: Query = {}) {
  const {text} = await send(actionName(action), mainAddress(action, query));
  return record<T>(actionName(action), text);
}

/** Writes to the main API server. */
export async function mainPost<T = MainApiAnswer>(action: Action, body: object, query: Query = {}) {
  const {text} = await send(actionName(action), mainAddress(action, query), {method: 'POST', ...bringing(body)});
  return record<T>(actionName(action), text);
}

export type SecondAnswer<T> = {
  status: number;
  data: T;
  /** Nothing came, not even the word null. `data` is null either way, but where a record is saved the word is a "no". */
  empty: boolean;
};

function badStatus(action: string, status: number) {
  console.warn(`${action}: error status`);
  return new Failure('error status', `Request failed with status code ${status}`, status);
}

/** Fails, and says so in the log, when the answer's status isn't a good one. */
async function sendWell(action: string, address: string, init?: RequestInit) {
  const answer = await send(action, address, init);
  if (answer.ok) return answer;
  throw badStatus(action, answer.status);
}

/** Reads an answer that may be empty, or a bare word. */
function readLoosely(action: string, text: string): unknown {
  if (text === '') return null;
  try {
    return parsed(text);
  } catch {
    return /^\s*[<{[]/.test(text) ? read(action, text) : text;
  }
}

async function sendSecond<T>(path: string, init: RequestInit): Promise<SecondAnswer<T>> {
  const action = path
    .split('/')
    .slice(0, 4)
    .join('/')
    .replace(/\/\d+$/, '');
  const {status, text} = await sendWell(action, settings.secondApi + path, init);
  return {status, data: readLoosely(action, text) as T, empty: text === ''};
}

const authorization = () => ({Authorization: `Basic ${toBase64(new TextEncoder().encode(settings.basicCredential))}`});

/** The second API server's client. Answers outside 200 to 299 fail; 204, 208 and 226 are told apart by `status`. */
export const APIKit = () => ({
  get: <T>(path: string) => sendSecond<T>(path, {headers: authorization()}),
  post: <T>(path: string, body: object | string) =>
    sendSecond<T>(path, {
      method: 'POST',
      headers: {...authorization(), ...JSON_HEADERS},
      body: typeof body === 'string' ? body : JSON.stringify(body),
    }),
});

/** What calls that concern accounts and money carry: the security key, the rolling token. */
type Credentials = {sk?: boolean; rt?: boolean};

export const second = {
  get: <T>(path: string) => APIKit().get<T>(path),
  async post<T>(path: string, body: object, {sk, rt}: Credentials = {}) {
    const keyed = sk ? {...body, sk: await jks()} : body;
    return rt ? inTurn(() => rolling<T>(path, keyed)) : APIKit().post<T>(path, keyed);
  },
};

let turn: Promise<unknown> = Promise.resolve();
let turnOf: string | null;

let mark: string | null = null;
/** The session tells whenever somebody signs in or out. Each sign-in has another mark, even of the same member: the token that it began with. */
export const markSignIn = (token: string | null) => {
  mark = token;
};

/** One after another: each of these requests spends the token that the answer before it brought. A sign-out ends those that wait. */
function inTurn<T>(request: () => Promise<T>) {
  const mine = mark;
  // Whoever signs in next needn't wait for an answer to the one before.
  if (turnOf !== mine) turn = Promise.resolve();
  turnOf = mine;
  const answer = turn.then(() => {
    if (mark !== mine) throw new Failure('no answer', 'Signed out');
    return request();
  });
  turn = answer.catch(() => {});
  return answer;
}

/** They bring the next token whatever else they say. */
const READINGS = ['/api/iam', '/api/myBalance', '/api/isBalance'];

async function rolling<T>(path: string, body: object) {
  const mine = mark;
  const answer = await APIKit()
    .post<T>(path, {...body, rt: await getLocalStorageData('token')})
    .catch((failure: Failure) => {
      failure.spent = failure.status === 406;
      throw failure;
    });
  const {rft, code} = (answer.data ?? {}) as {rft?: unknown; code?: unknown};
  const refused = (code ?? null) !== null && Number(code) !== 200 && !READINGS.includes(path);
  // After a sign-out the token would belong to nobody, or take the place of a newer one.
  if (rft && !refused && mark === mine) await setLocalStorageData('token', rft);
  return answer;
}

/** For requests that carry the rolling token without spending it: they wait for the newest one, but hold up nobody. */
export const withToken = <T>(request: (token: string | null) => Promise<T>) => inTurn(() => getLocalStorageData('token')).then(request);

/** Sends files with the fields of the record that they belong to. */
export async function sendFiles<T>(path: '/api/uploadFile' | '/api/uploadMultipleFiles', form: FormData) {
  return sendSecond<T>(path, {method: 'POST', headers: {Accept: 'application/json'}, body: form});
}

/** Reads from an address of the settings. */
export async function getFrom<T>(address: string) {
  const action = new URL(address).pathname.split('/').slice(0, 4).join('/');
  return read<T>(action, (await sendWell(action, address)).text);
}

/** Posts a record to an address of the settings. */
export async function postTo<T>(address: string, body: object) {
  const action = address.slice(address.lastIndexOf('/') + 1);
  return read<T>(action, (await sendWell(action, address, {method: 'POST', body: JSON.stringify(body)})).text);
}

/** A text as JSON: the words of a server, and not of what stands between it and the phone. */
const isWord = (text: string) => /^\s*"/.test(text);

/**
 * A server of its own, such as the club's, by its base address: paths with records as JSON, or forms. Its status is the
 * verdict: 200 is a yes, with or without an answer. Another one may come with words why not, which fail as a `Refusal`;
 * without any it fails like everywhere. `anyGood` is for what takes 201 to 299 as a yes, too.
 */
export const restOf = (base: string) => {
  const ask =
    (method: string) =>
    async <T>(path: string, body?: object, {anyGood = false} = {}) => {
      const action = `${method} ${path.split(/[?\d]/)[0]}`;
      const {ok, status, text} = await send(action, base + path, {
        method,
        ...(body ? bringing(body) : {headers: {Accept: 'application/json'}}),
      });
      if (status === 200 || (anyGood && ok)) return readLoosely(action, text) as T;
      throw isWord(text) ? new Refusal(read<string>(action, text)) : badStatus(action, status);
    };
  return {get: ask('GET'), post: ask('POST'), put: ask('PUT'), delete: ask('DELETE')};
};

/** The list that such a server gives under `data`, where null is an empty one; fails without any. */
export function listIn<Item>(answer: {data?: Item[] | null} | null) {
  if (answer?.data === null) return [];
  if (!Array.isArray(answer?.data)) throw unusable('No list');
  return answer.data;
}

/** Posts to a script of the web server. */
export const web = <T>(script: string, body: object) => postTo<T>(settings.web + script, body);
