import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { useSettled } from '#/hooks/settled';

import { BrokenScreen } from './BrokenScreen';

/**
 * Around every screen. One that is closing or covered takes no press, and neither does one that has
 * just come: a double tap on Back leaves one screen, not two. One that breaks takes no other along.
 */
export function ScreenFrame({ children }: { children: ReactNode }) {
  const isSettled = useSettled(useIsFocused());

  return (
    <View style={{ flex: 1 }}>
      <GlobalErrorBoundries fallBackComponent={BrokenScreen}>{children}</GlobalErrorBoundries>
      {!isSettled && <View style={styles.shield} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // In browsers the second click else marks the texts beneath.
  shield: { ...StyleSheet.absoluteFill, userSelect: 'none' },
});
