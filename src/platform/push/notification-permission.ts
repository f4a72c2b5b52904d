import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';

import { whileAsked } from '../input/system-question';
import type { PermissionStatus } from '../microphone/mic-permission';

/** "denied": the system may still ask the learner. "blocked": only the settings can help. */
export async function readNotificationPermission(): Promise<PermissionStatus> {
  const { status, canAskAgain } = await getPermissionsAsync();
  if (status === 'granted') return status;
  return canAskAgain ? 'denied' : 'blocked';
}

/** Shows the system's question where it still may be shown. */
export async function requestNotificationPermission(): Promise<PermissionStatus> {
  const status = await readNotificationPermission();
  if (status !== 'denied') return status;
  return (await whileAsked(requestPermissionsAsync())).granted ? 'granted' : 'denied';
}
