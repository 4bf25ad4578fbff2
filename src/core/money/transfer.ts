import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useRef, useState, type ReactElement} from 'react';
import type {Photo} from '../device/photos';
import {confirmByOtp} from '../member/confirmByOtp';
import type {OtpPurposeCode} from '../member/otp';
import {profileGate} from '../member/profileGate';
import {CUSTOMER, currentUser, signInAgain, type UserRecord} from '../member/session';
import {openRoute} from '../routes/openRoute';
import {queryClient} from '../servers/queries';
import {Failure, heed, Refusal, unusable, wordsIn} from '../servers/servers';
import {ask, tell} from '../ui/ask';
import type {Checks, FormField, OwnField} from '../ui/Form';
import {shared} from '../ui/shared';
import {toast} from '../ui/toast';
import {tellProblem} from '../ui/useAction';
import {readAmount, showAmount} from './amounts';
import {DynamicValueCheck, type ValidationRuleType} from './askLimits';
import {noteStart, noteTrace, type Trace} from './payments';
import {askPoints, openHistory, pockets, renewLists, renewPoints, type Outcome, type Pocket} from './points';
import {nothingPaidBefore} from './askIfPaid';

/** A form's field; `value` stands there from the start, and what `stays` outlasts the server's yes: a way to pay, a consent. */
export type MoneyField = FormField<any> & {value?: unknown; stays?: boolean};

// prettier-ignore
type ValueOf<Field> =
  Field extends {kind: 'photo'} ? Photo | null
  : Field extends {kind: 'own'; draw: (field: OwnField<infer Value, any>) => any} ? Value
  : Field extends {quick: readonly number[]} ? string | number
  : string;
/** What has been entered, by the fields' names. */
export type Typed<Fields extends readonly MoneyField[]> = {[Field in Fields[number] as Field['name']]: ValueOf<Field>};

/** What the checks know besides what was entered. */
export type Facts = {
  /** Who pays; a guest, who only gets to payment pages, counts as a customer without a number. */
  user: UserRecord;
  amount: number;
  /** What the pocket holds at this moment; without end where a payment page takes the money. */
  balance: number;
  /** The server's two lists for this form. What stands at which place differs from form to form: each names them as it takes them. */
  limit: number[];
  message: string[];
};

/** A route that shows a payment page, with its parameters. */
export type PaymentPage = Readonly<Parameters<typeof openRoute>>;
/** By which its payment is known. */
export const linkOf = (page?: PaymentPage) => (page?.[1] as {link?: string} | undefined)?.link ?? '';

