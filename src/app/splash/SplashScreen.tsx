import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent } from 'react';

import { getDeviceId, getFreeDisk } from '#/platform/device';
import { monitoring } from '#/services/monitoring';
import { useShallowEqualSelector } from '#/store/selectors';

import { LaunchPicture } from './LaunchPicture';
import { startUp } from './start-up';

/** Tells monitoring who learns here, on a device with how much room. */
async function trackInfo(id: number) {
  monitoring.setUser({ id, device_id: await getDeviceId() });
  monitoring.setAttribute('userId', id);
  monitoring.setAttribute('diskFree', await getFreeDisk());
}

/** What every run begins with: it finds out which screen comes first. */
export function SplashScreen() {
  const userId = useShallowEqualSelector((state) => state.user.profile?.id);

  useEffect(() => {
    if (userId) void trackInfo(userId).catch(() => {});
  }, [userId]);

  const start = useEffectEvent(() => void startUp());
  useEffect(() => start(), []);

  return (
    <>
      <StatusBar style="light" hidden={false} />
      <LaunchPicture />
    </>
  );
}
