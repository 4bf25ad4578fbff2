import {useState} from 'react';
import {Text} from 'react-native';
import {locate, mayLocate, type Position} from '../device/location';
import {addressOf, findPlace} from '../device/places';
import {useLoad} from '../servers/queries';
import {otherwise} from '../servers/servers';
import {Button} from '../ui/Button';
import {Field} from '../ui/Field';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {type} from '../ui/tokens';
import {useAction} from '../ui/useAction';
import {CHATTOGRAM, locateSoon, mayBeLocated} from './locate';
import {TileMap} from './TileMap';

export type PickedPlace = Position & {
  /** Empty when none is known for the point. */
  address: string;
};

/**
 * Has a person pick a point on a map, which opens at `start` or where the phone is. Null when nothing is picked. Whoever
 * doesn't share where they are gets there only with `anyway`: without that permission the phone looks up no addresses either.
 */
export async function pickPlace(start?: Position, anyway = false): Promise<PickedPlace | null> {
  if (anyway) await mayLocate();
  else if (!(await mayBeLocated())) return null;
  const from = start ?? (await locateSoon()) ?? CHATTOGRAM;
  return present(close => <MapPicker start={from} close={close} />);
}

function MapPicker({start, close}: {start: Position; close: (place: PickedPlace | null) => void}) {
  const [centre, setCentre] = useState(start);
  const [text, setText] = useState('');
  const {latitude, longitude} = centre;
  const {data: own} = useLoad(['ownPlace'], () => locate(true).catch(() => null));
  const {data: address = '', busy} = useLoad(['address', latitude, longitude], () => addressOf(centre));
  const [search] = useAction(async () => {
    if (text.trim().length < 3) return;
    const found = await otherwise(undefined, findPlace(text.trim()));
    if (found) setCentre(found);
    else toast.warn('এই নামে কোনো জায়গা পাওয়া যায়নি।', {hideAfter: 4000});
  });
  return (
    <Sheet open title="ম্যাপে জায়গাটি দেখান" onClose={() => close(null)}>
      <Field label="Search Location" quietLabel icon="search-outline" value={text} onChange={setText} onSubmit={search} />
      <TileMap centre={centre} own={own} onMove={setCentre} />
      <Text style={type.body}>{busy ? '…' : address || 'এই জায়গার ঠিকানা জানা নেই।'}</Text>
      <Button caption="এই জায়গাটি নির্বাচন করুন" busy={busy} onPress={() => close({latitude, longitude, address})} />
    </Sheet>
  );
}
