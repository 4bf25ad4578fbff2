import {askSigned, postSigned, type Sent} from '../member/asMember';
import type {Query} from '../servers/servers';

/** Asks the shop's servers as the signed-in member. */
export const askShop = <Answer = object>(query: Query, action: 'url' | `url/${string}` = 'url') => askSigned<Answer>(action, query);

/** Sends them a record. */
export const postShop = <Answer = object>(action: 'posturl' | `posturl/${string}`, query: Query, body: Sent) =>
  postSigned<Answer>(action, query, body);
