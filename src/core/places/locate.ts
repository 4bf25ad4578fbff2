import {locate, mayLocate, type Position} from '../device/location';
import {toast} from '../ui/toast';

const PATIENCE = 8000;

/** Whether the phone may be located, for which it asks the person; says so if it mayn't. */
export async function mayBeLocated() {
  const allowed = await mayLocate();
  if (!allowed) toast.warn('Permission to access location was denied. please allow location  access permission.');
  return allowed;
}

/** Where the phone is; null when it doesn't find itself in time. */
export const locateSoon = () =>
  new Promise<Position | null>(resolve => {
    const giveUp = () => resolve(null);
    const late = setTimeout(giveUp, PATIENCE);
    void locate()
      .then(({latitude, longitude}) => resolve({latitude, longitude}), giveUp)
      .finally(() => clearTimeout(late));
  });

/** Where the map opens when the phone doesn't find itself. */
export const CHATTOGRAM = {latitude: 22.3703532, longitude: 91.8248261};
