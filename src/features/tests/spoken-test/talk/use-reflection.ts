import { use, useEffect, useRef } from 'react';

import { StandsStill } from '#/hooks/timers';

/**
 * Measures how long the learner thinks, in whole seconds: from when they may speak until they press the
 * microphone, without the time in which a window was open. Returns a function to call at each press.
 */
export function useReflection(maySpeak: boolean, onThought: (seconds: number) => void) {
  const since = useRef<number>(undefined);
  useEffect(() => {
    since.current = maySpeak ? Date.now() : undefined;
  }, [maySpeak]);

  const isStill = use(StandsStill);
  useEffect(() => {
    if (!isStill) return undefined;
    const stillSince = Date.now();
    return () => {
      const begun = since.current;
      if (begun !== undefined) since.current = begun + Date.now() - Math.max(begun, stillSince);
    };
  }, [isStill]);

  return () => {
    if (since.current === undefined) return;
    onThought(Math.floor((Date.now() - since.current) / 1000));
    since.current = undefined;
  };
}
