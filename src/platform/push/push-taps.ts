import {
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  type NotificationResponse,
} from 'expo-notifications';

/** What the sender has put into a push. */
export type PushData = Record<string, unknown>;

interface PushTap {
  data: PushData;
  /** The tap has started the app. */
  isLaunch: boolean;
}

/** Where it lies depends on the system, and on the service that has sent it. */
function dataOf({ notification: { request } }: NotificationResponse): PushData {
  const { content, trigger } = request;
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  return content.data ?? payload ?? {};
}

/** Tells of every push that the learner taps, each once. The result ends the listening. */
export function onPushTap(listener: (tap: PushTap) => void): () => void {
  const launch = getLastNotificationResponse();
  const taps = addNotificationResponseReceivedListener((tap) => {
    // The system may tell of the tap that has started the app a second time.
    const isKnown = tap.notification.request.identifier === launch?.notification.request.identifier;
    if (!isKnown) listener({ data: dataOf(tap), isLaunch: false });
  });
  if (launch) {
    clearLastNotificationResponse();
    listener({ data: dataOf(launch), isLaunch: true });
  }
  return () => taps.remove();
}
