/*
 * Shows the orders of outlets as a page of tabs, once for the customer and once for the owner. The
 * table `sides` decides which tabs there are, which path is asked and whom a row names, so both
 * pages share one list and one row. Where a tab has steps, a row carries buttons instead of its
 * state, and a press hands the order to `settle`, which then renews these lists.
 */
import type {ReactElement} from 'react';
import {Text} from 'react-native';
import {Portrait} from '../core/member/Portrait';
import {useUser} from '../core/member/session';
import {useBubbles} from '../core/messages/bubbles';
import {showAmount} from '../core/money/amounts';
import {getOutletOrderInfo, type Row} from '../core/servers/lists';
import {Buttons} from '../core/ui/Button';
import {longTime} from '../core/ui/days';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {Tabs, type Tab} from '../core/ui/Tabs';
import {colors, type} from '../core/ui/tokens';
import {ORDERS, settle, sides, type Side} from './orders';

function Orders({side, status, row}: {side: Side; status: number; row: (order: Row) => ReactElement}) {
  const uid = useUser()!.id;
  // `settle` takes an answered order out by this same key, with its parts in this order. If the
  // two differ, the row stays until the list is loaded again.
  const list = usePagedList({
    key: [ORDERS, uid, side, status],
    // The first page asks from id 0 with no direction; a later one passes the id of the row it
    // follows, with 'after'.
    page: last => getOutletOrderInfo.ask(last?.id ?? 0, last ? 'after' : '', uid, [status], sides[side].path),
  });
  useReturn(list.renew);
  return <PagedList list={list} row={row} empty="এখানে কোনো অর্ডার নেই।" />;
}

/** One side's orders, by how far they are. */
const tabsOf = (side: Side) =>
  sides[side].tabs.map(({title, status, word, steps}): Tab => {
    const row = (order: Row) => {
      const {name, number, picture} = sides[side].party(order);
      return (
        <ItemRow
          sign={<Portrait uri={picture} size={48} />}
          name={name}
          lines={[number, longTime(order.date, {noWeekday: true})]}
          state={steps ? undefined : word}
          end={<Text style={type.title}>{showAmount(order.amount)}</Text>}>
          {steps ? (
            <Buttons
              row={steps.map((step, place) => ({
                caption: step.caption,
                color: place ? colors.accent : colors.primary,
                onPress: () => void settle(order, step),
              }))}
            />
          ) : null}
        </ItemRow>
      );
    };
    return {title, draw: () => <Orders side={side} status={status} row={row} />};
  });

/**
 * Built once, outside the component, so the tabs and their draw functions stay the same between
 * renders.
 */
const bought = tabsOf('customer');
/** What a member has bought at outlets. */
export const CustomerOrderTab = () => (
  <Page still>
    <Tabs tabs={bought} />
  </Page>
);

/**
 * The badge goes to whichever tab `sides.owner` lists first, so the pending one has to stay in
 * front there.
 */
const [waiting, ...settled] = tabsOf('owner');
/** What was bought at the member's own outlet, whose owner accepts it or doesn't. */
export function VendorOutletOrderHistory() {
  const {counts, reload} = useBubbles();
  useReturn(reload);
  return (
    <Page still title=" আমার অর্ডার">
      <Tabs tabs={[{...waiting, badge: Number(counts.outletorder)}, ...settled]} />
    </Page>
  );
}
