import { useEffect, useEffectEvent, useLayoutEffect, useReducer } from 'react';

import { Sounds } from '#/assets/sounds';
import { VOLUME_RIGHT_WRONG } from '#/constants/media';
import { useDueEvent } from '#/hooks/due-event';
import { useClip } from '#/media/use-clip';
import { playSound } from '#/platform/playback/sound';

import { EMPTY, fill, type Filling, type FillingEvent, type FillingRules } from './filling';

/** What every sentence with gaps tells its screen, and the recording that it plays. */
export interface FillingHost {
  /** After every judged try; the first is number 1. */
  handleAfterFill?: (attempt: number, isRight: boolean) => void;
  /** At every wrong try, before its sound. */
  handleWrong?: () => void;
  /** The answer's recording. */
  audio?: string;
}

/** The state of a sentence with gaps, and the way to change it. */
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

  // Before the new sentence is drawn, so that it never holds the last one's answer.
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
