import { useSelector } from 'react-redux';

import type { StepRecord } from '#/features/study-requests/lesson';
import type { SpeechCheckResult } from '#/media/speech/types';
import type { RootState } from '#/store/state';
import { CommonColors } from '#/theme/colors';

import type { DrillMicProps } from './drill-mic';
import { StreamingMicComponent } from './StreamingMicComponent';
import { UploadMicComponent } from './UploadMicComponent';

interface Props extends Omit<DrillMicProps, 'bgToast' | 'colorTextToast'> {
  /** What the learner is to say. */
  text: string;
  /** The step that the attempts belong to. */
  step: Pick<StepRecord, 'lesson_detail_id'>;
  turnPlay?: number;
  handleSend: (take: SpeechCheckResult) => void;
  source?: string;
  service?: string;
}

const LOOK = { bgToast: ['#FFF2E6', '#FFF2E6'], colorTextToast: CommonColors.orange4 };

/** Scores a text live where the learner's branch does so, and otherwise once it has been recorded. */
export function DrillMic({ text, step, turnPlay, handleSend, ...mic }: Props) {
  const isUseSocket = useSelector(({ branch }: RootState) => branch.isUseSocket);
  if (!isUseSocket)
    return <UploadMicComponent {...mic} {...LOOK} word={text} handleSend={handleSend} />;
  return (
    <StreamingMicComponent
      {...mic}
      {...LOOK}
      dataForGrading={{ text }}
      lessonDetailId={step.lesson_detail_id}
      turnPlay={turnPlay}
      handleSend={({ result, audio_url }) => handleSend({ ...result, audio_url })}
    />
  );
}
