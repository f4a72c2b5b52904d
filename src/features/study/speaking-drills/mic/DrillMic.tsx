import type { ReactNode } from 'react';

import type { SpeechCheckResult } from '#/media/speech/types';
import { useSelector } from '#/store/selectors';
import type { Id } from '#/utils/id';

import type { MicProps } from './drill-mic';
import { MicFoot } from './MicFoot';
import { StreamingMicComponent } from './StreamingMicComponent';
import { UploadMicComponent } from './UploadMicComponent';

export interface DrillMicProps extends MicProps {
  /** What the learner is to say. */
  text: string;
  /** The step and the lesson's attempt that the results are saved for. */
  lessonDetailId?: Id;
  turnPlay?: number;
  handleSend: (take: SpeechCheckResult) => void;
  /** As in `MicFoot`, like `children`. */
  isHidden?: boolean;
  source?: string;
  service?: string;
  children?: ReactNode;
}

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
  const isUseSocket = useSelector(({ branch }) => branch.isUseSocket);
  const mic = { ...props, isDisable: props.isDisable || isHidden };

  return (
    <MicFoot
      isMicHidden={isHidden}
      mic={
        isUseSocket ? (
          <StreamingMicComponent
            {...mic}
            dataForGrading={{ text }}
            lessonDetailId={lessonDetailId}
            turnPlay={turnPlay}
            handleSend={({ result, audio_url }) => handleSend({ ...result, audio_url })}
          />
        ) : (
          <UploadMicComponent {...mic} word={text} handleSend={handleSend} />
        )
      }
    >
      {children}
    </MicFoot>
  );
}
