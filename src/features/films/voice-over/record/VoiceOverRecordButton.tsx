import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { Take } from '#/features/films/dubbing/logic/dub';
import { WrapToast } from '#/media/record-buttons/WrapToast';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { VoiceOverRecording } from './VoiceOverRecording';

interface Props {
  step?: Take['step'];
  /** How long a take of the line lasts, in milliseconds. */
  window: number;
  onPress: () => void;
}

/** The button that records a line. A take ends when the time for its line is up, not with a press. */
export function VoiceOverRecordButton({ step, window, onPress }: Props) {
  const isRecording = step === 'recording';
  const isChecking = step === 'checking';
  return (
    <View style={styles.place}>
      {isChecking ? (
        <WrapToast title="Chờ chút nhé" />
      ) : (
        <Countdown key={String(isRecording)} window={window} isRunning={isRecording} />
      )}
      <Pressable
        label={isRecording ? 'Đang ghi âm' : 'Ghi âm'}
        busy={isChecking}
        disabled={!!step}
        style={isChecking && styles.busy}
        onPress={onPress}
      >
        <Gradient
          colors={isRecording ? ORANGE : GREEN}
          locations={[0.28, 0.86]}
          angle={286}
          style={styles.pill}
        >
          {isRecording ? (
            <VoiceOverRecording />
          ) : (
            <Icon name="mic" size={ratioW(48)} strokeWidth={1.5} color={CommonColors.white} />
          )}
        </Gradient>
      </Pressable>
    </View>
  );
}

/** How often the countdown is updated, in milliseconds. */
const EVERY = 100;

/** Shows how many seconds a take will last, and during the take how many are left. */
function Countdown({ window, isRunning }: { window: number; isRunning: boolean }) {
  const [elapsed, setElapsed] = useState(0);
  useEffect(() => {
    if (!isRunning) return undefined;
    const begin = Date.now();
    const timer = setInterval(() => setElapsed(Date.now() - begin), EVERY);
    return () => clearInterval(timer);
  }, [isRunning]);

  const left = Math.max(window - elapsed, 0) / 1000;
  return (
    <Text size={14} weight="semibold" style={styles.seconds}>
      {Math.round(left * 10) / 10}s
    </Text>
  );
}

const GREEN = [CommonColors.jade_green, CommonColors.jade_green1];
const ORANGE = ['#FA9941', CommonColors.orange11];

/** The height of the text above the button. */
const LINE = ratioW(28);

const styles = StyleSheet.create({
  place: { alignItems: 'center', paddingTop: LINE },
  seconds: { position: 'absolute', top: 0, color: CommonColors.text3 },
  busy: { opacity: 0.6 },
  pill: {
    width: ratioW(100),
    height: ratioW(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(32),
  },
});
