import { use, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { requestSavePronounResult } from '#/features/study/scored-steps/requests';
import { StandsStill } from '#/hooks/timers';
import { GlobalMicV2 } from '#/media/mic-bars/GlobalMicV2';
import { useMicView } from '#/media/mic-bars/use-mic-view';
import { tellNotHeard } from '#/media/microphone/failure';
import { countSpeak } from '#/media/record-buttons/count-speak';
import type { AsrResult, SpeakingScoreMessage } from '#/media/speech/types';
import { GlobalVariable } from '#/services/global-variable';
import type { Id } from '#/utils/id';

import { useAttempt, type MicProps } from './drill-mic';
import { MicStage } from './MicStage';

/**
 * With `speechOffline`, the result is a transcript of what the learner said. Otherwise it is a score for how
 * they said a given text.
 */
type Recognition =
  | { speechOffline: true; handleSend: (result: AsrResult) => void }
  | {
      speechOffline?: false;
      /** If the text is empty, an attempt ends at once. */
      dataForGrading: { text: string };
      handleSend: (message: SpeakingScoreMessage) => void;
    };

type Props = MicProps &
  Recognition & {
    /** The step's id and the number of the lesson's run. Each result is saved with them. */
    lessonDetailId?: Id;
    turnPlay?: number;
    /** Names for the place where the button is shown. They are sent to the monitoring if both are set. */
    source?: string;
    service?: string;
  };

/**
 * The drills' record button for speech that is transcribed, or that is scored while the learner speaks. It
 * counts each attempt on the server, and saves each result. Judging the results is up to the drill.
 */
export function StreamingMicComponent({ ref, ...props }: Props) {
  const { lessonDetailId, turnPlay, isDisable = false, source, service } = props;
  const dispatch = useDispatch();
  const [attempt, setAttempt] = useAttempt(props.onAttemptEnd);
  const isScored = useRef(false);
  const isStill = use(StandsStill);
  useMicView('mic_custom', source && service ? { source, service } : undefined);

  function onMicPress(stopRecording?: () => void) {
    if (attempt) {
      setAttempt('judging');
      stopRecording?.();
      return;
    }
    countSpeak();
    props.onMicPressCustom?.();
    isScored.current = false;
    setAttempt('speaking');
  }

  function save(result: AsrResult | SpeakingScoreMessage) {
    const data = {
      device_id: GlobalVariable.deviceId,
      lesson_turn_play: turnPlay,
      lesson_detail_id: lessonDetailId,
      result,
    };
    dispatch(requestSavePronounResult({ data }));
  }

  const bar = {
    // While an attempt is being judged, there is no recording that a press could stop.
    isDisable: isDisable || attempt === 'judging',
    onMicPress,
    containerStyle: { paddingBottom: 0 },
  };

  return (
    <MicStage ref={ref} attempt={attempt}>
      {props.speechOffline ? (
        <GlobalMicV2
          {...bar}
          speechOffline
          isRecording={attempt === 'speaking'}
          onCloseMic={() => setAttempt(undefined)}
          onFinalMessage={(result) => {
            props.handleSend(result);
            save(result);
          }}
          // After `onCloseMic`, the attempt still lasts until the transcript arrives. `isWaiting` is also
          // `false` when a recording begins, which must not end the new attempt.
          onWatingData={(isWaiting) =>
            setAttempt((now) => (isWaiting ? 'judging' : now === 'judging' ? undefined : now))
          }
        />
      ) : (
        <GlobalMicV2
          {...bar}
          isRecording={!!attempt}
          dataForGrading={props.dataForGrading}
          onSilenceMessage={() => attempt === 'speaking' && tellNotHeard()}
          onFinalMessage={(message) => {
            isScored.current = true;
            props.handleSend(message);
            save(message);
          }}
          onCloseMic={() => {
            setAttempt(undefined);
            // If a window has interrupted the take, the learner needs no message.
            if (attempt === 'judging' && !isScored.current && !isStill) tellNotHeard();
          }}
        />
      )}
    </MicStage>
  );
}
