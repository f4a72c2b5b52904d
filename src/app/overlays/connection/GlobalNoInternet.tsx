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
        // The first reports may not know yet: that is no reason to alarm anybody.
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
  // The bar's red lets through what lies beneath.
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
