import {useCallback, useEffect, type ReactElement} from 'react';
import {AppState, StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import type {Row} from '../core/servers/lists';
import {queryClient} from '../core/servers/queries';
import {useInView, useReturn} from '../core/ui/inView';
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
  useReturn(held.renew);
  const inView = useInView();
  useEffect(() => {
    if (!inView) return;
    // The money moves in other apps. Whoever comes back from one wants to know whose turn it is.
    const returns = AppState.addEventListener('change', state => void (state === 'active' && queryClient.invalidateQueries({queryKey: ['desk', uid, list.key]})));
    return () => returns.remove();
  }, [inView, uid, list]);
  const row = useCallback((request: Row) => (list.holds?.(request, uid) === false ? null : <Request list={list} request={request} />), [list, uid]);
  return (
    <Page title={barred ? undefined : list.title} still>
      <PagedList
        list={held}
        row={row}
        empty="কোনো রিকুয়েস্ট নেই"
        ListHeaderComponent={
          <>
            {barred ? <Text role="heading" style={styles.heading}>{list.title}</Text> : null}
            {head}
          </>
        }
      />
    </Page>
  );
}

const styles = StyleSheet.create({heading: {...type.title, padding: space.s, textAlign: 'center'}});
