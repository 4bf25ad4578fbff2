import {mainPost, type Query} from '../core/servers/servers';
import {accepted} from '../core/ui/useAction';

let last: Promise<unknown> = Promise.resolve();

/**
 * Leaves a booking at the server until it's paid. A payment is for the newest one, so those of times that the person has
 * given up arrive before: over a poor network one could overtake another.
 */
export async function holdBooking(booking: object, query: Query) {
  const answer = last.then(() => mainPost('doctor', booking, {patientBookingTemporaryForm: 'add', ...query}));
  last = answer.catch(() => {});
  accepted(await answer);
}
