import type { ReactNode } from 'react';
import { View } from 'react-native';

import { HEADER_HEIGHT } from '#/components/headers/GlobalHeader';
import { ScreensTop } from '#/components/screens-top';
import { useNetworkInfo } from '#/hooks/network-info';

/**
 * Around all screens. They make room for the red bar, which would lie over their ways out. Each
 * leaves the top inset free by itself.
 */
export function ScreenRoom({ children }: { children: ReactNode }) {
  const { isOffline } = useNetworkInfo();
  const top = isOffline ? HEADER_HEIGHT : 0;

  return (
    <ScreensTop value={top}>
      <View style={{ flex: 1, paddingTop: top }}>{children}</View>
    </ScreensTop>
  );
}
