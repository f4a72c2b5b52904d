/*
 * Records a take with `MicSpeak` and turns its progress reports into the attempt states that
 * `MicStage` shows. Reports about the recording and the upload both go through `useTakeProgress`.
 * When the take is no longer under way, the attempt is cleared, and `useAttempt` then tells the
 * drill.
 */
import { showError } from '#/components/toasts/toast-facade';
import { useMicView } from '#/media/mic-bars/use-mic-view';
import { MicSpeak } from '#/media/record-buttons/mic-set';
import { useTakeProgress } from '#/media/speak-panel/use-take-progress';
import type { SpeechCheckResult } from '#/media/speech/types';
import { ERROR_CODES } from '#/utils/reply';

import { useAttempt, type MicProps } from './drill-mic';
import { MicStage } from './MicStage';

interface Props extends MicProps {
  /** The text that the learner has to say. */
  word?: string;
  handleSend?: (result: SpeechCheckResult) => void;
  source?: string;
  service?: string;
}

const USED_UP =
  'Bạn đã hết lượt kiểm tra phát âm ngày hôm nay rồi, bạn thử lại vào ngày mai nhé.🙁';

/**
 * The drills' record button for learners whose speech isn't scored live. It neither counts attempts on the
 * server nor saves results.
 */
export function UploadMicComponent({ ref, ...props }: Props) {
  const { word, handleSend, isDisable, onMicPressCustom, source = '', service = '' } = props;
  const [attempt, setAttempt] = useAttempt(props.onAttemptEnd);
  // The callback learns only whether a take is under way, not in which phase, so it can't set
  // "judging" itself.
  const { followRecording, followUpload } = useTakeProgress((isUnderWay) =>
    setAttempt(isUnderWay ? 'speaking' : undefined),
  );
  useMicView('mic_without_socket', { source, service });

  return (
    <MicStage ref={ref} attempt={attempt}>
      <MicSpeak
        word={word}
        fileName="test.wav"
        isSleep={false}
        isCounted={false}
        isLocked={isDisable}
        onStatusRecordingChange={(isOn) => {
          // Only the start is passed on here. The drill hears of the end through `onAttemptEnd`.
          if (isOn) onMicPressCustom?.();
          followRecording(isOn);
        }}
        onChangeLoadingSpeak={(isSending) => {
          followUpload(isSending);
          // Has to follow `followUpload`, whose callback may set "speaking". Of two updates in a
          // row, the last one wins.
          if (isSending) setAttempt('judging');
        }}
        onRecordingComplete={handleSend}
        onRecordingFail={(record) => {
          // A missing record gives `NaN`, which equals no code. Failures other than 429 show no
          // message here.
          if (Number(record?.status) === ERROR_CODES.CODE_429) showError({ title: USED_UP });
        }}
      />
    </MicStage>
  );
}
