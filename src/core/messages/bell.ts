import {plain} from '../device/store';
import {shared} from '../ui/shared';

/** The count on the header's bell: one for the whole app, and still there after a restart. */
const count = shared(0);

export const useBell = count.use;
export const loadBell = async () => count.set(Math.max(0, parseInt((await plain.get('badge')) ?? '0', 10) || 0));

export function setBell(next: number) {
  count.set(next);
  return plain.set('badge', String(next));
}
export const ringBell = () => setBell(count.get() + 1);
