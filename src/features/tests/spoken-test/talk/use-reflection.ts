import { useEffect, useRef } from 'react';

/**
 * Tells how long the learner has thought: whole seconds from when they may speak to their first press
 * on the microphone. Gives what each press is to call.
 */
export function useReflection(maySpeak: boolean, onThought: (seconds: number) => void) {
  const since = useRef<number>(undefined);
  useEffect(() => {
    since.current = maySpeak ? Date.now() : undefined;
  }, [maySpeak]);

  return () => {
    if (since.current === undefined) return;
    onThought(Math.floor((Date.now() - since.current) / 1000));
    since.current = undefined;
  };
}
