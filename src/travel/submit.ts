import {currentUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import {mainPost, type MainApiAnswer} from '../core/servers/servers';
import {askAndSend} from '../core/ui/askAndSend';
import {toast} from '../core/ui/toast';
import {accepted} from '../core/ui/useAction';

type Question = Omit<Parameters<typeof askAndSend>[0], 'send'>;

/**
 * Asks, then posts a record, whose keys alone tell the server what is wanted. Guests are led to the sign-in in its place.
 * Gives how it ended; null when nothing went out.
 */
export async function submit(question: Question, record: (typed: Record<string, any>) => object) {
  const uid = currentUser()?.id;
  let sent = false;
  let answer: MainApiAnswer & {message2?: string} = {};
  const ending = await askAndSend({
    ...question,
    send: uid
      ? async typed => {
          const body = record(typed);
          sent = true;
          answer = accepted(await mainPost<typeof answer>('airticket', {...body, uid}));
        }
      : undefined,
  });
  if (!sent) {
    if (ending === 'done') openRoute('SignIn');
    return null;
  }
  const {message, message2} = answer;
  if (ending === 'done') toast.done(message2 || message, {title: message2 ? message : undefined, hideAfter: message2 ? 8000 : 4000});
  return ending;
}
