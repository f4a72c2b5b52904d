import { useStepExit } from '#/components/steps/step-exit';
import { useTimers } from '#/hooks/timers';
import { useClip } from '#/media/use-clip';

import { AUDIO_AFTER_SOUND } from '../letters/use-judging';

/** Milliseconds for the recording to be heard before the step fades. */
const LISTENING_TIME = 1700;
/** The step goes on by itself then, should the answer's sound never report its end. */
const LONGEST_SOUND = 3500;

/** The end of a step that spells a word: the answer's sound, the recording, and the way on. */
export function useSpellingEnd(audio?: string, onNext?: () => void, { endsByItself = true } = {}) {
  const { leave, fading } = useStepExit(onNext);
  const after = useTimers();
  const recording = useClip(audio);

  function close() {
    if (endsByItself) leave({ wait: LISTENING_TIME });
  }

  return {
    leave,
    fading,
    /** The word was right, or has been revealed. */
    onDone: () => void after(LONGEST_SOUND, close),
    /** For the letter view. */
    handleAudio() {
      after(AUDIO_AFTER_SOUND, () => {
        recording.playByItself();
        close();
      });
    },
  };
}
