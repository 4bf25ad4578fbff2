import {currentUser, type UserRecord} from '../core/member/session';
import type {Row} from '../core/servers/lists';
import {Refusal, second} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {toast} from '../core/ui/toast';
import {judged} from '../core/ui/useAction';

export type DeskTab = 'Request' | 'Processing' | 'History';

/** What has become of a request: it has left the list, or only the server knows. And the tab where it stands now. */
export type Outcome = {gone: boolean; tab?: DeskTab};

/** What can be done with a request; `now` asks how it stands. Without an outcome the list still holds true. */
export type Offer = {caption: string; color?: string; run: (request: Row, now: () => Promise<Row | undefined>) => Promise<Outcome | void>};

type Step = Pick<Offer, 'caption' | 'color'> & {
  title: string;
  text: string;
  path: string;
  /** Who takes the request. */
  by?: (user: UserRecord) => object;
  /** The heading when somebody else was first, which the server tells by this good status, or by any that isn't 200. */
  late?: readonly [title: string, status?: number];
  done: readonly [title: string, text: string];
  /** The request has come to nothing. */
  ends?: boolean;
  /** It's still in the list then, under another status. */
  stays?: boolean;
  tab?: DeskTab;
};

/** Asks first, then sends the whole request. The answer's HTTP status is the verdict. */
export const step = ({caption, color, title, text, path, by, late, done, ends, stays = false, tab}: Step): Offer => ({
  caption,
  color,
  async run(request) {
    let status: number | undefined;
    const ending = await askAndSend({
      title,
      text,
      yes: 'YES',
      no: 'NO',
      async send() {
        status = 0;
        ({status} = await judged(second.post(`/api/${path}`, {...request, ...by?.(currentUser()!)})));
        if (status !== 200 && !(late && (late[1] ?? status) === status)) throw new Refusal();
      },
    });
    if (status === undefined) return;
    // Whoever may have taken a request has to know: somebody waits for the money.
    if (ending === 'unknown' && by) return {gone: false, tab};
    if (ending !== 'done') return {gone: false};
    if (status !== 200) {
      toast.warn('Another User already accepted!', {title: late![0], hideAfter: 4000});
      return {gone: by !== undefined};
    }
    if (ends) toast.fail(done[1], {title: done[0], hideAfter: Infinity});
    else toast.done(done[1], {title: done[0]});
    return {gone: !stays, tab};
  },
});
