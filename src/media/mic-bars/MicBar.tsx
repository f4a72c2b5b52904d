import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

import type { SpeakingScoreMessage } from '../speech/types';

/** What both mic bars understand, besides what their own recognisers add. */
export interface MicBarProps<Result = SpeakingScoreMessage> {
  /** The turn is the caller's: it begins in `onMicPress` and ends in `onCloseMic`. */
  isRecording: boolean;
  /** Gets the recogniser's stop, for a press that ends the turn. */
  onMicPress?: (stopRecording?: () => void) => void;
  onCloseMic?: () => void;
  onFinalMessage?: (result: Result) => void;
  userMessage?: (text: string) => void;
  /** The text to be said. Without one the live recogniser scores nothing. */
  dataForGrading?: { text: string };
  /**
   * No press is taken, and the microphone is pale. It should be between a stop and `onCloseMic`:
   * nobody listens any more, and the score may take seconds.
   */
  isDisable?: boolean;
  showAudioButton?: boolean;
  audioPress?: () => void;
  showNextButton?: boolean;
  txtButton?: string;
  /** It is disabled while recording, and for as long as this is set. */
  isNextDisabled?: boolean;
  nextPress?: () => void;
  /** Lessons of the version "1.0.1" bring a microphone of their own. */
  version?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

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

/** The strip at the foot of a speaking step, with the microphone in its middle. */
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

/** Under the microphone. What stands beside it ends there too. */
const FOOT = ratioBelow189 ? ratioH(16) : ratioH(50);

/** Around the audio icon, so that a finger finds it. */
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