/** One way in which points move. This record is all that a new one needs: the form, the steps and the outcome follow from it. */
export type Transfer<Fields extends readonly MoneyField[] = any, Found = any> = Pick<Trace, 'renews' | 'onPaid' | 'onSaidPaid'> & {
  title: string;
  /** Tells apart forms with one title, such as those of two offers: what is typed into one is no other's. */
  id?: string;
  /** The points that it spends, or what tells them from what has been entered. */
  from?: Pocket | ((typed: Typed<Fields>) => Pocket | undefined);
  intro?: string | ((typed: Typed<Fields>) => string | ReactElement | null);
  fields: Fields;
  notes?: readonly string[] | ((typed: Typed<Fields>) => readonly string[]);
  submit?: string;
  /** Null where the form has no closing button. */
  close?: string | null;
  /** Where that button leads from a page; without it one step back. */
  leave?: () => unknown;
  /** For an amount that isn't typed. It may be 0. */
  amount?: (typed: Typed<Fields>) => number;
  /** Looks up the receiver; fails with a `Refusal` when there's none, and gives null when the person knows already why there's no answer. */
  find?: (typed: Typed<Fields>, user: UserRecord) => Promise<Found | null>;
  limits?: ValidationRuleType;
  /** The first that fails speaks. A typed amount that isn't above 0 is never sent, whatever stands here. */
  checks: (typed: Typed<Fields>, facts: Facts, found: Found) => Checks;
  /** Whether the profile has to be verified first; may ask a server. */
  gate?: (facts: Facts, typed: Typed<Fields>) => boolean | Promise<boolean | undefined>;
  otp?: OtpPurposeCode | ((typed: Typed<Fields>) => OtpPurposeCode | undefined);
  /** The last question: its words, or a panel of its own, which may hand on what was entered there. */
  question?:
    | {title: string; text: string}
    | ((typed: Typed<Fields>, facts: Facts, found: Found) => Promise<boolean | null | undefined | Record<string, unknown>>);
  /** What goes out before the points do, such as a photo. While it travels nothing has been paid, so its failure is a plain one. Joins what was typed. */
  prepare?: (typed: Typed<Fields>, user: UserRecord, found: Found) => Promise<Record<string, unknown> | void>;
  /** Moves the points. A `Refusal` is a plain "no"; whatever else it throws leaves the outcome unknown. Gives nothing if the person gave up before it went out. */
  send?: (typed: Typed<Fields>, user: UserRecord, found: Found) => Promise<Outcome | undefined>;
  /** Orders a payment page instead. It needs no points and no member, and until it opens nothing has been paid. */
  order?: (typed: Typed<Fields>, found: Found) => Promise<PaymentPage>;
  /** Where there are both: whether this attempt goes to a payment page. */
  byPage?: (typed: Typed<Fields>) => boolean;
  /** Nothing has to be typed for it, as for an order: a press sends it again. After a lost answer its form asks before. */
  repeats?: boolean;
  /** Only reports or asks for something, such as a slip or a prescription: other forms needn't wait for its photo, and it stays until it's known to have arrived. */
  movesNothing?: boolean;
  refusal?: (message: string) => string;
  /** The place that tells an unknown outcome, also of a payment page, or what opens it; without it the history of the points does. */
  outcomeAt?: PaymentPage | ((typed: Typed<Fields>) => unknown);
  /** Tells that it's done. */
  done: (typed: Typed<Fields>, outcome: Outcome & {done: true}) => unknown;
  /** Where the person goes then. */
  next?: () => void;
};

/** For the compiler: takes the names and kinds of what is typed from the fields. */
export const transfer = <const Fields extends readonly MoneyField[], Found>(record: Transfer<Fields, Found>) => record;

/** The points that an attempt spends. */
export const pocketOf = ({from}: Transfer, typed: Record<string, unknown>) => (typeof from === 'function' ? from(typed) : from);

/** What one form keeps, another with this mark may use. */
export const markOf = ({id, title}: Transfer) => id ?? title;

const lookOf = ({outcomeAt}: Transfer, typed: Record<string, unknown>) =>
  outcomeAt && (() => (typeof outcomeAt === 'function' ? outcomeAt(typed) : openRoute(...outcomeAt)));

type Attempt = {by?: number; form: object; mark: string; movesNothing?: boolean; left: boolean; sent: boolean};

/** The attempts under way. One at a time moves points in the whole app: leaving a form and opening it again must not pay twice. */
const underWay = shared<readonly Attempt[]>([]);
/** The signed-in member's own; a former member's hold nobody up. */
const own = (attempts: readonly Attempt[]) => attempts.filter(({by}) => by === currentUser()?.id);
const moving = (attempts: readonly Attempt[]) => own(attempts).some(({sent, movesNothing}) => sent && !movesNothing);
/** Whether another attempt keeps a form waiting: one of its own, one with the same mark, or any that moves points. */
const heldUp = (attempts: readonly Attempt[], form: object, way?: Transfer) =>
  moving(attempts) || own(attempts).some(attempt => attempt.form === form || (way && attempt.mark === markOf(way)));
const tellMoving = () => toast.warn('আগের রিকুয়েস্টটির ফলাফল এখনো জানা যায়নি। একটু পরে আবার চেষ্টা করুন।');
/** The last one of each form. */
const latest = new Map<string, Attempt>();
function begin(attempt: Attempt) {
  latest.set(attempt.mark, attempt);
  underWay.set([...underWay.get(), attempt]);
}
const finish = (attempt: Attempt) => underWay.set(underWay.get().filter(other => other !== attempt));

