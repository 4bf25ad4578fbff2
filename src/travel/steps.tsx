import type {Row} from '../core/servers/lists';
import {isoDay} from '../core/ui/days';
import {DetailRows} from '../core/ui/DetailRows';
import {showDetails} from '../core/ui/showDetails';
import {ACCEPTED, CANCELLED, COMPLETED, detailsOf, PENDING, type Kind} from './kinds';
import {submit} from './submit';

/** How an agent's step ended, and what the request is like if the server has said yes. Null when nothing went out. */
type Taken = Promise<{ending: NonNullable<Awaited<ReturnType<typeof submit>>>; now: Partial<Row>} | null>;

/** Opens a request with what the agent has to enter next. */
export async function openRequest(kind: Kind, request: Row): Taken {
  const {id, status} = request;
  const title = kind.title.agent;
  const details = detailsOf(kind, request, 'agent');
  // Among the fields it scrolls with them, and leaves them the screen.
  const above = details.length ? [{name: 'details', label: '', kind: 'own' as const, draw: () => <DetailRows rows={details} />}] : [];
  const question = {title, no: '', formName: `${kind.query} ${id} ${status}`};
  let now: Partial<Row> = {};
  if (Number(status) === PENDING) {
    const ending = await submit({...question, fields: [...above, ...kind.fields], yes: 'গ্রহণ করুন'}, typed => {
      now = {...typed, date: isoDay(typed.date), journeydate: isoDay(typed.date), status: ACCEPTED};
      return {...Object.fromEntries(Object.entries(kind.sentAs).map(([key, name]) => [key, typed[name]])), ...kind.marks.accept, id};
    });
    return ending && {ending, now};
  }
  if (Number(status) === ACCEPTED) {
    const ending = await submit({...question, fields: [...above, ...kind.scope], yes: 'সম্পন্ন করুন'}, ({ttype = 'international'}) => ({
      ...kind.marks.complete,
      id,
      ttype,
    }));
    return ending && {ending, now: {status: COMPLETED}};
  }
  await showDetails(title, details);
  return null;
}

/** Ends a request that nobody has accepted. */
export async function cancelRequest(kind: Kind, {id, username}: Row): Taken {
  const question = {
    title: 'রিকুয়েস্টটি বাতিল করবেন?',
    text: `${username} এর রিকুয়েস্টটি একেবারে বাতিল হয়ে যাবে। এরপর কোনো এজেন্ট এটি গ্রহণ করতে পারবেন না।`,
    yes: 'হ্যাঁ',
    no: 'না',
  };
  const ending = await submit(question, () => ({...kind.marks.cancel, id}));
  return ending && {ending, now: {status: CANCELLED}};
}
