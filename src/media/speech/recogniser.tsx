import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { AppState } from 'react-native';

import { StandsStill } from '#/hooks/timers';
import { osName } from '#/platform/device';

/** The handle that every speech recogniser gives its parent. */
export interface RecogniserHandle {
  /** Lets the parent stop the recording, without a press by the learner. */
  handleStopCustom: () => void;
}

export interface DrawnMicProps {
  /** Draws the microphone button. */
  customRender?: (operations: { stopRecording: () => void }) => ReactNode;
}

/** Shows the parent's microphone button. Recognisers draw nothing of their own. */
export const DrawnMic = ({
  customRender,
  stopRecording,
}: DrawnMicProps & { stopRecording: () => void }) => customRender?.({ stopRecording });

/**
 * Calls `stop` when the learner switches to another app or browser tab. In the background, Android delivers
 * no sound, and a browser would keep listening. Does nothing on iOS, which can keep recording there.
 */
export function useStopInBackground(stop: () => void) {
  const leave = useEffectEvent(stop);
  useEffect(() => {
    if (osName !== 'android') return undefined;
    const states = AppState.addEventListener('change', (state) => {
      if (state !== 'active') leave();
    });
    return () => states.remove();
  }, []);
}

/**
 * Like `useStopInBackground`, but also calls `stop` when another screen opens above. Otherwise the live
 * scoring would keep listening forever.
 */
export function useStopWhenAway(stop: () => void) {
  useStopInBackground(stop);
  const leave = useEffectEvent(stop);
  const navigation = use(NavigationContext);
  useEffect(() => navigation?.addListener('blur', () => leave()), [navigation]);
}

/**
 * Calls `drop` when a window opens above the component. Returns a function that says whether one is open
 * now. Check that before starting a take after a wait, for example for the permission.
 */
export function useDropUnderWindow(drop: () => void) {
  const isStill = use(StandsStill);
  const isCovered = useRef(isStill);
  const cover = useEffectEvent(drop);
  useEffect(() => {
    isCovered.current = isStill;
    if (isStill) cover();
  }, [isStill]);
  return () => isCovered.current;
}
