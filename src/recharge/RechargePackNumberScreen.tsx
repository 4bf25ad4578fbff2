import {NumberPicker} from '../core/member/pickNumber';
import {currentUser, isAssociate} from '../core/member/session';
import {fillForm} from './afterwards';

/** The phone's numbers on a page of their own; a tap opens the member's form with that one. */
export const RechargePackNumberScreen = () => (
  <NumberPicker onPick={picked => fillForm(isAssociate(currentUser()) ? 'business' : 'customer', picked)} />
);
