import {
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  clearLastNotificationResponse,
  getLastNotificationResponse,
  type Notification,
} from 'expo-notifications';

import { noteTap } from '../start-up/updates';

/** The data that the sender has put into a push. */
export type PushData = Record<string, unknown>;

interface PushTap {
  data: PushData;
  /** Whether the tap has started the app. */
  isLaunch: boolean;
}

/** Fields that the push service adds to the sender's data. */
const SERVICE_FIELD = /^(google|gcm)\.|^(from|collapse_key|message_type)$/;

/** Returns the data of a push. Where it is stored depends on the system and on the push service. */
function dataOf({ request: { content, trigger } }: Notification): PushData {
  const payload = trigger && 'payload' in trigger ? trigger.payload : undefined;
  const fields = Object.entries(content.data ?? payload ?? {});
  return Object.fromEntries(fields.filter(([name]) => !SERVICE_FIELD.test(name)));
}

/**
 * Calls `listener` once for each notification that the learner taps, including the one that has started the
 * app. Returns a function that stops this.
 */
export function onPushTap(listener: (tap: PushTap) => void): () => void {
  // The phone keeps the newest tap until it is cleared, and may report it a second time.
  function take(isLaunch: boolean) {
    const tap = getLastNotificationResponse();
    if (!tap) return;
    clearLastNotificationResponse();
    noteTap();
    listener({ data: dataOf(tap.notification), isLaunch });
  }
  const taps = addNotificationResponseReceivedListener(() => take(false));
  take(true);
  return () => taps.remove();
}

/**
 * Calls `listener` for each push that arrives while the app is open. The system doesn't show these pushes.
 * Returns a function that stops this.
 */
export function onPushArrival(listener: (data: PushData) => void): () => void {
  const arrivals = addNotificationReceivedListener((push) => listener(dataOf(push)));
  return () => arrivals.remove();
}
