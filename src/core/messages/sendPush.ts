import {settings} from '../../settings';
import {heed, restOf} from '../servers/servers';
import {once} from '../ui/present';
import {toast} from '../ui/toast';
import type {InboxMessage} from './notices';
import type {PushData} from './pushData';

/** Phones show no more of a text, and push services refuse messages of more than 4,096 bytes: a Bengali letter takes three. */
const LONGEST = 200;
const shortened = (text?: string | null) => {
  const letters = [...String(text ?? '').trim()];
  return letters.length > LONGEST ? `${letters.slice(0, LONGEST - 1).join('')}…` : letters.join('');
};

const push = (to: string | readonly string[], title: string, body: string, data: PushData) =>
  restOf(settings.pushRelay).post('/--/api/v2/push/send', {to, sound: 'default', vibrate: true, title: shortened(title), body: shortened(body), data});

/** Sends a push message to other members' phones. Nobody waits for it, and it never fails. */
export function sendPush(tokens: readonly (string | null | undefined)[], title: string, body: string, data: PushData) {
  for (const to of tokens) if (to) push(to, title, body, data).catch(heed);
}

/** The relay takes no more phones at once. */
const BATCH = 100;

const sendAll = once(async (tokens: readonly string[], {title, description}: InboxMessage, data: PushData, progress: Progress) => {
  let reached = 0;
  progress(0, tokens.length);
  for (let start = 0; start < tokens.length; start += BATCH) {
    const batch = tokens.slice(start, start + BATCH);
    await push(batch, title, description, data).then(() => (reached += batch.length), heed);
    progress(start + batch.length, tokens.length);
  }
  return reached;
});

/** Hears how many phones have had their turn. */
type Progress = (done: number, total: number) => void;

/**
 * Sends a message of the staff to all these phones, one batch after the other, and says at the end how many it reached.
 * It goes on when the screen is left, so there's one run at a time.
 */
export async function pushInBatches(tokens: readonly string[], message: InboxMessage, progress: Progress) {
  const reached = await sendAll(tokens, message, {url: 'Notification', notification: message, tag: 'Notification'}, progress);
  if (reached === null) return toast.warn('আগের ম্যাসেজটি এখনো পাঠানো হচ্ছে। শেষ হলে আবার চেষ্টা করুন।');
  toast[reached < tokens.length ? 'warn' : 'done'](`${tokens.length}টি ফোনের মধ্যে ${reached}টিতে ম্যাসেজ পাঠানো হয়েছে।`);
}
