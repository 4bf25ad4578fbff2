import {useIsFocused} from '@react-navigation/native';
import {useState} from 'react';
import {Text} from 'react-native';
import type {Outlet} from '../core/lookups';
import {queryClient, useLoad} from '../core/queries';
import {second} from '../core/servers';
import {useUser} from '../core/session';
import {tell} from '../core/ui/ask';
import {Button} from '../core/ui/Button';
import {pickPlace, type PickedPlace} from '../core/ui/pickPlace';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';

/** Asks the owner of an outlet that customers can't find on the map where it is. */
export function OutletPlace() {
  const user = useUser();
  const key = ['ownOutlet', user?.id];
  const load = () => second.get<Outlet | null>(`/api/getOutletShopInfo/${user!.id}`).then(({data}) => data);
  const {data: outlet} = useLoad(key, load, {enabled: Number(user?.tOutlet) === 1});
  const [place, setPlace] = useState<PickedPlace | null>(null);
  const [later, setLater] = useState(false);
  const inView = useIsFocused();

  const [pick, picking] = useAction(async () => setPlace((await pickPlace(place ?? undefined)) ?? place));
  const [update, sending] = useAction(async () => {
    if (!place || place.address.length <= 5) {
      return tell({title: 'Shop Location...', text: 'You must set your Shop area Google Map Location..'});
    }
    const {latitude, longitude} = place;
    const placed = {...outlet!, locationGeo: JSON.stringify({latitude, longitude})};
    const {data} = await second.post('/api/outletApplication/update', placed);
    if (!data) accepted(null);
    queryClient.setQueryData(key, placed);
    toast.done('Your Shop Location is updated..!', {title: 'Successful', hideAfter: 4000});
  });

  return (
    <Sheet open={inView && !!outlet?.id && !outlet.locationGeo && !later} centred title="Outlet Location" onClose={() => setLater(true)}>
      <Text style={type.body}>কাস্টমার যাতে সহজে খুঁজে পায় এমনভাবে আপনার দোকান বা ব্যবসা প্রতিষ্ঠান ঠিক কোন জায়গায় তা গুগল ম্যাপ-এ দেখিয়ে দিন।</Text>
      <Text style={type.quiet}>(Show the location of your store or business on Google Maps so that the customer can easily find it.)</Text>
      {place ? <Text style={type.title}>Your Location : {place.address}</Text> : null}
      <Button caption="মানচিত্রে দেখান" busy={picking} onPress={pick} />
      <Button caption="UPDATE" busy={sending} onPress={update} color={colors.primary} />
    </Sheet>
  );
}
