import {Tabs, type Tab} from '../core/ui/Tabs';
import {useRouteChoice} from './useRouteChoice';

/** Tabs of a route whose parameter `tab` names the one to open. */
export function RouteTabs<Name extends string>({tabs}: {tabs: Record<Name, Tab>}) {
  const names = Object.keys(tabs) as Name[];
  const [open, choose] = useRouteChoice('tab', names);
  return <Tabs tabs={Object.values<Tab>(tabs)} open={names.indexOf(open)} onOpen={place => choose(names[place])} />;
}
