import type {InboxMessage} from '../core/messages/notices';
import {permits} from '../core/member/member';
import {route, type Header, type Route} from '../core/routes/routes';
import type {History} from './kinds';
import type {MemberNotice} from './requests';

/** What staff write to members. */
const messages = {who: permits(1), also: ['staff']} satisfies Partial<Route>;
const header: Header = {look: 'raised', title: 'Notification'};

const pushed = ({notification}: Record<string, any>) => (notification ? {notification} : null);

/** What staff write to members, the rewards that they grant, and the list behind everybody's bell. */
export const staffRoutes = {
  Notifications: route({screen: () => require('./NotificationsScreen').NotificationsScreen, header: {...header, title: 'Notifications'}, who: 'member'}),
  Notification: route<{notification: InboxMessage}>({
    screen: () => require('./NotificationScreen').NotificationScreen, header, who: 'member', needs: ['notification'], pushed,
  }),
  UserNotification: route<{notification: MemberNotice}>({
    screen: () => require('./UserNotificationScreen').UserNotificationScreen, header, who: 'member', needs: ['notification'], pushed,
  }),

  AdminPanel: route({screen: () => require('./AdminPanel').AdminPanel, who: 'staff', also: ['staff']}),
  PushNotification: route({...messages, screen: () => require('./WriteMessage').WriteMessage}),
  MassageHistory: route<History>({...messages, screen: () => require('./SentMessages').SentMessages, needs: ['flag', 'messageType']}),
  NotificationEdit: route<{item: InboxMessage}>({...messages, screen: () => require('./EditMessage').EditMessage, needs: ['item']}),
  DetailsScreen: route({screen: () => require('./PushToAllPhones').PushToAllPhones, who: user => __DEV__ && permits(1)(user)}),
  RewardPoints: route({screen: () => require('./RewardPoints').RewardPoints, who: permits(13), also: ['staff']}),
};
