/*
 * Shows the messages of one history as a chat that begins at the foot, with a menu on each. The
 * props are split: `title` heads the page, and the rest says which messages to load. `useSending`
 * supplies the progress of a sending, shown above the list.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {MessagePicture} from '../core/messages/messageParts';
import {askMessages, type InboxMessage} from '../core/messages/notices';
import {longTime} from '../core/ui/days';
import {Image} from '../core/ui/Image';
import {LinkedText} from '../core/ui/LinkedText';
import {PagedList, usePagedList} from '../core/ui/List';
import {Page} from '../core/ui/Page';
import {colors, radius, space, type} from '../core/ui/tokens';
import type {History} from './messageChoices';
import {historyKey} from './requests';
import {SendingProgress} from './SendingProgress';
import {offerSteps, useSending} from './steps';

/** What staff have written of one kind, or for one notice board; the newest stands at the foot. */
export function SentMessages({title, ...history}: History) {
  // The same `history` makes both the key and the request, so two histories never share their
  // rows. `last` is passed on to `askMessages` to tell where the next page begins.
  const list = usePagedList<InboxMessage>({key: historyKey(history), page: last => askMessages(history, last)});
  // A total of 0 hides the progress.
  const sending = useSending();
  return (
    <Page still title={title}>
      {sending.total ? <SendingProgress {...sending} /> : null}
      <PagedList inverted list={list} row={row} empty="এখানে এখনো কোনো ম্যাসেজ নেই" />
    </Page>
  );
}

/**
 * Defined once, outside the page, so that the list isn't given a new function at each render.
 */
const row = (message: InboxMessage) => <Sent message={message} />;

/**
 * A message with status 0, as a number or as '0', is faded but keeps its menu. The `?? ''` comes
 * before `String`, which would otherwise write a missing title out as 'null' or 'undefined'.
 */
const Sent = ({message}: {message: InboxMessage}) => (
  <View style={styles.row}>
    <View style={styles.side}>
      <Image source={require('../../assets/logo.png')} style={styles.logo} />
      <Text style={type.quiet}>{message.time}</Text>
    </View>
    <View style={styles.message}>
      <View style={[styles.bubble, Number(message.status) === 0 && styles.hidden]}>
        <View style={styles.head}>
          <LinkedText selectable style={[type.title, styles.title]}>
            {String(message.title ?? '')}
          </LinkedText>
          <Pressable role="button" aria-label={`${message.title ?? ''}: অপশন`} hitSlop={space.m} onPress={() => void offerSteps(message)}>
            <Ionicons name="ellipsis-horizontal" size={20} color={colors.quiet} />
          </Pressable>
        </View>
        <LinkedText selectable style={type.body}>
          {String(message.description ?? '')}
        </LinkedText>
        <MessagePicture folder="inbox" name={message.uploadFile} />
      </View>
      <Text style={type.quiet}>{longTime(message.date)}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: space.s},
  side: {width: 44, alignItems: 'center'},
  logo: {width: 40, height: 40, borderRadius: 20, backgroundColor: colors.white},
  message: {flex: 1, gap: space.xs},
  bubble: {gap: space.s, padding: space.m, borderRadius: radius.m, backgroundColor: colors.white},
  hidden: {opacity: 0.6},
  head: {flexDirection: 'row', gap: space.s},
  // A browser gives a long word all its width, and what stands behind it none.
  title: {flex: 1, minWidth: 0},
});
