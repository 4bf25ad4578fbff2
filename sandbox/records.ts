import {done, refused} from './answers';
import type {State} from './state';

/** Why most steps are refused: it's too late for them, or the points don't cover them. */
export const LATE = 'এটি এখন আর করা যাবে না। পেজটি রিলোড করুন';
export const SHORT = 'পর্যাপ্ত ব্যালেন্স নেই';

/** The main server's answer to what was tried: a text tells why it was refused. */
export const told = (outcome: object | string, more?: object) => (typeof outcome === 'string' ? refused(outcome) : done(more));

/** Rows newest first, behind the one whose id is given. */
export function pageOf<Row extends {id: number}>(rows: readonly Row[], last: unknown = 0, size = 20) {
  const behind = Number(last) ? rows.filter(({id}) => id < Number(last)) : rows;
  return behind.toSorted((one, other) => other.id - one.id).slice(0, size);
}

/** Rows that hold a text in one of their words. */
export function found<Row>(rows: readonly Row[], text: string, words: (row: Row) => unknown[]) {
  const wanted = text.trim().toLowerCase();
  return rows.filter(row => words(row).some(word => String(word).toLowerCase().includes(wanted)));
}

/** Many lists have one key for 0, the last row's id, or a search. What is longer than an id is a code, an invoice or a phone number. */
export const listed = <Row extends {id: number}>(rows: readonly Row[], key = '0', words: (row: Row) => unknown[]) =>
  /^\d{0,4}$/.test(key) ? pageOf(rows, key) : pageOf(found(rows, key, words), 0, 100);

export const nextId = (rows: readonly {id: number}[]) => Math.max(0, ...rows.map(({id}) => id)) + 1;

export const memberById = ({members}: State, id: number) => members.find(({user}) => user.id === id);

/** When something happened, as lists show it in Dhaka. */
export function stamp(at: string) {
  const [date, time] = new Date(Date.parse(at) + 6 * 3_600_000).toISOString().split('T');
  return {date, time: time.slice(0, 5), dateF: `${date} ${time.slice(0, 5)}`};
}
export const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

/** Taka without the dust that sums of fractions leave. */
export const taka = (amount: number) => Math.round(amount * 100) / 100;

/** From one status to the next. `also` changes what goes with it, or tells why it can't be. */
export type Step<Row> = {from: number; to: number; also?: (state: State, row: Row, given: Record<string, any>) => string | void};

/** The status of an order that a gateway has yet to be paid for. No list has it. */
export const UNPAID = -1;

/** Takes a step if the row's status allows it. A text tells why not; then nothing has changed. */
export function takeStep<Row extends {status: number}>(
  state: State,
  row: Row | undefined,
  step: Step<Row> | undefined,
  given: Record<string, any> = {},
) {
  if (!row || !step || row.status !== step.from) return LATE;
  const refusal = step.also?.(state, row, given);
  if (refusal) return refusal;
  row.status = step.to;
  return row;
}
