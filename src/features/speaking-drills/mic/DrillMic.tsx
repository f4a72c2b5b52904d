import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Id } from '#/features/learn-feed/store/road';
import { useOutOfSight } from '#/hooks/out-of-sight';
import type { SpeechCheckResult } from '#/media/speech/types';
import type { RootState } from '#/store/state';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioH } from '#/theme/scale';

import type { MicProps } from './drill-mic';
import { StreamingMicComponent } from './StreamingMicComponent';
import { UploadMicComponent } from './UploadMicComponent';

export interface DrillMicProps extends Omit<MicProps, 'bgToast' | 'colorTextToast'> {
  /** What the learner is to say. */
  text: string;
  /** The step and the lesson's attempt that the results are saved for. */
  lessonDetailId?: Id;
  turnPlay?: number;
  handleSend: (take: SpeechCheckResult) => void;
  /** The button keeps its place, but nobody sees or presses it. */
  isHidden?: boolean;
  source?: string;
  service?: string;
  /** Other buttons beside it: each is placed by its distance to the left or the right. */
  children?: ReactNode;
}

export const TOASTS = { bgToast: ['#FFF2E6', '#FFF2E6'], colorTextToast: CommonColors.orange4 };

/**
 * The foot of a drill. A text is scored live where the learner's branch does so, and otherwise once it
 * has been recorded.
 */
export function DrillMic({
  text,
  lessonDetailId,
  turnPlay,
  handleSend,
  isHidden = false,
  children,
  ...props
}: DrillMicProps) {
  const isUseSocket = useSelector(({ branch }: RootState) => branch.isUseSocket);
  const mic = { ...props, ...TOASTS, isDisable: props.isDisable || isHidden };

  return (
    <View style={styles.foot}>
      <View {...useOutOfSight(isHidden)} style={[styles.mic, isHidden && styles.hidden]}>
        {isUseSocket ? (
          <StreamingMicComponent
            {...mic}
            dataForGrading={{ text }}
            lessonDetailId={lessonDetailId}
            turnPlay={turnPlay}
            handleSend={({ result, audio_url }) => handleSend({ ...result, audio_url })}
          />
        ) : (
          <UploadMicComponent {...mic} word={text} handleSend={handleSend} />
        )}
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: ratioBelow189 ? ratioH(16) : ratioH(50),
  },
  mic: { flex: 1 },
  hidden: { opacity: 0 },
});