/** Whether this form's attempt has gone out already, so that leaving the form doesn't stop it. */
export const isSent = (way: Transfer) => own(underWay.get()).some(({sent, mark}) => sent && mark === markOf(way));

const spent = (failure: unknown) => failure instanceof Failure && failure.spent;

/** The server doesn't know the phone's token any more, perhaps because the answer with the next one was lost. */
async function offerSignIn() {
  const text = 'আপনার লগইনের মেয়াদ শেষ হয়ে গেছে। আবার চেষ্টা করার আগে লগইন করে আপনার ব্যালেন্স ও হিস্ট্রি দেখে নিন।';
  if (await ask({title: 'আবার লগইন করুন', text, yes: 'লগইন করুন', no: 'পরে'})) signInAgain();
}

/** What comes within ten seconds: on a dead connection nobody should wait another minute to hear that the outcome is unknown. */
const soon = <T>(answer: Promise<T>) =>
  new Promise<T | undefined>(resolve => {
    const timer = setTimeout(() => resolve(undefined), 10_000);
    void answer.then(resolve).finally(() => clearTimeout(timer));
  });

/** Nobody knows whether the points moved: says so, with the balance before and now, and leads to where it can be seen. */
async function tellUnknown(way: Transfer, typed: Record<string, unknown>, from: Pocket | undefined, user: UserRecord, before: number) {
  const title = 'ফলাফল জানা যায়নি';
  const look = lookOf(way, typed) ?? (from && pockets[from].history && (() => openHistory(from)));
  if (!from && !look) {
    // No balance tells whether a report has arrived.
    return tell({
      title,
      text: 'সার্ভারের উত্তর পাওয়া যায়নি, তাই রিকুয়েস্টটি পৌঁছেছে কি না জানা যায়নি। আবার পাঠানোর আগে সাপোর্ট সেন্টার থেকে জেনে নিন।',
      yes: 'ঠিক আছে',
    });
  }
  const now = from && (await soon(askPoints(from, user.id).catch(failure => (heed(failure), spent(failure) ? 'spent' : undefined))));
  if (currentUser()?.id !== user.id) return;
  if (now === 'spent') return offerSignIn();
  const text = [
    from
      ? 'সার্ভারের উত্তর পাওয়া যায়নি, তাই রিকুয়েস্টটির ফলাফল জানা যায়নি। আবার চেষ্টা করার আগে আপনার ব্যালেন্স ও হিস্ট্রি দেখে নিন।'
      : 'সার্ভারের উত্তর পাওয়া যায়নি, তাই রিকুয়েস্টটি পৌঁছেছে কি না জানা যায়নি। আবার পাঠানোর আগে তালিকাটি দেখে নিন।',
    ...(from ? [`আগের ব্যালেন্স: ${showAmount(before)}`, `বর্তমান ব্যালেন্স: ${showAmount(now)}`] : []),
  ].join('\n');
  if (!look) await tell({title, text, yes: 'ঠিক আছে'});
  else if (await ask({title, text, yes: from ? 'হিস্ট্রি দেখুন' : 'তালিকা দেখুন', no: 'ঠিক আছে'})) look();
}

/** What is about to be sent, below the last question. */
const summary = ({fields}: Transfer, typed: Record<string, unknown>) =>
  (fields as readonly MoneyField[])
    .filter(({name, when}) => typed[name] && typeof typed[name] !== 'object' && (when?.(typed) ?? true))
    .map(field => {
      const options = 'options' in field && Array.isArray(field.options) ? field.options : [];
      const value = field.name === 'amount' ? showAmount(typed.amount as string) : typed[field.name];
      return `${field.label.replace(/^Enter | লিখুন| নির্বাচন করুন|\*/g, '')}: ${options.find(option => option.value === value)?.label ?? value}`;
    })
    .join('\n');

