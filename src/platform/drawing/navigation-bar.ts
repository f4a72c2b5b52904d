import { NavigationBar } from 'expo-navigation-bar';
import { Platform } from 'react-native';

/** Makes sure that Android's own navigation bar is visible. */
export function showNavigationBottomBar() {
  if (Platform.OS === 'android') requestAnimationFrame(() => NavigationBar.setHidden(false));
}
