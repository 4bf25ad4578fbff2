import {Portrait} from '../core/member/Portrait';
import {ServerMessage} from './ServerMessage';
import {MessageView} from './MessageView';
import {askNotice, senderPicture, type MemberNotice} from './requests';

/** A notice from another member, out of the bell's list or as a push names it. */
export const MemberNoticePage = ({notification}: {notification: MemberNotice}) => (
  <ServerMessage of={['notice', String(notification.id)]} ask={() => askNotice(notification)}>
    {notice => (
      <MessageView
        message={notice}
        from={notice.user?.userName}
        date={notice.date}
        folder="notification"
        face={<Portrait uri={senderPicture(notice)} size={55} />}
      />
    )}
  </ServerMessage>
);
