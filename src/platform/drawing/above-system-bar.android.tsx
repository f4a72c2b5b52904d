import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonColors } from '#/theme/colors';

import type { AboveSystemBarProps } from './above-system-bar';

/**
 * Ends the app above Android's navigation buttons. Android also draws the app beneath them, but there they
 * take the presses, and the tabs would be out of reach. Nothing inside has to leave room for them.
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
