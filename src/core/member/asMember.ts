import {main, mainPost, withToken, type MainApiAnswer, type Query} from '../servers/servers';
import {currentUser} from './session';

type Action = Parameters<typeof main>[0];
/** What is sent; a function makes one that holds the token. */
export type Sent = object | ((token: string | null) => object);

const signed = (query: Query, token: string | null) => ({...query, uid: currentUser()?.id, token});

/** Asks the main server as the signed-in member. */
export const askSigned = <Answer = object>(action: Action, query: Query = {}) =>
  withToken(token => main<MainApiAnswer & Answer>(action, signed(query, token)));

/** Sends it a record. */
export const postSigned = <Answer = object>(action: Action, query: Query, body: Sent) =>
  withToken(token => mainPost<MainApiAnswer & Answer>(action, typeof body === 'function' ? body(token) : body, signed(query, token)));
