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
  /** Shows the system's question where it still may be shown. */
  request: () => Promise<PermissionStatus>;
  /** Tells of changes that are made while the app is in front; the result ends the listening. */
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
  // Phones keep their settings outside the app.
  onChange: () => () => {},
};

/** Browsers give no microphone to a page that came over http from another machine. */
export const isMicWithheld: boolean = false;

/** The app's page in the system's settings. A browser has none that a page could open. */
export const openAppSettings: (() => Promise<void>) | undefined = () => Linking.openSettings();
