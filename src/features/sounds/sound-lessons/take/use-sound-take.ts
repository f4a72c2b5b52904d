import { useEffect, useState, type RefObject } from 'react';

import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { SpeechCheckResult } from '#/media/speech/types';
import { useVoices } from '#/media/use-voices';

interface Options<Answer> {
  /** A recording begins: whatever else sounds falls silent. */
  onStart?: () => void;
  /** A take has been scored, and is being played back. */
  onScored: (take: SpeechCheckResult) => Answer;
  /** A problem report carries the learner's last take. */
  reportRef?: RefObject<GlobalReportHandle | null>;
}

export type SoundTake<Answer = unknown> = ReturnType<typeof useSoundTake<Answer>>;

/** The learner's takes in a step about one sound. `mic` goes to the record button. */
export function useSoundTake<Answer>({ onStart, onScored, reportRef }: Options<Answer>) {
  const [isRecording, setRecording] = useState(false);
  const [isChecking, setChecking] = useState(false);
  const voices = useVoices();

  // The button tells of the check only once it has drawn the recording's end. The way on stays closed
  // until then, and opens where there is nothing to check.
  const [isEnding, setEnding] = useState(false);
  useEffect(() => {
    if (!isEnding) return undefined;
    const timer = setTimeout(setEnding, 0, false);
    return () => clearTimeout(timer);
  }, [isEnding]);

  return {
    isRecording,
    /** Nothing may lead away from the take until it has been scored, or has come to nothing. */
    isBusy: isRecording || isEnding || isChecking,
    /** Also plays the model: one voice at a time. */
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
