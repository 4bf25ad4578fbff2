import {getLocalStorageData, parse, plain, setLocalStorageData} from '../device/store';
import {currentUser} from '../member/session';
import type {Paying, Trace} from './payments';

/** A payment that has begun, and of which nobody has heard how it ended. */
export type Unheard = Paying &
  Pick<Trace, 'mark' | 'shownAt'> & {
    /** Who pays; nobody if it's a guest. */
    by?: number;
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

const DAY = 24 * 60 * 60 * 1000;
const paidKey = (what: string, member?: number) => `paid ${what} ${member}`;

/**
 * What the member has paid for at a gateway, for a day: the servers may take longer to book it than the app stays open,
 * or the member signed in, and nobody is to pay twice.
 */
export const keepPaid = (what: string) => plain.set(paidKey(what, currentUser()?.id), String(Date.now()));
/** Also when the phone's clock has been put back meanwhile. */
export const wasPaid = async (what: string, member: number) => Math.abs(Date.now() - Number(await plain.get(paidKey(what, member)))) < DAY;
