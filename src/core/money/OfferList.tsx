import {useState, type ReactElement} from 'react';
import {PagedList, usePagedList} from '../ui/List';
import {Page} from '../ui/Page';
import {MoneySheet} from './MoneyForm';
import {PointCard} from './PointCard';
import type {Transfer} from './transfer';

type Props<Offer> = {
  title: string;
  /** The list's name in the cache. */
  name: string;
  load: () => Promise<Offer[]>;
  card: (offer: Offer) => {look: number; title: string; text?: string; badge: string; corner?: string};
  /** What a tap opens: a form in a sheet, which is made from the offer, or another page. */
  way?: (offer: Offer) => Transfer;
  open?: (offer: Offer) => unknown;
  empty?: string;
  head?: ReactElement;
  foot?: ReactElement;
};

/** Offers of points, as cards that come whole. */
export function OfferList<Offer>({title, name, load, card, way, open, empty = 'এই মুহূর্তে কোনো অফার নেই', head, foot}: Props<Offer>) {
  const list = usePagedList<Offer>({key: ['offers', name], page: load, rowsToGoOn: Infinity});
  const [chosen, setChosen] = useState<Transfer>();
  const choose = (offer: Offer) => (way ? setChosen(way(offer)) : open?.(offer));
  return (
    <Page title={title} still>
      <PagedList
        list={list}
        row={offer => <PointCard {...card(offer)} onPress={() => void choose(offer)} />}
        empty={empty}
        ListHeaderComponent={head}
        ListFooterComponent={foot}
      />
      <MoneySheet way={chosen} onClose={() => setChosen(undefined)} />
    </Page>
  );
}
