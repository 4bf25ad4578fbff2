import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import type {Position} from '../device/location';
import {addressOf} from '../device/places';
import {goBack} from '../routes/openRoute';
import {queryClient, useLoad} from '../servers/queries';
import {useAction} from '../ui/useAction';
import {CHATTOGRAM, locateSoon, mayBeLocated} from './locate';
import {pickPlace} from './pickPlace';

/** A phone that lies still finds itself some metres off each time. */
const isSame = (one: Position, other: Position) => Math.hypot(one.latitude - other.latitude, one.longitude - other.longitude) < 0.0003;

/**
 * Around which place to look for what is near: where the phone is, or a point that the person has picked on the map.
 * A screen whose phone mayn't be located closes. With `waits` it's only located once the person has opened the map, which
 * opens in any case.
 * `onAsk` hears that the person asks for another place.
 */
export function useNear({waits = false, onAsk}: {waits?: boolean; onAsk?: () => void} = {}) {
  const {isFocused} = useNavigation();
  const [visit] = useState(Math.random);
  const key = ['near', visit];
  const {
    data: place,
    busy,
    reload,
  } = useLoad(
    key,
    async () => {
      const before = queryClient.getQueryData<Position>(key) ?? null;
      if (!waits && !(await mayBeLocated())) {
        if (isFocused()) goBack();
        return before;
      }
      const now = await locateSoon();
      return before && (!now || isSame(before, now)) ? before : now;
    },
    {enabled: !waits},
  );
  const {data: address} = useLoad(['address', place?.latitude, place?.longitude], () => addressOf(place!), {enabled: !!place, once: true});
  const [pick] = useAction(async () => {
    onAsk?.();
    if (!waits && !(await mayBeLocated())) return;
    // A phone that has just failed to find itself would keep the person waiting once more.
    const picked = await pickPlace(place === null ? CHATTOGRAM : place, waits);
    if (!picked) return reload();
    await queryClient.cancelQueries({queryKey: key});
    queryClient.setQueryData(key, {latitude: picked.latitude, longitude: picked.longitude});
  });
  return {
    /** Null when the phone doesn't find itself. */
    place,
    address,
    busy,
    /** Opens the map. Closed without a choice, it leads back to where the phone is. */
    pick,
    /** Looks anew where the phone is, and tells whether that's the same place. */
    async renew() {
      onAsk?.();
      if (waits && !place) return false;
      return (await reload()).data === place;
    },
  };
}
