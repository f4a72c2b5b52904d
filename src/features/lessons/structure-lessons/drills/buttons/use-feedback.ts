import { useEffect, useEffectEvent, useReducer } from 'react';

import { Sounds } from '#/assets/sounds';
import { VOLUME } from '#/constants/media';
import { useDueEvent } from '#/hooks/due-event';
import { playSound } from '#/platform/playback/sound';

import { feedback, START, type Feedback, type FeedbackEvent, type FeedbackRules } from './feedback';

/** The feedback of a button to presses: its look, and a sound that stops when the button unmounts. */
export function useFeedback(rules: FeedbackRules, isMute: boolean) {
  const [{ look, isSpent, verdicts, due }, send] = useReducer(
    (now: Feedback, event: FeedbackEvent) => feedback(now, event, rules),
    START,
  );
  useDueEvent(due, send);

  const sound = useEffectEvent(() =>
    isMute
      ? undefined
      : playSound(rules.isCorrect ? Sounds.right : Sounds.wrong, { volume: VOLUME }),
  );
  useEffect(() => {
    const playing = verdicts > 0 ? sound() : undefined;
    return () => playing?.stop();
  }, [verdicts]);

  return { look, isSpent, isWon: rules.isCorrect && verdicts > 0, send };
}
