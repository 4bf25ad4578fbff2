import {settings} from '../../settings';
import {route, type Route} from '../routes/routes';
import {shared} from '../ui/shared';
import type {PaymentPage} from './transfer';

const trusted = () => [
  new URL(settings.web).host,
  ...settings.paymentHosts
    .split(',')
    .map((host: string) => host.trim())
    .filter(Boolean),
];

/** Whether a page's word on a payment counts: any site could claim that it went well. */
export const isPaymentPage = (address: string) => URL.canParse(address) && trusted().includes(new URL(address).host);

/** Tells a gateway what is paid for: the amount, the member, and what else the page wants to know, each behind a capital S. */
export const invoiceText = (amount: string | number, uid: number, ...more: (string | number)[]) =>
  [amount, uid, ...more].map(value => `S${value}`).join('');

/** A page of the web server that leads to a gateway by itself. */
export const invoicePage = (page: string, ...invoice: Parameters<typeof invoiceText>) =>
  `${settings.web}${page}?invoice=${invoiceText(...invoice)}`;

/**
 * What a gateway's page says in its address: the values of the given keys, in their order there. The first key, right
 * behind the "?", never counts, and nothing is decoded.
 */
export const redirectValues = (address: string, keys: readonly string[]) =>
  address
    .split('&')
    .map(piece => piece.split('='))
    .filter(([key]) => keys.includes(key))
    .map(([key, value]) => ({key, value: value as string | undefined}));

/** The outcome that those values tell: none yet, or what the screen then shows for good. */
export type Outcome = 'paid' | 'not paid' | 'unclear';
export function outcomeOf(word: string | undefined): Outcome {
  if (word === 'Success') return 'paid';
  return ['Aborted', 'Failed', 'Cancelled'].includes(word!) ? 'not paid' : 'unclear';
}

/** A payment page, and the transaction's number where the address doesn't tell it. */
export type Paying = {link: string; invoice?: number | string};

/** Declares a payment page; guests recharge and shop, too. */
export const paymentRoute = (screen: Route['screen'], more?: Pick<Route, 'also' | 'header' | 'who'>) =>
  route<Paying & {paytype?: string}>({screen, needs: ['link'], ...more});

/** Where it can be seen whether something has been paid. */
export type Trace = {
  /** What is paid for, by the mark of its form. */
  mark?: string;
  /** Lists that show the outcome, by the beginning of their keys; the user's id follows there. */
  renews?: readonly string[];
  /** Follows once it's paid there, on whatever page the person goes on then. */
  onPaid?: () => unknown;
  /** Follows once the person says so of a page that hasn't told. */
  onSaidPaid?: () => unknown;
  /** Opens the place that tells an unknown outcome. */
  outcomeAt?: () => unknown;
  /** The same as a route, where it's one: that outlives the app. */
  shownAt?: PaymentPage;
};

const ends = shared<Readonly<Record<string, Outcome | undefined>>>({});
const note = (link: string, outcome?: Outcome) => ends.set({...ends.get(), [link]: outcome});
/** A payment begins there: another one of the same amount may have ended on the same page. */
export const noteStart = (link: string) => note(link);

const traces = new Map<string, Trace>();
/** Remembers it for a payment that is to begin on this page. */
export function noteTrace(link: string, trace: Trace) {
  // What has been paid there stays so: the answer that names it may come late.
  if (endOf(link) !== 'paid') noteStart(link);
  traces.set(link, trace);
}
export const traceOf = (link: string) => traces.get(link);

/** Remembers how the payment ended that began on this page, for whoever has led there. */
export function noteEnd(link: string, outcome: Outcome) {
  note(link, outcome);
  if (outcome === 'paid') void traceOf(link)?.onPaid?.();
}
/** Nothing while it's under way. */
export const endOf = (link = '') => ends.get()[link];
/** The same, for what follows it. */
export const useEndOf = (link = '') => ends.use()[link];
