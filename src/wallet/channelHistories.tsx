/*
 * Lists past withdrawals and purchases, one list for each channel. A `History` holds all that
 * differs between the three kinds: where pages come from, how a status reads and which screen a
 * row opens. `ChannelHistory` draws any of them for one channel, and `tabs` and `single` wrap it
 * as screens with all three channels or just one. The pressed row goes whole to the details
 * screen, together with its channel.
 */
import {useUser} from '../core/member/session';
import {showAmount} from '../core/money/amounts';
import {openRoute} from '../core/routes/openRoute';
import type {Row} from '../core/servers/lists';
import {dateAndTime, HistoryRow} from '../core/ui/HistoryRow';
import {useReturn} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import type {State} from '../core/ui/State';
import {Tabs} from '../core/ui/Tabs';
import {askVoucherMoves, askWithdrawals, type Channel} from './requests';
import {voucherStatus, withdrawStatus} from './withdrawStatus';

/** What went through the wallets and the banks, a list for each channel. */
type History = {
  /** Begins the lists' keys; transfers renew them by it. */
  name: string;
  /** Behind the channel's name. */
  title: string;
  /** What the rows call the channel. */
  kind: string;
  /**
   * Takes the arguments in the order in which `ChannelHistory` passes them. `last` is handed
   * through from the paged list and may be missing.
   */
  page: (channel: Channel, uid: number, last?: Row) => Promise<Row[]>;
  state: (row: Row, channel: Channel) => State;
  open: (row: Row, channel: Channel) => void;
  empty: string;
};

const earnings: History = {
  name: 'withdrawals',
  title: 'উত্তোলন ট্রানজেকশন হিস্ট্রি',
  kind: 'উত্তোলনের ধরণ',
  page: askWithdrawals,
  // The wording depends on the channel and on the place: 'list' here, 'details' on the screen of a
  // single entry.
  state: ({status}, channel) => withdrawStatus(channel, 'list', status),
  open: (userpm, type) => openRoute('Withdraw Details', {userpm, type}),
  empty: 'এখনো কোনো উত্তোলন নেই',
};
const vouchersOut: History = {
  name: 'voucher withdrawals',
  title: 'ভাউচার পয়েন্টস উত্তোলনের হিস্ট্রি',
  kind: 'উত্তোলনের ধরণ',
  // Channel, member and `last` are forwarded unchanged behind the name of the request.
  page: (...of) => askVoucherMoves('getVoucherPointWithdrawData', ...of),
  state: ({status}) => voucherStatus(status),
  open: (userpm, type) => openRoute('VoucherWithdrawHistoryDetailsScreen', {userpm, type}),
  empty: 'No History Available',
};
/**
 * Takes over `state` and `empty` from `vouchersOut`, so a change to either there shows here too.
 * The name has to be its own, as it begins the key, and the slip forms name 'purchases' as what
 * they renew; rename both together.
 */
const vouchersIn: History = {
  ...vouchersOut,
  name: 'purchases',
  title: 'ভাউচার পয়েন্টস ক্রয়ের হিস্ট্রি',
  kind: 'ক্রয়ের ধরণ',
  page: (...of) => askVoucherMoves('getVoucherPointData', ...of),
  open: (userpm, type) => openRoute('VoucherBuyHistoryDetailsScreen', {userpm, type}),
};

/**
 * Also tells the known channels from others: one that isn't listed gets the cash point's title.
 */
const names: Record<string, string> = {bKash: 'বিকাশ', Nagad: 'নগদ', Bank: 'ব্যাংক'};

function ChannelHistory({of, channel}: {of: History; channel: Channel}) {
  const {name, title, kind, page, state, open, empty} = of;
  const uid = useUser()!.id;
  // With member and channel in the key, neither another account nor another tab shares these rows.
  const list = usePagedList({key: [name, uid, channel], page: last => page(channel, uid, last)});
  useReturn(list.renew);
  const row = (entry: Row) => (
    <HistoryRow
      rows={[
        ['পরিমাণ', showAmount(entry.amount)],
        [kind, channel],
      ]}
      state={state(entry, channel)}
      at={dateAndTime(entry)}
      action="বিস্তারিত"
      onPress={() => open(entry, channel)}
    />
  );
  return (
    <Page title={`${names[channel] ?? 'ক্যাশ পয়েন্ট'} ${title}`} still>
      <PagedList list={list} row={row} empty={empty} />
    </Page>
  );
}

const tabs = (of: History) =>
  function ChannelTabs() {
    return (
      <Tabs
        swipes
        tabs={(['bKash', 'Nagad', 'Bank'] as const).map(channel => ({
          title: names[channel],
          // Each tab has a `ChannelHistory` of its own, and so its own list and position in it.
          draw: () => <ChannelHistory of={of} channel={channel} />,
        }))}
      />
    );
  };
const single = (of: History) =>
  function SingleChannel({userpm}: {userpm?: Channel}) {
    // An empty channel counts as none and also gives bKash.
    return <ChannelHistory of={of} channel={userpm || 'bKash'} />;
  };

export const WithdrawScreen = tabs(earnings);
export const WithdrawHistoryScreen = single(earnings);
export const VoucherWithdrawHistoryTabScreen = tabs(vouchersOut);
export const VoucherBuyHistoryTabScreen = tabs(vouchersIn);
/**
 * The forms for slips lead here with 'Bank' as `userpm`, to show what became of a request.
 */
export const VoucherBuyHistoryScreen = single(vouchersIn);
