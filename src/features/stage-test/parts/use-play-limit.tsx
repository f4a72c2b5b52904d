import { useEffect, useReducer, useRef } from 'react';

import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { useDueEvent } from '#/hooks/due-event';

import {
  countPlays,
  startPlays,
  type PlayEvent,
  type PlayLimit,
  type PlayRules,
} from '../logic/play-limit';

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

  const bubble = useRef<GlobalSmallToastHandle>(null);
  useEffect(() => {
    if (toast) bubble.current?.handleShow(toast);
    else bubble.current?.handleHide();
  }, [toast]);

  return {
    isLocked: !isShowResult && plays >= rules.most,
    tell: (type: PlayEvent['type']) => send({ type }),
    toast: !isShowResult && <GlobalSmallToast ref={bubble} isToastGlobal duration={null} />,
  };
}

export type PlayLimitOfQuestion = ReturnType<typeof usePlayLimit>;
