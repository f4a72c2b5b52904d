import { useEffect, useEffectEvent, useRef } from 'react';

import { isReviewAvailable } from '#/platform/sharing/store-review';
import { store } from '#/store/store';

import { dueRule, hasEveryKindAsked, NUM_STOP_COUNT, type RatingKind } from './logic/rules';
import { handleRatingApp } from './prompt';
import * as actions from './store/actions';

const raise = {
  OT: actions.onUpOT,
  LT: actions.onUpLT,
  NH: actions.onUpNH,
  PA: actions.onUpPA,
};

async function askWhenDue(kind: RatingKind, onShow?: () => void) {
  if (!(await isReviewAvailable())) return;
  const rule = dueRule(store.getState().rating, kind, Date.now());
  if (!rule) return;

  handleRatingApp();
  onShow?.();
  store.dispatch(rule === 'kind' ? raise[kind]() : actions.onResetLevelLearned());
  store.dispatch(actions.onUpdateLastDateShow());
}

/**
 * For the screen at the end of an activity: counts it, where asked to, and asks for a rating when
 * one is due, as soon as nothing holds it back. `onShow` runs when it asks.
 */
export function useRatingApp(
  kind: RatingKind,
  isCounted = false,
  onShow?: () => void,
  isHeld = false,
) {
  const count = useEffectEvent(() => {
    if (isCounted && store.getState().rating[`count${kind}`] !== NUM_STOP_COUNT) {
      store.dispatch(raise[kind]());
    }
  });
  useEffect(() => count(), []);

  const isOver = useRef(false);
  const ask = useEffectEvent(() => {
    if (isHeld || isOver.current) return;
    isOver.current = true;
    void askWhenDue(kind, onShow);
  });
  useEffect(() => ask(), [isHeld]);
}

/** Remembers a level that the learner has started, once every kind of activity has had its prompt. */
export function handleUpLeveledSkipp(newLevelId: number | string) {
  if (!hasEveryKindAsked(store.getState().rating)) return;
  store.dispatch(actions.onUpdateLevelLearnedAfterSkip({ data: { newLevelId } }));
}
