import {createContext} from 'react';
import {Platform, Text} from 'react-native';
import {getLocalStorageData, parse, removeLocalStorageData, setLocalStorageData} from '../device/store';
import {shared} from './shared';
import {type} from './tokens';

/** What stands in a form. */
export type Draft = {
  text?: unknown;
  /** When it was begun, which tells it from what the form holds next, and when it was changed. */
  begun: number;
  at: number;
  /** On its way; or nobody knows whether it has arrived. */
  state?: 'sent' | 'unsure';
};
type Drafts = Record<string, Draft>;

/** Who is typing, and what has been typed: by the members' ids, a guest's under 0, and by their forms' names. */
const drafts = shared<{by: number; of: Record<number, Drafts>}>({by: 0, of: {}});
export const useDrafts = drafts.use;
export const typist = () => drafts.get().by;

export function changeDraft(by: number, formName: string, change: (old?: Draft) => Draft | undefined) {
  const {of, ...now} = drafts.get();
  const {[formName]: old, ...others} = of[by] ?? {};
  const next = change(old);
  if (next !== old) drafts.set({...now, of: {...of, [by]: next ? {...others, [formName]: next} : others}});
}

/** For whoever knows, outside its screen, that it has served its purpose. */
export const dropDraft = (formName: string) => changeDraft(typist(), formName, () => undefined);

/** The same, but for the doubt whether it has arrived. */
export const dropText = (formName: string) => changeDraft(typist(), formName, old => old?.state && {...old, text: undefined});

/** The session tells who is typing. Whoever signs in finds what they typed as a guest, and nobody what another member did. */
export function typedBy(by = 0) {
  const {by: before, of} = drafts.get();
  if (by === before) return;
  const {0: guests, ...others} = of;
  drafts.set({by, of: by ? {...others, [by]: {...others[by], ...guests}} : others});
}

/** By which the form around keeps what is typed. */
export const FormName = createContext<string | undefined>(undefined);

/** For what may have arrived, before it goes out once more. */
export const AGAIN = 'আগের বার যা পাঠিয়েছিলেন, তা পৌঁছেছে কি না জানা যায়নি। একই জিনিস আবার পাঠালে তা দুইবার হতে পারে।';

/** Says of what stands in a form that it may have arrived already. */
export const Doubt = ({unsure}: {unsure?: boolean}) =>
  unsure ? (
    <Text role="alert" style={type.body}>
      {AGAIN}
    </Text>
  ) : null;

const A_DAY = 86_400_000;
/** After a day nobody expects it any more. */
export const isExpected = ({at}: Draft, now: number) => now - at < A_DAY;

const KEPT = 'drafts';

/** A form's days are no texts, which JSON would make of them. */
function packed(this: Record<string, unknown>, name: string, value: unknown) {
  const day = this[name];
  return day instanceof Date ? {day: day.getTime(), packed: true} : value;
}
const unpacked = (_: string, value: {day: number; packed?: true} | null) => (value?.packed ? new Date(value.day) : value);

/** Begins the names of what is typed in one place alone. */
export const HERE = 'here ';
/** That place is gone, with all whose names begin with its own. */
export const forget = (place: string) =>
  Object.entries(drafts.get().of).forEach(([by, own]) =>
    Object.keys(own).forEach(formName => formName.startsWith(place) && changeDraft(Number(by), formName, () => undefined)),
  );

/**
 * A phone short of memory closes the app behind the camera. Meanwhile its store holds what stands in the form that wants
 * the photo: nothing of that can be on its way. `away` gets what tells this text from the form's next one, whose photo
 * would be another. A browser's photos go with the page, so nothing is stored there.
 */
export async function whileAway<Result>(formName: string | undefined, away: (text: string) => Promise<Result>) {
  if (!formName || formName.startsWith(HERE) || Platform.OS === 'web') return away('');
  const by = typist();
  changeDraft(by, formName, old => old ?? {begun: Date.now(), at: Date.now()});
  const draft = drafts.get().of[by][formName];
  await setLocalStorageData(KEPT, JSON.stringify({by, formName, draft}, packed));
  try {
    return await away(` ${draft.begun}`);
  } finally {
    await removeLocalStorageData(KEPT);
  }
}

/** Brings back what was stored when the app was closed. */
export async function restoreDraft() {
  const kept = parse<{by: number; formName: string; draft?: Draft}>(await getLocalStorageData(KEPT), unpacked);
  if (!kept) return;
  void removeLocalStorageData(KEPT);
  const {by, formName, draft} = kept;
  if (draft && isExpected(draft, Date.now())) changeDraft(by, formName, () => draft);
}
