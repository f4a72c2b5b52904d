import type { ReactNode } from 'react';

import type { SpeechCheckResult } from '#/media/speech/types';
import { useSelector } from '#/store/selectors';
import type { Id } from '#/utils/id';

import type { MicProps } from './drill-mic';
import { MicFoot } from './MicFoot';
import { StreamingMicComponent } from './StreamingMicComponent';
import { UploadMicComponent } from './UploadMicComponent';

export interface DrillMicProps extends MicProps {
  /** The text that the learner has to say. */
  text: string;
  /** The step's id and the number of the lesson's run. Results of live scoring are saved with them. */
  lessonDetailId?: Id;
  turnPlay?: number;
  handleSend: (take: SpeechCheckResult) => void;
  /** Hides the record button, but keeps its space. */
  isHidden?: boolean;
  source?: string;
  service?: string;
  children?: ReactNode;
}

/**
 * The record button of a drill, in the row at the bottom. The server decides whether the speech is scored
 * live or after the recording.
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
