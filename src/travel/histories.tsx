/*
 * Makes the three screens on which members find their own requests. `history` takes a kind and a
 * title and returns a component; the kind decides the query, the lines of a row and the details
 * that open on a press.
 */
import {StyleSheet, Text} from 'react-native';
import {useUser} from '../core/member/session';
import type {Row} from '../core/servers/lists';
import {useReturn} from '../core/ui/inView';
import {ItemRow} from '../core/ui/ItemRow';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {showDetails} from '../core/ui/showDetails';
import {colors, type} from '../core/ui/tokens';
import {detailsOf, kinds, states, type KindName} from './kinds';
import {askOwnRequests} from './requests';

/** What a member has asked for, and what became of it. */
function history(of: KindName, title: string) {
  const kind = kinds[of];
  const draw = (request: Row) => {
    const [name, ...lines] = kind.lines(request, 'member');
    return (
      <ItemRow
        name={name}
        lines={lines}
        state={states[request.status]}
        end={<Text style={styles.more}>বিস্তারিত</Text>}
        onPress={() => showDetails(kind.title.member, detailsOf(kind, request, 'member'))}
      />
    );
  };
  return function History() {
    // Needs a signed-in user, or reading `id` throws.
    const uid = useUser()!.id;
    // The member's id in the key keeps one member's rows apart from another's. `page` ignores
    // where the last one ended, so a second page would repeat the first; no count of rows reaches
    // `Infinity`.
    const list = usePagedList({key: ['ownTravelRequests', of, uid], page: () => askOwnRequests(kind, uid), rowsToGoOn: Infinity});
    useReturn(list.renew);
    return (
      <Page still title={title}>
        <PagedList list={list} row={draw} empty="কোনো রেকর্ড নেই" />
      </Page>
    );
  };
}

/**
 * Made once, outside any render: a component created anew at each render would lose its state.
 */
export const AirHistory = history('flight', 'টিকেট রিকুয়েস্ট হিস্ট্রি');
export const OmrahHistory = history('omrah', 'ওমরাহ রিকুয়েস্ট হিস্ট্রি');
export const HajjHistory = history('hajj', 'হজ রিকুয়েস্ট হিস্ট্রি');

const styles = StyleSheet.create({more: {...type.quiet, color: colors.accent}});
