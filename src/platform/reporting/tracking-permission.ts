import {
  getTrackingPermissionsAsync,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { AppState, Platform } from 'react-native';

async function ask() {
  const { status } = await getTrackingPermissionsAsync();
  if (status === 'undetermined') await requestTrackingPermissionsAsync();
}

/**
 * iOS learners are asked whether they may be followed across apps. The system shows its window only
 * over an app in use, so the question comes with the app, until it has been answered.
 */
export function watchTrackingPermission(): () => void {
  if (Platform.OS !== 'ios') return () => {};
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') ask().catch(() => {});
  });
  return () => subscription.remove();
}