/** The amount that a form is about; fails for what is badly written. */
function amountOf({amount, fields}: Transfer, typed: Record<string, unknown>) {
  if (amount) return {amount: amount(typed), least: -Infinity};
  if (!(fields as readonly MoneyField[]).some(({name}) => name === 'amount')) return {amount: 0, least: -Infinity};
  const text = String(typed.amount ?? '');
  // What isn't written as a plain amount counts as nothing.
  const read = readAmount(text) ?? Math.min(Number(text), 0);
  // The form's own reasons would be untrue of "5,000" or "1e3".
  if (text && !(read > 0) && !(Number(text) <= 0)) throw new Refusal('সঠিক পরিমাণ লিখুন।');
  return {amount: read, least: 0};
}

const trimmed = (values: Record<string, unknown>) =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, typeof value === 'string' ? value.trim() : value]));

/** The form from which an attempt comes. */
type Sender = {
  /** Asks before what may have arrived already goes out once more. */
  agree?: () => Promise<boolean | undefined>;
  /** Whether what was typed has served its purpose, or may have. */
  settle: (gone: boolean, unsure: boolean) => void;
  /** Called while it's in view, when the server has said yes or a payment page opens. */
  goOn: (page?: PaymentPage) => void;
};

/** Leads an attempt through its steps. */
async function run(way: Transfer, values: Record<string, unknown>, attempt: Attempt, {agree, settle, goOn}: Sender) {
  const member = currentUser();
  const typed = trimmed(values);
  const paying = way.order !== undefined && (way.byPage?.(typed) ?? !way.send);
  if (!member && !paying) return openRoute('SignIn');
  const user = member ?? {id: 0, number: '', userName: '', status: CUSTOMER};
  const here = () => !attempt.left;
  const from = pocketOf(way, typed);

  const found = await way.find?.(typed, user);
  if (found === null) return;
  const [balance, limit, message] = await Promise.all([
    // Asked even where nothing is spent: after a lost answer it brings the phone a token that the server takes.
    paying || (way.movesNothing && !from) ? Infinity : askPoints(from ?? 'balance', user.id),
    way.limits && DynamicValueCheck(way.limits, 'amount'),
    way.limits && DynamicValueCheck(way.limits, 'message'),
  ]);
  if (way.limits && !(limit && message)) throw unusable('No limits');

  const {amount, least} = amountOf(way, typed);
  const facts: Facts = {user, amount, balance, limit: limit?.map(Number) ?? [], message: message ?? []};
  const failed = [...way.checks(typed, facts, found), [amount > least, 'সঠিক পরিমাণ লিখুন।'] as const].find(([passes]) => !passes);
  if (failed) throw new Refusal(failed[1] ?? 'সঠিক পরিমাণ লিখুন।', failed[2]);

  const purpose = typeof way.otp === 'function' ? way.otp(typed) : way.otp;
  const {question} = way;
  const steps = [
    () => agree?.() ?? true,
    // The same may have been paid on a page, of which nobody has heard.
    () => paying || !way.order || nothingPaidBefore(markOf(way)),
    async () => paying || !(await way.gate?.(facts, typed)) || profileGate(),
    () => paying || !purpose || confirmByOtp(user.number, purpose, here),
    () => {
      if (typeof question === 'function') return question(typed, facts, found);
      return (
        !question ||
        ask({
          title: question.title,
          text: [question.text, summary(way, {...typed, amount: typed.amount || amount})].filter(Boolean).join('\n\n'),
          yes: 'YES',
          no: 'NO',
        })
      );
    },
    async () => (await way.prepare?.(typed, user, found)) ?? true,
  ];
  for (const step of steps) {
    const agreed = here() && (await step());
    if (!agreed) return;
    if (!here()) {
      // Whoever has sent the next one since would send that again.
      if (latest.get(attempt.mark) === attempt && currentUser()?.id === attempt.by) toast.warn('আপনি পেজটি ছেড়ে যাওয়ায় কিছু পাঠানো হয়নি।');
      return;
    }
    if (typeof agreed === 'object') Object.assign(typed, agreed);
  }
  if (paying) {
    const page = await way.order!(typed, found);
    const {renews, onPaid, onSaidPaid, outcomeAt} = way;
    // What a guest pays stands in nobody's lists, also once they have signed in.
    const shownAt = typeof outcomeAt === 'function' ? undefined : outcomeAt;
    noteTrace(linkOf(page), {mark: markOf(way), renews, onPaid, onSaidPaid, ...(member && {outcomeAt: lookOf(way, typed), shownAt})});
    // Whoever has gone on may find the way to it, and pay there, all the same.
    if (!here()) return;
    // The same amount may have been paid there before.
    noteStart(linkOf(page));
    goOn(page);
    return openRoute(...page);
  }

  // Another form's points have gone out meanwhile.
  if (!way.movesNothing && moving(underWay.get())) return tellMoving();
  attempt.sent = true;
  underWay.set([...underWay.get()]);
  // Whatever went wrong, a refused repetition by the network among it: the balance will tell.
  const outcome = await way.send!(typed, user, found).catch((problem): Outcome | null => {
    heed(problem);
    if (problem instanceof Refusal) return {done: false, message: problem.message, title: problem.title};
    return problem instanceof Failure && problem.status === 406 && !problem.spent ? {done: false} : null;
  });
  if (outcome === undefined) return;
  const refused = outcome?.done === false;
  // Once more, it would take the points once more.
  settle(outcome ? outcome.done : !!from && !way.movesNothing && !way.repeats, !outcome);
  // Whoever has signed in since has nothing to do with it.
  if (currentUser()?.id !== user.id) return;
  if (refused) {
    // What is shown may be out of date.
    for (const list of ['points', ...(way.renews ?? [])]) void queryClient.invalidateQueries({queryKey: [list, user.id]});
  } else {
    if (!way.movesNothing) renewPoints(user.id, outcome?.balances);
    renewLists(user.id, way.renews);
  }
  // Until the person has heard of it, nothing else can be sent.
  if (!outcome) return tellUnknown(way, typed, from, user, balance);
  finish(attempt);
  if (!outcome.done) {
    const reason = wordsIn(outcome.message) ?? 'রিকুয়েস্টটি সফল হয়নি।';
    throw new Refusal(way.refusal?.(reason) ?? reason, outcome.title);
  }
  if (here()) goOn();
  try {
    await way.done(typed, outcome);
  } catch (problem) {
    // The points have moved. Told as a failure, they would be sent again.
    heed(problem);
    toast.done(outcome.message);
  }
}

