import {settings} from '../settings';
import {currentUser} from '../core/member/session';
import {EndpointTable} from '../core/servers/endpoints';
import {rowsOf, type Row} from '../core/servers/lists';
import {main, succeeded, unusable, type MainApiAnswer, type Query} from '../core/servers/servers';
import type {ProductRatings} from '../core/shop/Ratings';
import type {Doctor, Value} from './records';

export const doctorPicture = (photo: unknown) => (photo ? `${EndpointTable.imageurl}doctor/${photo}` : settings.doctorPicture);

type Answer = MainApiAnswer & Record<string, any>;

/** A list of the doctors' service, which comes whole. */
export async function askRows(query: Query, rows: string): Promise<Row[]> {
  const answer = await main<Answer>('doctor', query);
  return rowsOf(answer[rows], answer);
}

/** What else it answers; null when it says no. */
async function askPart<Part>(query: Query, part: string): Promise<Part | null> {
  const answer = await main<Answer>('doctor', query);
  if (!succeeded(answer)) {
    if (answer.success === undefined) throw unusable('No verdict');
    return null;
  }
  if (!answer[part]) throw unusable(`No ${part}`);
  return answer[part];
}

/** The doctors who are online; null when the server knows of none. */
export const askOnline = () => askPart<Doctor[]>({getDoctorFullInfo: 1}, 'getDoctorFullInfo');

/** The signed-in doctor's own record. */
export const askDocInfo = () => askPart<Doctor>({getDocInfo: 1, uid: currentUser()?.id}, 'DocInfo');

/** What patients say of a doctor; null when nobody has said anything. */
export async function askReviews(duid: Value) {
  const answer = await main<MainApiAnswer & ProductRatings>('doctor', {getDoctorReviews: 1, duid});
  if (answer.success === undefined) throw unusable('No reviews');
  return succeeded(answer) ? answer : null;
}
