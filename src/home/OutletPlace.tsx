import {useState} from 'react';
import {Text} from 'react-native';
import type {Outlet} from '../core/places/outlets';
import {pickPlace, type PickedPlace} from '../core/places/pickPlace';
import {second} from '../core/servers/servers';
import {tell} from '../core/ui/ask';
import {Button} from '../core/ui/Button';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {colors, type} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';

/** Has the owner show where the outlet is, unless that's known. */
export async function askForOutletPlace(id: number, back: () => Promise<void>) {
  const {data: outlet} = await second.get<Outlet | null>(`/api/getOutletShopInfo/${id}`);
  if (!outlet?.id || outlet.locationGeo) return;
  await back();
  await present<void>(close => <OutletPlace outlet={outlet} close={close} />);
}

function OutletPlace({outlet, close}: {outlet: Outlet; close: () => void}) {
  const [place, setPlace] = useState<PickedPlace | null>(null);
  const [pick, picking] = useAction(async () => setPlace((await pickPlace(place ?? undefined)) ?? place));
  const [update, sending] = useAction(async () => {
    if (!place) return tell({title: 'Shop Location...', text: 'You must set your Shop area Google Map Location..'});
    const {latitude, longitude} = place;
    const {data} = await second.post('/api/outletApplication/update', {...outlet, locationGeo: JSON.stringify({latitude, longitude})});
    if (!data) accepted(null);
    close();
    toast.done('Your Shop Location is updated..!', {title: 'Successful', hideAfter: 4000});
  });

  return (
    <Sheet open centred title="Outlet Location" onClose={close}>
      <Text style={type.body}>কাস্টমার যাতে সহজে খুঁজে পায় এমনভাবে আপনার দোকান বা ব্যবসা প্রতিষ্ঠান ঠিক কোন জায়গায় তা গুগল ম্যাপ-এ দেখিয়ে দিন।</Text>
      <Text style={type.quiet}>(Show the location of your store or business on Google Maps so that the customer can easily find it.)</Text>
      {place ? <Text style={type.title}>Your Location : {place.address || `${place.latitude.toFixed(5)}, ${place.longitude.toFixed(5)}`}</Text> : null}
      <Button caption="ম্যাপে দেখান" busy={picking} onPress={pick} />
      <Button caption="UPDATE" busy={sending} onPress={update} color={colors.primary} />
    </Sheet>
  );
}
