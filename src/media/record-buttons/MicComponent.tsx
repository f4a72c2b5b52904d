import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { AnimationRegistry } from '#/assets/animations';
import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { micColors } from './mic-colors';
import { NextButton } from './NextButton';
import { useMicButton } from './use-mic-button';

/** What every record button understands. Its wrappers add to this and hand the rest on. */
export interface MicProps<Result = string> {
  /** No press is taken, and the button is pale. */
  isDisabled?: boolean;
  /** The same for the owner of a button whose wrapper sets `isDisabled` itself. */
  isLocked?: boolean;
  /** True when a recording begins, false when it has ended or could not begin. */
  onStatusRecordingChange?: (isRecording: boolean) => void;
  /** The address of the finished WAV file, or what a wrapper has made of it. */
  onRecordingComplete?: (result: Result) => void;
  /** The recording ends by itself after this many milliseconds. */
  timeAutoStop?: number;
  /** Attempts keep the day's streak, unless this is off. */
  isCounted?: boolean;
  /** The button shows late, when the learner has had time to read. */
  isSleep?: boolean;
  /** Runs at every press, before the press takes effect. */
  onPressCustomMic?: () => void;
  /** A disc in place of the pill. */
  isCircle?: boolean;
  /** The disc's size in design units. */
  size?: number;
  /** The gradient, whatever the state. */
  colors?: readonly [string, string];
  /** The row spans the screen. */
  isFullWidth?: boolean;
  showRightComponent?: boolean;
  /** In place of the "Next" button. */
  renderRightComponent?: () => ReactNode;
  nextPress?: () => void;
}

const PILL = { width: 128, height: 64, radius: 50 };
const disc = (size: number) => ({ width: size, height: size, radius: size / 2 });

/** Records at one press and stops at the next, and hands over the file. */
export function MicComponent({
  isCircle = false,
  size,
  colors,
  isFullWidth = false,
  showRightComponent = false,
  renderRightComponent,
  nextPress,
  isDisabled: isBusy = false,
  isLocked = false,
  ...behaviour
}: MicProps) {
  const isDisabled = isBusy || isLocked;
  const { state, canPress, press } = useMicButton({ ...behaviour, isDisabled });
  const isRecording = state === 'recording' || state === 'holding' || state === 'stopping';

  const { width, height, radius } = size ? disc(size) : isCircle ? disc(80) : PILL;
  const shape = { width: ratioW(width), height: ratioW(height), borderRadius: ratioW(radius) };
  const wave =
    width === height
      ? { width: ratioW(50), height: ratioW(40) }
      : { width: ratioW(100), height: ratioW(50) };
  const opacity = state === 'hidden' ? 0 : isDisabled ? 0.6 : 1;

  return (
    <View style={[styles.row, isFullWidth && styles.fullWidth]}>
      <Pressable
        label={isRecording ? 'Dừng ghi âm' : 'Ghi âm'}
        activeOpacity={0.7}
        disabled={!canPress}
        onPress={press}
        style={{ opacity }}
      >
        <Gradient
          accessibilityLabel="mic-test"
          angle={286}
          colors={colors ?? micColors(isRecording)}
          locations={[0.28, 0.86]}
          style={[styles.button, shape]}
        >
          {!isRecording && (
            <Icon
              name="mic"
              size={Math.min(ratioH(48), shape.height * 0.75)}
              color={CommonColors.white}
            />
          )}
          {/* Loaded ahead, so that it moves as soon as there is sound. */}
          <AnimationPlayer
            source={AnimationRegistry.mic}
            autoPlay={isRecording}
            style={[wave, !isRecording && styles.gone]}
          />
        </Gradient>
      </Pressable>
      {showRightComponent && (
        <View style={styles.right}>
          {renderRightComponent?.() ?? <NextButton isDisabled={isRecording} onPress={nextPress} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  fullWidth: { width: CommonSize.srcWidth },
  button: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  gone: { display: 'none' },
  right: { position: 'absolute', right: ratioW(33) },
});
