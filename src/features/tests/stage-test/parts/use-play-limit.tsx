import { useReducer } from 'react';

import { useDueEvent } from '#/hooks/due-event';

import {
  countPlays,
  startPlays,
  type PlayEvent,
  type PlayLimit,
  type PlayRules,
} from '../logic/play-limit';
import { QuestionToast } from './QuestionToast';

/**
 * Limits how many times a question's recording can be played, except when the learner looks back at the
 * finished test. Call `tell` at every press of the play button, and whenever a play ends or fails. Render
 * `toast`.
 */
export function usePlayLimit(rules: PlayRules, isShowResult = false) {
  const [{ plays, toast, due }, send] = useReducer(
    (before: PlayLimit, event: PlayEvent) => countPlays(before, event, rules),
    rules,
    startPlays,
  );
  useDueEvent(due, send);

  return {
    isLocked: !isShowResult && plays >= rules.most,
    tell: (type: PlayEvent['type']) => send({ type }),
    toast: !isShowResult && <QuestionToast text={toast} />,
  };
}

export type PlayLimitOfQuestion = ReturnType<typeof usePlayLimit>;
