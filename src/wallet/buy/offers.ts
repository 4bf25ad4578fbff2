import {getVoucherOffers, type Row} from '../../core/servers/lists';

/** Points at a price. `total` is what comes; `bonus` is in taka, and for bank offers of voucher points in percent. */
export type VoucherOffer = Row & {pamount: number; bonus: number; total: number; type: string};

/** What tells the usual offers from the others on their cards. */
export function lookOf(
  offer: VoucherOffer | undefined,
  usual: string,
  corners: readonly [usual: string, other: string] = ['Regular', 'Offer'],
) {
  const look = offer?.type === usual ? 0 : 1;
  return {look, corner: corners[look]};
}

/** One that doesn't tell its price, or what comes for it, can't be bought. */
export const offersOf = (family: string) => async () =>
  ((await getVoucherOffers.ask(family)) as VoucherOffer[]).filter(({pamount, total}) => pamount !== null && total !== null);
