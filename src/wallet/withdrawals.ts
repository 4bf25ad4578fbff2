import {
  account,
  accountBody,
  accountRules,
  bankWithdrawal,
  leastLeft,
  ownerOf,
  receipt,
  withdrawalIntro as intro,
  withdrawalNotes as notes,
} from '../core/money/withdrawalParts';
import {moveByDevice, moveByToken, openPocket} from '../core/money/points';
import {transfer} from '../core/money/transfer';
import {goBack} from '../core/routes/openRoute';
import {isMobile, plainNumber} from '../core/ui/mobileNumber';
import {toast} from '../core/ui/toast';

const amount = {name: 'amount', label: 'পরিমান*'} as const;
const common = {from: 'balance', intro, renews: ['withdrawals']} as const;

/** A wallet's number and the amount, and what becomes of them. */
const wallet = (name: string, path: `/api/${string}`) =>
  ({
    fields: [{name: 'number', label: `${name} নাম্বার লিখুন*`, kind: 'phone'}, amount],
    // Nagad's request names the number like bKash's.
    send: (typed: {number: string; amount: string}, user: {id: number}) =>
      moveByToken(path, user, {bKashamount: typed.amount, bKashNumber: typed.number}),
    done: receipt(name),
  }) as const;

const toWallet = (brand: 'bkash' | 'nagad', name: string, into: string, path: `/api/${string}`) =>
  transfer({
    ...common,
    ...wallet(name, path),
    title: `উপার্জিত পয়েন্টস ${into} উত্তোলন করুন`,
    notes: notes(250, '3 থেকে 5', '2% চার্জ প্রযোজ্য'),
    limits: `earning_withdraw_${brand}`,
    checks: (
      {number},
      {amount, balance, limit: [most, least, kept], message: [tooLittleLeft, tooLittle, tooMuch, tooPoor, wrongNumber]},
    ) => [
      // What goes to a number that nobody has is gone.
      [isMobile(number), wrongNumber],
      [balance > amount, tooPoor],
      [amount <= most, tooMuch],
      [amount >= least, tooLittle],
      [balance - amount > kept, tooLittleLeft],
    ],
    gate: ({amount, limit: [, , , mostUnverified]}) => !(amount <= mostUnverified),
    otp: `${brand}_withdraw`,
    question: {title: `${into} উত্তোলন 👆`, text: `আপনি কি এই ${name} নাম্বারে উত্তোলক করতে চান? 👉`},
    next: () => openPocket('balance'),
  });
export const toBkash = toWallet('bkash', 'বিকাশ', 'বিকাশে', '/api/withdraw/bKashWithdrawFromEarning');
export const toNagad = toWallet('nagad', 'নগদ', 'নগদে', '/api/withdraw/nagadWithdrawFromEarning');

export const toBank = transfer({
  ...common,
  ...bankWithdrawal,
  title: 'উপার্জিত পয়েন্টস ব্যাংকে উত্তোলন করুন',
  notes: notes(1000, '1 থেকে 2', '3% চার্জ প্রযোজ্য'),
  limits: 'earning_withdraw_bank',
  checks: (
    typed,
    {amount, balance, limit: [kept, least], message: [tooLittle, tooLittleLeft, tooPoor, noAmount, number, holder, branch, bank]},
  ) => [
    ...accountRules(typed, [bank, branch, holder, number]),
    [typed.amount !== '', noAmount],
    [balance > amount, tooPoor],
    [balance - amount > kept, tooLittleLeft],
    [amount >= least, tooLittle],
  ],
  gate: () => true,
  otp: 'bank_withdraw',
  send: (typed, user) => moveByDevice('cashpointpost?UserEarningBalanceWithdrawFromBank=1', user, accountBody(typed)),
  next: () => openPocket('balance'),
});

/** Voucher points go by limits of the phone's own; the ways to withdraw follow. */
const vouchers = {
  from: 'balancePayout',
  intro,
  renews: ['voucher withdrawals'],
  refusal: (message: string) => `Wrong, ${message}👎`,
  next: goBack,
} as const;

