import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  type Notification,
} from 'expo-notifications';

/** What the sender has put into a push. */
export type PushData = Record<string, unknown>;

interface PushTap {
  data: PushData;
  /** The tap has started the app. */
  isLaunch: boolean;
}

/** What the service adds for itself. Android hands it over when the tap has opened the app. */
const SERVICE_FIELD = /^(google|gcm)\.|^(from|collapse_key|message_type)$/;

/** Where it lies depends on the system, and on the service that has sent it. */
function dataOf({ request: { content, trigger } }: Notification): PushData {
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const fields = Object.entries(content.data ?? payload ?? {});
  return Object.fromEntries(fields.filter(([name]) => !SERVICE_FIELD.test(name)));
}

/** Tells of every push that the learner taps, each once. The result ends the listening. */
export function onPushTap(listener: (tap: PushTap) => void): () => void {
  const launch = getLastNotificationResponse();
  const taps = addNotificationResponseReceivedListener((tap) => {
    // The system may tell of the tap that has started the app a second time.
    const isKnown = tap.notification.request.identifier === launch?.notification.request.identifier;
    if (!isKnown) listener({ data: dataOf(tap.notification), isLaunch: false });
  });
  if (launch) {
    clearLastNotificationResponse();
    listener({ data: dataOf(launch.notification), isLaunch: true });
  }
  return () => taps.remove();
}

/** Tells of every push that comes while the app is open. The system shows none of them then. */
export function onPushArrival(listener: (data: PushData) => void): () => void {
  const arrivals = addNotificationReceivedListener((push) => listener(dataOf(push)));
  return () => arrivals.remove();
}
