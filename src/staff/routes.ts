import type {InboxMessage} from '../core/messages/notices';
import {permits} from '../core/member/member';
import {route, type Route} from '../core/routes/routes';
import type {History} from './messageChoices';

/** What staff write to members. */
const messages = {who: permits(1), also: ['staff']} satisfies Partial<Route>;

/** The admin's menu, what staff write to members, and the rewards that they grant. */
export const staffRoutes = {
  AdminPanel: route({screen: () => require('./AdminPanel').AdminPanel, who: 'staff', also: ['staff']}),
  PushNotification: route({...messages, screen: () => require('./WriteMessage').WriteMessage}),
  MassageHistory: route<History>({...messages, screen: () => require('./SentMessages').SentMessages, needs: ['flag', 'messageType']}),
  NotificationEdit: route<{item: InboxMessage}>({...messages, screen: () => require('./EditMessage').EditMessage, needs: ['item']}),
  DetailsScreen: route({screen: () => require('./PushToAllPhones').PushToAllPhones, who: user => __DEV__ && permits(1)(user)}),
  RewardPoints: route({screen: () => require('./RewardPoints').RewardPoints, who: permits(13), also: ['staff']}),
};
