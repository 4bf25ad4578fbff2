import {currentUser, type UserRecord} from '../core/member/session';
import type {Transfer} from '../core/money/transfer';
import type {Row} from '../core/servers/lists';
import {otherwise, Refusal, second} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {toast} from '../core/ui/toast';
import {judged} from '../core/ui/useAction';
import type {DeskList} from './desks';

export type DeskTab = 'Request' | 'Processing' | 'History';

/** What has become of a request: it has left the list, or only the server knows. And the tab where it stands now. */
export type Outcome = {gone: boolean; tab?: DeskTab};

/** How a request stands at this moment; nothing if it isn't among the list's newest any more. */
export type Now = () => Promise<Row | undefined>;

/** Whether a request is among a list's newest: then what led there has arrived, whatever was heard of it. That it's missing says nothing. */
export const standsIn = ({page, holds}: Pick<DeskList, 'page' | 'holds'>, {id}: Row, uid: number) =>
  otherwise(
    false,
    page(uid).then(rows => rows.some(row => Number(row.id) === Number(id) && (holds?.(row, uid) ?? true))),
  );

/** What can be done with a request: at once, or by a form. Without an outcome the list still holds true. `about` says which request it is. */
export type Offer = {caption: string; color?: string} & (
  {run: (request: Row, about: string) => Promise<Outcome | void>} | {form: (request: Row, now: Now) => Transfer}
);

type Step = {
  caption: string;
  color?: string;
  title: string;
  text: string;
  /** Tells the server, and fails with a `Refusal` when that says no. Gives a heading when somebody else was first. */
  send: (request: Row, user: UserRecord) => Promise<string | void>;
  /** The member takes the request upon themselves. Whoever may have done so has to know: somebody waits for the money. */
  takes?: boolean;
  done: readonly [title: string, text: string];
  /** The request has come to nothing. */
  ends?: boolean;
  /** It's still in the list then, under another status. */
  stays?: boolean;
  tab?: DeskTab;
};

/** Asks first, then takes a step with the request. */
export const step = ({caption, color, title, text, send, takes = false, done, ends, stays = false, tab}: Step): Offer => ({
  caption,
  color,
  async run(request, about) {
    const told: {late?: string | void; sent?: true} = {};
    const ending = await askAndSend({
      title,
      // The list may have moved below the finger: whoever comes back to it from another app finds it loading anew.
      text: `${text}\n\n${about}`,
      yes: 'YES',
      no: 'NO',
      async send() {
        told.sent = true;
        told.late = await send(request, currentUser()!);
      },
    });
    if (!told.sent) return;
    if (ending === 'unknown' && takes) return {gone: false, tab};
    if (ending !== 'done') return {gone: false};
    if (told.late) {
      toast.warn('Another User already accepted!', {title: told.late, hideAfter: 4000});
      return {gone: takes};
    }
    if (ends) toast.fail(done[1], {title: done[0], hideAfter: Infinity});
    else toast.done(done[1], {title: done[0]});
    return {gone: !stays, tab};
  },
});

type Posted = {
  /** Who takes the request. */
  by?: (user: UserRecord) => object;
  /** The heading when somebody else was first, which the server tells by this good status, or by any that isn't 200. */
  late?: readonly [title: string, status?: number];
};

/** Sends a step with the whole request to the second server. The answer's HTTP status is the verdict. */
export const post = (path: string, {by, late}: Posted = {}): Step['send'] =>
  async function (request, user) {
    const {status} = await judged(second.post(`/api/${path}`, {...request, ...by?.(user)}));
    if (status === 200) return;
    if (late && (late[1] ?? status) === status) return late[0];
    throw new Refusal();
  };
