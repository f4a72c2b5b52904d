import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import { Linking } from 'react-native';

import { whileAsked } from '../input/system-question';

/**
 * "denied": the system may still ask the learner. "blocked": only the settings can help.
 * "unavailable": there is no microphone.
 */
export type PermissionStatus = 'granted' | 'denied' | 'blocked' | 'unavailable';

export interface Permission {
  read: () => Promise<PermissionStatus>;
  /** Asks the learner for permission, if the system still allows that. */
  request: () => Promise<PermissionStatus>;
  /** Calls `listener` when the permission changes while the app is open. Returns an unsubscribe function. */
  onChange: (listener: () => void) => () => void;
}

interface SystemAnswer {
  granted: boolean;
  canAskAgain: boolean;
}

function toStatus({ granted, canAskAgain }: SystemAnswer): PermissionStatus {
  if (granted) return 'granted';
  return canAskAgain ? 'denied' : 'blocked';
}

export const micPermission: Permission = {
  read: async () => toStatus(await getRecordingPermissionsAsync()),
  request: async () => toStatus(await whileAsked(requestRecordingPermissionsAsync())),
  // Never calls the listener: on phones, the learner has to leave the app to change the permission.
  onChange: () => () => {},
};

/** Whether the browser refuses the microphone because the page came over http from another machine. */
export const isMicWithheld: boolean = false;

/**
 * Opens the app's page in the system's settings. Absent in browsers, where a page can't open any settings.
 */
export const openAppSettings: (() => Promise<void>) | undefined = () => Linking.openSettings();
