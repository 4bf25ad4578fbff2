import {NumberPicker} from '../core/member/pickNumber';
import {ASSOCIATE, currentUser} from '../core/member/session';
import {fillForm} from './afterwards';

/** The phone's numbers on a page of their own; a tap opens the member's form with that one. */
export const RechargePackNumberScreen = () => (
  <NumberPicker onPick={picked => fillForm(Number(currentUser()?.status) === ASSOCIATE ? 'business' : 'customer', picked)} />
);
