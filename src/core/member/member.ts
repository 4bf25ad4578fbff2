import {openRoute} from '../routes/openRoute';
import type {Visitor} from '../routes/routes';
import {toast} from '../ui/toast';
import {currentUser} from './session';

/** Has guests sign in first. */
export const member = (action: () => unknown) => () => (currentUser() ? action() : openRoute('SignIn'));
/** For what is announced and not offered yet. */
export const soon =
  (text = 'এই ফিচারটি প্রক্রিয়াধীন রয়েছে') =>
  () =>
    toast.warn(text);

export const isStaff = (user: Pick<Visitor, 'isAdmin'> | null) => Number(user?.isAdmin) === 1;
/** The numbers of what staff are permitted, as their record lists them. */
export const permissions = ({adminPermission}: Pick<Visitor, 'adminPermission'>) =>
  String(adminPermission ?? '')
    .split(',')
    .filter(entry => /^\s*\d+\s*$/.test(entry))
    .map(Number);
/** For a route's `who`: staff whose permissions hold this number. */
export const permits = (code: number) => (user: Visitor) => isStaff(user) && permissions(user).includes(code);
