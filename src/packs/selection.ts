import {parse, plain} from '../core/device/store';
import {queryClient, useLoad} from '../core/servers/queries';
import type {Selected} from './shelves';

/** The packs that an agent has selected on one shelf. They outlast the app, until the sign-out. */
export const useSelection = (kept: string) =>
  useLoad(['selection', kept], async () => parse<Selected>(await plain.get(kept)) ?? [], {once: true}).data ?? [];

function keep(kept: string, selected: Selected) {
  queryClient.setQueryData<Selected>(['selection', kept], selected);
  void (selected.length ? plain.set(kept, JSON.stringify(selected)) : plain.remove(kept));
}

/** Selects a pack, or no longer. */
export function select(kept: string, id: number, on: boolean) {
  const now = queryClient.getQueryData<Selected>(['selection', kept]) ?? [];
  const others = now.filter(({pid}) => pid !== id);
  if (on || others.length < now.length) keep(kept, on ? [...others, {pid: id}] : others);
}
export const selectNone = (kept: string) => keep(kept, []);
