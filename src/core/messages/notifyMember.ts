import {upload, type Photo} from '../device/photos';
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
type Saved = {notification: Row; pushExpoTokens?: string[] | null} | null;

/** Its photo goes up with the notice, which then reaches those whom the server chooses. */
const withPhoto = ({type, notificationFor, notificationType, title, description, date, user}: UserNotificationRecord, photo: Photo) =>
  upload<Saved>(photo, 'notification', {
    type,
    notificationFor,
    notificationType,
    title,
    description,
    uploadFile: photo.name,
    date,
    uid: user.id,
  });

/** Saves a notice and tells the phones that the server names. Gives the answer's status: 200 when it's done. */
export async function notifyMember(record: UserNotificationRecord, photo?: Photo | null) {
  const {status, data} = await (photo ? withPhoto(record, photo) : second.post<Saved>('/api/notification/save', record));
  if (status === 200 && data?.notification) {
    const {notification, pushExpoTokens} = data;
    sendPush(pushExpoTokens ?? [], notification.title, notification.description, {
      url: 'UserNotification',
      notification,
      tag: 'UserNotification',
    });
  }
  return status;
}
