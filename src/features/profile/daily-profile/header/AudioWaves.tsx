import { useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showError } from '#/components/toasts/toast-facade';
import { usePauseRules } from '#/media/players/pause-rules';
import { MediaPlayer } from '#/platform/playback/media-player';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { hitSlop } from '#/theme/sizes';

import { litBars, timeLeft, WAVE } from './waves';

interface Props {
  uri?: string;
  containerStyles?: StyleProp<ViewStyle>;
  /** Called at every press, even while the recording is playing. */
  onPlay?: () => void;
}

/** Plays a recording of the learner. The bars of its wave light up one after another. */
export function AudioWaves({ uri, containerStyles, onPlay }: Props) {
  const [duration, setDuration] = useState(0);
  const [position, setPosition] = useState(0);
  const [paused, setPaused] = useState(true);
  const stop = () => setPaused(true);
  usePauseRules(stop);

  function playAudio() {
    onPlay?.();
    setPaused(false);
  }

  const lit = litBars(position, duration);
  return (
    <View style={[styles.pill, containerStyles]}>
      <Pressable label="Nghe lại" hitSlop={hitSlop} onPress={playAudio}>
        <Icon name="play" filled size={24} color={CommonColors.jade_green} />
      </Pressable>
      <View style={styles.wave}>
        {WAVE.map((height, index) => (
          <View
            key={index}
            style={[styles.bar, { height: ratioW(height) }, index < lit && styles.lit]}
          />
        ))}
      </View>
      <Text size={14} style={styles.time}>
        {timeLeft(position, duration)}
      </Text>
      {!!uri && (
        <MediaPlayer
          audioOnly
          source={{ uri }}
          paused={paused}
          progressUpdateInterval={100}
          onLoad={(event) => setDuration(event.duration)}
          onProgress={({ currentTime }) => setPosition(currentTime)}
          onEnd={() => {
            stop();
            setPosition(0);
          }}
          onPlaybackRefused={stop}
          onError={() => {
            if (!paused) showError();
            stop();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(10),
    paddingHorizontal: ratioW(16),
    paddingVertical: ratioW(12),
    borderRadius: ratioW(32),
    backgroundColor: 'rgba(236, 239, 241, 0.5)',
  },
  wave: { flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  bar: { width: ratioW(4), borderRadius: ratioW(2), backgroundColor: '#CFD8DC' },
  lit: { backgroundColor: '#1CB6AC' },
  time: { color: '#90A4AE' },
});
