import {useNavigation, usePreventRemove} from '@react-navigation/native';
import {useEffect, useState} from 'react';

/** While `within`, back takes a step within the route before it leaves it. */
export function useStepBack(within: boolean, step: () => void) {
  const {dispatch} = useNavigation();
  // The second of two quick taps on the arrow would leave the route. On a phone it's the system's own, which nothing else catches.
  const [stepped, setStepped] = useState(false);
  useEffect(() => {
    if (!stepped) return;
    const timer = setTimeout(() => setStepped(false), 400);
    return () => clearTimeout(timer);
  }, [stepped]);
  usePreventRemove(within || stepped, ({data: {action}}) => {
    // Whatever else ends the route, such as the way home, does so.
    if (!/^(GO_BACK|POP)$/.test(action.type)) return dispatch(action);
    if (!within) return;
    setStepped(true);
    step();
  });
}
