import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { FillingRing } from '#/components/score/FillingRing';
import { Text } from '#/components/Text';
import { secondsLeft, type Room } from '#/features/club/club-game/room';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { formatSecondToMunite } from '#/utils/times';

/** Seconds: from here on the time is short. */
const SHORT = 10;

/** What is left of a phase. */
export function CircleCountDown({ room }: { room: Room }) {
  const left = secondsLeft(room, 'phase');
  const length = room.phase?.length ?? 0;
  const isTicking = left > 0 && left <= SHORT && length >= SHORT;

  // It has a player of its own: the sound of a right answer would cut it off.
  useEffect(() => {
    if (!isTicking) return undefined;
    const sound = playSound(Sounds.time_count_down);
    return () => sound.stop();
  }, [isTicking]);

  return (
    <FillingRing
      isClock
      share={length ? left / length : 0}
      duration={1000}
      radius={ratioW(24)}
      strokeWidth={ratioW(4)}
      color={CommonColors.green}
      track={CommonColors.white1}
    >
      <Text size={14} weight="semibold" style={left > SHORT ? styles.much : styles.little}>
        {formatSecondToMunite(left)}
      </Text>
    </FillingRing>
  );
}

const styles = StyleSheet.create({
  much: { color: CommonColors.green },
  little: { color: CommonColors.yellow5 },
});
