import {parse, plain} from '../core/device/store';
import {queryClient, useLoad} from '../core/servers/queries';
import type {Selected} from './shelves';

/** Selects a pack, or no longer; without one nothing is selected any more. */
function toggle(kept: string, id?: number) {
  const now = queryClient.getQueryData<Selected>(['selection', kept]) ?? [];
  const others = now.filter(({pid}) => pid !== id);
  const next = id === undefined ? [] : others.length < now.length ? others : [...now, {pid: id}];
  queryClient.setQueryData<Selected>(['selection', kept], next);
  void (next.length ? plain.set(kept, JSON.stringify(next)) : plain.remove(kept));
}

/** Which packs an agent has selected. It outlasts the app, until they sign out. */
export function useSelection(kept: string) {
  const {data: selected = []} = useLoad(['selection', kept], async () => parse<Selected>(await plain.get(kept)) ?? [], {once: true});
  return {selected, toggle: (id?: number) => toggle(kept, id)};
}
