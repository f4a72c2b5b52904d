import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';

import { whileAsked } from '../input/system-question';
import type { PermissionStatus } from '../microphone/mic-permission';

/**
 * Reads the permission. "denied" means that the system may still ask the learner, and "blocked" that only
 * the settings can help.
 */
export async function readNotificationPermission(): Promise<PermissionStatus> {
  const { status, canAskAgain } = await getPermissionsAsync();
  if (status === 'granted') return status;
  return canAskAgain ? 'denied' : 'blocked';
}

/** Asks the learner for permission, if the system still allows that. */
export async function requestNotificationPermission(): Promise<PermissionStatus> {
  const status = await readNotificationPermission();
  if (status !== 'denied') return status;
  return (await whileAsked(requestPermissionsAsync())).granted ? 'granted' : 'denied';
}
