import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useRef} from 'react';
import {confirmByOtp} from '../member/confirmByOtp';
import type {OtpPurposeCode} from '../member/otp';
import {profileGate} from '../member/profileGate';
import {currentUser, signInAgain, type UserRecord} from '../member/session';
import {openRoute} from '../routes/openRoute';
import {queryClient} from '../servers/queries';
import {Failure, succeeded} from '../servers/servers';
import {ask, tell} from '../ui/ask';
import type {Checks, FormField} from '../ui/Form';
import {shared} from '../ui/shared';
import {toast} from '../ui/toast';
import {Refusal, tellProblem} from '../ui/useAction';
import {readAmount, showAmount} from './amounts';
import {DynamicValueCheck, type ValidationRuleType} from './limits';
import {askPoints, keepPoints, pockets, type MoneyAnswer, type Pocket} from './points';

export type Typed<Name extends string> = Record<Name | 'amount', string>;

/** What the checks know besides the typed texts. */
export type Facts = {
  user: UserRecord;
  amount: number;
  /** What the pocket holds at this moment. */
  balance: number;
  /** The server's two lists for this form. */
  limit: number[];
  message: string[];
};

/** One way in which points move. This record is all that a new one needs: the form, the steps and the outcome follow from it. */
export type Transfer<Name extends string = any, Found = any> = {
  title: string;
  /** The points that it spends. */
  from?: Pocket;
  intro?: string;
  /** `value` stands there from the start; a field with `when` is there while it holds. */
  fields: readonly (FormField<any> & {name: Name; value?: string; when?: (typed: Record<string, string>) => boolean})[];
  notes?: readonly string[] | ((typed: Typed<Name>) => readonly string[]);
  submit?: string;
  close?: string;
  /** Looks up the receiver; fails with a `Refusal` when there's none, and gives null when the person knows already why there's no answer. */
  find?: (typed: Typed<Name>, user: UserRecord) => Promise<Found | null>;
  limits?: ValidationRuleType;
  /** The first that fails speaks. An amount that isn't above 0 is never sent, whatever stands here. */
  checks: (typed: Typed<Name>, facts: Facts) => Checks;
  /** Whether the profile has to be verified first. */
  gate?: (facts: Facts) => boolean;
  otp?: OtpPurposeCode;
  question?: {title: string; text: string};
  send: (typed: Typed<Name>, user: UserRecord, found: Found) => Promise<MoneyAnswer>;
  refusal?: (message: string) => string;
  /** Tells that it's done. */
  done: (typed: Typed<Name>, answer: NonNullable<MoneyAnswer>) => unknown;
  /** Where the person goes then. */
  next?: () => void;
};

/** For the compiler: takes the names of the typed texts from the fields. */
export const transfer = <Name extends string, Found>(record: Transfer<Name, Found>) => record;

type Attempt = {by?: number; left: boolean; sent: boolean};

/** The attempt under way. There's one at a time in the whole app: leaving a form and opening it again must not pay twice. */
const underWay = shared<Attempt | null>(null);
/** The signed-in member's own; a former member's holds nobody up. */
const own = (attempt: Attempt | null) => (attempt?.by === currentUser()?.id ? attempt : null);
/** Whether it has gone out already, so that leaving the form doesn't stop it. */
export const isSent = () => own(underWay.get())?.sent === true;
const finish = (attempt: Attempt) => underWay.get() === attempt && underWay.set(null);

const spent = (failure: unknown) => failure instanceof Failure && failure.status === 406;

/** The server doesn't know the phone's token any more, perhaps because the answer with the next one was lost. */
async function offerSignIn() {
  const text = 'আপনার লগইনের মেয়াদ শেষ হয়ে গেছে। আবার লগইন করে আপনার ব্যালেন্স ও হিস্ট্রি দেখে নিন।';
  if (await ask({title: 'আবার লগইন করুন', text, yes: 'লগইন করুন', no: 'পরে'})) signInAgain();
}

/** Nobody knows whether the points moved: says so, with the balance before and now, and leads to the history. */
async function tellUnknown(from: Pocket | undefined, user: UserRecord, before?: number) {
  const title = 'ফলাফল জানা যায়নি';
  if (!from) {
    // No balance tells whether a report has arrived.
    return tell({title, text: 'সার্ভারের উত্তর পাওয়া যায়নি, তাই অনুরোধটি পৌঁছেছে কি না তা জানা যায়নি। আবার পাঠানোর আগে সাপোর্ট সেন্টার থেকে জেনে নিন।', yes: 'ঠিক আছে'});
  }
  const now = await askPoints(from, user.id).catch(failure => (spent(failure) ? 'spent' : undefined));
  if (currentUser()?.id !== user.id) return;
  if (now === 'spent') return offerSignIn();
  const text = [
    'সার্ভারের উত্তর পাওয়া যায়নি, তাই অনুরোধটি সম্পন্ন হয়েছে কি না তা জানা যায়নি। আবার চেষ্টা করার আগে আপনার ব্যালেন্স ও হিস্ট্রি দেখে নিন।',
    ...(before === undefined ? [] : [`আগের ব্যালেন্স: ${showAmount(before)}`]),
    `বর্তমান ব্যালেন্স: ${showAmount(now)}`,
  ].join('\n');
  const tableName = pockets[from].history;
  if (!tableName) await tell({title, text, yes: 'ঠিক আছে'});
  else if (await ask({title, text, yes: 'হিস্ট্রি দেখুন', no: 'ঠিক আছে'})) openRoute('EarningHistoryScreen', {tableName});
}

