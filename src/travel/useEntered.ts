import {useUser} from '../core/member/session';
import {useDraft} from '../core/ui/useDraft';

/** What somebody has entered into a form. Guests find it again once they have signed in; another member doesn't. */
export function useEntered<Values>(form: string, empty: Values) {
  const user = useUser();
  const [guests, keepGuests] = useDraft(`${form} guest`, empty);
  const [entered, keep] = useDraft(`${form} ${user?.id ?? 'guest'}`, guests);
  const enter = (values: Values) => {
    keep(values);
    if (user) keepGuests(undefined);
  };
  return [entered, enter] as const;
}
