import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { CommonColors } from '#/theme/colors';

/**
 * Android draws an app beneath the system's own buttons as well, and these take the presses there: the tabs
 * would be out of reach. So the app ends above them, and nothing inside has to make room for them.
 */
export function AboveSystemBar({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  return (
    <View style={[styles.app, { paddingBottom: insets.bottom }]}>
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>{children}</SafeAreaInsetsContext>
    </View>
  );
}

const styles = StyleSheet.create({ app: { flex: 1, backgroundColor: CommonColors.white } });
