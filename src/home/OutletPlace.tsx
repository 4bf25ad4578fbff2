/*
 * Asks the owner of an outlet for its place on the map and sends that to the server. The exported
 * function loads the outlet and ends quietly if there is none or it has a place already. Otherwise
 * it awaits the caller's turn and presents the sheet, whose close function ends the wait.
 */
import {useState} from 'react';
import {MapField} from '../core/places/MapField';
import {askOwnOutlet, type Outlet} from '../core/places/outlets';
import type {PickedPlace} from '../core/places/pickPlace';
import {second} from '../core/servers/servers';
import {tell} from '../core/ui/ask';
import {Button} from '../core/ui/Button';
import {present} from '../core/ui/present';
import {Sheet} from '../core/ui/Sheet';
import {toast} from '../core/ui/toast';
import {colors} from '../core/ui/tokens';
import {accepted, useAction} from '../core/ui/useAction';

/** Has the owner show where the outlet is, unless that's known. */
export async function askForOutletPlace(id: number, back: () => Promise<void>) {
  const outlet = await askOwnOutlet(id);
  if (!outlet || outlet.locationGeo) return;
  await back();
  await present<void>(close => <OutletPlace outlet={outlet} close={close} />);
}

function OutletPlace({outlet, close}: {outlet: Outlet; close: () => void}) {
  const [place, setPlace] = useState<PickedPlace | null>(null);
  const [update, sending] = useAction(async () => {
    // Without a picked place nothing is sent, and the sheet stays open for another try.
    if (!place) return tell({title: 'Shop Location...', text: 'You must set your Shop area Google Map Location..'});
    const {latitude, longitude} = place;
    // The whole outlet goes back with the place added, as a JSON text of just these two numbers.
    const {data} = await second.post('/api/outletApplication/update', {...outlet, locationGeo: JSON.stringify({latitude, longitude})});
    if (!data) accepted(null);
    close();
    toast.done('Your Shop Location is updated..!', {title: 'Successful', hideAfter: 4000});
  });

  return (
    <Sheet open centred scrolls title="Outlet Location" onClose={close}>
      <MapField value={place} onChange={setPlace} />
      <Button caption="UPDATE" busy={sending} onPress={update} color={colors.primary} />
    </Sheet>
  );
}
