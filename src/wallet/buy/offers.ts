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

/**
 * One that doesn't tell its price can't be bought, nor one that leaves open what comes for it. `needs` names the amounts
 * that do so: recharge points come by the bonus, and their offers may have no total.
 */
export const offersOf =
  (family: string, needs: readonly ('pamount' | 'total')[] = ['pamount', 'total']) =>
  async () =>
    ((await getVoucherOffers.ask(family)) as VoucherOffer[]).filter(offer => needs.every(amount => offer[amount] !== null));
