import { useEffect, useState, type RefObject } from 'react';

import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { SpeechCheckResult } from '#/media/speech/types';
import { useVoices } from '#/media/use-voices';

interface Options<Answer> {
  /** Called when a recording starts. The step then silences what else it plays. */
  onStart?: () => void;
  /** Called when a take has been scored. It is already being played back. */
  onScored: (take: SpeechCheckResult) => Answer;
  /** The problem report, to which the learner's last take is attached. */
  reportRef?: RefObject<GlobalReportHandle | null>;
}

export type SoundTake<Answer = unknown> = ReturnType<typeof useSoundTake<Answer>>;

/** Handles the learner's takes in a step about one sound. Pass `mic` to the record button. */
export function useSoundTake<Answer>({ onStart, onScored, reportRef }: Options<Answer>) {
  const [isRecording, setRecording] = useState(false);
  const [isChecking, setChecking] = useState(false);
  const voices = useVoices();

  // The button reports the check only after it has rendered the end of the recording. `isEnding` bridges
  // this gap, so that the way on stays closed. If there is nothing to check, it opens after that.
  const [isEnding, setEnding] = useState(false);
  useEffect(() => {
    if (!isEnding) return undefined;
    const timer = setTimeout(setEnding, 0, false);
    return () => clearTimeout(timer);
  }, [isEnding]);

  return {
    isRecording,
    /**
     * True from the start of a take until it has been scored or has failed. Meanwhile, nothing may lead away
     * from the step.
     */
    isBusy: isRecording || isEnding || isChecking,
    /** Plays the takes. Use it for the model recording, too, so that only one voice plays at a time. */
    voices,
    mic: {
      isSleep: false,
      onStatusRecordingChange(isOn: boolean) {
        setRecording(isOn);
        setEnding(!isOn);
        voices.stop();
        if (isOn) onStart?.();
      },
      onChangeLoadingSpeak: setChecking,
      onRecordingComplete(take: SpeechCheckResult) {
        reportRef?.current?.handleSetDataFromOutside({ user_audio: take.audio_url });
        voices.playByItself(take.audio_url);
        return onScored(take);
      },
    },
  };
}
