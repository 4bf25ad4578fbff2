/*
 * Lists a user's withdrawals by channel and leads from each row to its details. The row and its
 * channel travel along as route parameters, so the details page can draw without asking the server
 * again.
 */
import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';
import {useReturn} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {Tabs} from '../core/ui/Tabs';
import {askWithdrawals, type Channel} from './requests';
import {withdrawStatus} from './withdrawStatus';

/**
 * A channel without an entry here gets the cash-point name in the page's title.
 */
const names: Record<string, string> = {bKash: 'বিকাশ', Nagad: 'নগদ', Bank: 'ব্যাংক'};

/** All withdrawals of earning points, a tab for each channel. */
export const WithdrawScreen = () => (
  <Tabs tabs={(['bKash', 'Nagad', 'Bank'] as const).map(channel => ({title: names[channel], draw: () => <WithdrawHistoryScreen userpm={channel} />}))} />
);

/** The withdrawals through one channel. */
export function WithdrawHistoryScreen({userpm}: {userpm?: Channel}) {
  // The page can be opened without a channel, and then shows bKash.
  const channel = userpm || 'bKash';
  // Needs a signed-in user; without one, reading `id` throws.
  const uid = useUser()!.id;
  // User and channel are part of the key, so the tabs don't share rows, nor do two accounts on one
  // phone.
  const list = usePagedList({key: ['withdrawals', uid, channel], page: last => askWithdrawals(channel, uid, last)});
  useReturn(list.renew);
  return (
    <Page title={`${names[channel] ?? 'ক্যাশ পয়েন্ট'} উত্তোলন ট্রানজেকশন হিস্ট্রি`} still>
      <PagedList list={list} row={row => <Withdrawal row={row} channel={channel} />} empty="এখনো কোনো উত্তোলন নেই" />
    </Page>
  );
}

function Withdrawal({row, channel}: {row: Row; channel: Channel}) {
  return (
    <HistoryRow
      rows={[
        ['পরিমাণ', showAmount(row.amount)],
        ['উত্তোলনের ধরণ', channel],
      ]}
      state={withdrawStatus(channel, 'list', row.status)}
      at={dateAndTime(row)}
      action="বিস্তারিত"
      onPress={() => openRoute('Withdraw Details', {userpm: row, type: channel})}
    />
  );
}
