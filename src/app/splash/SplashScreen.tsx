import { Image } from 'expo-image';
import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { Images } from '#/assets/images';
import { Spinner } from '#/components/Spinner';
import { Text } from '#/components/Text';
import { appVersion, getDeviceId, getFreeDisk } from '#/platform/device';
import { monitoring } from '#/services/monitoring';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { openWaitingLink } from '../links';
import { startUp } from './start-up';

/** Tells monitoring who learns here, on a device with how much room. */
async function trackInfo(id: number) {
  monitoring.setUser({ id, device_id: await getDeviceId() });
  monitoring.setAttribute('userId', id);
  monitoring.setAttribute('diskFree', await getFreeDisk());
}

/** The first route of every run: it finds out which real screen comes first. */
export default function SplashScreen() {
  const userId = useShallowEqualSelector((state) => state.user.profile?.id);

  useEffect(() => {
    if (userId) void trackInfo(userId).catch(() => {});
  }, [userId]);

  const start = useEffectEvent(() => void startUp().then(openWaitingLink));
  useEffect(() => start(), []);

  return (
    <View style={styles.screen}>
      <StatusBar style="light" hidden={false} />
      <Image source={Images.img_splash_screen} style={styles.picture} contentFit="cover" />
      <View style={styles.footer}>
        <Spinner size={ratioW(32)} color="#24CFA4" />
        <Text style={styles.version}>Phiên bản {appVersion}</Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.blue1 },
  picture: { ...StyleSheet.absoluteFill },
  footer: {
    position: 'absolute',
    bottom: ratioW(48),
    left: 0,
    right: 0,
    alignItems: 'center',
    gap: ratioW(20),
  },
  version: { color: '#455A64', fontSize: ratioW(14) },
});
