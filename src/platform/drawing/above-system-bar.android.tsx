import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonColors } from '#/theme/colors';

import type { AboveSystemBarProps } from './above-system-bar';

/**
 * Keeps the app above Android's navigation buttons. Otherwise they would cover the bottom of the app, and
 * take the presses meant for the tabs. The bottom safe area inset is 0 inside, so no screen leaves room for
 * the buttons again.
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
