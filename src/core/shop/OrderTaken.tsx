import {useEffect, type ReactElement} from 'react';
import {OutcomePage} from '../money/GatewayResult';
import {openRoute} from '../routes/openRoute';
import {useInView} from '../ui/inView';
import {Message} from '../ui/Message';

/** How long the page stays by itself, in ms. */
const LEAVES_AFTER = 20_000;

type Id = number | string;

/** The orders that this app has placed. A message from outside could lead to their page, too, and claim one. */
const taken = new Set<string>();

/** Opens the page that tells of a paid order. */
export function showTaken(id: Id, ...page: Parameters<typeof openRoute>) {
  taken.add(String(id));
  openRoute(...page);
}

type Onward = {caption: string; onPress: () => unknown};
type Props = {
  id: Id | undefined;
  picture?: ReactElement;
  /** What it says above the order's number, and where the order can be seen. */
  lines: readonly [done: string, look: string];
  /** Where the button leads, and the page by itself after a while. */
  next: Onward;
  /** For an order that nobody has placed here. */
  orders?: Onward;
};

/** An order that the server has taken and that is paid for. */
export function OrderTaken({id, picture, lines: [done, look], next, orders = next}: Props) {
  const known = taken.has(String(id));
  const leaves = useInView() && known;
  const {onPress} = next;
  useEffect(() => {
    // It mustn't cover what has been opened since.
    if (!leaves) return;
    const timer = setTimeout(onPress, LEAVES_AFTER);
    return () => clearTimeout(timer);
  }, [leaves, onPress]);
  if (!known) return <Message text={look} action={orders.caption} onPress={() => void orders.onPress()} />;
  return <OutcomePage outcome="paid" picture={picture} lines={[done, `অর্ডার আইডি  ${id}`, look]} button={next} />;
}