const vouchersToWallet = (brand: 'bkash' | 'nagad', name: string, into: string, through: string, path: `/api/${string}`) =>
  transfer({
    ...vouchers,
    ...wallet(name, path),
    title: `ভাউচার পয়েন্টস ${into} উত্তোলন করুন`,
    notes: notes(250, '3 থেকে 5', '1.5% চার্জ প্রযোজ্য'),
    checks: ({number}, {amount, balance}) => [
      [isMobile(number), `আপনার ${name} নাম্বারটি সঠিক নয়।👎`],
      [balance > amount, 'অপর্যাপ্ত ব্যালেন্স।👎'],
      [amount <= 25000, `${through} মাধ্যমে সর্বোচ্চ 25000 টাকা উত্তোলন করতে পারবেন।👎`],
      [amount >= 250, 'সর্বনিম্ন 250 টাকা উত্তোলন করতে পারবেন।👎'],
    ],
    gate: ({amount}) => amount > 999,
    otp: `${brand}_voucher_withdraw`,
    question: {title: `${into} উত্তোলন 👆`, text: `আপনি কি এই ${name} নাম্বারে উত্তোলন করতে চান? 👉`},
  });
export const vouchersToBkash = vouchersToWallet('bkash', 'বিকাশ', 'বিকাশে', 'বিকাশের', '/api/withdraw/bKashWithdrawFromPayout');
export const vouchersToNagad = vouchersToWallet('nagad', 'নগদ', 'নগদে', 'নগদের', '/api/withdraw/nagadWithdrawFromPayout');

export const vouchersToBank = transfer({
  ...vouchers,
  ...bankWithdrawal,
  title: 'ভাউচার পয়েন্টস ব্যাংকে উত্তোলন করুন',
  notes: notes(1000, '3 থেকে 5', '1.5% চার্জ প্রযোজ্য'),
  checks: (typed, {amount, balance}) => [
    ...accountRules(typed, ['ব্যাংক নামটি সঠিক নয়।👎', 'ব্রাঞ্চ নামটি সঠিক নয়।👎', 'একাউন্ট নামটি সঠিক নয়।👎', 'একাউন্ট নাম্বারটি সঠিক নয়।👎']),
    [typed.amount !== '', 'উইথড্র এর পরিমাণ দিন।👎'],
    [balance > amount, 'অপর্যাপ্ত ব্যালেন্স।👎'],
    [amount >= 1000, 'সর্বনিন্ম ১০০০ টাকা উইথড্র করতে হবে।👎'],
  ],
  gate: () => true,
  otp: 'bank_voucher_withdraw',
  question: {...bankWithdrawal.question, text: 'আপনি কি এই বাংক একাউন্ট নাম্বারে উত্তোলন করতে চান? 👉'},
  send: (typed, user) => moveByToken('/api/withdraw/bankWithdrawFromPayout', user, accountBody(typed)),
});

const [bank, ...rest] = account('Bank Name', 'Branch Name', 'Account Name', 'Account Number');

/** To one of the four banks that can be picked; its limits are fixed. */
export const toPickedBank = transfer({
  from: 'balance',
  renews: ['withdrawals'],
  title: 'Bank Withdraw',
  fields: [{...bank, disabled: true}, ...rest, {name: 'amount', label: 'Withdraw Amount'}],
  notes: ['Minimum Bank Withdraw: 5000 Taka', 'Processing Time: 1-2 business days', 'Withdraw Frequency : Any Time'],
  close: 'CLOSE',
  submit: 'PROCEED',
  checks: (typed, {amount, balance}) => [
    ...accountRules(typed, [
      'Not Valid!. Your Bank Name is not valid! 👎',
      'Not Valid!. Your Branch Name is not valid!👎',
      'Not Valid!. Your Account Name is not valid!👎',
      'Not Valid!. Your Account Number is not valid!👎',
    ]),
    [balance > amount, 'Insufficient Balance!👎'],
    [amount >= 5000, 'Minimum Bank Withdraw 5000 Taka!.👎'],
  ],
  otp: 'withdraw_bank',
  question: {title: 'Bank Withdraw 👆', text: 'Are you sure want to withdraw money for this bank account number? 👉'},
  send: (typed, user) => moveByToken('/api/withdraw/bankWithdrawFromEarning', user, accountBody(typed)),
  done: () => toast.done('Withdraw money Successfully.., Processing Time taken 3 to 5 business days 😉'),
  next: () => openPocket('balance'),
});

