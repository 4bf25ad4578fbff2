import {parse, plain} from '../core/device/store';

type Quantity = {pid: number | string; qnty: number};

/** The products that this phone keeps to be bought together: what the servers get of them is the text as it's stored. */
export const cartText = async () => (await plain.get('shopcart')) ?? '';
export const quantitiesText = async () => (await plain.get('cartqnty')) ?? '';
export const countCart = async () => parse<unknown[]>(await cartText())?.length ?? 0;
export const emptyCart = () => plain.set('shopcart', '');

let last: Promise<unknown> = Promise.resolve();
/** Notes how many of a product are wanted. One at a time: each begins with what the one before has stored. */
export const keepQuantity = (pid: number | string, qnty: number) =>
  (last = last.then(async () => {
    const others = (parse<Quantity[]>(await quantitiesText()) ?? []).filter(entry => entry.pid !== pid);
    await plain.set('cartqnty', JSON.stringify([...others, {pid, qnty}]));
  }));
