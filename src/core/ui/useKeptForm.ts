import {useEffect, useRef} from 'react';
import {useForm} from './Form';
import {useDraft} from './useDraft';

const nothing = {};

/**
 * A form that is there again for whoever has left it, by what it's about; without that it's like any other. `clear` drops
 * what is kept, too. A form that would do its work twice drops it with `keep(undefined)` before it goes out, and keeps
 * its `values` again if that fails. By then the next one may have been begun and be kept: `here` changes the form alone.
 */
export function useKeptForm<Values extends Record<string, any>>(about: string | false, initial: Values, begun?: Partial<Values>) {
  const [typed, put] = useDraft<Partial<Values>>(about || '', nothing);
  const {set, clear, ...form} = useForm(initial, about === false ? begun : {...begun, ...typed});
  const keep: typeof put = next => void (about !== false && put(next));
  const latest = useRef(form.values);
  useEffect(() => {
    latest.current = form.values;
  });
  return {
    ...form,
    keep,
    here: {set, clear},
    set(changes: Partial<Values>) {
      set(changes);
      // Whole: what another form has kept meanwhile mustn't mix with it.
      latest.current = {...latest.current, ...changes};
      keep(latest.current);
    },
    clear() {
      clear();
      latest.current = initial;
      keep(undefined);
    },
  };
}
