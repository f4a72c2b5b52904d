import { use, useEffect, useEffectEvent, useState } from 'react';

import { useAppState } from '#/hooks/app-state';
import { useIsInFront } from '#/hooks/in-front';
import { StandsStill } from '#/hooks/timers';
import { osName } from '#/platform/device';
import { useIsAsked } from '#/platform/input/system-question';

/**
 * Calls `pause` when the learner leaves the screen or its tab. The player doesn't resume by itself after
 * that. Returns whether the learner is away now. Until they return, no sound should start by itself.
 *
 * Under a window, players rest and then resume. With `stopsUnderWindows`, a window calls `pause`, too.
 *
 * On iOS, leaving the app also calls `pause`. So does an interruption by a call or the system's panels,
 * unless `outlastsInterruption` is set. The system's own dialogs, such as the one for the microphone
 * permission, never call it.
 */
export function usePauseRules(
  pause = () => {},
  { outlastsInterruption = false, stopsUnderWindows = false } = {},
) {
  const isInFront = useIsInFront();
  const isAsked = useIsAsked();
  const isCovered = use(StandsStill) && !isAsked;
  const appState = useAppState();
  const isInterrupted = appState === 'inactive' && !outlastsInterruption;
  const hasLeft = osName === 'ios' && (appState === 'background' || isInterrupted);

  const apply = useEffectEvent(() => {
    if (!isInFront || (isCovered && stopsUnderWindows) || (hasLeft && !isAsked)) pause();
  });
  // Leaves `isAsked` out on purpose. After a system dialog has closed, iOS takes a moment to report that the
  // app is active again, and this moment must not pause the player.
  useEffect(() => apply(), [isInFront, isCovered, stopsUnderWindows, hasLeft]);
  return !isInFront || hasLeft;
}

/**
 * Whether a player is paused, and the function that changes it. Each change of `autoPlay` also plays or
 * pauses the player.
 */
export function usePaused(autoPlay: boolean) {
  // Both values share one state. React may discard a state that was set during rendering if an older update
  // is still pending. If `obeyed` weren't discarded as well, the change of `autoPlay` would be lost.
  const [{ paused, obeyed }, setState] = useState({ paused: !autoPlay, obeyed: autoPlay });
  if (obeyed !== autoPlay) setState({ paused: !autoPlay, obeyed: autoPlay });
  const setPaused = (next: boolean) =>
    setState((before) => (next === before.paused ? before : { ...before, paused: next }));
  return [paused, setPaused] as const;
}