/**
 * Runs transfers. Leaving the screen ends an attempt; once it has been sent, its outcome is told wherever the person is
 * by then. `busy` while this form's own attempt is under way, and while any other moves points.
 */
export function useTransfer(way?: Transfer) {
  const attempts = underWay.use();
  const mine = useRef<Attempt>(undefined);
  const [form] = useState({});
  const inView = useRef(false);
  const busy = heldUp(attempts, form, way);
  useFocusEffect(
    useCallback(() => {
      inView.current = true;
      return () => {
        inView.current = false;
        if (!mine.current) return;
        mine.current.left = true;
        if (!mine.current.sent) finish(mine.current);
      };
    }, []),
  );

  async function start(way: Transfer, values: Record<string, unknown>, sender: Sender = {settle() {}, goOn() {}}) {
    // While a payment page slides over the form, a second tap would order another one.
    if (!inView.current) return;
    if (moving(underWay.get())) return tellMoving();
    if (heldUp(underWay.get(), form, way)) return;
    // Over a page that says "done", why the last try was refused would make people send it again.
    toast.hide();
    const attempt: Attempt = {by: currentUser()?.id, form, mark: markOf(way), movesNothing: way.movesNothing, left: false, sent: false};
    mine.current = attempt;
    begin(attempt);
    try {
      await run(way, values, attempt, sender);
    } catch (problem) {
      if (attempt.left && !attempt.sent) return;
      if (spent(problem)) await offerSignIn();
      // What was typed is to be put right, so it mustn't stay covered.
      else if (problem instanceof Refusal && !attempt.sent) toast.warn(problem.message, {title: problem.title, hideAfter: 4000});
      else tellProblem(problem);
    } finally {
      finish(attempt);
    }
  }
  return {busy, start};
}
