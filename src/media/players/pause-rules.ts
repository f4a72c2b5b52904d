import { use, useEffect, useEffectEvent, useState } from 'react';

import { useAppState } from '#/hooks/app-state';
import { useIsInFront } from '#/hooks/in-front';
import { StandsStill } from '#/hooks/timers';
import { osName } from '#/platform/device';
import { useIsAsked } from '#/platform/input/system-question';

/**
 * Calls `pause` when the learner leaves the screen or its tab. Under a window every player rests and then
 * goes on by itself; one that `stopsUnderWindows` waits to be pressed. On iOS, leaving the app counts as
 * well, and an interruption by a call or the system's panels unless the player outlasts it. What the system
 * asks stops nothing for good. Gives whether the learner is away now, for a sound that would begin by itself.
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
  // An answered question changes nothing here: iOS tells only later that the app is active again.
  useEffect(() => apply(), [isInFront, isCovered, stopsUnderWindows, hasLeft]);
  return !isInFront || hasLeft;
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
