import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'react-redux';

import { useAppState } from '#/hooks/app-state';
import { useIsInFront } from '#/hooks/in-front';
import { osName } from '#/platform/device';
import { useSelector } from '#/store/selectors';
import type { RootState } from '#/store/state';

/**
 * Calls `pause` when the learner leaves the screen or its tab, or a blocking window opens, and when one
 * of these changes while another still holds. On iOS, leaving the app counts as well, and an
 * interruption by a call or the system's panels unless the player outlasts it. Elsewhere a player goes
 * on by itself when the learner is back. Gives whether a rule holds now, for a sound that would begin by
 * itself.
 */
export function usePauseRules(
  pause = () => {},
  { outlastsInterruption = false, outlastsWindows = false } = {},
) {
  const isInFront = useIsInFront();
  const store = useStore<RootState>();
  const isBlocked = useSelector(({ app }) => app.isModalShow) && !outlastsWindows;
  const appState = useAppState();
  const isInterrupted = appState === 'inactive' && !outlastsInterruption;
  const hasLeft = osName === 'ios' && (appState === 'background' || isInterrupted);

  const apply = useEffectEvent(pause);
  useEffect(() => {
    // A step that was drawn ahead under a window hears only now that it has closed.
    const isStillBlocked = isBlocked && store.getState().app.isModalShow;
    if (!isInFront || isStillBlocked || hasLeft) apply();
  }, [isInFront, isBlocked, hasLeft, store]);
  return !isInFront || isBlocked || hasLeft;
}

/** Whether a player is paused, and what changes that. The host decides each time `autoPlay` changes. */
export function usePaused(autoPlay: boolean) {
  // In one state: React forgets what is set while drawing when an older change comes in after it. With
  // both forgotten, the host is obeyed anew.
  const [{ paused, obeyed }, setState] = useState({ paused: !autoPlay, obeyed: autoPlay });
  if (obeyed !== autoPlay) setState({ paused: !autoPlay, obeyed: autoPlay });
  const setPaused = (next: boolean) =>
    setState((before) => (next === before.paused ? before : { ...before, paused: next }));
  return [paused, setPaused] as const;
}
