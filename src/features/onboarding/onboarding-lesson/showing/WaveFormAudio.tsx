import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { useTimers } from '#/hooks/timers';
import { usePauseRules } from '#/media/players/pause-rules';
import { TrackedAudioPlayer } from '#/media/players/tracked-players';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Milliseconds before the recording starts on its own. */
const DELAY = 1700;

/** The heights of the bars. They look like a waveform, but are the same for every recording. */
const BARS = [
  6, 12, 12, 9, 12, 18, 13, 9, 12, 20, 13, 12, 9, 12, 18, 13, 9, 9, 12, 18, 13, 9, 12, 20, 13, 9, 6,
];

interface Props {
  uri: string;
  /** True while another voice is speaking. Until it has ended, the recording doesn't start on its own. */
  isHeld?: boolean;
  onPlay?: () => void;
}

/** A recording that starts on its own. The learner can play it again with a button. */
export function WaveFormAudio({ uri, isHeld = false, onPlay }: Props) {
  const [paused, setPaused] = useState(true);
  const [duration, setDuration] = useState(0);
  const [position, setPosition] = useState(0);
  const hasBegun = useRef(false);
  const isAway = usePauseRules();
  const isPressed = useRef(false);

  const after = useTimers();
  useEffect(() => {
    if (isHeld) return undefined;
    return after(DELAY, () => {
      if (!hasBegun.current) setPaused(false);
      hasBegun.current = true;
    });
  }, [isHeld, after]);

  function onPressPlay() {
    hasBegun.current = true;
    isPressed.current = true;
    onPlay?.();
    setPaused(false);
  }

  function fail() {
    if (isPressed.current) showError();
    isPressed.current = false;
    setPaused(true);
  }

  return (
    <View style={styles.box}>
      <Pressable label="Nghe lại" style={styles.play} onPress={onPressPlay}>
        <Icon name="play" size={ratioW(20)} color={CommonColors.white} />
      </Pressable>
      <View style={styles.bars}>
        {BARS.map((height, index) => {
          const isHeard = duration > 0 && index <= position / (duration / BARS.length);
          return (
            <View
              key={index}
              style={[styles.bar, { height: ratioW(height) }, isHeard && styles.heard]}
            />
          );
        })}
      </View>
      <Text size={12} style={styles.time}>
        --:--
      </Text>
      <TrackedAudioPlayer
        source={{ uri }}
        paused={paused || isAway}
        progressUpdateInterval={100}
        onLoad={(event) => setDuration(event.duration)}
        onProgress={({ currentTime }) => setPosition(currentTime)}
        onEnd={() => {
          setPosition(duration);
          setPaused(true);
        }}
        onError={fail}
        onPlaybackRefused={() => setPaused(true)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    width: ratioW(343),
    height: ratioW(64),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: ratioW(12),
    paddingRight: ratioW(20),
    borderRadius: ratioW(32),
    backgroundColor: CommonColors.white1,
  },
  play: {
    width: ratioW(40),
    height: ratioW(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.jade_green,
  },
  bars: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  bar: { width: ratioW(4), borderRadius: ratioW(2), backgroundColor: '#CFD8DC' },
  heard: { backgroundColor: CommonColors.jade_green },
  time: { color: CommonColors.gray12 },
});
