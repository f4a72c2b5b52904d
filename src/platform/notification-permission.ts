import { getPermissionsAsync } from 'expo-notifications';

/** "granted", "denied" or "undetermined". */
export const readNotificationPermission = async (): Promise<string> =>
  (await getPermissionsAsync()).status;
