import type {Row} from '../servers/lists';
import {second} from '../servers/servers';
import {sendPush} from './sendPush';

/** A notice from one member to others, which stands in their list of notices. */
export type UserNotificationRecord = {
  type: 0;
  notificationFor: 'post';
  notificationType: 'onDemandNotification' | 'outletNotification';
  title: string;
  description: string;
  uploadFile: string | null;
  date: string;
  user: {id: number; pic?: string};
  reciver?: {id: number};
  /** The sender's picture. */
  profilepic?: string;
};

/** Saves a notice and tells the phones that the server names. Gives the answer's status: 200 when it's done. */
export async function notifyMember(record: UserNotificationRecord) {
  const {status, data} = await second.post<{notification: Row; pushExpoTokens?: string[]} | null>('/api/notification/save', record);
  if (status === 200 && data?.notification) {
    const {notification, pushExpoTokens = []} = data;
    sendPush(pushExpoTokens, notification.title.trim(), notification.description.trim(), {url: 'UserNotification', notification, tag: 'UserNotification'});
  }
  return status;
}
