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

/** The props of the record buttons in `mic-set`. Wrappers add their own and pass the rest on. */
export interface MicProps<Result = string> {
  /** Disables the button and makes it pale. */
  isDisabled?: boolean;
  /** Also disables the button. For buttons whose wrapper sets `isDisabled` itself. */
  isLocked?: boolean;
  /** Called with true when a recording begins, and with false when it has ended or could not begin. */
  onStatusRecordingChange?: (isRecording: boolean) => void;
  /** Called with the address of the finished WAV file, or with what a wrapper has made of it. */
  onRecordingComplete?: (result: Result) => void;
  /** The recording ends by itself after this many milliseconds. */
  timeAutoStop?: number;
  /** Whether the server counts a press to record. True by default. */
  isCounted?: boolean;
  /** Shows the button only after the learner has had time to read. True by default. */
  isSleep?: boolean;
  /** Called at every press, before the press takes effect. */
  onPressCustomMic?: () => void;
  /** Makes the button round instead of pill-shaped. */
  isCircle?: boolean;
  /** The diameter in design units. Also makes the button round. */
  size?: number;
  /** The colours of the gradient. They stay the same while recording. */
  colors?: readonly [string, string];
  /** Makes the component as wide as the screen. */
  isFullWidth?: boolean;
  showRightComponent?: boolean;
  /** Renders something else in place of the "Next" button. */
  renderRightComponent?: () => ReactNode;
  nextPress?: () => void;
}

const PILL = { width: 128, height: 64, radius: 50 };
const disc = (size: number) => ({ width: size, height: size, radius: size / 2 });

/** A button that starts recording at one press, stops at the next, and reports the file. */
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
          {/* Always mounted, so that the animation has loaded by the time that it is needed. */}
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
