import {useNavigation, usePreventRemove} from '@react-navigation/native';

/** While `within`, back takes a step within the route before it leaves it. */
export function useStepBack(within: boolean, step: () => void) {
  const {dispatch} = useNavigation();
  usePreventRemove(within, ({data: {action}}) => {
    // Whatever else ends the route, such as the way home, does so.
    if (/^(GO_BACK|POP)$/.test(action.type)) step();
    else dispatch(action);
  });
}
