/*
 * Loads a room together with who looks at it, and shows the conversation to the customer or the
 * supporter. Open works out from both whether there can be writing, what the menu offers and
 * whether WayOn stands below. WayOn is for customers whose room is closing or rejected: its button
 * takes the last step, forgets the kept visitor and leaves the chat.
 */
import {ScrollView, StyleSheet, Text, View} from 'react-native';
import {forgetVisitor, isSupporter, type SupportRoom} from '../../core/messages/support';
import {dropRoutes, openRoute, presence} from '../../core/routes/openRoute';
import {useLoad} from '../../core/servers/queries';
import {Button} from '../../core/ui/Button';
import type {Offered} from '../../core/ui/offer';
import {colors, space, type} from '../../core/ui/tokens';
import {useAction} from '../../core/ui/useAction';
import {Conversation} from '../conversation/Conversation';
import {supportOutbox} from './outbox';
import {askTalk, canWrite, CLOSING, REJECTED, stands, talkKey, type Talk} from './requests';
import {handOver, NoRoom, RoomPage} from './RoomPage';
import {takePlainStep, takeStep} from './steps';
import {useMessages} from './useMessages';

/** A customer's conversation with the support center, for either side. */
export function SupportChat({room: {id}}: {room: Pick<SupportRoom, 'id'>}) {
  // `talk` is undefined while it loads or after a failure, and null when there is no room for this
  // reader. NoRoom needs the difference, as only a failure offers another try.
  const {data: talk, failed, reload} = useLoad(talkKey(id), () => askTalk(id));
  // The drawer keeps one screen for all rooms.
  return talk ? <Open key={String(id)} {...talk} reload={reload} /> : <NoRoom none={talk === null} failed={failed} reload={reload} />;
}

/**
 * Keeps no copy of the room: what `reload` brings comes back as new props, from which the menu and
 * the writing box follow.
 */
function Open({me, room, reload}: Talk & {reload: () => unknown}) {
  const list = useMessages({me, room}, reload);
  const open = canWrite({me, room});
  const close: Offered = {
    icon: 'close-circle-outline',
    title: 'Close Chat',
    text: 'You can closed chat and take new support.',
    run: () => takePlainStep('close', room),
  };
  // Either side may close a room that can be written to, but only supporters can hand it over.
  // With no options RoomPage leaves the menu button out.
  const options = open ? [close, ...(isSupporter(me) ? [handOver(room, me)] : [])] : [];
  return (
    <RoomPage options={options} renew={list.reload}>
      <Conversation
        list={list}
        writing={{outbox: supportOutbox, room: String(room.id), to: undefined, placeholder: 'বিস্তারিত এখানে লিখুন', closed: !open}}
      />
      {isSupporter(me) ? null : <WayOn me={me} room={room} />}
    </RoomPage>
  );
}

/** With which step a customer's room comes to its end, by its status. */
function WayOn({me, room}: Talk) {
  // If the step wasn't taken, all stays as it is. After it the visitor is forgotten before
  // leaving, so that the next call for help doesn't lead back to this room. Home opens only for
  // somebody still here; the chat's route goes either way.
  const [end, busy] = useAction(async (step: () => Promise<boolean>) => {
    const there = presence();
    if (!(await step())) return;
    await forgetVisitor();
    if (there()) openRoute('Home');
    void dropRoutes('SupportChat');
  });
  // `includes` compares strictly, so a status that came as a string has to become a number first.
  if (![CLOSING, REJECTED].includes(Number(room.status))) return null;
  // Only two statuses get this far, so whatever isn't closing has been rejected: the first asks
  // for a review, the second is just given up.
  const [caption, step] = stands(room, CLOSING)
    ? (['পুনরায় সাপোর্ট নিতে আগের সাপোর্ট এর রিভিউ দিন', () => takeStep('review', room, me)] as const)
    : (['পুনরায় সাপোর্ট নিন', () => takePlainStep('giveUp', room)] as const);
  return (
    <View style={styles.foot}>
      {/* The last message still says that somebody will answer. */}
      {stands(room, REJECTED) ? (
        <ScrollView style={styles.refusal}>
          <Text style={type.title}>আপনার সাপোর্ট রিকুয়েস্টটি বাতিল করা হয়েছে।</Text>
          <Text selectable style={styles.reason}>
            {room.reject_comments}
          </Text>
        </ScrollView>
      ) : null}
      <Button caption={caption} busy={busy} onPress={() => end(step)} />
    </View>
  );
}

/**
 * A long reason scrolls within its 150 points and leaves the button below it in reach.
 */
const styles = StyleSheet.create({
  foot: {gap: space.m, padding: space.m},
  refusal: {flexGrow: 0, maxHeight: 150},
  reason: {...type.body, color: colors.danger},
});
