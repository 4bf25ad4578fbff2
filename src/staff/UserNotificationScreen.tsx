import {Portrait} from '../core/member/Portrait';
import {useWhole} from '../core/messages/useWhole';
import {MessageView} from './MessageView';
import {askNotices, senderPicture, type MemberNotice} from './requests';

/** A notice from another member, out of the bell's list or as a push brings it. */
export const UserNotificationScreen = ({notification}: {notification: MemberNotice}) => (
  <MessageView message={useWhole(notification, askNotices)} date={notification.date} folder="notification" face={<Portrait uri={senderPicture(notification)} size={55} />} />
);
