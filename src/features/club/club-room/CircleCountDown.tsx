import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { interpolateColor } from 'react-native-reanimated';

import { Sounds } from '#/assets/sounds';
import { Text } from '#/components/Text';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { formatSecondToMunite } from '#/utils/times';

import { TimeRing } from './TimeRing';

/** When this many seconds are left, the clock starts to tick and changes its colour. */
const SHORT = 10;

interface Props {
  /** The seconds that are left of the phase, now and when the clock started. */
  left: number;
  length: number;
}

/** Counts down the time of one phase. Give it a new `key` for each phase, so that the ring starts again. */
export function CircleCountDown({ left, length }: Props) {
  const isTicking = left > 0 && left <= SHORT && length >= SHORT;

  // The ticking has its own player, because the sound of a right answer would cut it off.
  useEffect(() => {
    if (!isTicking) return undefined;
    const sound = playSound(Sounds.time_count_down);
    return () => sound.stop();
  }, [isTicking]);

  return (
    <View style={styles.disc}>
      <TimeRing
        length={length}
        color={interpolateColor(left, [600, 900], [CommonColors.green, CommonColors.yellow5])}
      />
      <Text size={14} weight="semibold" style={[styles.time, left <= SHORT && styles.short]}>
        {formatSecondToMunite(left)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(26),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(12)}px ${CommonColors.shadow4}`,
  },
  time: { position: 'absolute', color: CommonColors.green },
  short: { color: CommonColors.yellow5 },
});
