import {openApp} from '../core/device/links';
import type {Position} from '../core/device/location';
import {parse} from '../core/device/store';
import type {Outlet} from '../core/places/outlets';
import {Button} from '../core/ui/Button';
import {colors} from '../core/ui/tokens';

/** An outlet's address with its areas, from the smallest on. */
export const addressOf = ({address, union, upazila, district, division}: Outlet) =>
  [address, ...[union, upazila, district, division].map(area => area?.name)].filter(Boolean).join(', ');

/** What a map finds an outlet by: the point that its owner has picked, else its address. */
function placeOf(outlet: Outlet) {
  const picked = parse<Position>(outlet.locationGeo);
  const point = [picked?.latitude, picked?.longitude].map(Number);
  return point.every(Boolean) ? point.join() : addressOf(outlet);
}

/** Shows an outlet on the phone's map. */
export function Directions({to}: {to: Outlet}) {
  const place = placeOf(to);
  return place ? (
    <Button small caption="Get Direction" color={colors.good} onPress={() => void openApp(`geo:0,0?q=${encodeURIComponent(place)}`)} />
  ) : null;
}
