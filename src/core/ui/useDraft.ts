import {useCallback, useEffect, useId, useState} from 'react';
import {Failure} from '../servers/servers';
import {ask} from './ask';
import {AGAIN, changeDraft, forget, HERE, isExpected, typist, useDrafts, type Draft} from './drafts';

type Change<T> = (now: T) => T | undefined;

/** Names what is typed in one place alone: it's gone with the component. */
export function useOwnFormName() {
  const name = HERE + useId();
  useEffect(() => () => forget(name), [name]);
  return name;
}

const begin = (): Draft => ({begun: Date.now(), at: Date.now()});

/**
 * What a person has typed, by its form's name: one text, which outlives the screen. On its way it's shown as it was sent,
 * and can't be changed. Accepted, it's gone; refused, it's there to be corrected; without an answer it's there, too, and
 * `unsure`. `undefined` drops it. `initial` stands outside the component.
 */
export function useDraft<T>(givenName: string | undefined, initial: T) {
  const ownName = useOwnFormName();
  const formName = givenName ?? ownName;
  const by = useDrafts(({by}) => by);
  const held = useDrafts(({of}) => of[by]?.[formName]);
  const [opened] = useState(Date.now);
  const change = useCallback(
    (next: (old?: Draft) => Draft | undefined) =>
      changeDraft(by, formName, draft => next(draft && isExpected(draft, opened) ? draft : undefined)),
    [by, formName, opened],
  );
  const textIn = useCallback((draft?: Draft) => (draft?.text === undefined ? initial : draft.text) as T, [initial]);
  const keep = useCallback(
    (next: T | undefined | Change<T>) =>
      change(old => {
        if (old?.state === 'sent') return old;
        const text = typeof next === 'function' ? (next as Change<T>)(textIn(old)) : next;
        return text === undefined ? undefined : {...begin(), ...old, text, at: Date.now()};
      }),
    [change, textIn],
  );
  const draft = held && isExpected(held, opened) ? held : undefined;
  const unsure = draft?.state === 'unsure';
  const noteDoubt = (mayHaveArrived: boolean) => change(old => ({...begin(), ...old, state: mayHaveArrived ? 'unsure' : undefined}));
  return [
    textIn(draft),
    keep,
    {
      formName,
      sending: draft?.state === 'sent',
      unsure,
      /** For what is sent in another way. */
      noteDoubt,
      /** Asks the last question. What may have arrived already asks that in its place. */
      async agree(question?: {title: string; text: string}) {
        const asked = unsure ? {title: question?.title ?? 'আবার পাঠাবেন?', text: `${AGAIN} তবুও পাঠাবেন?`} : question;
        return !asked || ask({...asked, yes: 'YES', no: 'NO'});
      },
      async send<Answer>(request: () => Promise<Answer>) {
        // Whoever has signed in since has nothing to do with it.
        const heard = () => (typist() === by ? undefined : new Promise<never>(() => {}));
        change(old => ({...begin(), ...old, state: 'sent'}));
        try {
          const answer = await request();
          // Without a name of its own it's a change of what the server has: that goes on showing what it's like now.
          change(old => (givenName === undefined ? old && {...old, state: undefined} : undefined));
          await heard();
          return answer;
        } catch (problem) {
          const lost = problem instanceof Failure && problem.status !== 406;
          if (lost) problem.unsure = givenName !== undefined;
          // Refused now, it may have arrived the time before all the same.
          change(old => old && {...old, state: lost || unsure ? 'unsure' : undefined});
          await heard();
          throw problem;
        }
      },
    },
  ] as const;
}
