import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { STEP_FOOT } from '#/components/steps/StepFrame';
import { Text } from '#/components/Text';
import { MicASRWithStatusToast } from '#/media/record-buttons/mic-set';
import type { AsrResult } from '#/media/speech/types';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { HintButton, type HintProps } from './HintButton';

/** A recording, with the words that were recognised in it. */
export interface Take {
  /** The recognised words, in lower case. Absent if the learner said nothing or the upload has failed. */
  message?: string;
  audio_url?: string;
}

interface Props {
  /** The props of the hint button, which is shown only if they are set. */
  hint?: HintProps;
  /** A text that floats above the record button. */
  caption?: string;
  /**
   * Shown above the caption. If this is set, the two take up the space of the record button's toasts. They
   * must be empty while a toast is visible.
   */
  comment?: ReactNode;
  /** Shown to the right of the record button. */
  right?: ReactNode;
  onStatusRecordingChange: (isRecording: boolean) => void;
  onJudgingChange?: (isJudging: boolean) => void;
  /** Called once for each finished recording. */
  onTake: (take: Take) => void;
}

/** The bottom padding of a step's content, so that what floats above the record button doesn't cover it. */
export const ABOVE_THE_BAR = ratioW(84);

/** The bar at the bottom of a step that is answered by voice. */
export function AnswerBar({
  hint,
  caption,
  comment,
  right,
  onStatusRecordingChange,
  onJudgingChange,
  onTake,
}: Props) {
  const heard = useRef<string>(undefined);

  function afterUserAnswer({ audio_url }: AsrResult) {
    const message = heard.current;
    heard.current = undefined;
    onTake({ message, audio_url: audio_url ?? undefined });
  }

  return (
    <View style={styles.bar}>
      <View style={styles.side}>{hint && <HintButton {...hint} />}</View>
      <MicASRWithStatusToast
        isVi={false}
        wrapContainerStyle={styles.mic}
        onStatusRecordingChange={onStatusRecordingChange}
        onChangeLoadingSpeak={onJudgingChange}
        onUserMessage={(text?: string) => {
          heard.current = text?.toLowerCase().trim() || undefined;
        }}
        onRecordingComplete={afterUserAnswer}
      />
      <View style={styles.side}>{right}</View>
      <View style={[styles.above, !comment && styles.aboveToasts]}>
        {comment}
        {!!caption && (
          <Text size={14} weight="semibold" style={styles.caption}>
            {caption}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: ratioW(8),
    marginBottom: STEP_FOOT,
  },
  side: { flex: 1, alignItems: 'center' },
  mic: { marginBottom: 0 },
  above: {
    position: 'absolute',
    left: ratioW(24),
    right: ratioW(24),
    bottom: '100%',
    paddingBottom: ratioW(8),
    alignItems: 'center',
    pointerEvents: 'none',
  },
  // Leaves room for the toasts of the record button.
  aboveToasts: { paddingBottom: ratioW(52) },
  caption: {
    paddingVertical: ratioW(6),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    overflow: 'hidden',
    backgroundColor: CommonColors.bg1,
    textAlign: 'center',
  },
});
