import {currentUser} from '../member/session';
import {main, mainPost, withToken, type MainApiAnswer, type Query} from '../servers/servers';

const signed = (query: Query, token: string | null) => ({...query, uid: currentUser()?.id, token});

/** Asks the shop's servers as the signed-in member. */
export const askShop = <Answer = object>(query: Query, action: 'url' | `url/${string}` = 'url') =>
  withToken(token => main<MainApiAnswer & Answer>(action, signed(query, token)));

/** Sends them a record; a function makes one that holds the token. */
export const postShop = <Answer = object>(action: 'posturl' | `posturl/${string}`, query: Query, body: object | ((token: string | null) => object)) =>
  withToken(token => mainPost<MainApiAnswer & Answer>(action, typeof body === 'function' ? body(token) : body, signed(query, token)));
