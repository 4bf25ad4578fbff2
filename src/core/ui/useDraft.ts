import {useCallback} from 'react';
import {shared} from './shared';

const drafts = shared<Record<string, unknown>>({});
type Change<T> = (now: T) => T | undefined;

/** For whoever knows, outside its screen, that it has served its purpose. */
export const dropDraft = (about: string) => drafts.set({...drafts.get(), [about]: undefined});

/**
 * What a person has typed, by what it's about: it outlives the screen, so that what didn't arrive is there when they come
 * back. `undefined` drops it, which belongs after success. `initial` stands outside the component.
 */
export function useDraft<T>(about: string, initial: T) {
  const draft = (drafts.use()[about] ?? initial) as T;
  const keep = useCallback(
    (next: T | undefined | Change<T>) => {
      const all = drafts.get();
      drafts.set({...all, [about]: typeof next === 'function' ? (next as Change<T>)((all[about] ?? initial) as T) : next});
    },
    [about, initial],
  );
  return [draft, keep] as const;
}
