import {openApp} from '../core/device/links';
import {Button} from '../core/ui/Button';
import {colors} from '../core/ui/tokens';

/** Shows an address on the phone's map. */
export const Directions = ({to}: {to: string}) => <Button small caption="Get Direction" color={colors.good} onPress={() => void openApp(`geo:0,0?q=${encodeURIComponent(to)}`)} />;
