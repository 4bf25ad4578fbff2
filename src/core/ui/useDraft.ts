import {useCallback} from 'react';
import {shared} from './shared';

/** Who is typing, and what has been typed: by the members' ids, a guest's under 0, and by what it's about. */
const drafts = shared<{by: number; of: Record<number, Record<string, unknown>>}>({by: 0, of: {}});
type Change<T> = (now: T) => T | undefined;

function put(by: number, about: string, text: unknown) {
  const {of, ...now} = drafts.get();
  const own = {...of[by], [about]: text};
  if (text === undefined) delete own[about];
  drafts.set({...now, of: {...of, [by]: own}});
}

/** The session tells who is typing. Whoever signs in finds what they typed as a guest, and nobody what another member did. */
export function typedBy(by = 0) {
  const {by: before, of} = drafts.get();
  if (by === before) return;
  const {0: guests, ...others} = of;
  drafts.set({by, of: by ? {...others, [by]: {...others[by], ...guests}} : others});
}

/** For whoever knows, outside its screen, that it has served its purpose. */
export const dropDraft = (about: string) => put(drafts.get().by, about, undefined);

/**
 * What a person has typed, by what it's about: it outlives the screen, so that what didn't arrive is there when they come
 * back. `undefined` drops it, which belongs after success. `initial` stands outside the component.
 */
export function useDraft<T>(about: string, initial: T) {
  const {by, of} = drafts.use();
  const draft = (of[by]?.[about] ?? initial) as T;
  const keep = useCallback(
    (next: T | undefined | Change<T>) =>
      put(by, about, typeof next === 'function' ? (next as Change<T>)((drafts.get().of[by]?.[about] ?? initial) as T) : next),
    [by, about, initial],
  );
  return [draft, keep] as const;
}
