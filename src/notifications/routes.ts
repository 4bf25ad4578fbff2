import type {InboxMessage} from '../core/messages/notices';
import {route, type Header} from '../core/routes/routes';
import type {MemberNotice} from './requests';

const header: Header = {look: 'raised', title: 'Notification'};

const pushed = ({notification}: Record<string, any>) => (notification ? {notification} : null);

/** The list behind everybody's bell, and the pages on which a message of the staff or a notice is read. */
// prettier-ignore
export const notificationRoutes = {
  Notifications: route({screen: () => require('./NotificationList').NotificationList, header: {...header, title: 'Notifications'}, who: 'member'}),
  Notification: route<{notification: InboxMessage}>({
    screen: () => require('./StaffMessagePage').StaffMessagePage, header, who: 'member', needs: ['notification'], pushed,
  }),
  UserNotification: route<{notification: MemberNotice}>({
    screen: () => require('./MemberNoticePage').MemberNoticePage, header, who: 'member', needs: ['notification'], pushed,
  }),
};
