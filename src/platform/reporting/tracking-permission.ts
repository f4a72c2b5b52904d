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
 * Asks iOS learners whether the app may track them across other apps. The system only shows this question
 * while the app is in front, so the app tries whenever it comes to the front, until the learner has
 * answered.
 */
export function watchTrackingPermission(): () => void {
  if (Platform.OS !== 'ios') return () => {};
  const askInUse = (state: AppStateStatus) => {
    if (state === 'active') ask().catch(() => {});
  };
  // When the app starts, it is usually in front already, so there is no change to react to.
  askInUse(AppState.currentState);
  const subscription = AppState.addEventListener('change', askInUse);
  return () => subscription.remove();
}
