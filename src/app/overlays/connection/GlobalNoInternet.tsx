import NetInfo from '@react-native-community/netinfo';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalHeader } from '#/components/headers/GlobalHeader';
import { CommonColors } from '#/theme/colors';

import { reportConnection } from './report';

/** A red bar over the top of every screen while the device is offline. */
export function GlobalNoInternet() {
  const [isOffline, setOffline] = useState(false);

  useEffect(
    () =>
      NetInfo.addEventListener(({ isConnected }) => {
        // At first, `isConnected` may still be null, which doesn't mean that the device is offline.
        setOffline(isConnected === false);
        if (isConnected === false) reportConnection('network_fail');
      }),
    [],
  );

  if (!isOffline) return null;
  return (
    <View style={styles.layer}>
      <GlobalHeader
        title="Không có kết nối internet"
        titleStyle={styles.title}
        containerStyle={styles.bar}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The red of the bar is translucent, and needs black behind it.
  layer: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    backgroundColor: CommonColors.black,
  },
  bar: { backgroundColor: CommonColors.red6 },
  title: { color: CommonColors.white },
});
