import { useEffect, useEffectEvent, useLayoutEffect, useReducer } from 'react';

import { Sounds } from '#/assets/sounds';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useDueEvent } from '#/hooks/due-event';
import { useClip } from '#/media/use-clip';
import { playSound } from '#/platform/playback/sound';

import { EMPTY, fill, type Filling, type FillingEvent, type FillingRules } from './filling';

/** What a screen passes to every sentence with gaps: its callbacks, and the recording to play. */
export interface FillingHost {
  /**
   * Called after every judged try. Tries are counted from 1, including the one in which
   * `CustomJointTextVocal` fills in the right answer itself.
   */
  handleAfterFill?: (attempt: number, isRight: boolean) => void;
  /** Called at every wrong try, before its sound is played. */
  handleWrong?: () => void;
  /** The address of the answer's recording. */
  audio?: string;
}

/** Returns the state of a sentence with gaps, and the function that sends events to it. */
export function useFilling(
  content: string | undefined,
  rules: FillingRules,
  { handleAfterFill, handleWrong, audio, isSilent }: FillingHost & { isSilent?: boolean },
) {
  const [filling, send] = useReducer(
    (before: Filling, event: FillingEvent) => fill(before, event, rules),
    EMPTY,
  );
  useDueEvent(filling.due, send);

  // A layout effect, so that a new sentence never shows the previous one's answer, not even for a frame.
  useLayoutEffect(() => send({ type: 'newSentence' }), [content]);

  const recording = useClip(audio);
  const report = useEffectEvent(() => {
    const isRight = filling.verdict === 'right';
    if (!isRight) handleWrong?.();
    if (!isSilent) {
      playSound(isRight ? Sounds.right : Sounds.wrong, { volume: VOLUME_RIGHT_WRONG });
    }
    handleAfterFill?.(filling.attempts, isRight);
    if (isRight || filling.due?.event.type === 'reveal') recording.playByItself();
  });
  useEffect(() => {
    if (filling.attempts > 0) report();
  }, [filling.attempts]);

  return [filling, send] as const;
}
