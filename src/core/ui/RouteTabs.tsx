import {useNavigation, usePreventRemove} from '@react-navigation/native';
import {Tabs, type Tab} from './Tabs';
import {useRouteChoice} from './useRouteChoice';

type Props<Name extends string> = {
  tabs: Record<Name, Tab>;
  /** Back leads from a later tab to the first one, before it leaves the route. */
  backToFirst?: boolean;
};

/** Tabs of a route whose parameter `tab` names the one to open. */
export function RouteTabs<Name extends string>({tabs, backToFirst = false}: Props<Name>) {
  const names = Object.keys(tabs) as Name[];
  const [open, choose] = useRouteChoice('tab', names);
  const {dispatch} = useNavigation();
  usePreventRemove(backToFirst && open !== names[0], ({data: {action}}) => {
    // Whatever else ends the route, such as the way home, does so.
    if (/^(GO_BACK|POP)$/.test(action.type)) choose(names[0]);
    else dispatch(action);
  });
  return <Tabs tabs={Object.values<Tab>(tabs)} open={names.indexOf(open)} onOpen={place => choose(names[place])} />;
}
