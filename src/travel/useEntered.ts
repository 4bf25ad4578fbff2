import {useEffect} from 'react';
import {useUser} from '../core/member/session';
import {useDraft} from '../core/ui/useDraft';

/** What somebody has entered into a form. Who signs in finds what they entered as a guest before, which from then on is theirs alone. */
export function useEntered<Values>(form: string, empty: Values) {
  const user = useUser();
  const [guests, keepGuests] = useDraft<Values | undefined>(`${form} guest`, undefined);
  const [own, keepOwn] = useDraft(`${form} ${user?.id}`, empty);
  useEffect(() => {
    if (!user || !guests) return;
    keepOwn(guests);
    keepGuests(undefined);
  }, [user, guests, keepOwn, keepGuests]);
  const keep: (values: Values) => void = user ? keepOwn : keepGuests;
  return [guests ?? own, keep] as const;
}
