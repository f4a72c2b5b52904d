import { useStepExit } from '#/components/steps/step-exit';
import { useTimers } from '#/hooks/timers';
import { useClip } from '#/media/use-clip';

import { AUDIO_AFTER_SOUND } from '../letters/use-judging';

/** How long the word's recording can be heard before the step fades out, in milliseconds. */
const LISTENING_TIME = 1700;
/**
 * How long to wait for the sound of the verdict to report its end, in milliseconds. After that, the step
 * ends anyway.
 */
const LONGEST_SOUND = 3500;

/**
 * Ends a step in which the learner spells a word. After the sound of the verdict, the word's recording
 * plays. With `endsByItself`, the step then fades out.
 */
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
    /** To be called when the word was right or has been revealed. */
    onDone: () => void after(LONGEST_SOUND, close),
    /** The `handleAudio` prop for `HighLightTextInput`. */
    handleAudio() {
      after(AUDIO_AFTER_SOUND, () => {
        recording.playByItself();
        close();
      });
    },
  };
}
