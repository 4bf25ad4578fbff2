import {useCallback, useEffect, useState, type ReactElement} from 'react';
import {StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import {MoneySheet} from '../core/money/MoneyForm';
import type {Transfer} from '../core/money/transfer';
import type {Row} from '../core/servers/lists';
import {useComeback} from '../core/ui/inView';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {space, type} from '../core/ui/tokens';
import type {DeskList as List} from './desks';
import {Request} from './Request';

type Props = {
  list: List;
  /** Above the requests. */
  head?: ReactElement;
  /** The route has a bar with an arrow of its own. */
  barred?: boolean;
};

/** The requests of one tab. */
export function DeskList({list, head, barred}: Props) {
  const uid = useUser()!.id;
  const held = usePagedList({key: ['desk', uid, list.key], page: last => list.page(uid, last)});
  const {more} = held;
  const rows = held.rows?.filter(request => list.holds?.(request, uid) ?? true);
  // Among others' requests a few don't fill the screen, and what can't be scrolled has no end to be reached.
  const few = rows !== undefined && rows.length < 5;
  useEffect(() => {
    if (few) more();
  });
  // The money moves in other apps. Whoever comes back from one wants to know whose turn it is.
  useComeback(held.renew);
  const [proof, prove] = useState<Transfer>();
  const close = useCallback(() => prove(undefined), []);
  const row = useCallback((request: Row) => <Request list={list} request={request} prove={prove} />, [list]);
  return (
    <Page title={barred ? undefined : list.title} still>
      <PagedList
        list={{...held, rows}}
        row={row}
        empty="কোনো রিকুয়েস্ট নেই"
        ListHeaderComponent={
          <>
            {barred ? (
              <Text role="heading" style={styles.heading}>
                {list.title}
              </Text>
            ) : null}
            {head}
          </>
        }
      />
      <MoneySheet way={proof && {...proof, outcomeAt: close}} onClose={close} />
    </Page>
  );
}

const styles = StyleSheet.create({heading: {...type.title, padding: space.s, textAlign: 'center'}});
