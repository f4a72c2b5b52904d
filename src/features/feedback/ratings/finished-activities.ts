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
 * Asks for a rating at the end of an activity, if one is due. With `isCounted`, the activity is counted
 * first. While `isHeld` is true, the question waits. `onShow` is called when a rating is due, even if the
 * prompt then doesn't open, for example for a guest.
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

/**
 * Notes a level that the learner has started. Does nothing until every kind of activity has led to a rating
 * prompt. @public
 */
export function handleUpLeveledSkipp(newLevelId: number | string) {
  if (!hasEveryKindAsked(store.getState().rating)) return;
  store.dispatch(actions.onUpdateLevelLearnedAfterSkip({ data: { newLevelId } }));
}
