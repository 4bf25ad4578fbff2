/*
 * Gives the browser the same functions as the phone's, with nothing behind them: listeners never
 * fire and permission comes back as refused.
 */
import type {Arrived} from './notifications';

/** A browser gets no push messages. */
export const isPhone = false;
export const presentWhileOpen = () => {};
/**
 * Still returns a function, so a caller can stop listening in the same way as on a phone.
 */
export const onTap = (_: (data: Arrived) => void) => () => {};
export const onArrival = (_: (data: Arrived) => void) => () => {};
export const mayNotify = async () => false;
export const relayToken = async () => '';
export const deviceToken = async () => '';
export const setChannel = async () => {};
