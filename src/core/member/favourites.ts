import {parse, plain} from '../device/store';

/** A number that is recharged often. */
export type Favourite = {mobile: string; value: {fevname: string; number: string; operator: string; operatortype: string}};

/** They stay on the phone, whoever signs in. */
const KEY = 'rechargeStore';

/** Null before the first one, and when the list can't be read. */
async function stored() {
  const list = parse<Favourite[]>(await plain.get(KEY));
  return Array.isArray(list) ? list.filter(entry => entry?.value) : null;
}
export const readFavourites = async () => (await stored()) ?? [];

/** Keeps a number, in its old place if it's known already. */
export async function addFavourite(value: Favourite['value']) {
  const list = await stored();
  const entry = {mobile: value.number, value};
  const known = list?.some(({mobile}) => mobile === entry.mobile);
  const next = known ? list!.map(old => (old.mobile === entry.mobile ? entry : old)) : [...(list ?? []), entry];
  await plain.keep(KEY, JSON.stringify(next));
}

export async function removeFavourite(number: string) {
  const list = await stored();
  if (list) await plain.keep(KEY, JSON.stringify(list.filter(({mobile}) => mobile !== number)));
}
