import {useCallback, useRef} from 'react';
import {StyleSheet, View, type FlatList} from 'react-native';
import {PagedList, type usePagedList} from '../../core/ui/List';
import {space} from '../../core/ui/tokens';
import {Bubble, type Said} from './Bubble';
import {Composer} from './Composer';
import type {Outbox, Outgoing} from './outbox';

type Writing<To> = {
  outbox: Outbox<To>;
  room: string;
  /** What the outbox has to know to send there. */
  to: To;
  placeholder: string;
  /** For a room that takes no messages now. What still waits for it stays in view. */
  closed?: boolean;
};

type Props<Row, To> = {
  list: ReturnType<typeof usePagedList<Row>>;
  /** Without it one can only read. */
  writing?: Writing<To>;
  noSaving?: boolean;
};

/**
 * What has been said, the newest at its foot, and where one writes. It's the same for every server that keeps conversations:
 *
 *   const list = usePagedList<Said>({key, page});         page turns the server's records into `Said`, the newest first
 *   useEffect(() => follow(rows => list.take(rows)));     what comes live is a newer first page
 *   const outbox = makeOutbox(name, {send, store});       once, outside the screen; it sends, and tries again
 *   <Conversation list={list} writing={{outbox, room, to, placeholder}} />
 *
 * `send` is done when the message has arrived, and the list holds it by then (`take`, or `addRow`): it leaves the outbox at that
 * moment. For a notice to whom hasn't read it there's `unlessRead`.
 */
export function Conversation<Row extends Said, To>({list, writing, noSaving}: Props<Row, To>) {
  const shown = useRef<FlatList<Row>>(null);
  const row = useCallback((said: Row) => <Bubble {...said} noSaving={noSaving} />, [noSaving]);
  const write = (message: Pick<Outgoing, 'text' | 'photo'>) => {
    const {outbox, room, to} = writing!;
    void outbox.add({...message, room, to});
    shown.current?.scrollToOffset({offset: 0});
  };
  return (
    <>
      <PagedList
        ref={shown}
        inverted
        list={list}
        row={row}
        empty={<View />}
        // The list stands on its head.
        ListHeaderComponent={writing ? <Waiting {...writing} /> : null}
        // Whoever reads further up stays there when something new comes.
        maintainVisibleContentPosition={{minIndexForVisible: 0, autoscrollToTopThreshold: 100}}
      />
      {writing && !writing.closed ? <Composer room={writing.room} placeholder={writing.placeholder} onSend={write} /> : null}
    </>
  );
}

/** What hasn't arrived yet. A tap on what isn't sent tries again. */
function Waiting<To>({outbox, room}: Writing<To>) {
  const messages = outbox.useRoom(room);
  return (
    <View style={styles.waiting}>
      {messages.map(({id, text, photo, image, at, problem}) => (
        <Bubble
          key={id}
          own
          text={text}
          image={photo?.uri ?? image}
          at={at}
          state={problem ? `${problem} আবার চেষ্টা করুন` : 'পাঠানো হচ্ছে…'}
          again={problem ? outbox.wake : undefined}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({waiting: {gap: space.s}});
