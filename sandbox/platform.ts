import {done, escaped, html, refused, status, type Answers} from './answers';
import type {State} from './state';

/** A message to one phone or several, as the app hands it in. */
export type Push = {to: string | string[]; title?: string; body?: string; data?: {url?: string} & Record<string, unknown>};

/** The address in the browser that opens what a tap on the message would. */
function linkOf({browser}: State, {data: {url = 'Home', ...data} = {}}: Push) {
  const query = Object.entries(data).map(([key, value]): [string, string] => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  return `${browser}/${encodeURIComponent(url)}?${new URLSearchParams(query)}`;
}

const receiver = ({members}: State, token: string) => {
  const member = members.find(({user}) => token === relayToken(user));
  return member ? `${member.user.userName}, ${member.user.number}` : token;
};

/** By which the push relay knows a member's phone. */
export const relayToken = ({id}: {id: number}) => `relay-${id}`;

/** Without saying what, a decision tells what it takes. */
const choices =
  (decision: string): Answers[string] =>
  ({answers}) => {
    const known = Object.keys(answers).filter(key => key.startsWith(`GET /${decision}?`));
    return refused(`Known: ${known.map(key => `${key.slice(4)}=ID`).join(', ') || 'nothing yet'}`);
  };

/** What comes from outside the app: the platform's staff, and push messages, which no browser gets. */
export const platform: Answers = {
  'GET /approve': choices('approve'),
  'GET /settle': choices('settle'),
  'GET /suspend': choices('suspend'),
  'GET /suspend?id'({state, query}) {
    const member = state.members.find(({user}) => user.id === Number(query.id));
    if (!member) return refused('No such member');
    member.user = {...member.user, status: 2};
    return done();
  },

  'POST /--/api/v2/push/send'({state, body}) {
    const {to, ...message} = body as Push;
    // Neither does a real relay take more phones at once, nor a push service longer messages.
    if ([to].flat().length > 100 || new TextEncoder().encode(JSON.stringify(message)).length > 4096) return status(413);
    state.pushes.push({to, ...message});
    return status(200);
  },
  'GET /pushes': ({state}) =>
    html(
      state.pushes
        .toReversed()
        .map(
          push =>
            `<p>${escaped(
              [push.to]
                .flat()
                .map(token => receiver(state, token))
                .join('; '),
            )}<a class="b" target="_blank" href="${escaped(linkOf(state, push))}"><b>${escaped(push.title)}</b><br>${escaped(push.body)}</a>`,
        )
        .join('') || 'No push messages yet',
    ),
};
