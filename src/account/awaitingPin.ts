import type {UserRecord} from '../core/session';
import {shared} from '../core/shared';

/**
 * Who has given number and password but not yet the PIN. It's no parameter of the PIN's route, since a browser shows
 * those in its address.
 */
export const awaitingPin = shared<{user: UserRecord; token: string} | null>(null);
