import {useContext, useEffect} from 'react';
import {Covered} from '../core/covered';
import {locate, mayLocate} from '../core/device/location';
import {setMyCurrentLocation} from '../core/lookups';
import {nearbyBox} from '../core/places';
import {otherwise} from '../core/servers';
import {toast} from '../core/ui/toast';

const EVERY = 900_000;

async function report(userId: number) {
  const coords = await otherwise(null, locate(true));
  if (!coords) return;
  const {south, west, north, east} = nearbyBox(coords);
  await setMyCurrentLocation(userId, south, west, north, east, coords);
}

/** Tells the server every 15 minutes where the signed-in user's phone is, if the user allows it. */
export function useLocationReport(userId?: number) {
  const covered = useContext(Covered);
  useEffect(() => {
    if (!userId || covered) return;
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
