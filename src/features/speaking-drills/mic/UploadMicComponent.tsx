/*
 * Wires a record button to the attempt that its stage displays. Recording and upload changes both
 * go through one progress hook, and its answer to whether a take is under way becomes 'speaking'
 * or no attempt. An upload that starts then turns the attempt into 'judging', and the result goes
 * straight to the parent's handler.
 */
import { useMicView } from '#/media/mic-bars/use-mic-view';
import { MicSpeak } from '#/media/record-buttons/mic-set';
import { useTakeProgress } from '#/media/speak-panel/use-take-progress';
import type { SpeechCheckResult } from '#/media/speech/types';

import { useAttempt, type MicProps } from './drill-mic';
import { MicStage } from './MicStage';

interface Props extends MicProps {
  /** What the learner is to say. */
  word?: string;
  handleSend?: (result: SpeechCheckResult) => void;
  source?: string;
  service?: string;
}

/** The drills' record button for learners who aren't scored live. It counts and saves nothing. */
export function UploadMicComponent(props: Props) {
  const { word, handleSend, isDisable, onMicPressCustom, source = '', service = '' } = props;
  const [attempt, setAttempt] = useAttempt(props.onAttemptEnd);
  const { followRecording, followUpload } = useTakeProgress((isUnderWay) =>
    setAttempt(isUnderWay ? 'speaking' : undefined),
  );
  useMicView('mic_without_socket', { source, service });

  return (
    <MicStage {...props} attempt={attempt}>
      <MicSpeak
        word={word}
        isSleep={false}
        isCounted={false}
        isLocked={isDisable}
        onStatusRecordingChange={(isOn) => {
          if (isOn) onMicPressCustom?.();
          followRecording(isOn);
        }}
        onChangeLoadingSpeak={(isSending) => {
          followUpload(isSending);
          // Has to follow followUpload, whose callback may set 'speaking' for the take under way:
          // the later call wins, and the waiting toast shows.
          if (isSending) setAttempt('judging');
        }}
        onRecordingComplete={handleSend}
      />
    </MicStage>
  );
}
