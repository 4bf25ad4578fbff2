import {useCallback} from 'react';
import {useTries} from './Form';
import {useDraft} from './useDraft';

const nothing = {};

/** A form that holds one text, by its name, as `useDraft` keeps it; without that it's gone with its screen. */
export function useKeptForm<Values extends Record<string, any>>(formName: string | undefined, initial: Values, begun?: Partial<Values>) {
  const [typed, keep, {send, ...going}] = useDraft<Partial<Values>>(formName, nothing);
  const values: Values = {...initial, ...begun, ...typed};
  const {beginAnew, ...trying} = useTries(values);
  return {
    values,
    set: useCallback((changes: Partial<Values>) => keep(now => ({...now, ...changes})), [keep]),
    clear() {
      keep(undefined);
      beginAnew();
    },
    async send<Answer>(request: () => Promise<Answer>) {
      const answer = await send(request);
      beginAnew();
      return answer;
    },
    ...trying,
    ...going,
  };
}
