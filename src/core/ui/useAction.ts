import {useRef, useState} from 'react';
import {Failure, heed, Refusal, succeeded, type MainApiAnswer} from '../servers/servers';
import {toast} from './toast';

/** Passes an answer on when the server did what was asked, and fails with its words otherwise. */
export function accepted<T extends (MainApiAnswer & {code?: number | string}) | null>(answer: T): NonNullable<T> {
  if (answer && (succeeded(answer) || Number(answer.code) === 200)) return answer as NonNullable<T>;
  throw new Refusal(answer?.message);
}

/** Why there's no usable answer, as far as it's known. */
export function failureText(failure?: unknown) {
  if (!(failure instanceof Failure)) return 'সার্ভারের উত্তর পাওয়া যায়নি। ইন্টারনেট সংযোগ দেখে কিছুক্ষণ পর আবার চেষ্টা করুন।';
  if (failure.spent) return 'রিকুয়েস্টটি গ্রহণ করা হয়নি। আপনার লগইনের মেয়াদ শেষ হয়ে থাকলে আবার লগইন করুন।';
  if (failure.status === 406) return 'রিকুয়েস্টটি গ্রহণ করা হয়নি।';
  if (failure.unsure) return 'এটি পৌঁছেছে কি না জানা যায়নি। আপনার দেওয়া তথ্য ফর্মে রয়ে গেছে।';
  return failure.kind === 'no answer'
    ? 'সার্ভারের সাথে যোগাযোগ করা যাচ্ছে না। ইন্টারনেট সংযোগ দেখে আবার চেষ্টা করুন।'
    : 'সার্ভারে সমস্যা হচ্ছে। কিছুক্ষণ পর আবার চেষ্টা করুন।';
}

export function tellProblem(problem: unknown) {
  heed(problem);
  if (problem instanceof Refusal) toast.warn(problem.message, {title: problem.title});
  else toast.fail(failureText(problem));
}

/** Fails where it's known that nothing has been done, though there was no answer: the photos that go ahead didn't get through, for one. */
export function undone(problem: unknown): never {
  throw problem instanceof Failure ? new Refusal(failureText(problem)) : problem;
}

/**
 * For requests whose HTTP status is the verdict: passes the answer on, or fails with the words that belong to its
 * status. A status without words of its own is a failure like any other, but 406, which always means "no".
 */
export async function judged<T extends {status: number}>(request: Promise<T>, words: Partial<Record<number, string>> = {}) {
  const answer = await request.catch(failure => {
    if (failure instanceof Failure && !failure.spent && (failure.status! in words || failure.status === 406))
      throw new Refusal(words[failure.status!]);
    throw failure;
  });
  if (answer.status in words) throw new Refusal(words[answer.status]);
  return answer;
}

/**
 * For every button that sends: busy from the tap on, so that a second tap does nothing; a refusal and a failure are
 * told. What moves money goes through the money form instead, which knows that no answer isn't a failure.
 */
export function useAction<Args extends unknown[]>(send: (...args: Args) => Promise<unknown>) {
  const [busy, setBusy] = useState(false);
  const running = useRef(false);
  const run = async (...args: Args) => {
    if (running.current) return;
    running.current = true;
    setBusy(true);
    try {
      await send(...args);
    } catch (problem) {
      tellProblem(problem);
    } finally {
      running.current = false;
      setBusy(false);
    }
  };
  return [run, busy] as const;
}
