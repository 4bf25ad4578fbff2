import type {UserRecord} from '../member/session';
import {CheckOutletShopNumberAndCashPointPermission} from '../places/outlets';
import {Refusal} from '../servers/servers';
import type {Checks} from '../ui/Form';
import {plainNumber} from '../ui/mobileNumber';
import {showReceipt} from './Receipt';

/** Tells the outcome of a withdrawal of the given kind. */
export const receipt = (kind: string) => (typed: {amount: string | number}, outcome: {trxId?: string | number}) =>
  showReceipt({amount: typed.amount, kind, trxId: outcome.trxId});

/** The fields of a bank account, under the form's own captions. */
export const account = (bank: string, branch: string, holder: string, number: string) =>
  [
    {name: 'bankName', label: bank},
    {name: 'branchName', label: branch},
    {name: 'accountName', label: holder},
    {name: 'accountNumber', label: number},
  ] as const;
type Account = Record<'bankName' | 'branchName' | 'accountName' | 'accountNumber', string>;

/** What is said where one of them is shorter than it can be, in their order. The server may know other lengths. */
export const accountRules = (
  {bankName, branchName, accountName, accountNumber}: Account,
  texts: readonly string[],
  least: readonly number[] = [3, 3, 3, 6],
): Checks =>
  [bankName, branchName, accountName, accountNumber].map((text, place) => [text !== '' && text.length >= least[place], texts[place]]);
export const accountBody = ({amount, bankName, branchName, accountName, accountNumber}: Account & {amount: string}) => ({
  bankAmount: amount,
  bankName,
  branchName,
  accountName,
  accountNumber: plainNumber(accountNumber),
});

/** What the forms of withdrawals begin with, and say below. */
export const withdrawalIntro = 'উত্তোলনের জন্য প্রয়োজনীয় তথ্য দিন:';
export const leastLeft = '* সর্বনিম্ন ব্যালেন্স থাকতে হবে : 10 টাকা।';
export const withdrawalNotes = (least: number, days: string, terms: string) => [
  'নোট:',
  leastLeft,
  `* সর্বনিম্ন উত্তোলনের পরিমাণ : ${least} টাকা।`,
  `* উত্তোলন সফল হওয়ার সময় ${days} কার্য দিবস।`,
  `* ${terms}*`,
];

/** A withdrawal to a bank account: its form, the last question and the receipt. */
export const bankWithdrawal = {
  intro: withdrawalIntro,
  fields: [...account('ব্যাংক নাম', 'ব্রাঞ্চ নাম', 'একাউন্ট নাম', 'একাউন্ট নাম্বার'), {name: 'amount', label: 'পরিমান*'}],
  question: {title: 'ব্যাংকে উত্তোলন 👆', text: 'আপনি কি এই বাংক একাউন্ট নাম্বারে উত্তোলক করতে চান? 👉'},
  done: receipt('ব্যাংক'),
} as const;

/** What is said of a number that is no outlet's, of an outlet that pays no cash, and of the user's own. */
type Words = {wrong: string; unable: string; own: string};

/**
 * The user id of a cash point's owner, by the number that was typed; null, after telling the person, when there's no
 * answer. With another look-up it may be any outlet.
 */
export async function ownerOf(number: string, user: UserRecord, words: Words, lookUp = CheckOutletShopNumberAndCashPointPermission) {
  if (number.length <= 3) throw new Refusal(words.wrong);
  const answer = await lookUp(number);
  // Without an answer the number may well be right.
  if (answer === 'Faild') return null;
  if (answer.status !== 200 || !answer.data?.uid) throw new Refusal(words.unable);
  if (Number(answer.data.uid) === Number(user.id)) throw new Refusal(words.own);
  return answer.data.uid;
}
