/*
 * Shows one staff message, looked up on the servers by the id, type and flag that the route was
 * given. `ServerMessage` draws `StaffMessage` only once it has an answer, so the words, the link
 * and the flag that decides about counting come from the servers' copy and not from the route.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {MessageLink} from '../core/messages/messageParts';
import {NoticeUpdate, type InboxMessage} from '../core/messages/notices';
import {Bobbing} from '../core/ui/Bobbing';
import {Image} from '../core/ui/Image';
import {colors} from '../core/ui/tokens';
import {ServerMessage} from './ServerMessage';
import {MessageView} from './MessageView';
import {askMessage} from './requests';

/** A message of the staff. */
export const StaffMessagePage = ({notification}: {notification: InboxMessage}) => (
  <ServerMessage
    of={['message', String(notification.id), notification.messageType, notification.flag]}
    ask={() => askMessage(notification)}>
    {message => <StaffMessage message={message} />}
  </ServerMessage>
);

function StaffMessage({message}: {message: InboxMessage}) {
  const {id, flag, messageType, link, others, date, dateF} = message;
  // `Number` lets '0' count like 0; an undefined flag gives NaN and doesn't count.
  const counts = Number(flag) === 0;
  // Runs after the message has been drawn, and not again when it's redrawn with the same id and
  // flag. Nothing waits for the call, so the message shows whatever becomes of it.
  useEffect(() => {
    if (counts) void NoticeUpdate(id);
  }, [counts, id]);
  return (
    <MessageView
      message={message}
      date={dateF ?? date}
      folder="inbox"
      face={<Image source={require('../../assets/logo.png')} style={styles.logo} />}>
      {messageType === 'birthday' ? (
        <Bobbing delay={0} style={styles.wishes}>
          <Ionicons name="happy" size={160} color={colors.highlight} />
        </Bobbing>
      ) : null}
      <MessageLink link={link} others={others} />
    </MessageView>
  );
}

const styles = StyleSheet.create({
  logo: {width: 55, height: 55, borderRadius: 28},
  wishes: {alignItems: 'center'},
});
