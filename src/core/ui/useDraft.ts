import {useCallback} from 'react';
import {getLocalStorageData, parse, removeLocalStorageData, setLocalStorageData} from '../device/store';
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

const KEPT = 'drafts';
const A_DAY = 86_400_000;

/** A form's days are no texts, which JSON would make of them. */
function packed(this: Record<string, unknown>, name: string, value: unknown) {
  const day = this[name];
  return day instanceof Date ? {day: day.getTime(), packed: true} : value;
}
const unpacked = (_: string, value: {day: number; packed?: true} | null) => (value?.packed ? new Date(value.day) : value);

/** Puts all that has been typed into the phone's store, but for what is on its way: it mustn't be offered again. */
export function storeDrafts(isSent: (about: string) => boolean) {
  const unsent = (own: Record<string, unknown>) => Object.fromEntries(Object.entries(own).filter(([about]) => !isSent(about)));
  const of = Object.fromEntries(Object.entries(drafts.get().of).map(([by, own]) => [by, unsent(own)]));
  if (Object.values(of).some(own => Object.keys(own).length)) void setLocalStorageData(KEPT, JSON.stringify({at: Date.now(), of}, packed));
}
export const forgetStoredDrafts = () => removeLocalStorageData(KEPT);

/** Brings back what was stored when the app was closed. After a day nobody expects it any more. */
export async function restoreDrafts() {
  const kept = parse<{at: number; of: Record<number, Record<string, unknown>>}>(await getLocalStorageData(KEPT), unpacked);
  if (!kept) return;
  void forgetStoredDrafts();
  if (Date.now() - kept.at < A_DAY) drafts.set({by: 0, of: kept.of});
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
