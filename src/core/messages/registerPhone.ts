import {deviceToken, isPhone, mayNotify, relayToken, setChannel} from '../device/notifications';
import {plain} from '../device/store';
import {currentUser} from '../member/session';
import {mainPost, otherwise, second} from '../servers/servers';

/** Tells the second API server where this phone gets its push messages, for a user or for a guest's phone. */
export async function registerForPushNotificationsAsync(userId: number | null) {
  if (!isPhone || !(await otherwise(false, mayNotify()))) return undefined;
  const token = await otherwise(undefined, relayToken());
  if (!token) return undefined;
  const save = userId
    ? second.post('/api/expopushtoken/save', {userId, expoToken: token})
    : second.post('/api/unregisterdexpotoken/save', {expotoken: token});
  const saved = await otherwise(null, save);
  if (saved?.status === 200) {
    await plain.set('expoPushToken', token);
    void otherwise(null, setChannel());
  }
  return token;
}

const randomCode = () => Math.random().toString(36);

/** Gets the code by which the main API server knows this phone. */
export async function Settoken() {
  if (!isPhone) return;
  const storeDeviceId = (await otherwise(false, mayNotify())) ? await otherwise(randomCode(), deviceToken()) : randomCode();
  const answer = await otherwise(null, mainPost<{string?: string}>('otherpost', {storeDeviceId, uid: currentUser()?.id ?? 0}));
  if (answer?.string) await plain.set('tokenid', answer.string);
}

/** Where another member gets push messages. */
export const getExpoTokenByUser = (id: number) =>
  otherwise(
    null,
    second.get<{expotoken: string} | null>(`/api/expopushtoken/get/${id}`).then(({data}) => data),
  );
export const getExpoTokenByNumber = (number: string) =>
  otherwise(
    null,
    second.get<string | null>(`/api/getExpoTokenByNumber/${number}`).then(({data}) => data),
  );
