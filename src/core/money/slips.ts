import {upload, type Photo} from '../device/photos';
import {unusable} from '../servers/servers';
import type {Outcome} from './points';

/**
 * Sends a slip's photo with the fields of its request, as the `send` of a transfer that `movesNothing`. A record without a
 * refusal is a yes; an empty answer says nothing.
 */
export async function sendSlip(photo: Photo, uploadType: string, fields: Record<string, string | number>): Promise<Outcome> {
  const {data} = await upload<Record<string, any> | null>(photo, uploadType, fields);
  if (!data || typeof data !== 'object') throw unusable('No verdict');
  const {code, success, message} = data;
  // A field that the server left empty is no refusal: the slip would be handed in twice.
  return Number(code ?? 200) === 200 && Number(success ?? 1) === 1 ? {done: true, message, answer: data} : {done: false, message};
}
