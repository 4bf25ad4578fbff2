/*
 * Draws one withdrawal entirely from the row that the route brings along. Bank withdrawals name
 * some fields differently from the others, such as `rec_amount` for `recAmount` and `date` for
 * `dateF`, so `bank` decides both which rows appear and where their values are read.
 */
import {dial} from '../core/device/links';
import {showAmount} from '../core/money/amounts';
import type {Row} from '../core/servers/lists';
import {Card} from '../core/ui/Card';
import {DetailRows, type Detail} from '../core/ui/DetailRows';
import {Page} from '../core/ui/Page';
import {showPictures} from '../core/ui/showPictures';
import {tones} from '../core/ui/State';
import {settings} from '../settings';
import type {Channel} from './requests';
import {withdrawStatus} from './withdrawStatus';

/** One withdrawal in full; for one to a bank also the agent who pays it. */
export function WithdrawHistoryDetailsScreen({userpm: row, type: channel}: {userpm: Row; type: Channel}) {
  const bank = channel === 'Bank';
  const [word, tone] = withdrawStatus(channel, 'details', row.status);
  // These rows appear only for a bank withdrawal whose status is 3 or 4. The status goes through
  // `Number` first because `includes` compares strictly: '3' counts like 3. A bKash withdrawal
  // with status 3 doesn't show them.
  const agent: Detail[] = [
    ['এজেন্ট নাম :', row.username],
    ['এজেন্ট নাম্বার :', row.number, {onPress: () => dial(String(row.number))}],
    ['পেমেন্ট স্লিপ :', 'দেখুন', {onPress: () => showPictures([`${settings.web}/shopapp/cashpoint_withdraw/${encodeURIComponent(row.image)}`])}],
  ];
  // A bank account takes three rows, any other channel just the receiver's number.
  const account: Detail[] = bank
    ? [['একাউন্ট নাম:', row.account_name], ['একাউন্ট নাম্বার:', row.account_number], ['ব্রাঞ্চ নাম:', row.branch_name]]
    : [['একাউন্ট নাম্বার:', row.receiver]];
  return (
    <Page title="বিস্তারিত">
      <Card>
        <DetailRows
          rows={[
            ...(bank && [3, 4].includes(Number(row.status)) ? agent : []),
            ['উত্তোলনের পরিমাণ :', showAmount(row.amount)],
            ['সার্ভিস চার্জ: ', showAmount(row.charge)],
            ['আপনার প্রাপ্য পরিমাণ:', showAmount(bank ? row.rec_amount : row.recAmount)],
            ['একাউন্টের ধরণ:', channel],
            ...account,
            ['উত্তোলনের অবস্থা:', word, {color: tones[tone]}],
            ['বাতিলের কারণ:', row.msg || 'N/A'],
            ['তারিখ :', bank ? row.date : row.dateF],
            ['সময় :', row.time],
          ]}
        />
      </Card>
    </Page>
  );
}
