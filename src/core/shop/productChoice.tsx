import {Switch} from 'react-native';
import {plain} from '../device/store';
import {shared} from '../ui/shared';
import {colors} from '../ui/tokens';
import type {VendorList, VendorProduct} from './VendorProducts';

type Chosen = {pid: VendorProduct['id']}[];

/**
 * A vendor's products with a switch each. What is on is kept on the phone under `name`, in the order of the taps, as the
 * servers take it: '[{"pid":12},{"pid":40}]'. Loading the list anew begins with nothing; a search leaves the choice as it is.
 */
export function productChoice(name: string) {
  /** Null while nothing has been touched. */
  const chosen = shared<Chosen | null>(null);
  // The whole of it each time: quick taps can't undo one another.
  const choose = (next: Chosen | null) => {
    chosen.set(next);
    return next ? plain.set(name, JSON.stringify(next)) : plain.remove(name);
  };
  function ProductSwitch({id, name: label}: VendorProduct) {
    const on = chosen.use()?.some(({pid}) => pid === id) ?? false;
    const turn = (next: boolean) => choose([...(chosen.get() ?? []).filter(({pid}) => pid !== id), ...(next ? [{pid: id}] : [])]);
    return (
      <Switch
        accessibilityLabel={label}
        value={on}
        onValueChange={next => void turn(next)}
        trackColor={{true: colors.accent, false: colors.quiet}}
      />
    );
  }
  const list: VendorList = {
    name: 'vendorActiveProducts',
    search: 'প্রোডাক্ট সার্চ...',
    end: product => <ProductSwitch {...product} />,
    onLoad: () => choose(null),
  };
  return {
    list,
    /** What stands there now; null or empty without a choice. */
    read: () => plain.get(name),
    forget: () => choose(null),
  };
}
