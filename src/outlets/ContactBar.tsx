/*
 * Draws the row of buttons by which a customer calls a member or writes to them, with one more
 * button if the caller gives it. The member's record is loaded once the bar is drawn and asked for
 * again on a press of the call button. The number that comes back is dialled, while the chat needs
 * only the uid.
 */
import {StyleSheet, View} from 'react-native';
import {dial} from '../core/device/links';
import {askMember} from '../core/member/user';
import {openChat} from '../core/messages/openChat';
import {presence} from '../core/routes/openRoute';
import {loadOnce, useLoad} from '../core/servers/queries';
import {otherwise} from '../core/servers/servers';
import {Buttons} from '../core/ui/Button';
import {colors, space} from '../core/ui/tokens';
import {useAction} from '../core/ui/useAction';
import {settings} from '../settings';

type Props = {
  uid: number;
  /** The buttons' captions. */
  call: string;
  chat: string;
  more?: Parameters<typeof Buttons>[0]['row'][number];
};

/** Below what a member sells: calls them or writes to them, and whatever else there is. The platform's own number stands for one that can't be had. */
export function ContactBar({uid, call, chat, more}: Props) {
  // One tuple feeds both useLoad and loadOnce, so that the key and the question can't drift apart.
  const owner = [['member', uid], () => askMember(uid)] as const;
  useLoad(...owner, {once: true});
  const [dialOwner, looking] = useAction(async () => {
    const there = presence();
    // A null from otherwise becomes an empty record, and an empty number counts as none, so that
    // both end at the number in the settings.
    const {number} = (await otherwise(null, loadOnce(...owner))) ?? {};
    if (there()) await dial(number || settings.contact.phone);
  });
  const [write, opening] = useAction(() => openChat(uid, 'এই ভেন্ডর এর চ্যাট অপশন এখনো সক্রিয় নয়  '));
  const ways = [
    {caption: call, onPress: dialOwner, busy: looking, color: colors.good},
    {caption: chat, onPress: write, busy: opening},
  ];
  return (
    <View style={styles.bar}>
      <Buttons row={more ? [...ways, more] : ways} />
    </View>
  );
}

const styles = StyleSheet.create({bar: {padding: space.m, backgroundColor: colors.white}});
