import type {Context} from 'hono';
import {settings} from '../src/settings';
import type {Member} from './demoMembers';
import type {State} from './state';

export type Ask = {
  query: Record<string, string>;
  /** What stands in the address for ':id' and its like. */
  params: Record<string, string>;
  /** The record that was sent, or a form's fields. */
  body: Record<string, any>;
  files: File[];
  /** A form as it came, part by part. */
  form: Record<string, unknown>;
  state: State;
  /** Those of all areas, for an answer that leaves a part to another. */
  answers: Answers;
};

/**
 * An area's answers, by what is asked. A plain value is sent as JSON; a Response as it is; without either nobody knows
 * the request. Beside requests there's 'paid …', what a payment at a gateway brings, and 'uploaded …', what becomes of
 * a file with that `uploadType`.
 */
export type Answers = Record<string, (ask: Ask) => unknown>;

export type Seen = {action: string; query: Record<string, string>; body: Record<string, any>};

export const refused = (message: string) => ({success: 0, message});
export const done = (more: object = {}) => ({success: 1, message: 'Successfull', ...more});
export const status = (code: number) => new Response(code === 204 ? null : 'null', {status: code});
export const redirect = (location: string) => new Response(null, {status: 302, headers: {location}});

/** Refuses what the real servers would: a missing authorization, a payment without the security key. */
function barred(c: Context, action: string, body: Ask['body']) {
  const second = action.includes(' /api/');
  const files = /\/api\/(uploadFile|uploadMultipleFiles|downloadFile)/.test(action);
  if (second && !files && c.req.header('authorization') !== `Basic ${btoa(settings.basicCredential)}`) return status(401);
  if (action.startsWith('POST /java/api/') && body.seceurity_key !== settings.securityKey) return status(406);
  return null;
}

const nothing = {body: {}, files: [], form: {}};

async function read(c: Context): Promise<Pick<Ask, 'body' | 'files' | 'form'>> {
  if (c.req.method === 'GET') return nothing;
  if (c.req.header('content-type')?.startsWith('multipart/')) {
    const form = await c.req.parseBody({all: true});
    const entries = Object.entries(form);
    const isFile = (value: unknown): value is File => typeof value === 'object';
    return {
      form,
      body: Object.fromEntries(entries.filter(([, value]) => !isFile(value))),
      files: entries.flatMap(([, value]) => [value].flat().filter(isFile)),
    };
  }
  const text = await c.req.text();
  return {...nothing, body: text ? JSON.parse(text) : {}};
}

export async function answering(c: Context, action: string, answers: Answers, state: State, seen: Seen[]) {
  const {body, files, form} = await read(c);
  const query = c.req.query();
  seen.push({action, query, body});
  const result =
    barred(c, action, body) ??
    (await answers[action]({query, params: c.req.param() as Record<string, string>, body, files, form, state, answers}));
  return result instanceof Response ? result : result === undefined ? undefined : c.json(result as object);
}

/** The member that a request names. */
export const memberOf = ({state, query, body}: Ask): Member | undefined => {
  const id = Number(query.uid ?? query.userid ?? query.agentid ?? body.uid ?? body.userId ?? body.id);
  return state.members.find(({user}) => user.id === id);
};

/** Refuses a call without the security key, which the app adds for `{sk: true}`. */
export const keyed =
  (answer: Answers[string]): Answers[string] =>
  ask =>
    ask.body.sk === settings.securityKey ? answer(ask) : status(406);

/** Gives the member a new token; the one before it counts until the new one is used. */
export function nextToken(member: Member, spent = member.token) {
  const [name, id, number] = member.token.split('-');
  member.formerToken = spent;
  return (member.token = [name, id, Number(number) + 1].join('-'));
}

/** Whether a token still counts. Signing in on another phone ends it on this one. */
const holds = (member: Member, token: string | undefined) => !!token && (token === member.token || token === member.formerToken);

const spends = (counts: typeof holds) => (answer: (ask: Ask, member: Member) => object | Response) => (ask: Ask) => {
  const member = memberOf(ask);
  const token = ask.body.rt;
  if (!member || !counts(member, token)) return status(406);
  const result = answer(ask, member);
  if (result instanceof Response || ('code' in result && result.code !== 200)) return result;
  return {...result, rft: nextToken(member, token)};
};

/**
 * Calls of accounts and money: refuses a spent token and brings the next one, unless the call is refused. The token
 * before the newest still counts until that one is used, since its answer may have been lost on the way.
 */
export const rolling = spends(holds);

/** Calls that move points take the newest token alone, so that one which the network repeats is refused. */
export const spending = spends((member, token) => token === member.token);

const checking = new WeakSet<Answers[string]>();
/** Whether an answer looks at the query key `token`. One that doesn't would take any. */
export const checksToken = (answer: Answers[string]) => checking.has(answer);

/** Refuses a call unless `who` finds out who asks: a member, or null for a guest. */
const askedBy =
  <Who extends Member | null>(who: (ask: Ask) => Who | undefined) =>
  (answer: (ask: Ask, member: Who) => unknown) => {
    const checked: Answers[string] = ask => {
      const member = who(ask);
      return member === undefined ? refused('আবার লগইন করুন') : answer(ask, member);
    };
    checking.add(checked);
    return checked;
  };

const holder = ({state, query}: Ask) => state.members.find(member => holds(member, query.token));

const byToken = (ask: Ask) => {
  const member = holder(ask);
  return member && Number(ask.query.uid ?? member.user.id) === member.user.id ? member : undefined;
};
const byPhone = (ask: Ask) => (['null', ...ask.state.deviceCodes].includes(ask.query.token) ? memberOf(ask) : undefined);

/** Actions of the main server that carry the rolling token as `token`, which doesn't spend it. It has to be that of the member whom they name. */
export const withToken = askedBy(byToken);

/** The same for what guests may ask, too: their token is the word "null", or left out. Here `uid` may be somebody else's. */
export const withTokenOrNone = askedBy(ask => ((ask.query.token ?? 'null') === 'null' ? null : holder(ask)));

/** Actions of the main server that carry the phone's device code as `token`. A browser has none and sends the word "null". */
export const withDeviceCode = askedBy(byPhone);

/** The shop's order steps: buyers are known by the phone's code, vendors by the rolling token. */
export const withEither = askedBy(ask => (/_customer$/.test(ask.body.actionType) ? byPhone : byToken)(ask));

/** A text within a page. */
export const escaped = (text: unknown) => String(text ?? '').replace(/[&<>"]/g, sign => `&#${sign.charCodeAt(0)};`);

export const html = (body: string) =>
  new Response(
    `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>body{font:16px system-ui;margin:24px;text-align:center}button,a.b{display:block;width:100%;margin:12px 0;padding:14px;border:0;border-radius:10px;background:#154CCB;color:#fff;font:inherit;text-decoration:none;box-sizing:border-box}</style>
${body}<script>parent!==window&&parent.postMessage({address:location.href},'*')</script>`,
    {headers: {'content-type': 'text/html; charset=utf-8'}},
  );
