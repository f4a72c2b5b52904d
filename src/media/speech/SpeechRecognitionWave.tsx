import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState, type Ref } from 'react';

import { useSingleAction } from '#/hooks/single-action';
import { useWhenAwake } from '#/hooks/timers';
import { micPermission } from '#/platform/microphone/mic-permission';
import { trackingError } from '#/services/tracking';

import { handleCheckPermission } from '../microphone/check-permission';
import {
  DrawnMic,
  useDropUnderWindow,
  useStopWhenAway,
  type DrawnMicProps,
  type RecogniserHandle,
} from './recogniser';
import { startSpeakingTurn, type SpeakingTurn } from './speaking-turn';
import type { SpeakingScoreMessage } from './types';

/**
 * How long recording continues after a stop, in milliseconds, because the learner may still be saying the
 * last word. `AFTER_PRESS` is for a press by the learner, `AFTER_CALL` for a call of `handleStopCustom`.
 */
const AFTER_PRESS = 200;
const AFTER_CALL = 600;

/** Several failures within this time, in milliseconds, are reported as one silence. */
const ONE_SILENCE = 2000;

interface Props extends DrawnMicProps {
  ref?: Ref<RecogniserHandle>;
  /**
   * True from the start of a turn until `onClose`. To get the score, end the turn with `stopRecording`.
   * Setting this to false before `onClose` drops the turn.
   */
  isRecording: boolean;
  /** Turns are recorded and scored only if this is set. */
  useForModule?: 'learning-card';
  dataForGrading?: { text?: string | number };
  onFinalMessage?: (message: SpeakingScoreMessage) => void;
  /** Called with "<silence>" when no speech could be scored. `onClose` follows. */
  onSilenceMessage?: (text: string) => void;
  onClose?: (event?: CloseEvent) => void;
  userMessage?: (text: string) => void;
}

/** Scores the learner's pronunciation of a text while they are saying it. */
export function SpeechRecognitionWave({
  ref,
  isRecording,
  useForModule,
  dataForGrading,
  onFinalMessage,
  onSilenceMessage,
  onClose,
  userMessage,
  customRender,
}: Props) {
  const isScoring = useForModule === 'learning-card';
  const [isPermitted, setPermitted] = useState(false);
  const turn = useRef<SpeakingTurn>(undefined);
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const { singleAction } = useSingleAction(ONE_SILENCE);
  const whenAwake = useWhenAwake();

  // Clears the transcript that the caller shows, because the learner's words are only known with the score.
  const clearText = useEffectEvent(() => userMessage?.(''));
  useEffect(() => clearText(), []);

  const tellClose = useEffectEvent((event?: CloseEvent) => onClose?.(event));
  const tellFinal = useEffectEvent((message: SpeakingScoreMessage) => onFinalMessage?.(message));
  const tellSilence = useEffectEvent(() => singleAction(() => onSilenceMessage?.('<silence>')));

  useEffect(() => {
    if (!isRecording) return undefined;
    let isWanted = true;
    void handleCheckPermission(micPermission)
      .catch(() => false)
      .then((isGranted) => {
        if (!isWanted) return;
        if (isGranted) setPermitted(true);
        else if (isScoring) tellClose();
      });
    return () => {
      isWanted = false;
      // The browser may ask for the permission again before the next take. Recording must not begin until
      // the learner has answered.
      setPermitted(false);
    };
  }, [isRecording, isScoring]);

  const isUnderWindow = useDropUnderWindow(() => {
    if (turn.current?.drop()) onClose?.();
  });
  const start = useEffectEvent(() => {
    clearTimeout(closing.current);
    if (!isScoring) return undefined;
    const text = String(dataForGrading?.text ?? '');
    if (text.trim() && !isUnderWindow()) {
      return startSpeakingTurn(text, {
        onFinalMessage: (message) => whenAwake(() => tellFinal(message)),
        onSilence: () => whenAwake(() => tellSilence()),
        onClose: (event) => whenAwake(() => tellClose(event)),
      });
    }
    tellClose();
    return undefined;
  });
  useEffect(() => {
    if (!isRecording || !isPermitted) return undefined;
    turn.current = start();
    return () => {
      turn.current?.leave();
      turn.current = undefined;
    };
  }, [isRecording, isPermitted]);

  useEffect(() => () => clearTimeout(closing.current), []);

  function stopRecording() {
    if (turn.current) {
      turn.current.stop(AFTER_PRESS);
      return;
    }
    clearTimeout(closing.current);
    closing.current = setTimeout(() => {
      if (!isScoring) trackingError({ error_type: 'asr_result_fail' });
      onClose?.();
    }, AFTER_PRESS);
  }

  useStopWhenAway(() => turn.current?.stop(0));
  useImperativeHandle(ref, () => ({
    handleStopCustom: () => turn.current?.stop(AFTER_CALL),
  }));

  return <DrawnMic customRender={customRender} stopRecording={stopRecording} />;
}
