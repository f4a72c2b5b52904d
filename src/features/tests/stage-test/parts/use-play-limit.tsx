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
 * How often the question's recording may still be heard. `tell` wants to hear of every press, end and
 * failure; `toast` has to be drawn. There is no limit for who looks back.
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
