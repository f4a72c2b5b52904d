import * as Application from 'expo-application';
import Constants from 'expo-constants';
import * as Device from 'expo-device';
import { Paths } from 'expo-file-system';
import { Platform } from 'react-native';

export const appVersion =
  Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '';

/** "android" or "ios". */
export const osName: string = Platform.OS;
export const osVersion = String(Platform.Version);
export const deviceName = Device.deviceName ?? Device.modelName ?? '';
export const deviceModel = Device.modelName ?? '';

/** The device's unique id; it stays the same for as long as the app is installed. */
export async function getDeviceId(): Promise<string> {
  const id =
    Platform.OS === 'android'
      ? Application.getAndroidId()
      : await Application.getIosIdForVendorAsync();
  return id ?? '';
}

/** Free storage space, in bytes. */
export const getFreeDisk = async () => Paths.availableDiskSpace;
