import { useEffect, useState, type RefObject } from 'react';

import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { SpeechCheckResult } from '#/media/speech/types';
import { useVoices } from '#/media/use-voices';

interface Options<Answer> {
  /** Called when a recording starts. The step has to stop its own sounds and videos then. */
  onStart?: () => void;
  /** Called when a take has been scored. The take is already being played back by then. */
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

  // After a recording, it takes a moment until the record button reports that the take is being scored. In
  // between, `isEnding` keeps `isBusy` true. A timer resets `isEnding`, because no such report follows a
  // cancelled recording.
  const [isEnding, setEnding] = useState(false);
  useEffect(() => {
    if (!isEnding) return undefined;
    const timer = setTimeout(setEnding, 0, false);
    return () => clearTimeout(timer);
  }, [isEnding]);

  return {
    isRecording,
    /**
     * True from the start of a take until it has been scored or has failed. Meanwhile, the button to the
     * next step has to be disabled.
     */
    isBusy: isRecording || isEnding || isChecking,
    /** Plays the takes. Use it for the model recording as well, so that only one voice plays at a time. */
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
