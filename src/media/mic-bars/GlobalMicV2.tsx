import type { Ref } from 'react';

import { useSingleAction } from '#/hooks/single-action';
import { ratioW } from '#/theme/scale';

import { micColors } from '../record-buttons/mic-colors';
import type { RecogniserHandle } from '../speech/recogniser';
import { SpeechRecognitionUpload } from '../speech/SpeechRecognitionUpload';
import { SpeechRecognitionWave } from '../speech/SpeechRecognitionWave';
import type { AsrResult, SpeakingScoreMessage } from '../speech/types';
import { GlobalMic } from './GlobalMic';
import { BUTTOM_BOTTOM_VERSION, MicBar, type MicBarProps } from './MicBar';
import { RecordingWave } from './RecordingWave';

/**
 * With `speechOffline`, the bar records the learner's speech and has the server transcribe it. Otherwise it
 * scores a given text while the learner says it.
 */
type Recognition =
  | {
      speechOffline: true;
      onFinalMessage?: (result: AsrResult) => void;
      /** Whether the learner answers in Vietnamese instead of English. */
      isVi?: boolean;
      onWatingData?: (isWaiting: boolean) => void;
      /** The microphone's width, in points. */
      widthMic?: number;
    }
  | {
      speechOffline?: false;
      onFinalMessage?: (message: SpeakingScoreMessage) => void;
      /** Called when there was no speech, or no connection. `onCloseMic` follows. */
      onSilenceMessage?: () => void;
    };

type Props = Omit<MicBarProps, 'onFinalMessage'> & Recognition & { ref?: Ref<RecogniserHandle> };

const WIDTH = ratioW(128);

/** A mic bar that transcribes what the learner says, or scores it live. */
export function GlobalMicV2(props: Props) {
  const { ref, isRecording, isDisable, userMessage, onCloseMic, onMicPress } = props;
  const { singleAction } = useSingleAction();
  if (props.version === BUTTOM_BOTTOM_VERSION.VERSION_1_0_1) return null;

  const width = (props.speechOffline && props.widthMic) || WIDTH;
  const common = {
    ref,
    isRecording,
    userMessage,
    onClose: onCloseMic,
    customRender: ({ stopRecording }: { stopRecording: () => void }) => (
      <GlobalMic
        isRecording={isRecording}
        isDisable={isDisable}
        imgContainer={{ width, height: ratioW(64) }}
        colors={micColors(isRecording)}
        defaultIconRecording={<RecordingWave />}
        handlePressMic={() => singleAction(() => onMicPress?.(stopRecording))}
      />
    ),
  };

  return (
    <MicBar {...props}>
      {props.speechOffline ? (
        <SpeechRecognitionUpload
          {...common}
          isVi={props.isVi}
          onFinalMessage={props.onFinalMessage}
          onWaitingData={props.onWatingData}
        />
      ) : (
        <SpeechRecognitionWave
          {...common}
          useForModule={props.dataForGrading && 'learning-card'}
          dataForGrading={props.dataForGrading}
          onFinalMessage={props.onFinalMessage}
          onSilenceMessage={props.onSilenceMessage}
        />
      )}
    </MicBar>
  );
}
