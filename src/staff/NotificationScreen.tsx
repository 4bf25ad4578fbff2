import Ionicons from '@expo/vector-icons/Ionicons';
import {useEffect} from 'react';
import {Image, StyleSheet} from 'react-native';
import {MessageLink} from '../core/messages/messageParts';
import {NoticeUpdate, type InboxMessage} from '../core/messages/notices';
import {useWhole} from '../core/messages/useWhole';
import {Bobbing} from '../core/ui/Bobbing';
import {colors} from '../core/ui/tokens';
import {MessageView} from './MessageView';
import {askSent} from './requests';

/** A message of the staff, as a push brings it. */
export function NotificationScreen({notification}: {notification: InboxMessage}) {
  const {id, flag, messageType, link, others, date, dateF = date} = notification;
  // What stands behind the id after it begins with the message itself.
  const message = useWhole(notification, () => askSent(notification, {id: Number(id) + 1}));
  const counts = String(flag) === '0';
  useEffect(() => {
    if (counts) void NoticeUpdate(id);
  }, [counts, id]);
  return (
    <MessageView message={message} date={dateF} folder="inbox" face={<Image source={require('../../assets/logo.png')} style={styles.logo} />}>
      {messageType === 'birthday' ? <Bobbing delay={0} style={styles.wishes}><Ionicons name="happy" size={160} color={colors.highlight} /></Bobbing> : null}
      <MessageLink link={link} others={others} />
    </MessageView>
  );
}

const styles = StyleSheet.create({
  logo: {width: 55, height: 55, borderRadius: 28},
  wishes: {alignItems: 'center'},
});
