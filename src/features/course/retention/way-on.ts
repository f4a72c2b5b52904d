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
 * The return flow's summary as it was when the screen opened. The store can't be read later, because a
 * sign-out empties it while the screen is still there.
 */
export function useSummary() {
  const [summary] = useState(() => store.getState().retention);
  return summary;
}

/**
 * The way on from a screen of the return flow. It opens the screen of the first record in `ways` that
 * exists. If there is none, it runs `onNext`. If that is missing as well, for example because the page was
 * reloaded in a browser, it leads home. A second press does nothing.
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
