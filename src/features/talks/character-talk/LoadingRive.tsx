import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { DownloadScreen } from '#/media/players/DownloadScreen';

/** Milliseconds between two updates of the progress. */
const TICK = 16;

interface Props {
  /** In milliseconds. */
  duration: number;
  onFinish: () => void;
}

/** Covers a screen for a fixed time, while its animated figures load. */
export function LoadingRive({ duration, onFinish }: Props) {
  const [share, setShare] = useState(0);
  const finish = useEffectEvent(onFinish);

  useEffect(() => {
    const begun = Date.now();
    const timer = setInterval(() => {
      const passed = Math.min(1, (Date.now() - begun) / duration);
      setShare(passed);
      if (passed < 1) return;
      clearInterval(timer);
      finish();
    }, TICK);
    return () => clearInterval(timer);
  }, [duration]);

  return <DownloadScreen share={share} style={styles.cover} />;
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
});
