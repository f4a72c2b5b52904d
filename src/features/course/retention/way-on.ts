import { useState } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { replace, setRoot } from '#/services/navigation';
import { store } from '#/store/store';

import { useGoHome } from './hand-over';
import { nextScreen, type WaysOn } from './next-screen';
import type { ReturnFlowParams } from './route-params';

/**
 * The summary as it was when the screen opened. A sign-out empties the store while the screen is still
 * there.
 */
export function useSummary() {
  const [summary] = useState(() => store.getState().retention);
  return summary;
}

/**
 * The way on from a screen of the return flow. It works only once. It opens the screen of the first record
 * in `ways` that exists. If there is none, it runs the lesson's own next step, or leads home. Reloading the
 * page in a browser loses the lesson's next step.
 */
export function useWayOn({ onNext }: ReturnFlowParams, ways: WaysOn = []) {
  const { onGoHome } = useGoHome();
  const summary = useSummary();

  return useLeaveOnce(() => {
    const screen = nextScreen(summary, ways);
    if (screen === SCREEN_NAME.RETENTION_EMOTION_SCREEN) setRoot(screen, summary.retentionEmotion!);
    else if (screen) replace(screen, { onNext });
    else if (typeof onNext === 'function') onNext();
    else onGoHome();
  });
}

/** Takes the place of a screen that has no record to show, and leads on at once. */
export function NothingToShow(params: ReturnFlowParams) {
  useLeadOn(true, useWayOn(params));
  return null;
}
