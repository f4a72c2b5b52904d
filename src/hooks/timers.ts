import { useEffect, useState } from 'react';

function makeTimers() {
  const waiting = new Set<ReturnType<typeof setTimeout>>();
  let isOpen = true;

  return {
    /** Gives the way to call it off. */
    after(ms: number, action: () => void) {
      if (!isOpen) return () => {};
      const timer = setTimeout(() => {
        waiting.delete(timer);
        action();
      }, ms);
      waiting.add(timer);
      return () => {
        clearTimeout(timer);
        waiting.delete(timer);
      };
    },
    open() {
      isOpen = true;
      return () => {
        isOpen = false;
        waiting.forEach(clearTimeout);
        waiting.clear();
      };
    },
  };
}

/**
 * Timers that end with their component: `const after = useTimers()`, then `after(300, play)`. The
 * action sees the props and the state of the moment in which it was set.
 */
export function useTimers() {
  const [timers] = useState(makeTimers);
  useEffect(() => timers.open(), [timers]);
  return timers.after;
}
