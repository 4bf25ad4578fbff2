import type {InboxMessage} from '../core/messages/notices';
import {pushInBatches} from '../core/messages/sendPush';
import {openRoute} from '../core/routes/openRoute';
import {queryClient} from '../core/servers/queries';
import {otherwise, Refusal, second, withoutNulls} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {longTime} from '../core/ui/days';
import {changeRows} from '../core/ui/List';
import {offer} from '../core/ui/offer';
import {shared} from '../core/ui/shared';
import {judged} from '../core/ui/useAction';
import {aboutOf} from './messageChoices';
import {historyKey} from './requests';

const idle = {sent: 0, total: 0};
const sending = shared(idle);
/** How far a message is that's being sent to phones. It goes on when its list is left. */
export const useSending = sending.use;

type Step = {title: string; text: string; send: () => Promise<unknown>; change?: (row: InboxMessage) => InboxMessage | null};

/** Does something about a sent message, once that's confirmed. The question says which and for whom, since a long list may move below the finger. */
export async function settle(message: InboxMessage, {title, text, send, change}: Step) {
  const about = change?.(message) ?? message;
  const ending = await askAndSend({title, text: `${text}\n\n${aboutOf(about)}\n${longTime(about.date)}`, yes: 'YES', no: 'NO', send});
  const key = historyKey(message);
  if (ending === 'unknown') void queryClient.resetQueries({queryKey: key});
  if (ending === 'done' && change) changeRows<InboxMessage>(key, row => (row.id === message.id ? change(row) : row));
  else if (ending === 'done') void queryClient.invalidateQueries({queryKey: key});
  return ending === 'done';
}

function hideOrShow(message: InboxMessage) {
  const [verb, status] = Number(message.status) === 1 ? ['Hide', 0] : ['Show', 1];
  return settle(message, {
    title: `${verb} Message`,
    text: `Are you sure want to ${verb} this content? If yes then content ${verb} in Inbox...`,
    send: () => judged(second.get(`/api/message/update/${message.id}/${status}`)),
    change: row => ({...row, status}),
  });
}

const remove = (message: InboxMessage) =>
  settle(message, {
    title: 'Remove Message',
    text: 'Are you sure want to remove this content? If yes then content remove from Inbox...',
    send: () => judged(second.get(`/api/message/delete/${message.id}`)),
    change: () => null,
  });

type Resent = {pushExpoTokens?: string[]; kivoInbox?: InboxMessage} | null;

/** Only messages to the inboxes are pushed to phones; a notice opens by itself. */
async function resend(message: InboxMessage) {
  let push: (() => Promise<boolean>) | undefined;
  const send = async () => {
    const answer = judged(second.post<Resent>('/api/message/resend', message));
    if (Number(message.flag)) return answer;
    // It's sent from here: without an answer that names the phones it has reached none of them.
    const {pushExpoTokens: phones, kivoInbox} = (await otherwise(null, answer))?.data ?? {};
    if (!Array.isArray(phones) || !kivoInbox) throw new Refusal('ম্যাসেজটি কোনো ফোনে পাঠানো যায়নি। আবার চেষ্টা করুন।');
    push = () => pushInBatches(phones, kivoInbox, (sent, total) => sending.set({sent, total}));
  };
  const title = 'Resend Message';
  const done = await settle(message, {
    title,
    text: 'Are you sure want to resend this content? If yes then content resend from Inbox...',
    send,
  });
  // Nobody waits for it: meanwhile there may be others to hide or to delete. A run that was under way before goes on counting.
  if (done) void push?.().then(ran => ran && sending.set(idle));
}

/** What staff can do with a message that was sent. */
export function offerSteps(message: InboxMessage) {
  const {messageType = '', status, views = 0, sendcount = 0} = withoutNulls(message);
  const toInboxes = ['notification', 'specialday', 'birthday'].includes(messageType);
  return offer([
    ...(toInboxes
      ? []
      : [
          {
            icon: 'eye-off-outline',
            title: Number(status) ? 'Hide Message' : 'Show Message',
            text: 'This message show/hide from user inbox',
            run: () => hideOrShow(message),
          } as const,
        ]),
    {icon: 'trash-outline', title: 'Delete Post', text: 'You can permanently remove message from kivo app', run: () => remove(message)},
    {
      icon: 'eye-outline',
      title: `View Message ${views}${toInboxes ? `/${sendcount}` : ''}`,
      text: `${views} users has been seen this message`,
      run: () => {},
    },
    ...(toInboxes
      ? [
          {
            icon: 'create-outline',
            title: 'Edit Notificaton',
            text: 'You can edit this notificaton',
            run: () => openRoute('NotificationEdit', {item: message}),
          } as const,
        ]
      : []),
    ...(messageType === 'birthday'
      ? []
      : [{icon: 'send-outline', title: 'Resend Message', text: 'You can resend this message', run: () => resend(message)} as const]),
  ]);
}
