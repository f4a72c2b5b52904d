import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

import type { SpeakingScoreMessage } from '../speech/types';

/** The props that `GlobalMicV2` and `StudyGlobalMicV2` share. */
export interface MicBarProps<Result = SpeakingScoreMessage> {
  /** True from the press that starts a recording until `onCloseMic`. The caller keeps this state. */
  isRecording: boolean;
  /**
   * Called at each press of the microphone, with the function that stops the recogniser. Also called,
   * without that function, when `StudyGlobalMicV2` switches from the device's speech recognition to the
   * server's.
   */
  onMicPress?: (stopRecording?: () => void) => void;
  onCloseMic?: () => void;
  onFinalMessage?: (result: Result) => void;
  userMessage?: (text: string) => void;
  /** The text that the learner should say. Live scoring doesn't work without it. */
  dataForGrading?: { text: string };
  /**
   * Disables the microphone and makes it pale. Set it from the press that stops the recording until
   * `onCloseMic`, because the score may take seconds.
   */
  isDisable?: boolean;
  showAudioButton?: boolean;
  audioPress?: () => void;
  showNextButton?: boolean;
  txtButton?: string;
  /** Disables the next button. While recording, it is always disabled. */
  isNextDisabled?: boolean;
  nextPress?: () => void;
  /** With "1.0.1", the bars show nothing. */
  version?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The lesson version whose steps have their own microphone, instead of these bars. @public */
export const BUTTOM_BOTTOM_VERSION = { VERSION_1_0_1: '1.0.1' } as const;

type Props = Pick<
  MicBarProps,
  | 'isRecording'
  | 'showAudioButton'
  | 'audioPress'
  | 'showNextButton'
  | 'txtButton'
  | 'isNextDisabled'
  | 'nextPress'
  | 'containerStyle'
> & { children: ReactNode };

/** The bar at the bottom of a speaking step, with the microphone in the middle. */
export const MicBar = ({
  isRecording,
  showAudioButton = false,
  audioPress,
  showNextButton = false,
  txtButton = 'TIẾP TỤC',
  isNextDisabled = false,
  nextPress,
  containerStyle,
  children,
}: Props) => (
  <View style={[styles.bar, containerStyle]}>
    {showAudioButton && (
      <Pressable
        label="Nghe mẫu"
        disabled={isRecording}
        style={[styles.audio, isRecording && styles.disabled]}
        onPress={audioPress}
      >
        <Icon name="volume" size={ratioW(24)} color={CommonColors.blue1} />
      </Pressable>
    )}
    {children}
    {showNextButton && (
      <View style={styles.nextPlace}>
        <Pressable
          disabled={isRecording || isNextDisabled}
          style={[styles.next, (isRecording || isNextDisabled) && styles.disabled]}
          onPress={nextPress}
        >
          <Text size={12} weight="bold" style={styles.nextLabel}>
            {txtButton}
          </Text>
        </Pressable>
      </View>
    )}
  </View>
);

/** The space below the microphone and the buttons beside it. */
const FOOT = ratioBelow189 ? ratioH(16) : ratioH(50);

/** Padding around the audio icon, which makes it easier to press. */
const AUDIO_PADDING = ratioW(10);

const styles = StyleSheet.create({
  bar: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: FOOT,
  },
  audio: {
    position: 'absolute',
    top: 0,
    bottom: FOOT,
    left: ratioW(67) - AUDIO_PADDING,
    padding: AUDIO_PADDING,
    justifyContent: 'center',
  },
  nextPlace: { position: 'absolute', top: 0, bottom: FOOT, right: 0, justifyContent: 'center' },
  next: {
    paddingVertical: ratioW(12),
    paddingLeft: ratioW(16),
    paddingRight: ratioW(12),
    borderTopLeftRadius: ratioW(24),
    borderBottomLeftRadius: ratioW(24),
    backgroundColor: CommonColors.blue1,
  },
  nextLabel: { color: CommonColors.white },
  disabled: { opacity: 0.5 },
});
