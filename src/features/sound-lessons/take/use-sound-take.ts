import { useRef, useState, type RefObject } from 'react';

import type { GlobalReportHandle } from '#/features/feedback/GlobalReport';
import { usePauseRules } from '#/media/players/pause-rules';
import type { SpeechCheckResult } from '#/media/speech/types';
import { useVoices } from '#/media/use-voices';

interface Options {
  /** A recording begins: whatever else sounds falls silent. */
  onStart?: () => void;
  /** A take has been scored, and is being played back. */
  onScored: (take: SpeechCheckResult) => void;
  /** A problem report carries the learner's last take. */
  reportRef?: RefObject<GlobalReportHandle | null>;
}

/** The learner's takes in a step about one sound. `mic` goes to the record button. */
export function useSoundTake({ onStart, onScored, reportRef }: Options) {
  const [isRecording, setRecording] = useState(false);
  const [isChecking, setChecking] = useState(false);
  const starts = useRef(0);
  const voices = useVoices(usePauseRules());

  return {
    isRecording,
    /** Nothing may lead away from the take until it has been scored, or has come to nothing. */
    isBusy: isRecording || isChecking,
    /** Recordings begun so far, whatever has become of them. */
    starts,
    /** Also plays the model: one voice at a time. */
    voices,
    mic: {
      isSleep: false,
      onStatusRecordingChange(isOn: boolean) {
        setRecording(isOn);
        voices.stop();
        if (!isOn) return;
        starts.current += 1;
        onStart?.();
      },
      onChangeLoadingSpeak: setChecking,
      onRecordingComplete(take: SpeechCheckResult) {
        reportRef?.current?.handleSetDataFromOutside({ user_audio: take.audio_url });
        voices.play(take.audio_url);
        onScored(take);
      },
    },
  };
}
