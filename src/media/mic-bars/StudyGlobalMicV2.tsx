/*
 * Draws one mic button inside a `MicBar` and lets a recogniser render it, which supplies the
 * function that stops the recording. The caller owns `isRecording`: a press only reports through
 * `onMicPress`, and the recogniser follows the prop. If the device recogniser gives up,
 * `SpeechRecognitionWave` takes its place in the middle of the turn.
 */
import { useState, type Ref } from 'react';

import { useSingleAction } from '#/hooks/single-action';

import type { RecogniserHandle } from '../speech/recogniser';
import { SpeechRecognitionWave } from '../speech/SpeechRecognitionWave';
import { GlobalMic } from './GlobalMic';
import { BUTTOM_BOTTOM_VERSION, MicBar, type MicBarProps } from './MicBar';
import { SpeechRecognitionOffline } from './SpeechRecognitionOffline';
import { useMicView } from './use-mic-view';

interface Props extends MicBarProps {
  ref?: Ref<RecogniserHandle>;
  /** Tries the device's own speech recognition before the server's. */
  speechOffline?: boolean;
  /** Where the bar is shown, for the monitoring. Nothing is reported unless both are set. */
  source?: string;
  service?: string;
}

/** The mic bar of study steps in which the learner says a given text and gets a score. */
export function StudyGlobalMicV2(props: Props) {
  // Returns before `Bar` mounts, so its hooks don't run and no view is reported either.
  if (props.version === BUTTOM_BOTTOM_VERSION.VERSION_1_0_1) return null;
  return <Bar {...props} />;
}

function Bar({
  ref,
  isRecording,
  onMicPress,
  onCloseMic,
  onFinalMessage,
  userMessage,
  dataForGrading,
  isDisable,
  speechOffline = false,
  source = '',
  service = '',
  ...bar
}: Props) {
  // Takes its value from the first `speechOffline` and never goes back to true while the bar is
  // mounted. After one failure, later turns go straight to `SpeechRecognitionWave`.
  const [isDeviceAsked, setDeviceAsked] = useState(speechOffline);
  const { singleAction } = useSingleAction();
  useMicView('global_mic_v2', source && service ? { source, service } : undefined);

  const drawMic = ({ stopRecording }: { stopRecording: () => void }) => (
    <GlobalMic
      isRecording={isRecording}
      isDisable={isDisable}
      handlePressMic={() => singleAction(() => onMicPress?.(stopRecording))}
    />
  );

  return (
    <MicBar {...bar} isRecording={isRecording}>
      {speechOffline && isDeviceAsked ? (
        <SpeechRecognitionOffline
          ref={ref}
          isRecording={isRecording}
          onClose={onCloseMic}
          onError={() => {
            setDeviceAsked(false);
            // A call without a stop function asks the caller to start or go on, not to stop.
            // `isRecording` has to be true afterwards, or the new recogniser has nothing to
            // record.
            onMicPress?.();
          }}
          customRender={drawMic}
        />
      ) : (
        <SpeechRecognitionWave
          ref={ref}
          isRecording={isRecording}
          useForModule={dataForGrading && 'learning-card'}
          dataForGrading={dataForGrading}
          userMessage={userMessage}
          onFinalMessage={onFinalMessage}
          onClose={onCloseMic}
          customRender={drawMic}
        />
      )}
    </MicBar>
  );
}
