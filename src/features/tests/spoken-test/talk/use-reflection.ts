import { use, useEffect, useRef } from 'react';

import { StandsStill } from '#/hooks/timers';

/**
 * Tells how long the learner has thought: whole seconds from when they may speak to their first press
 * on the microphone, but for those under a window. Gives what each press is to call.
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
