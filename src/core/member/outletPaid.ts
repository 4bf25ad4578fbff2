import {parse, plain} from '../device/store';

/** Says that a subscription to the outlets was paid on this phone, and stays when the member signs out. */
const FLAG = 'outletPaid';
/** The ids of those who have paid. */
const PAYERS = 'outletPayers';

const paidHere = async () => Number(parse<{outletPaid?: number}>(await plain.get(FLAG))?.outletPaid ?? 0) !== 0;
const payers = async () => parse<number[]>(await plain.get(PAYERS));

/** Whether a member has paid for the outlets. A flag alone is from an earlier installation, which didn't note whose it is: it counts for all. */
export const isOutletPaid = async (uid: number) => (await paidHere()) && ((await payers())?.includes(uid) ?? true);

export async function keepOutletPaid(uid: number) {
  // Ids beside such a flag would lock out whoever paid then.
  const known = (await payers()) ?? ((await paidHere()) ? null : []);
  if (known) await plain.set(PAYERS, JSON.stringify([...new Set([...known, uid])]));
  await plain.set(FLAG, JSON.stringify({outletPaid: 1}));
}
