import {permits} from '../core/member/member';
import {route, toCome} from '../core/routes/routes';

/** What staff write to members, the rewards that they grant, and the list behind everybody's bell. */
export const staffRoutes = {
  ...toCome(['Notifications', 'Notification', 'UserNotification'], {header: {look: 'raised'}}),
  AdminPanel: route({screen: () => require('./AdminPanel').AdminPanel, who: 'staff', also: ['staff']}),
  ...toCome(['PushNotification'], {who: permits(1), also: ['staff']}),
  ...toCome(['RewardPoints'], {who: permits(13), also: ['staff']}),
};
