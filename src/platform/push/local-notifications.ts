import {
  AndroidImportance,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';

/** Android groups notifications by channels, which the learner finds in its settings. */
const CHANNEL = 'kivoapp';
/** Milliseconds of pause, then of vibration. */
const VIBRATION = [0, 300];

export interface LocalNotification {
  id: string | number;
  title?: string;
  message?: string;
  /**
   * What the app receives when the learner taps the notification. It can lead to the same places as the data
   * of a push.
   */
  data?: Record<string, string>;
  playSound?: boolean;
}

/** Must be called before the first notification is shown. */
export async function openNotificationChannel() {
  // While the app is open, the system shows the notifications that the app itself posts, but no pushes.
  setNotificationHandler({
    async handleNotification({ request: { trigger } }) {
      const isOwn = !(trigger && 'type' in trigger && trigger.type === 'push');
      return {
        shouldShowBanner: isOwn,
        shouldShowList: isOwn,
        shouldPlaySound: isOwn,
        shouldSetBadge: false,
      };
    },
  });
  await setNotificationChannelAsync(CHANNEL, {
    name: 'channel kivoapp notification',
    importance: AndroidImportance.HIGH,
    vibrationPattern: VIBRATION,
  });
}

export async function showNotification({
  id,
  title = '',
  message = '',
  data = {},
  playSound = false,
}: LocalNotification) {
  await scheduleNotificationAsync({
    identifier: String(id),
    content: { title, body: message, data, sound: playSound, vibrate: VIBRATION, priority: 'high' },
    trigger: { channelId: CHANNEL },
  });
}

export const cancelAllLocalNotifications = dismissAllNotificationsAsync;
export const removeDeliveredNotificationByID = (id: LocalNotification['id']) =>
  dismissNotificationAsync(String(id));
