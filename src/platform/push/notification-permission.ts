import { getPermissionsAsync, requestPermissionsAsync } from 'expo-notifications';

import type { PermissionStatus } from '../microphone/mic-permission';

/** "granted", "denied" or "undetermined"; in browsers "unavailable". */
export const readNotificationPermission = async (): Promise<string> =>
  (await getPermissionsAsync()).status;

/** Shows the system's question where it still may be shown. */
export async function requestNotificationPermission(): Promise<PermissionStatus> {
  const { granted, canAskAgain } = await getPermissionsAsync();
  if (granted) return 'granted';
  if (!canAskAgain) return 'blocked';
  return (await requestPermissionsAsync()).granted ? 'granted' : 'denied';
}
