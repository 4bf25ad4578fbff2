/*
 * Shows one notice in a sheet over the current screen and reports it as read if it was closed
 * rather than put aside. The sheet's `close` callback carries that answer back to `showNotice`,
 * which then tells the server. The board travels along with the notice because it decides whom the
 * message button reaches: `writeToStaff` asks the main server for that board's chat link and opens
 * it.
 */
import {setStringAsync} from 'expo-clipboard';
import {Pressable, StyleSheet, Text, View} from 'react-native';
import {settings} from '../../settings';
import {openLink} from '../device/links';
import {main} from '../servers/servers';
import {Button} from '../ui/Button';
import {longTime} from '../ui/days';
import {LinkedText} from '../ui/LinkedText';
import {present} from '../ui/present';
import {Sheet} from '../ui/Sheet';
import {toast} from '../ui/toast';
import {colors, font, radius, space, type} from '../ui/tokens';
import {useAction} from '../ui/useAction';
import {VideoFrame} from '../ui/VideoFrame';
import {MessageLink, MessagePicture} from './messageParts';
import {NoticeUpdate, type Board, type InboxMessage} from './notices';

/** Shows a notice. It counts as read when it's closed, not when the back key puts it aside. */
export async function showNotice(notice: InboxMessage, board: Board = 'home') {
  // Stays pending until the sheet calls `close`. The notice board's `show` awaits this, so it
  // counts as under way for as long as the notice is up.
  const read = await present<boolean>(close => <Notice notice={notice} board={board} close={close} />);
  // Not awaited, so the caller goes on without waiting for the server.
  if (read) void NoticeUpdate(notice.id);
}

/** Who answers differs by board, and so does where that is told. */
const contacts: Partial<Record<Board, readonly [family: 'tutorial' | 'url', field: string]>> = {
  reseller: ['url', 'WhatsAppLink'],
  vendor: ['tutorial', 'WhatsAppLinkShop'],
  airTicket: ['url', 'WhatsAppLink'],
};

/** Opens the chat that the staff behind a board have outside the app. */
export async function writeToStaff(board: Board) {
  // Boards without an entry, home and freelancer, take this pair. For vendor the request is
  // `tutorial?getWhatAppLink=1`, and the link is read from `WhatsAppLinkShop` in the answer.
  const [family, field] = contacts[board] ?? ['tutorial', 'data_collection'];
  const answer = await main<Record<string, string | undefined>>(`${family}?getWhatAppLink=1`);
  await openLink(answer[field] ?? '');
}

function Notice({notice, board, close}: {notice: InboxMessage; board: Board; close: (read: boolean) => void}) {
  const {title, date, description, messageType, link, others, uploadFile, othersCallMessage} = notice;
  // `writing` keeps the button busy while the link is fetched and opened.
  const [write, writing] = useAction(writeToStaff);
  const copyText = async () => {
    // Copies the description alone, without title or date. The toast comes after the await, so it
    // doesn't claim a copy that failed.
    await setStringAsync(description);
    toast.done('নোটিশ কপি হয়েছে...', {hideAfter: 2000});
  };
  // Following the notice's link closes the sheet as read too, just as closing it does; the back
  // key alone gives false. The message type picks the extra part: 'live' with a link gets a video
  // frame, 'notice' a link, and other types neither, while the picture is handed on for any type.
  // The video's link is encoded because it's appended to another address, where its own `?` and
  // `&` would otherwise be taken for parts of that one.
  return (
    <Sheet open centred scrolls badge="megaphone" onClose={() => close(true)} onBack={() => close(false)}>
      <LinkedText style={[type.heading, styles.title]}>{String(title ?? '')}</LinkedText>
      <Text style={[type.quiet, styles.date]}>{longTime(date ?? '')}</Text>
      <LinkedText style={type.body}>{String(description ?? '')}</LinkedText>
      <Pressable role="button" onPress={copyText} style={styles.copy}>
        <Text style={type.quiet}>কপি/শেয়ার করুন</Text>
      </Pressable>
      {messageType === 'live' && link ? <VideoFrame url={settings.socialVideoEmbed + encodeURIComponent(link)} /> : null}
      <MessagePicture folder="inbox" name={uploadFile} />
      {messageType === 'notice' ? <MessageLink link={link} others={others} leave={() => close(true)} /> : null}
      {othersCallMessage ? (
        <View style={styles.call}>
          <Text style={[type.body, styles.invitation]}>{othersCallMessage}</Text>
          <Button caption="ম্যাসেজ করুন" color="green" busy={writing} onPress={() => write(board)} />
        </View>
      ) : null}
    </Sheet>
  );
}

/**
 * `invitation` takes the width that the button beside it leaves, so a long text wraps instead of
 * pushing the button out.
 */
const styles = StyleSheet.create({
  title: {textAlign: 'center', fontSize: font.large, color: colors.primary},
  date: {textAlign: 'center'},
  copy: {alignSelf: 'flex-end', padding: space.s, borderWidth: 1, borderRadius: radius.s, borderColor: colors.border},
  call: {flexDirection: 'row', alignItems: 'center', gap: space.m},
  invitation: {flex: 1, color: colors.good},
});
