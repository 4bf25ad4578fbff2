import {openRoute} from '../routes/openRoute';
import type {Visitor} from '../routes/routes';
import {toast} from '../ui/toast';
import {currentUser} from './session';

/** Has guests sign in first. */
export const member = (action: () => unknown) => () => (currentUser() ? action() : openRoute('SignIn'));
/** For what is announced and not offered yet. */
export const soon = (text = 'এই ফিচারটি প্রক্রিয়াধীন রয়েছে') => () => toast.warn(text);

export const isStaff = (user: Pick<Visitor, 'isAdmin'> | null) => Number(user?.isAdmin) === 1;
/** For a route's `who`: staff whose permissions hold this number. */
export const permits = (code: number) => (user: Visitor) =>
  isStaff(user) && (user.adminPermission ?? '').split(',').some(entry => entry.trim() !== '' && Number(entry) === code);
