import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonColors } from '#/theme/colors';

import type { AboveSystemBarProps } from './above-system-bar';

/**
 * Android draws an app beneath the system's own buttons as well, and these take the presses there: the tabs
 * would be out of reach. So the app ends above them, and nothing inside has to make room for them.
 */
export function AboveSystemBar({ children, isClear }: AboveSystemBarProps) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.app, !isClear && styles.ground, { paddingBottom: insets.bottom }]}>
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>{children}</SafeAreaInsetsContext>
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  ground: { backgroundColor: CommonColors.white },
});
