import {currentUser} from '../member/session';
import {main, succeeded, unusable, type MainApiAnswer} from '../servers/servers';
import type {ProductRatings} from './Ratings';

/** What buyers say of a product; null when nobody has said anything. */
export async function askRatings(productid: number | string) {
  const answer = await main<MainApiAnswer & ProductRatings>('url', {getproductratings: productid, uid: currentUser()?.id});
  if (answer.success === undefined) throw unusable('No ratings');
  return succeeded(answer) ? answer : null;
}