const by =
  (...methods: string[]) =>
  ({paymentMethod}: Record<string, string>) =>
    methods.includes(paymentMethod);

export const toCashPoint = transfer({
  ...common,
  title: 'উপার্জিত পয়েন্টস দ্রুত উত্তোলন সেবা ',
  fields: [
    {name: 'outlet', label: 'ক্যাশ পয়েন্ট নাম্বার', kind: 'digits'},
    {name: 'amount', label: 'টাকার পরিমাণ'},
    {
      name: 'paymentMethod',
      label: 'পেমেন্ট মেথড নির্বাচন করুন',
      kind: 'choice',
      // A number at one wallet may be somebody else's at another.
      clears: ['paymentNumber', 'bankName', 'branchName', 'accountName', 'accountNumber'],
      options: [
        {value: 'bkash', label: 'বিকাশ'},
        {value: 'nagad', label: 'নগদ'},
        {value: 'rocket', label: 'রকেট'},
        {value: 'bank', label: 'ব্যাংক'},
      ],
    },
    {name: 'paymentNumber', label: ' বিকাশ নাম্বার', kind: 'phone', when: by('bkash')},
    {name: 'paymentNumber', label: ' নগদ নাম্বার', kind: 'phone', when: by('nagad')},
    {name: 'paymentNumber', label: ' রকেট নাম্বার', kind: 'digits', when: by('rocket')},
    ...account('ব্যাংক নাম', 'ব্রাঞ্চ নাম', 'একাউন্ট নাম', 'একাউন্ট নাম্বার').map(field => ({...field, when: by('bank')})),
  ],
  notes: ['নোট:', leastLeft, '* সর্বনিম্ন উত্তোলনের পরিমাণ : 250 টাকা।', '* 2.5% চার্জ প্রযোজ্য*'],
  find: ({outlet}, user) =>
    ownerOf(outlet, user, {
      wrong: 'ক্যাশ পয়েন্ট নাম্বার টি সঠিক নয়!',
      unable: 'ক্যাশ পয়েন্ট নাম্বার টি সঠিক নয়।',
      own: 'নিজের ক্যাশ পয়েন্ট থেকে নিজে উত্তোলন করা যাবে না।',
    }),
  checks: (typed, {amount, balance}) => [
    [balance >= amount, 'আপনার পর্যাপ্ত উপার্জিত পয়েন্টস নেই 👎'],
    [amount >= 250, 'সর্বনিম্ন উত্তোলনের পরিমাণ 250 টাকা .👎'],
    [typed.paymentMethod !== '', 'পেমেন্ট মেথড নির্বাচন করুন।'],
    typed.paymentMethod === 'bank'
      ? [Boolean(typed.bankName && typed.branchName && typed.accountName && typed.accountNumber), 'আপনার ব্যাংকের তথ্য লিখুন।']
      : // Rocket adds a digit of its own to the mobile number.
        [
          isMobile(typed.paymentMethod === 'rocket' ? typed.paymentNumber.slice(0, 11) : typed.paymentNumber) &&
            typed.paymentNumber.length <= 12,
          'আপনার পেমেন্ট নাম্বার লিখুন।',
        ],
  ],
  otp: 'cash_out',
  question: {title: 'Fund Transfer', text: 'Are you sure want to transfer your fund?'},
  send: ({amount, outlet: _, paymentNumber, accountNumber, ...account}, user, owner) =>
    moveByToken('/api/fundTransfer/userSendtocashPoint', user, {
      earningToUser: amount,
      earningToUserOutlet: owner,
      ...account,
      paymentNumber: paymentNumber || 0,
      accountNumber: plainNumber(accountNumber) || 0,
    }),
  refusal: message => `Wrong, ${message}`,
  done: receipt('ক্যাশ পয়েন্ট'),
});
