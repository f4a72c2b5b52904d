import {
  AndroidImportance,
  dismissAllNotificationsAsync,
  dismissNotificationAsync,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';

/** The id of the Android notification channel, which the learner can mute in the system's settings. */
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

/** Sets up how notifications are shown. Must be called before the first one. */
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
