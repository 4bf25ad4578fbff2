/*
 * Loads a message by the id, flag and type in a notification, and shows only what was loaded,
 * never the notification's own words. Once it is there, `NoticeUpdate` is told of it if its flag
 * is 0.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useEffect} from 'react';
import {Image, StyleSheet} from 'react-native';
import {MessageLink} from '../core/messages/messageParts';
import {NoticeUpdate, type InboxMessage} from '../core/messages/notices';
import {useLoad} from '../core/servers/queries';
import {Bobbing} from '../core/ui/Bobbing';
import {Loader} from '../core/ui/Loader';
import {Message} from '../core/ui/Message';
import {Page} from '../core/ui/Page';
import {colors} from '../core/ui/tokens';
import {MessageView} from './MessageView';
import {askMessage} from './requests';

/** A message of the staff. A push only says which one: any phone can send it, with words that would pass for the platform's. */
export function NotificationScreen({notification}: {notification: InboxMessage}) {
  const {id, flag, messageType} = notification;
  const {data: message, failed, reload} = useLoad(['staff message', String(id), flag, messageType], () => askMessage(notification));
  // The flag is read from the loaded message, not from the notification. `Number` lets '0' and 0
  // count alike.
  const counts = !!message && Number(message.flag) === 0;
  // Depends on the yes or no, not on the message, so a reload with the same outcome doesn't report
  // it again.
  useEffect(() => {
    if (counts) void NoticeUpdate(id);
  }, [counts, id]);
  if (!message) {
    // Null is an answer: there is no such message, and trying again is not offered. Undefined
    // means that loading failed or still goes on.
    return <Page>{message === null ? <Message text="ম্যাসেজটি আর নেই।" /> : failed ? <Message text="ম্যাসেজটি দেখানো যাচ্ছে না।" retry={reload} /> : <Loader width={330} height={240} />}</Page>;
  }
  const {link, others, date, dateF = date} = message;
  return (
    <MessageView message={message} date={dateF} folder="inbox" face={<Image source={require('../../assets/logo.png')} style={styles.logo} />}>
      {message.messageType === 'birthday' ? <Bobbing delay={0} style={styles.wishes}><Ionicons name="happy" size={160} color={colors.highlight} /></Bobbing> : null}
      <MessageLink link={link} others={others} />
    </MessageView>
  );
}

const styles = StyleSheet.create({
  logo: {width: 55, height: 55, borderRadius: 28},
  wishes: {alignItems: 'center'},
});
