/*
 * Posts the phone's whereabouts to the second server on a timer, for as long as a component with a
 * signed-in user runs the hook uncovered. The hook settles the permission first; each tick of its
 * interval then locates the phone and posts the position with a box around it.
 */
import {useContext, useEffect} from 'react';
import {locate, mayLocate} from '../core/device/location';
import {nearbyBox} from '../core/device/position';
import {otherwise, second} from '../core/servers/servers';
import {Covered} from '../core/ui/covered';
import {toast} from '../core/ui/toast';

const EVERY = 900_000;

const setMyCurrentLocation = (uid: number, latitude: number, longitude: number, latitude2: number, longitude2: number, coords: object) =>
  otherwise(
    undefined,
    second
      .post('/api/setMyCurrentLocation/save', {uid, latitude, longitude, latitude2, longitude2, coords: JSON.stringify(coords)})
      .then(() => undefined),
  );

async function report(userId: number) {
  const coords = await otherwise(null, locate(true));
  // Without a position this round is skipped, and the next tick tries afresh.
  if (!coords) return;
  const {south, west, north, east} = nearbyBox(coords);
  await setMyCurrentLocation(userId, south, west, north, east, coords);
}

/** Tells the server every 15 minutes where the signed-in user's phone is, if the user allows it. */
export function useLocationReport(userId?: number) {
  const covered = useContext(Covered);
  useEffect(() => {
    if (!userId || covered) return;
    // One promise serves the warning and the ticks, so the permission is asked for once per run of
    // the effect, not every 15 minutes.
    const allowed = otherwise(false, mayLocate());
    void allowed.then(yes => {
      if (!yes) toast.warn('Permission to access location was denied. please allow location  access permission.');
    });
    const timer = setInterval(async () => {
      if (await allowed) await report(userId);
    }, EVERY);
    return () => clearInterval(timer);
  }, [userId, covered]);
}
