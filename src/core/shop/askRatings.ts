import {currentUser} from '../member/session';
import {main, succeeded, unusable, type MainApiAnswer} from '../servers/servers';
import type {ProductRatings} from './Ratings';

/** What buyers say of a product, or of all that somebody sells where another server is asked for no product; null when nobody has said anything. */
export async function askRatings(productid: number | string, action: 'url' | 'qelmapi/getproductratings' = 'url') {
  const answer = await main<MainApiAnswer & ProductRatings>(action, {getproductratings: productid, uid: currentUser()?.id});
  if (answer.success === undefined) throw unusable('No ratings');
  return succeeded(answer) ? answer : null;
}
