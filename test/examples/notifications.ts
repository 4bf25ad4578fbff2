import {message} from './staff';

export const notifications = {
  Notification: {notification: message},
  UserNotification: {
    notification: {
      id: 1,
      notificationType: 'outletNotification',
      notificationFor: 'post',
      title: 'নতুন মাল এসেছে',
      description: 'আজ সারাদিন ১০% ছাড়।',
      date: '2026-12-20T06:43:00',
      uploadFile: 'offer.jpg',
      profilepic: 'outlet.jpg',
    },
  },
} satisfies Partial<ReactNavigation.RootParamList>;
