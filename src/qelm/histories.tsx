/*
 * Shows the member's lists of earnings, transactions and bonus requests. A list is fetched page by
 * page: the id of the last row at hand goes out, or 0 while there is none, and `rowsOf` gets the
 * answer's rows along with its success flag. Both account histories come from one factory, while
 * the requests have a card of their own.
 */
import {StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import {AccountHistory} from '../core/money/AccountHistory';
import {rowsOf, type Row} from '../core/servers/lists';
import {ShopMovement} from '../core/shop/ShopMovement';
import {Card} from '../core/ui/Card';
import {dateAndTime} from '../core/ui/HistoryRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {tones} from '../core/ui/State';
import {type} from '../core/ui/tokens';
import {askQelm} from './requests';

/** A history of the own goods: `key` carries the last row's id, whatever the list is called. */
export const historyScreen = (title: string, action: string, key = action) =>
  function HistoryScreen() {
    // The page number goes unused, since the place in the list is told by the last row alone.
    const page = async (_: number, last?: Row) => {
      const {earnings, success} = await askQelm<{earnings?: Row[]}>(action, {[key]: last?.id ?? 0});
      return rowsOf(earnings, {success});
    };
    return <AccountHistory title={title} of={action} page={page} row={ShopMovement} />;
  };

export const QelmEarningHistory = historyScreen('উপার্জন হিস্ট্রি', 'getearningsqelm');
/**
 * The third argument matters here: without it the last row's id would go out as `gettransections`,
 * the action's own name.
 */
export const QelmTransectionHistory = historyScreen('ট্রান্সেকশন হিস্ট্রি', 'gettransections', 'getearningsqelm');

async function askClaims(last?: Row) {
  const {history, success} = await askQelm<{history?: Row[]}>('getincentiveshistory', {getincentiveshistory: last?.id ?? 0});
  return rowsOf(history, {success});
}

/** By status: waiting, given, refused. */
const edges = [tones.waiting, tones.done, tones.refused];
/**
 * A null status becomes NaN and gets a transparent edge; `Number(null)` would be 0 and colour it
 * as waiting.
 */
const claim = (row: Row) => (
  <Card style={[styles.claim, {borderBottomColor: edges[Number(row.status ?? NaN)] ?? 'transparent'}]}>
    <Text style={type.quiet}>{dateAndTime(row)}</Text>
    <Text numberOfLines={1} style={type.title}>
      {row.title}
    </Text>
    <Text numberOfLines={2} style={type.quiet}>
      {row.text}
    </Text>
  </Card>
);

/** The bonuses that the member has asked for. */
export function IncentiveDashboard() {
  // With the member's id in the key, another account's requests are kept apart.
  const list = usePagedList({key: ['qelmClaims', useUser()?.id], page: askClaims});
  return (
    <Page title="ইন্সেন্টিভ রিকুয়েস্ট সমূহ" still>
      <PagedList list={list} row={claim} empty="এখনো কোনো রিকুয়েস্ট নেই।" />
    </Page>
  );
}

const styles = StyleSheet.create({claim: {gap: 2, borderBottomWidth: 6}});
