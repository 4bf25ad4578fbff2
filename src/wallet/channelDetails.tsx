/*
 * Shows one withdrawal or purchase in full, as labelled rows on a card. `details` makes a screen
 * from a function that turns the entry into rows; the entry itself comes whole as a route
 * parameter, so nothing is loaded here. The smaller builders each return a piece of the list, and
 * the three screens put the pieces together in the order they appear.
 */
import {dial} from '../core/device/links';
import {showAmount} from '../core/money/amounts';
import type {Row} from '../core/servers/lists';
import {Card} from '../core/ui/Card';
import {DetailRows, type Detail} from '../core/ui/DetailRows';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';
import {tones, type State} from '../core/ui/State';
import {settings} from '../settings';
import type {Channel} from './requests';
import {voucherStatus, withdrawStatus} from './withdrawStatus';

/** One entry of a channel's history in full. */
const details = (rows: (row: Row, bank: boolean, channel: Channel) => readonly Detail[]) =>
  function ChannelDetails({userpm, type}: {userpm: Row; type: Channel}) {
    // The channel decides the layout: 'Bank' gives the bank's rows, any other channel those of a
    // wallet.
    return (
      <Page title="বিস্তারিত">
        <Card>
          <DetailRows rows={rows(userpm, type === 'Bank', type)} />
        </Card>
      </Page>
    );
  };

/**
 * `number` counts only for wallets and is the receiver unless the caller passes another. A bank
 * entry shows its `account_number` in any case, between the holder's name and the branch.
 */
const account = (kind: string, row: Row, bank: boolean, number = row.receiver): Detail[] => [
  ['একাউন্টের ধরণ:', kind],
  ...(bank ? [['একাউন্ট নাম:', row.account_name] as const] : []),
  ['একাউন্ট নাম্বার:', bank ? row.account_number : number],
  ...(bank ? [['ব্রাঞ্চ নাম:', row.branch_name] as const] : []),
];
const state = (label: string, [word, tone]: State): Detail => [label, word, {color: tones[tone]}];
/**
 * `date` goes before `dateF`, which shows only if the former is null or missing.
 */
const at = ({date, dateF, time}: Row): Detail[] => [
  ['তারিখ :', date ?? dateF],
  ['সময় :', time],
];

/**
 * Entries name the received amount in two ways, and a 0 in the first is kept. An empty reason,
 * unlike an empty amount, does fall back, to 'N/A'.
 */
const withdrawal = (row: Row, bank: boolean, kind: string, status: State): Detail[] => [
  ['উত্তোলনের পরিমাণ :', showAmount(row.amount)],
  ['সার্ভিস চার্জ: ', showAmount(row.charge)],
  ['আপনার প্রাপ্য পরিমাণ:', showAmount(row.rec_amount ?? row.recAmount)],
  ...account(kind, row, bank),
  state('উত্তোলনের অবস্থা:', status),
  ['বাতিলের কারণ:', row.msg || 'N/A'],
  ...at(row),
];

/** For a withdrawal to a bank also the agent who pays it. */
const agent = (row: Row): Detail[] => [
  ['এজেন্ট নাম :', row.username],
  ['এজেন্ট নাম্বার :', row.number, {onPress: () => dial(String(row.number))}],
  [
    'পেমেন্ট স্লিপ :',
    row.image && 'দেখুন',
    {onPress: () => showPictures([`${settings.web}/shopapp/cashpoint_withdraw/${encodeURIComponent(row.image)}`])},
  ],
];

/**
 * The agent's rows come first, and only for a bank entry with status 3 or 4, be it a number or a
 * string. For wallets `dateF` is copied over `date`, as `at` would otherwise prefer `date`.
 */
export const WithdrawHistoryDetailsScreen = details((row, bank, channel) => [
  ...(bank && [3, 4].includes(Number(row.status)) ? agent(row) : []),
  ...withdrawal(bank ? row : {...row, date: row.dateF}, bank, channel, withdrawStatus(channel, 'details', row.status)),
]);

export const VoucherWithdrawHistoryDetailsScreen = details((row, bank, channel) =>
  withdrawal(row, bank, bank ? row.bank_name : channel, voucherStatus(row.status)),
);

/**
 * The account number is passed on purpose: without it a wallet's entry would show `receiver`.
 */
export const VoucherBuyHistoryDetailsScreen = details((row, bank, channel) => [
  ['ক্রয়ের পরিমাণ :', showAmount(row.amount)],
  ['বোনাস: ', showAmount(row.bonus)],
  ['আপনার প্রাপ্য পরিমাণ:', showAmount(row.total)],
  ...account(bank ? row.bank_name : channel, row, bank, row.account_number),
  state('ক্রয়ের অবস্থা:', voucherStatus(row.status)),
  ...at(row),
]);
