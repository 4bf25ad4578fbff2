/*
 * Draws paged lists of support rooms, one status at a time, with a search by name. A kind sets the
 * status, the words for an empty list, what a tap does and, for the queue, where its pages come
 * from. RoomList makes the query's key and pages from that, narrows them by the typed name and
 * draws the rooms with Row, which works out who spoke last and which extras show.
 */
import {useCallback} from 'react';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import type {SupportRoom, SupportUser} from '../../core/messages/support';
import {openRoute} from '../../core/routes/openRoute';
import {Stars} from '../../core/shop/Stars';
import {momentOf} from '../../core/ui/days';
import {Field, type FieldProps} from '../../core/ui/Field';
import {useReturn} from '../../core/ui/inView';
import {PagedList, usePagedList} from '../../core/ui/List';
import {colors, space, type} from '../../core/ui/tokens';
import {RoomRow} from '../RoomRow';
import {useNameSearch} from '../useNameSearch';
import {COMPLETE, PENDING, pendingRooms, PROCESSING, roomsKey, roomsOf, same, stands} from './requests';
import {showPending, showReview} from './sheets';

/** To read alone, also a room of somebody else. */
export const readRoom = ({id, reciver}: SupportRoom) => openRoute('SupportChatHistory', {room: {id, reciver}});

type Kind = {
  status: number;
  empty: string;
  /** Whose rooms it shows, where it isn't the same for all. */
  page?: (last?: SupportRoom) => Promise<SupportRoom[]>;
  /**
   * `me` goes along for a tap that has to know who acts; the ones for rooms in progress and
   * completed rooms take the room alone.
   */
  tap: (room: SupportRoom, me: SupportUser) => unknown;
};

/**
 * `satisfies` checks the entries against Kind and still keeps their three names, so a misspelt
 * kind is a type error.
 */
export const kinds = {
  pending: {status: PENDING, empty: 'Not Found any pending support list!', page: pendingRooms, tap: showPending},
  processing: {status: PROCESSING, empty: 'Not Found any proccessing support list!', tap: ({id}) => openRoute('SupportChat', {room: {id}})},
  complete: {status: COMPLETE, empty: 'Not Found any completed support list!', tap: readRoom},
} satisfies Record<string, Kind>;

type Props = {
  kind: Kind;
  /** Who looks at it. */
  me: SupportUser;
  /** Whose rooms they are: one's own, unless it says another's, or 0 for all. */
  supporter?: number | string;
  /**
   * Replaces the kind's own tap, as when rooms in progress are opened just to be read.
   */
  tap?: Kind['tap'];
  /**
   * Without the search `end` isn't drawn either, since the button is part of the box.
   */
  searched?: boolean;
  /** A button beside the search. */
  end?: FieldProps['end'];
};

/** Rooms of the support center in one status. */
export function RoomList({kind: {status, empty, page, tap: usual}, me, supporter = me.id, tap = usual, searched = true, end}: Props) {
  // A kind with its own `page` has the same rooms for all, so its key says 'all'. Otherwise the
  // supporter is in the key, which keeps the pages of two supporters apart.
  const list = usePagedList<SupportRoom>({
    key: roomsKey(status, page ? 'all' : supporter),
    page: page ?? (last => roomsOf(supporter, status, last)),
  });
  const {found, box} = useNameSearch(list, ({name}) => name);
  // Clears the name as well: the renewed list would otherwise stay narrowed by what was typed
  // before leaving.
  useReturn(() => {
    box.onChange('');
    return list.renew();
  });
  // Stays the same function while `me` and `tap` do, so typing in the search box doesn't make a
  // new one with each letter.
  const row = useCallback((room: SupportRoom) => <Row room={room} me={me} onPress={() => tap(room, me)} />, [me, tap]);
  return (
    <View style={styles.list}>
      {searched ? (
        <View style={styles.search}>
          <Field {...box} end={end} />
        </View>
      ) : null}
      <PagedList list={found} row={row} empty={empty} />
    </View>
  );
}

function Row({room, me, onPress}: {room: SupportRoom; me: SupportUser; onPress: () => unknown}) {
  const {name, avatar, problemType, text, sender, sid, message_at, count, priority, review} = room;
  const own = same(sid, me.id);
  // If `sid` is the reader it says 'You : ', if it is the room's `sender` it gives the room's
  // name, and for anybody else nothing.
  const speaker = own ? 'You : ' : same(sid, sender) ? `${name}: ` : '';
  // The speaker is put before the text only while the room is in progress. The count is 0 when the
  // reader spoke last or the room is completed, and a missing text or count becomes '' or 0.
  return (
    <RoomRow
      plainTime
      name={name}
      face={avatar || undefined}
      noFace={require('../../../assets/icon.png')}
      note={problemType}
      text={(stands(room, PROCESSING) ? speaker : '') + (text ?? '')}
      at={momentOf(message_at).getTime()}
      count={own || stands(room, COMPLETE) ? 0 : (count ?? 0)}
      onPress={onPress}>
      {priority ? <Text style={[type.quiet, styles.priority]}>{priority}</Text> : null}
      {stands(room, COMPLETE) && review ? (
        <Pressable role="button" aria-label="মন্তব্য দেখুন" hitSlop={space.s} onPress={() => void showReview(room)}>
          <Stars stars={review} />
        </Pressable>
      ) : null}
    </RoomRow>
  );
}

const styles = StyleSheet.create({list: {flex: 1}, search: {padding: space.m, paddingBottom: 0}, priority: {color: colors.good}});
