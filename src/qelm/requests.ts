import type {Position} from '../core/device/location';
import {nearbyBox} from '../core/device/position';
import {askSigned, postSigned, type Sent} from '../core/member/asMember';
import {main, succeeded, unusable, type MainApiAnswer, type Query} from '../core/servers/servers';
import {settings} from '../settings';

/** Asks the servers of the own goods as the signed-in member. */
export const askQelm = <Answer = object>(action: string, query?: Query) => askSigned<Answer>(`qelmapi/${action}`, query);

/** Sends them a record, or a form with photos. */
export const postQelm = <Answer = object>(action: string, query: Query, body: Sent) => postSigned<Answer>(`qelmapi/${action}`, query, body);

export const qelmPicture = (name: string) => ({uri: `${settings.web}/shopapp/qelmImage/${encodeURIComponent(name)}`});

/** The goods' own pictures lie below the dealer points'. */
export const goodPicture = (name: string) => ({uri: `${settings.web}/shopapp/qelmImage/products/${encodeURIComponent(name)}`});

export type Dealer = {uid: number; shop_name: string; shop_number: string; bannar_pic: string | null};

/** Dealer points are for everyone, so nothing tells who asks. The server may say no where there are none; `tell` hears why. */
async function askDealers(action: 'getQelmNearestOutlet' | 'getQelmNearestOutletID', query: Query, tell?: (why: string) => unknown) {
  const {success, message, outlets} = await main<MainApiAnswer & {outlets?: Dealer[]}>(`qelmapi/${action}`, query);
  if (succeeded({success})) return outlets ?? [];
  if (Number(success ?? NaN) !== 0) throw unusable('No dealer points');
  if (message) tell?.(message);
  return [];
}
export const askDealersNear = (place: Position) => {
  const {south, north, west, east} = nearbyBox(place);
  return askDealers('getQelmNearestOutlet', {latitude1: south, latitude2: north, longitude1: west, longitude2: east});
};
/** Those with this id; `tell` hears why there are none. */
export const findDealer = (id: string, tell: (why: string) => unknown) => askDealers('getQelmNearestOutletID', {id}, tell);
