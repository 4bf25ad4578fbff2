import type {UserRecord} from '../core/member/session';
import {main, mainPost, succeeded, type MainApiAnswer} from '../core/servers/servers';
import {tell} from '../core/ui/ask';
import {shared} from '../core/ui/shared';
import {accepted} from '../core/ui/useAction';

/** Who has given number and password, but not yet the PIN. */
export type Entrant = {user: UserRecord; token: string};

/** It's no parameter of the PIN's route, since a browser shows those in its address. */
export const awaitingPin = shared<Entrant | null>(null);

/** What the server wants next: a new PIN (1), or the one that there is (2). */
export async function askPinStatus(uid: number) {
  const {pinstatus} = accepted(await main<MainApiAnswer & {pinstatus?: number}>('securitypin', {RequetPin: 1, uid}));
  return Number(pinstatus);
}

const pinActions = {setsecuritypin: 'add', securitypincheck: 'add', pinretrivalotp: 'add', setnewpin: 1};
export const postPin = (action: keyof typeof pinActions, {user, token}: Entrant, body: object) =>
  mainPost('securitypinpost', body, {[action]: pinActions[action], uid: user.id, token});

export const refuse = (text?: string) => tell({title: 'সফল হয়নি', text, yes: 'ওকে'});

/** Tells a refusal, or the success under its title; true when the server agreed. */
export async function agreed(answer: MainApiAnswer | null, title?: string) {
  if (!succeeded(answer)) await refuse(answer?.message);
  else if (title) await tell({title, text: answer?.message, yes: 'ওকে'});
  return succeeded(answer);
}
