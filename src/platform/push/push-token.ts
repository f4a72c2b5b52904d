import { getDevicePushTokenAsync } from 'expo-notifications';

/** Returns the token by which pushes reach this device. Rejects if the build has no push service. */
export const readPushToken = async (): Promise<string | undefined> =>
  String((await getDevicePushTokenAsync()).data);
