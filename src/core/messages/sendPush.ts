import {settings} from '../../settings';
import {heed, restOf} from '../servers/servers';
import {once} from '../ui/present';
import {toast} from '../ui/toast';
import type {InboxMessage} from './notices';
import type {PushData} from './openTapped';

/** Phones hardly show more of a text, and the app's own are shorter. */
const LONGEST = 250;
const shortened = (text?: string | null) => {
  const letters = [...String(text ?? '').trim()];
  return letters.length > LONGEST ? `${letters.slice(0, LONGEST - 1).join('')}…` : letters.join('');
};

/** Push services refuse messages of more than 4,096 bytes, of which the relay needs some itself. A Bengali letter takes three. */
const MOST = 3600;
const bytes = (value: unknown) => new TextEncoder().encode(JSON.stringify(value)).length;

/** Cuts the texts of the record that a push brings, as far as it has to be. Whoever taps it reads them as the servers hold them. */
function fitting<Message extends {data: PushData}>(message: Message): Message {
  const notification = {...message.data.notification};
  let excess = bytes(message) - MOST;
  for (const field of ['description', 'title']) {
    if (excess <= 0 || typeof notification[field] !== 'string') continue;
    const letters = [...notification[field]];
    for (excess += bytes('…') - 2; excess > 0 && letters.length;) excess -= bytes(letters.pop()) - 2;
    notification[field] = `${letters.join('')}…`;
  }
  return message.data.notification ? {...message, data: {...message.data, notification}} : message;
}

const push = (to: string | readonly string[], title: string, body: string, data: PushData) =>
  restOf(settings.pushRelay).post('/--/api/v2/push/send', {
    to,
    ...fitting({sound: 'default', vibrate: true, title: shortened(title), body: shortened(body), data}),
  });

/** Sends a push message to other members' phones. Nobody waits for it, and it never fails. */
export function sendPush(tokens: readonly (string | null | undefined)[], title: string, body: string, data: PushData) {
  for (const to of tokens) if (to) push(to, title, body, data).catch(heed);
}

type Written = Omit<InboxMessage, 'id'>;

/** The relay takes no more phones at once. */
const BATCH = 100;

/** The phones that a message has reached, by its words, as long as it has missed others: the next try leaves them out. */
const reached = new Map<string, Set<string>>();

const sendAll = once(async (all: readonly string[], {title, description}: Written, data: PushData, progress: Progress) => {
  const words = `${title}\n${description}`;
  const done = reached.get(words) ?? new Set();
  const tokens = [...new Set(all)].filter(token => !done.has(token));
  const before = done.size;
  reached.set(words, done);
  progress(0, tokens.length);
  for (let start = 0; start < tokens.length; start += BATCH) {
    const batch = tokens.slice(start, start + BATCH);
    await push(batch, title, description, data).then(() => batch.forEach(token => done.add(token)), heed);
    progress(start + batch.length, tokens.length);
  }
  const sent = done.size - before;
  if (sent === tokens.length) reached.delete(words);
  return {of: tokens.length, sent};
});

/** Hears how many phones have had their turn. */
type Progress = (done: number, total: number) => void;

/**
 * Sends a message of the staff to all these phones, one batch after the other, and says at the end how many it reached.
 * Sent again, it goes on to those that it missed, if there are any. It goes on when the screen is left, too, so there's one
 * run at a time; false while another one is under way.
 */
export async function pushInBatches(tokens: readonly string[], message: Written, progress: Progress) {
  const ran = await sendAll(tokens, message, {url: 'Notification', notification: message, tag: 'Notification'}, progress);
  if (ran === null) {
    toast.warn('আগের ম্যাসেজটি এখনো পাঠানো হচ্ছে। শেষ হলে আবার চেষ্টা করুন।');
    return false;
  }
  const {of, sent} = ran;
  const rest = sent < of ? ' আবার পাঠালে শুধু বাকি ফোনগুলোতে যাবে।' : '';
  toast[rest ? 'warn' : 'done'](`${of}টি ফোনের মধ্যে ${sent}টিতে ম্যাসেজ পাঠানো হয়েছে।${rest}`);
  return true;
}
