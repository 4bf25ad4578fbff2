import {useCallback, type ReactElement} from 'react';
import {useUser} from '../member/session';
import {useBubbles, type BubbleCounts} from '../messages/bubbles';
import type {Row} from '../servers/lists';
import {Field} from '../ui/Field';
import {useReturn} from '../ui/inView';
import {ItemRow} from '../ui/ItemRow';
import {PagedList, usePagedList} from '../ui/List';
import {Page} from '../ui/Page';
import {StateTag, type Tone} from '../ui/State';
import {Tabs} from '../ui/Tabs';
import {beginningOf} from '../ui/texts';
import {useRouteChoice} from '../ui/useRouteChoice';
import {useSearch} from '../ui/useSearch';
import {productPicture} from './ProductCard';

/** An order as the tabs list it. One with several products names each of them. */
export type OrderRow = Row &
  Partial<Record<'img1' | 'productname' | 'invoice' | 'date' | 'time' | 'status', string>> & {products?: readonly string[]};

const nameOf = ({productname, products}: OrderRow) =>
  products?.map((name, place) => `${place + 1}. ${beginningOf(name)}`) ?? productname ?? '';

export type OrderTab = {
  title: string;
  /** By which the server knows it. */
  key: string;
  /** By which the route's parameter "screen" does, if links open it. */
  screen?: string;
  /** How its orders fare. */
  tone: Tone;
  badge?: keyof BubbleCounts;
  /** What stands below its orders. */
  foot?: ReactElement;
};

type Shared = {
  /** Begins the lists' keys in the cache. */
  name: string;
  /** The rows of a tab: the first ones for 0, those behind the row with an id, or what a text finds. */
  ask: (tab: string, value: string | number) => Promise<OrderRow[]>;
  onOpen: (order: OrderRow) => void;
  words: {search: string; invoice: string; empty: string};
};

/** Somebody's orders by how far they are. Each tab is renewed when it comes into view, since orders move on meanwhile. */
export function OrderTabs({title, tabs, ...shared}: Shared & {title: string; tabs: readonly OrderTab[]}) {
  const {counts} = useBubbles();
  const names = tabs.map(({screen, key}) => screen ?? key);
  const [open, choose] = useRouteChoice('screen', names);
  return (
    <Page title={title} still>
      <Tabs
        open={names.indexOf(open)}
        onOpen={place => choose(names[place])}
        tabs={tabs.map(tab => ({
          title: tab.title,
          badge: tab.badge && Number(counts[tab.badge]),
          draw: () => <Orders tab={tab} {...shared} />,
        }))}
      />
    </Page>
  );
}

function Orders({tab, name, ask, onOpen, words}: Shared & {tab: OrderTab}) {
  const uid = useUser()?.id;
  const {asked, box} = useSearch();
  const list = usePagedList<OrderRow>({
    key: [name, uid, tab.key, asked],
    page: last => ask(tab.key, asked || (last?.id ?? 0)),
    rowsToGoOn: asked ? Infinity : 20,
  });
  useReturn(list.renew);
  const row = useCallback(
    (order: OrderRow) => (
      <ItemRow
        picture={order.img1 ? productPicture(order.img1) : undefined}
        name={nameOf(order)}
        lines={[`${words.invoice}${order.invoice ?? ''}`, [order.date, order.time].filter(Boolean).join(' ')]}
        actions={[{caption: 'বিস্তারিত', onPress: () => onOpen(order)}]}>
        {order.status ? <StateTag state={[order.status, tab.tone]} /> : null}
      </ItemRow>
    ),
    [onOpen, tab.tone, words],
  );
  return (
    <>
      <PagedList list={list} row={row} empty={words.empty} ListHeaderComponent={<Field label={words.search} {...box} />} />
      {tab.foot}
    </>
  );
}
