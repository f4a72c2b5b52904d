import { useState } from 'react';

import { SCREEN_NAME } from '#/constants/route-names';
import { useLeadOn } from '#/hooks/lead-on';
import { useLeaveOnce } from '#/hooks/leave-once';
import { replace, setRoot } from '#/services/navigation';
import { store } from '#/store/store';

import { useGoHome } from './hand-over';
import { nextScreen, type WaysOn } from './next-screen';
import type { ReturnFlowParams } from './route-params';

/** As it was when the screen opened: a sign-out empties the store under it. */
export function useSummary() {
  const [summary] = useState(() => store.getState().retention);
  return summary;
}

/**
 * The way on from a screen of the return flow, which it leaves once: to the next screen, or by the
 * lesson's own next step, or home. A reload of the browser drops that step.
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

/** Stands for a screen of the flow that has no record to show. */
export function NothingToShow(params: ReturnFlowParams) {
  useLeadOn(true, useWayOn(params));
  return null;
}
