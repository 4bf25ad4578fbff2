import type {UserRecord} from '../member/session';
import {CheckOutletShopNumberAndCashPointPermission} from '../places/outlets';
import {Refusal} from '../servers/servers';
import type {Checks} from '../ui/Form';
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

export const accountRules = ({bankName, branchName, accountName, accountNumber}: Account, texts: string[]): Checks => [
  [bankName.length >= 3, texts[0]],
  [branchName.length >= 3, texts[1]],
  [accountName.length >= 3, texts[2]],
  [accountNumber.length >= 6, texts[3]],
];
export const accountBody = ({amount, bankName, branchName, accountName, accountNumber}: Account & {amount: string}) =>
  ({bankAmount: amount, bankName, branchName, accountName, accountNumber});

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

