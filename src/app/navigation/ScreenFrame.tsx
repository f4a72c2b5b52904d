import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { GlobalErrorBoundries } from '#/components/failures/GlobalErrorBoundries';
import { TapShield } from '#/components/TapShield';
import { useOutOfSight } from '#/hooks/out-of-sight';

import { BrokenScreen } from './BrokenScreen';

/**
 * Around every screen. One that is closing or covered takes no press, and neither does one that has
 * just come: a double tap on Back leaves one screen, not two. One that breaks takes no other along.
 */
export function ScreenFrame({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  // It may still be seen behind the one above it, where the Tab key would find it.
  const reach = useOutOfSight(!isFocused);

  return (
    <View style={{ flex: 1 }} {...reach}>
      <GlobalErrorBoundries fallBackComponent={BrokenScreen}>{children}</GlobalErrorBoundries>
      <TapShield isInFront={isFocused} />
    </View>
  );
}
