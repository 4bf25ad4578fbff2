/*
 * Shows the member's conversations, with a button to the support center floating above them. A row
 * opens its room directly. Coming with a partner, as from a notice, opens that conversation by the
 * email alone, and going back then leads to this list. Staff get a further menu to the chats of
 * all members.
 */
import {useEffect} from 'react';
import {ActivityIndicator, Pressable, StyleSheet, Text} from 'react-native';
import {isStaff} from '../../core/member/member';
import {useUser} from '../../core/member/session';
import {useRooms, type ChatRoom} from '../../core/messages/rooms';
import {SupportCenter} from '../../core/messages/support';
import {openRoute} from '../../core/routes/openRoute';
import {heed} from '../../core/servers/servers';
import {Image} from '../../core/ui/Image';
import {PagedList} from '../../core/ui/List';
import {offer} from '../../core/ui/offer';
import {Page} from '../../core/ui/Page';
import {colors, font, space} from '../../core/ui/tokens';
import {useAction} from '../../core/ui/useAction';
import {RoomRow} from '../RoomRow';
import {introduceVendor} from './introduceVendor';
import type {ChatParams} from './meet';
import {pictureAt} from './messages';

/**
 * Partner and room id go to the chat, the rest of the room is spread into the row as its last
 * word.
 */
const row = ({id, partner, ...last}: ChatRoom) => (
  <RoomRow
    {...last}
    name={partner.displayName ?? ''}
    face={pictureAt('profile', partner.photoURL)}
    onPress={() => openRoute('chat', {user: {email: partner.email}, room: {id}})}
  />
);

/**
 * Leads to the list of everybody's chats. The button for it is only there for staff.
 */
const staffMenu = () =>
  offer([{icon: 'time-outline', title: 'User Chat History', text: 'সকল সদস্যের চ্যাট', run: () => openRoute('chatsHistory')}]);

/** Whom a member writes to. With a partner it opens their conversation above the list. */
export function ChatList({perticipentUser: partner}: {perticipentUser?: ChatParams['user']}) {
  const user = useUser();
  const rooms = useRooms(true);
  const [help, opening] = useAction(SupportCenter);
  // Hangs on the object, not on the email: new route parameters open the conversation again even
  // if they name the same partner. No room is passed, as only the partner is known here.
  useEffect(() => {
    if (partner?.email) openRoute('chat', {user: {email: partner.email, wrote: partner.wrote}});
  }, [partner]);
  // Runs once for each time the list is mounted. A failure goes to `heed` and doesn't disturb the
  // list, and `void` keeps the promise from being taken for the effect's cleanup.
  useEffect(() => void introduceVendor().catch(heed), []);

  const buttons = [
    {icon: 'search', label: 'খুঁজুন', onPress: () => {}, disabled: true} as const,
    ...(isStaff(user) ? [{icon: 'ellipsis-vertical', label: 'মেনু', onPress: staffMenu} as const] : []),
  ];
  return (
    <Page still title="কিভো লাইভ চ্যাট" picture={require('../../../assets/logo.png')} buttons={buttons}>
      <PagedList list={rooms} row={row} contentContainerStyle={styles.list} empty="এখনো কারো সাথে আপনার চ্যাট হয়নি।" />
      <Pressable role="button" aria-busy={opening} disabled={opening} onPress={help} style={styles.help}>
        {opening ? (
          <ActivityIndicator color={colors.accent} style={styles.picture} />
        ) : (
          <Image source={require('../../../assets/support.png')} style={styles.picture} />
        )}
        <Text style={styles.caption}>সাপোর্ট সেন্টার</Text>
      </Pressable>
    </Page>
  );
}

/**
 * The help button lies over the list at the lower right, which is why the list has 110 of padding
 * at its end.
 */
const styles = StyleSheet.create({
  // The last chat ends above the button.
  list: {flexGrow: 1, gap: space.s, padding: space.m, paddingBottom: 110},
  help: {position: 'absolute', right: space.l, bottom: space.l, alignItems: 'center', gap: space.xs},
  picture: {width: 50, height: 50, borderRadius: 25, borderWidth: 2, borderColor: colors.accent, backgroundColor: colors.white},
  caption: {fontSize: font.tiny, fontWeight: '600', color: colors.text},
});
