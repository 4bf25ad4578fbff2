import {createContext, useContext, useEffect, useState} from 'react';
import {Switch} from 'react-native';
import {plain} from '../device/store';
import {shared} from '../ui/shared';
import {colors} from '../ui/tokens';
import {VendorProducts, type VendorList, type VendorProduct} from './VendorProducts';

type Ids = VendorProduct['id'][];
const Chosen = createContext(shared<Ids>([]));

function ProductSwitch({id, name}: VendorProduct) {
  const chosen = useContext(Chosen);
  const turn = (on: boolean) => chosen.set([...chosen.get().filter(other => other !== id), ...(on ? [id] : [])]);
  return <Switch aria-label={name} value={chosen.use().includes(id)} onValueChange={turn} trackColor={{true: colors.accent, false: colors.quiet}} />;
}

const list: VendorList = {name: 'vendorActiveProducts', search: 'প্রোডাক্ট সার্চ...', end: product => <ProductSwitch {...product} />};

/**
 * The signed-in vendor's products with a switch each. What is on is kept on the phone under `name`, in the order of the
 * taps: '[{"pid":12},{"pid":40}]'. Each visit begins with nothing; a search and a reload leave the choice as it is.
 */
export function ProductChoice({name}: {name: string}) {
  const [chosen] = useState(() => {
    const {set, ...ids} = shared<Ids>([]);
    const keep = (next: Ids) => {
      set(next);
      // The whole choice each time: quick taps can't undo one another.
      void plain.set(name, JSON.stringify(next.map(pid => ({pid}))));
    };
    return {...ids, set: keep};
  });
  useEffect(() => void plain.remove(name), [name]);
  return (
    <Chosen value={chosen}>
      <VendorProducts list={list} />
    </Chosen>
  );
}
