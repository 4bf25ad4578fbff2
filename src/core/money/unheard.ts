import {getLocalStorageData, parse, plain, setLocalStorageData} from '../device/store';
import {currentUser} from '../member/session';
import type {Paying} from './payments';
import type {PaymentPage} from './transfer';

/** A payment that has begun, and of which nobody has heard how it ended. */
export type Unheard = Paying & {
  /** Who pays; nobody if it's a guest. */
  by?: number;
  /** Where it shows once it's booked. */
  shownAt?: PaymentPage;
};

// The phone keeps it: the payer reads a code in another app meanwhile, and a phone short of memory closes this one.
const keyOf = (member?: number) => `unheardPayment ${member ?? 'guest'}`;
const read = async (member?: number) => parse<Unheard>(await getLocalStorageData(keyOf(member)));

export const keepUnheard = (payment: Unheard) => setLocalStorageData(keyOf(payment.by), JSON.stringify(payment));

/** The last one of whoever uses the app now, also from before they signed in. */
export const askUnheard = async () => (await read(currentUser()?.id)) ?? read();

/** Its outcome is known, or the person has been asked about it. */
export async function dropUnheard(link: string, by = currentUser()?.id) {
  for (const member of [by, undefined]) if ((await read(member))?.link === link) await plain.remove(keyOf(member));
}
