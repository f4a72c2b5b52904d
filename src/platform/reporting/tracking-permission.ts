import {
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { AppState, Platform, type AppStateStatus } from 'react-native';

import { whileAsked } from '../input/system-question';

async function ask() {
  const { status } = await getTrackingPermissionsAsync();
  if (status === 'undetermined') await whileAsked(requestTrackingPermissionsAsync());
}

/**
 * iOS learners are asked whether they may be followed across apps. The system shows its window only
 * over an app in use, so the question comes with the app, until it has been answered.
 */
export function watchTrackingPermission(): () => void {
  if (Platform.OS !== 'ios') return () => {};
  const askInUse = (state: AppStateStatus) => {
    if (state === 'active') ask().catch(() => {});
  };
  // At a start the app mostly is in use already, and no change tells of it.
  askInUse(AppState.currentState);
  const subscription = AppState.addEventListener('change', askInUse);
  return () => subscription.remove();
}
