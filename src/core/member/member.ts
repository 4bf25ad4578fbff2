import {openRoute} from '../routes/openRoute';
import {toast} from '../ui/toast';
import {currentUser} from './session';

/** Has guests sign in first. */
export const member = (action: () => unknown) => () => (currentUser() ? action() : openRoute('SignIn'));
/** For what is announced and not offered yet. */
export const soon = (text = 'এই ফিচারটি প্রক্রিয়াধীন রয়েছে') => () => toast.warn(text);