/** What is about to be sent, below the last question. */
const summary = ({fields}: Transfer, typed: Record<string, string>) =>
  fields
    .filter(({name, when}) => typed[name] && (when?.(typed) ?? true))
    .map(field => {
      const options = 'options' in field && Array.isArray(field.options) ? field.options : [];
      const value = field.name === 'amount' ? showAmount(typed.amount) : typed[field.name];
      return `${field.label.replace(/^Enter | লিখুন| নির্বাচন করুন|\*/g, '')}: ${options.find(option => option.value === value)?.label ?? value}`;
    })
    .join('\n');

/** Leads an attempt through its steps. Calls `after` when the server says that the points moved, and says whether the form is still in view. */
async function run(way: Transfer, texts: Record<string, string>, attempt: Attempt, after: (here: boolean) => void) {
  const user = currentUser();
  if (!user) return;
  const typed = Object.fromEntries(Object.entries(texts).map(([name, text]) => [name, text.trim()])) as Typed<string>;
  const found = await way.find?.(typed, user);
  if (found === null) return;
  const [balance, limit, message] = await Promise.all([
    // Asked even where nothing is spent: after a lost answer it brings the phone a token that the server takes.
    askPoints(way.from ?? 'balance', user.id),
    way.limits && DynamicValueCheck(way.limits, 'amount'),
    way.limits && DynamicValueCheck(way.limits, 'message'),
  ]);
  if (way.limits && !(limit && message)) throw new Error('No limits');

  // What isn't written as a plain amount counts as nothing.
  const amount = readAmount(typed.amount) ?? Math.min(Number(typed.amount), 0);
  // The form's own reasons would be untrue of "5,000" or "1e3".
  if (typed.amount && !(amount > 0) && !(Number(typed.amount) <= 0)) throw new Refusal('সঠিক পরিমাণ লিখুন।');
  const facts: Facts = {user, amount, balance: balance ?? 0, limit: limit?.map(Number) ?? [], message: message ?? []};
  const failed = [...way.checks(typed, facts), [amount > 0, undefined] as const].find(([passes]) => !passes);
  if (failed) throw new Refusal(failed[1] ?? 'সঠিক পরিমাণ লিখুন।');

  const here = () => !attempt.left;
  const steps = [
    () => !way.gate?.(facts) || profileGate(),
    () => !way.otp || confirmByOtp(user.number, way.otp, here),
    () => !way.question || ask({...way.question, text: `${way.question.text}\n\n${summary(way, typed)}`, yes: 'YES', no: 'NO'}),
  ];
  for (const agreed of steps) {
    if (!here() || !(await agreed())) return;
    if (!here()) return toast.warn('আপনি পাতাটি ছেড়ে যাওয়ায় কিছু পাঠানো হয়নি।');
  }

  attempt.sent = true;
  // Whatever went wrong, a refused repetition by the network among it: the balance will tell.
  const answer = await way.send(typed, user, found).catch(() => null);
  // Whoever has signed in since has nothing to do with it.
  if (currentUser()?.id !== user.id) return;
  keepPoints(user.id, answer);
  void queryClient.invalidateQueries({queryKey: ['points']});
  // An old history would say that nothing has moved.
  for (const list of ['movements', 'withdrawals', 'cash point history']) void queryClient.resetQueries({queryKey: [list, user.id]});
  const verdict = answer?.code ?? answer?.success;
  // Until the person has heard of it, nothing else can be sent.
  if (verdict === undefined || verdict === null) return tellUnknown(way.from, user, balance);
  finish(attempt);
  if (Number(answer!.code) !== 200 && !succeeded(answer)) {
    const reason = answer!.message ?? 'অনুরোধটি সম্পন্ন করা যায়নি।';
    throw new Refusal(way.refusal?.(reason) ?? reason);
  }
  after(here());
  await way.done(typed, answer!);
}

/**
 * Runs transfers, one at a time. Leaving the screen ends an attempt; once it has been sent, its outcome is told
 * wherever the person is by then.
 */
export function useTransfer() {
  const busy = own(underWay.use()) !== null;
  const mine = useRef<Attempt>(undefined);
  useFocusEffect(
    useCallback(
      () => () => {
        if (!mine.current) return;
        mine.current.left = true;
        if (!mine.current.sent) finish(mine.current);
      },
      [],
    ),
  );

  async function start(way: Transfer, texts: Record<string, string>, after: (here: boolean) => void) {
    if (own(underWay.get())) return;
    const attempt: Attempt = {by: currentUser()?.id, left: false, sent: false};
    mine.current = attempt;
    underWay.set(attempt);
    try {
      await run(way, texts, attempt, after);
    } catch (problem) {
      if (attempt.left && !attempt.sent) return;
      if (spent(problem)) await offerSignIn();
      else tellProblem(problem);
    } finally {
      finish(attempt);
    }
  }
  return {busy, start};
}
