import { NavigationBar } from 'expo-navigation-bar';
import { Platform } from 'react-native';

/** Shows Android's own navigation bar again after a full-screen start. */
export function showNavigationBottomBar() {
  if (Platform.OS === 'android') requestAnimationFrame(() => NavigationBar.setHidden(false));
}
