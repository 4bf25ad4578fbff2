import {Tabs, type Tab} from './Tabs';
import {useRouteChoice} from './useRouteChoice';
import {useStepBack} from './useStepBack';

type Props<Name extends string> = {
  tabs: Record<Name, Tab>;
  /** Back leads from a later tab to the first one, before it leaves the route. */
  backToFirst?: boolean;
};

/** Tabs of a route whose parameter `tab` names the one to open. */
export function RouteTabs<Name extends string>({tabs, backToFirst = false}: Props<Name>) {
  const names = Object.keys(tabs) as Name[];
  const [open, choose] = useRouteChoice('tab', names);
  useStepBack(backToFirst && open !== names[0], () => choose(names[0]));
  return <Tabs tabs={Object.values<Tab>(tabs)} open={names.indexOf(open)} onOpen={place => choose(names[place])} />;
}
