import {useEffect, useState} from 'react';
import {parse, plain} from '../core/device/store';
import {dropRoutes, navigation} from '../core/routes/openRoute';
import {dropDraft} from '../core/ui/drafts';
import {shared} from '../core/ui/shared';
import type {ProductDetails} from './quote';

export type Ordered = {product: ProductDetails; reseller: boolean};

/** Hands a product to the checkout, or none; with `usertype` 1 the member buys as a reseller. The own-brand shop does so in the same way. */
export async function handOver(product: ProductDetails | undefined, usertype: unknown) {
  if (!product) return plain.remove('productinfo');
  await plain.set('productinfo', JSON.stringify(product));
  await plain.set('userstatus', String(usertype));
}

type Id = number | string;
/** By which is kept who gets a product. */
export const receiverOf = (pid: Id) => `shop receiver ${pid}`;

const steps = ['KivoShopCheckoutScreen', 'KivoShopAddressScreen'] as const;
/** The way to an order's preview. Once it's paid, nobody goes back there. */
export const leaveCheckout = () => dropRoutes(...steps);
/** Tells one order from the next. */
let latest = 0;
export const latestCheckout = () => latest;
/** The product's page on which it was begun, and whether it has been sent: the next one may be for somebody else. */
let begun: {on?: object; sent?: boolean} = {};
/** A refused one is still to be corrected. */
export const noteSent = (checkout: number, sent = true) => void (checkout === latest && (begun.sent = sent));

/** The ordered product at the prices that the server has told since. */
const today = shared<ProductDetails | undefined>(undefined);
export const keepToday = today.set;
export function useToday(pid?: Id) {
  const product = today.use();
  return String(product?.ID) === String(pid) ? product : undefined;
}

/** One order at a time: the steps of a former one would show its own product. Only who comes back to the same `page`, to change what isn't sent, finds the receiver again. */
export async function beginCheckout(pid: Id, page: object) {
  if (begun.on !== page || begun.sent) dropDraft(receiverOf(pid));
  begun = {on: page};
  today.set(undefined);
  latest += 1;
  await dropRoutes(...steps, 'KivoShopPreviewScreen');
}
/** Leaves it once an order is paid, perhaps late. Tells whether its buyer was still there, and not with the next one. */
export async function endCheckout(checkout: number) {
  if (checkout !== latest) return false;
  const there = ['KivoShopPreviewScreen', ...steps].includes(navigation.getCurrentRoute()?.name ?? '');
  await leaveCheckout();
  return there;
}

/** The product that a page has handed over when this one opened: null without one, nothing until it's read. */
export function useOrdered() {
  const [ordered, setOrdered] = useState<Ordered | null>();
  useEffect(() => {
    Promise.all([plain.get('productinfo'), plain.get('userstatus')]).then(([text, status]) => {
      const product = parse<ProductDetails>(text);
      setOrdered(product && {product, reseller: Number(status) === 1});
    });
  }, []);
  return ordered;
}
