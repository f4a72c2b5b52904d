import { getDevicePushTokenAsync } from 'expo-notifications';

/** The address of this device for pushes. Rejects where the build has no push service. */
export const readPushToken = async (): Promise<string | undefined> =>
  String((await getDevicePushTokenAsync()).data);
