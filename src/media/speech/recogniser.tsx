import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { AppState } from 'react-native';

import { StandsStill } from '#/hooks/timers';
import { osName } from '#/platform/device';

/** What both recognisers offer their parent. */
export interface RecogniserHandle {
  /** The parent's stop, in place of the learner's. */
  handleStopCustom: () => void;
}

export interface DrawnMicProps {
  /** Draws the microphone. */
  customRender?: (operations: { stopRecording: () => void }) => ReactNode;
}

/** A recogniser draws nothing of its own. */
export const DrawnMic = ({
  customRender,
  stopRecording,
}: DrawnMicProps & { stopRecording: () => void }) => customRender?.({ stopRecording });

/**
 * Ends the speech when the learner turns to another app or page, as the record buttons do: Android
 * gives no sound there, and a browser would go on listening. iOS lets a recording go on.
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

/** The same, and when another screen opens above: the live scoring would listen on for good. */
export function useStopWhenAway(stop: () => void) {
  useStopInBackground(stop);
  const leave = useEffectEvent(stop);
  const navigation = use(NavigationContext);
  useEffect(() => navigation?.addListener('blur', () => leave()), [navigation]);
}

/**
 * Drops a take when a window opens above it: the learner has turned to a question, a report or a picture, and
 * can say it again. One that begins under a window, such as by a late permission, has to ask the result.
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
