import {toCome} from '../core/routes/routes';

/** What staff write to members, the rewards that they grant, and the list behind everybody's bell. */
export const staffRoutes = {
  ...toCome(['Notifications', 'Notification', 'UserNotification'], {header: {look: 'raised'}}),
  ...toCome(['AdminPanel', 'PushNotification', 'RewardPoints'], {also: ['staff']}),
};
