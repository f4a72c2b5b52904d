import type { ReactNode } from 'react';
import { View } from 'react-native';

import { HEADER_HEIGHT } from '#/components/headers/GlobalHeader';
import { ScreensTop } from '#/components/screens-top';
import { useNetworkInfo } from '#/hooks/network-info';

/**
 * Surrounds all screens. While the device is offline, it moves them down to make room for the bar of
 * `GlobalNoInternet`, which would otherwise cover their back buttons. The room doesn't include the device's
 * top inset, which each screen adds itself.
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
