/*
 * Lists one member's pack orders and offers the steps that can be taken on each. `OrderList` loads
 * the pages for a side and a group of statuses, and `rows` picks the drawing for that side.
 * `Order` then asks `lookOf` what the order's state, note, steps and details are, so that the
 * rules of an order's course stay out of the drawing. A pressed step goes to `takeStep`.
 */
import type {ReactElement} from 'react';
import {StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {Button, Buttons} from '../core/ui/Button';
import {useComeback} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {showDetails} from '../core/ui/showDetails';
import {colors, type} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {DETAILS, lookOf, orderDetails, statuses, type Side, type StepName} from './orders';
import {cashbackOf, PackRow} from './PackRow';
import {askOrders} from './requests';
import {captionOf, takeStep} from './steps';

type Props = {
  side: Side;
  which: keyof typeof statuses;
  /** Above the orders. */
  head?: ReactElement;
};

/** A member's pack orders, as their buyer or as their agent. */
export function OrderList({side, which, head}: Props) {
  const uid = useUser()!.id;
  // Side and group are part of the key, as each pair is a list of its own: without them a buyer's
  // open orders could show up among the finished ones.
  const list = usePagedList({key: ['packOrders', uid, side, which], page: last => askOrders(side, uid, statuses[which], last)});
  useComeback(list.renew);
  return <PagedList list={list} row={rows[side]} empty="এখনো কোনো অর্ডার নেই" ListHeaderComponent={head} />;
}

/**
 * Made once, outside the component, so that the list gets the same row function at each drawing.
 */
const rows: Record<Side, (order: Row) => ReactElement> = {
  buyer: order => <Order order={order} side="buyer" />,
  agent: order => <Order order={order} side="agent" />,
};

function Order({order, side}: {order: Row; side: Side}) {
  const {state, note, steps = [], details} = lookOf(side, order);
  // One action serves all steps of the order, so `busy` locks every button of the row while one
  // step is under way.
  const [take, busy] = useAction((step: StepName) => takeStep(order, side, step));
  const lines = {
    buyer: [order.details, `ক্যাশব্যাক: ${cashbackOf(order)} টাকা`],
    agent: [order.details, `Cash Back: ${cashbackOf(order)} TK`, `User Location: (${order.userLocation ?? ''})`],
  };
  // Details are either a page of their own or a dialog. Where `details` is empty, the row has no
  // button that could call this.
  const open = () =>
    details === 'page'
      ? openRoute('SpecialPackHistoryDetailsScreen', {item: order})
      : void showDetails(DETAILS, orderDetails(order, side), 'Close');
  // The first step gets the primary colour and those after it the accent, so the order in which
  // `lookOf` names them matters.
  const buttons = steps.map((step, place) => ({
    caption: captionOf(step),
    color: place ? colors.accent : colors.primary,
    disabled: busy,
    onPress: () => void take(step),
  }));
  return (
    <PackRow
      of={order}
      name={String(order.number ?? '')}
      copied="Number Copied"
      lines={[...lines[side], order.dateF]}
      state={state}
      end={details && <Button small caption="বিস্তারিত" onPress={open} />}>
      <Text selectable style={styles.note}>
        {note}
      </Text>
      {buttons.length ? <Buttons row={buttons} /> : null}
    </PackRow>
  );
}

const styles = StyleSheet.create({note: {...type.quiet, color: colors.good}});
