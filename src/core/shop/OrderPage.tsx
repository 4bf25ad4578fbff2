import type {ReactElement, ReactNode} from 'react';
import {StyleSheet, Text} from 'react-native';
import {useUser} from '../member/session';
import {useBubbles} from '../messages/bubbles';
import {openChat} from '../messages/openChat';
import {SupportRow} from '../messages/SupportRow';
import {renewPoints} from '../money/points';
import {openRoute, type PlainRoute} from '../routes/openRoute';
import {askAndSend} from '../ui/askAndSend';
import {Button, Buttons} from '../ui/Button';
import {Card} from '../ui/Card';
import {DetailRows, type Detail} from '../ui/DetailRows';
import type {FormField} from '../ui/Form';
import {Loader} from '../ui/Loader';
import {MenuRow} from '../ui/MenuRow';
import {Message} from '../ui/Message';
import {Page} from '../ui/Page';
import {StateTag} from '../ui/State';
import {toast} from '../ui/toast';
import {type} from '../ui/tokens';
import {useAction} from '../ui/useAction';
import type {Order, OrderedProduct} from './order';
import {Address, Courier, OrderedProducts, type PictureFolder} from './orderParts';

type Values = Record<string, any>;
type Fields = readonly (FormField<any> & {value?: unknown})[];

/** What a side can do with an order, and the question before it. */
export type OrderStep = {
  /** At which statuses it's offered; `when` may narrow them. */
  at: readonly number[];
  when?: (order: Order) => boolean;
  button: string;
  color?: string;
  /** Stands right below the status. */
  first?: boolean;
  text?: string | ((order: Order, values: Values, leave: () => void) => ReactNode);
  fields?: Fields | ((order: Order) => Fields);
  yes: string;
  actionType: string;
  /** For one that goes out in another way than the side's others. */
  send?: Send;
};

/** Gives the server's words, or null when it has led elsewhere. A refusal shows in the question. */
type Send = (order: Order, values: Values, actionType: string) => Promise<string | undefined | null>;

/** How one side sees an order. */
export type OrderSide = {
  title: string;
  date: string;
  /** What stands before the courier's date, and before the other side's name. */
  sentOn: string;
  party: string;
  /** Without an id there's nobody to chat with. */
  partyOf: (order: Order) => {name?: string; id?: number};
  /** What the order costs, and what is told of each of its products. */
  prices: (order: Order) => readonly Detail[];
  about: (product: OrderedProduct) => readonly Detail[];
  /** Where the pictures of products and of couriers' slips lie. */
  picture: PictureFolder;
  slip: PictureFolder;
  /** Opens the way to help, where the page has one. */
  support?: () => unknown;
  /** The lists to which an accepted step leads, and what stands there over the server's words. */
  orders: PlainRoute;
  done: string;
  steps: readonly OrderStep[];
  send: Send;
};

type Props = {
  side: OrderSide;
  load: {data?: Order; busy: boolean; failed: boolean; reload: () => unknown};
  /** Closes the prices. */
  income?: Detail;
  /** In place of the plain address. */
  address?: ReactElement | null;
  /** What the person has to know before all else. */
  notice?: ReactElement | null;
};

/** One order, for its buyer or its vendor, with the steps that its status allows. */
export function OrderPage({side, load: {data: order, busy, failed, reload}, income, address, notice}: Props) {
  const uid = useUser()?.id;
  const bubbles = useBubbles();
  const {name, id} = (order && side.partyOf(order)) ?? {};
  const [chat, calling] = useAction(() => openChat(id, 'এই ভেন্ডর এর চ্যাট অপশন এখনো সক্রিয় নয়  '));

  /** Whatever the answer: its status tells whether a step was taken, or why it's refused, such as by what the other side has done meanwhile. */
  const renew = () => {
    void reload();
    void bubbles.reload();
    renewPoints(uid!);
  };
  const take = async (step: OrderStep) => {
    const {text, fields, yes, actionType, send = side.send} = step;
    let told: Awaited<ReturnType<Send>>;
    const ending = await askAndSend({
      text: typeof text === 'function' ? (values, leave) => text(order!, values, leave) : text,
      fields: typeof fields === 'function' ? fields(order!) : fields,
      yes,
      no: 'না',
      formName: `${side.orders} ${actionType} ${order!.id}`,
      send: async values => {
        told = await send(order!, values, actionType).finally(renew);
      },
    });
    if (ending !== 'done' || told === null) return;
    openRoute(side.orders);
    toast.done(told, {title: side.done});
  };

  if (!order)
    return <Page title={side.title}>{failed && !busy ? <Message text="অর্ডারটি দেখানো যাচ্ছে না।" retry={reload} /> : <Waiting />}</Page>;
  const status = Number(order.status);
  const steps = side.steps.filter(({at, when}) => at.includes(status) && (when?.(order) ?? true));
  const foot = steps.filter(({first}) => !first);
  return (
    <Page title={side.title} refresh={{busy, reload}}>
      <Card>
        <DetailRows
          rows={[
            ['ইনভয়েস', order.Invoice],
            [side.date, order.orderDate],
          ]}
        />
        {order.OrderStatus ? <StateTag state={[order.OrderStatus, 'neutral']} /> : null}
      </Card>
      {notice}
      {steps
        .filter(({first}) => first)
        .map(step => (
          <MenuRow key={step.button} icon="star" title={step.button} onPress={() => void take(step)} />
        ))}
      {status === 8 && order.courierinfo ? <Courier courier={order.courierinfo} sentOn={side.sentOn} slip={side.slip} /> : null}
      <OrderedProducts products={order.productinfo ?? []} about={side.about} picture={side.picture} />
      <Card style={styles.row}>
        <Text style={[type.title, styles.fill]}>
          {side.party}
          {name}
        </Text>
        <Button small caption="চ্যাট" busy={calling} onPress={chat} />
      </Card>
      {side.support ? <SupportRow open={side.support} /> : null}
      <Card title="মূল্য বিবরণী">
        <DetailRows rows={[...side.prices(order), ...(income ? [income] : [])]} />
      </Card>
      {address === undefined ? <Address order={order} /> : address}
      {foot.length ? <Buttons row={foot.map(step => ({caption: step.button, color: step.color, onPress: () => void take(step)}))} /> : null}
    </Page>
  );
}

const Waiting = () => [90, 160, 60, 160].map((height, place) => <Loader key={place} width={330} height={height} />);

const styles = StyleSheet.create({
  fill: {flex: 1},
  row: {flexDirection: 'row', alignItems: 'center'},
});
