import {isDevice} from 'expo-device';
import * as Notifications from 'expo-notifications';
import {settings} from '../../settings';

/** What a push message carries beside its text; see `openNotification`. */
export type Arrived = Record<string, unknown>;

export const isPhone = isDevice;

/** While the app is open a notification shows and sounds, and leaves the icon's badge alone. */
export const presentWhileOpen = () =>
  Notifications.setNotificationHandler({
    handleNotification: async () => ({shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true, shouldSetBadge: false}),
  });

let last = '';

/** Hears once of each tapped notification, the one that started the app included. */
export const onTap = (listener: (data: Arrived) => void) => {
  const tapped = ({notification: {request}}: Notifications.NotificationResponse) => {
    // The phone keeps the last tap, and would tell it again when it draws the app anew.
    Notifications.clearLastNotificationResponse();
    // The one that started the app may come by both ways.
    if (request.identifier === last) return;
    last = request.identifier;
    listener(request.content.data ?? {});
  };
  const subscription = Notifications.addNotificationResponseReceivedListener(tapped);
  const first = Notifications.getLastNotificationResponse();
  if (first) tapped(first);
  return () => subscription.remove();
};

export const onArrival = (listener: (data: Arrived) => void) => {
  const subscription = Notifications.addNotificationReceivedListener(({request}) => listener(request.content.data ?? {}));
  return () => subscription.remove();
};

let answer: ReturnType<typeof Notifications.requestPermissionsAsync> | undefined;

/** Whether notifications are allowed. Asks once in a run at the most: a phone takes a second "no" for good. */
export async function mayNotify() {
  if ((await Notifications.getPermissionsAsync()).granted) return true;
  return (await (answer ??= Notifications.requestPermissionsAsync())).granted;
}

export const relayToken = async () => (await Notifications.getExpoPushTokenAsync({projectId: settings.pushProject})).data;
export const deviceToken = async () => String((await Notifications.getDevicePushTokenAsync()).data);

export const setChannel = () =>
  Notifications.setNotificationChannelAsync('default', {
    name: 'default',
    importance: Notifications.AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
    lightColor: '#FF231F7C',
    sound: 'default',
  });
