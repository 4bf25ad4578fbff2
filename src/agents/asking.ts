/*
 * Builds the descriptions that `transfer` turns into forms for requesting money: one to a bank
 * account, and one for each of the two wallets. In each, the typed values pass `checks`, then
 * `send` posts them to the second server, and the object it returns reaches `done` for the closing
 * message. The wallet version puts a preview between checks and sending, and its receipt shows the
 * transaction ID that `send` made. Both draw on `balanceSecondary` and lead to the Processing tab
 * of their own route.
 */
import {GetDynamicCommision} from '../core/money/askLimits';
import {account, accountRules} from '../core/money/withdrawalParts';
import {showPreview} from '../core/money/Preview';
import {showDone} from '../core/money/Receipt';
import {transfer} from '../core/money/transfer';
import {openRoute} from '../core/routes/openRoute';
import {otherwise, second, unusable} from '../core/servers/servers';
import {isMobile} from '../core/ui/mobileNumber';
import {getRandomString} from '../core/ui/texts';
import {toast} from '../core/ui/toast';
import {each} from './desks';

const common = {from: 'balanceSecondary', renews: ['desk']} as const;

/**
 * The four names match the labels by position, so reordering the labels alone would swap the
 * fields. The form shows them in another order: bank, holder, number, branch.
 */
const [bank, branch, holder, number] = account('Bank Name', 'Branch Name', 'Your Account Name', 'Your Account Number');
const openBankRequests = () => openRoute('UserWithdrawTab', {tab: 'Processing'});

/** Asks for money to a bank account. Agents ask for larger sums. */
export const askByBank = transfer({
  ...common,
  title: 'আপনার ব্যাংক একাউন্টের তথ্য',
  fields: [{...bank, disabled: true}, holder, {...number, kind: 'digits'}, branch, {name: 'amount', label: 'Amount'}],
  notes: ['Minimum Cash Amount : 5000 TK, 2000 TK', 'পেমেন্ট পেতে 1-2 কার্য দিবস অপেক্ষা করুন।'],
  close: 'CLOSE',
  submit: 'PROCEED',
  // `Number` lets "1" count like 1, and a missing `bnAgent` becomes NaN and gets the lower limit.
  // So 3000 is refused when `bnAgent` is 1 and passes otherwise; an amount equal to the limit or
  // to the balance passes.
  checks(typed, {user, amount, balance}) {
    const least = Number(user.bnAgent) === 1 ? 5000 : 2000;
    return [
      ...accountRules(typed, [
        'Not Valid!. Your Bank Name is not valid!👎',
        'Not Valid!. Your Branch Name is not valid!👎',
        'Not Valid!. Your Account Name is not valid!👎',
        'Not Valid!. Your Account Number is not valid!👎',
      ]),
      [amount >= least, `${least} Taka Minimum Withdraw!.👎`],
      [amount <= balance, 'Insufficient Balance!.👎'],
    ];
  },
  async send({bankName, branchName, accountName, accountNumber, amount}, user) {
    const {data, empty} = await second.post<object | null>('/api/bnWithdrawRequest/save', {
      userId: user.id,
      uBankName: bankName,
      uBranchName: branchName,
      uAccountName: accountName,
      uAccountNumber: accountNumber,
      amount,
      userNumber: user.number,
    });
    // An empty answer becomes `{}`, which is truthy, so `done` shows its toast. A body of null
    // becomes undefined and `done` stays silent, though the request still counts as sent.
    return {done: true, answer: empty ? {} : (data ?? undefined)};
  },
  outcomeAt: openBankRequests,
  // After the word null the list tells.
  done: (_, {answer}) => answer && toast.done('Withdraw Request Successfull.'),
  next: openBankRequests,
});

/** What differs between the wallets. */
// prettier-ignore
const wallets = {
  bKash: {
    route: 'BkashAgentRequest', title: 'বিকাশ নাম্বারে ক্যাশইন রিকুয়েষ্ট দিন ', least: 2000, rate: 'bn_bkash_agent_comm', preview: 'Send Balance Preview', sum: 'Amount',
  },
  Nagad: {
    route: 'NagadAgentRequest', title: 'নগদ নাম্বারে ক্যাশইন রিকুয়েষ্ট দিন', least: 1000, rate: 'bn_nagad_agent_comm', preview: 'Cashout Request Preview', sum: 'Nagad Amount',
  },
} as const;

/** Asks for money to a bKash or Nagad number. */
export const askByWallet = each(operator => {
  const {route, title, least, rate, preview, sum} = wallets[operator];
  const receiver = `${operator} Personal Number`;
  const kind = [
    ['Type', 'Send Money'],
    ['Operator', operator],
  ] as const;
  const openRequests = () => openRoute(route, {tab: 'Processing'});
  return transfer({
    ...common,
    title: title.trim(),
    fields: [
      {name: 'number', label: receiver, kind: 'phone', rule: isMobile, hint: 'Mobile number is Invalid!'},
      {name: 'amount', label: 'Amount', quick: [least, 5000, 10_000]},
    ],
    close: null,
    submit: 'SUBMIT',
    checks: ({number}, {amount, balance}) => [
      [number.length === 11, 'Mobile Number Must be 11 disit!', 'Number!'],
      [isMobile(number), 'Mobile number is Invalid!', 'Invalid!'],
      [amount >= least, `Minimum Amount ${least} TK!`, 'Amount!'],
      [amount <= balance, 'Insufficient Balance!', 'Faild!'],
    ],
    // The rate is a percentage: 2000 TK at "1.5" gives (2000 * 1.5) / 100, shown as 30.00 TK. A
    // rate of "0" shows 0.00 TK, while an unreadable one leaves the row blank.
    async question({number}, {amount}) {
      // Without an answer, or with an empty one, nobody knows the cash back, which isn't the same as none.
      const percent = parseFloat(String(await otherwise('', GetDynamicCommision.ask(rate))));
      return showPreview({
        title: preview,
        rows: [
          [receiver, number, {large: true}],
          [sum, `${amount} TK.`, {large: true}],
          ['Cash Back', Number.isNaN(percent) ? '' : `${((amount * percent) / 100).toFixed(2)} TK`],
          ...kind,
        ],
        submit: 'LONG PRESS',
        longPress: true,
      });
    },
    // The user's own number is renamed because `number` is already the typed receiver. `trxId` is
    // made before posting and returned, so the receipt shows the ID that the server was sent.
    async send({number, amount}, {id, number: agentNumber}) {
      const trxId = getRandomString();
      const {data, empty} = await second.post('/api/bkashNagadAgentRequest/save', {
        agentId: id,
        number,
        amount,
        operator,
        type: 'Send Money',
        trxId,
        agentNumber,
      });
      // A body of null is no success here, unlike with the bank request; an empty body still is.
      if (data === null && !empty) throw unusable('No verdict');
      return {done: true, trxId};
    },
    outcomeAt: openRequests,
    done: ({number, amount}, {trxId}) =>
      showDone({
        title: 'Request Successful!',
        rows: [[receiver, number], ['Amount', `${amount} TK.`], ['Transaction ID', trxId], ...kind],
        text: 'কিছুক্ষণের মধ্যে আপনি ব্যালেন্স পেয়ে যাবেন। দয়া করে অপেক্ষা করুন।',
        ok: 'OK',
      }),
    next: openRequests,
  });
});
