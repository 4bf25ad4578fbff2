import {useRoute} from '@react-navigation/native';
import {useState} from 'react';

/**
 * One of several, which the person chooses, or whoever opens the route with a parameter of that name. The same one may
 * come again after the person has chosen another.
 */
export function useRouteChoice<Name extends string>(parameter: string, names: readonly Name[]) {
  const params = useRoute().params as Record<string, Name> | undefined;
  const [chosen, choose] = useState(names[0]);
  const [followed, follow] = useState<object>();
  if (params !== followed) {
    follow(params);
    if (params && names.includes(params[parameter])) choose(params[parameter]);
  }
  return [chosen, choose] as const;
}
