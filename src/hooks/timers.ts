import { createContext, use, useEffect, useRef, useState } from 'react';

/**
 * True around what stands still for now, as screens do under a window. Timers, players and voices wait;
 * what comes late passes through `useWhenAwake`.
 */
export const StandsStill = createContext(false);

interface Timer {
  action: () => void;
  /** Milliseconds, as of `since`. */
  left: number;
  since: number;
  id?: ReturnType<typeof setTimeout>;
}

function makeTimers() {
  const waiting = new Set<Timer>();
  let isOpen = true;
  let isStill = false;

  function run(timer: Timer) {
    timer.since = performance.now();
    timer.id = setTimeout(() => {
      waiting.delete(timer);
      timer.action();
    }, timer.left);
  }

  return {
    /** Gives the way to call it off. */
    after(ms: number, action: () => void) {
      if (!isOpen) return () => {};
      const timer: Timer = { action, left: ms, since: 0 };
      waiting.add(timer);
      if (!isStill) run(timer);
      return () => {
        clearTimeout(timer.id);
        waiting.delete(timer);
      };
    },
    open() {
      isOpen = true;
      return () => {
        isOpen = false;
        waiting.forEach(({ id }) => clearTimeout(id));
        waiting.clear();
      };
    },
    /** Gives the way to let them run on. */
    hold() {
      isStill = true;
      for (const timer of waiting) {
        clearTimeout(timer.id);
        timer.left -= performance.now() - timer.since;
      }
      return () => {
        isStill = false;
        waiting.forEach(run);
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
  const isStill = use(StandsStill);
  useEffect(() => timers.open(), [timers]);
  useEffect(() => (isStill ? timers.hold() : undefined), [isStill, timers]);
  return timers.after;
}

/**
 * A clock in milliseconds that stands while its component does: for how long a learner thinks.
 */
export function useStandingClock() {
  const isStill = use(StandsStill);
  const clock = useRef<{ lost: number; stoppedAt?: number }>({ lost: 0 });
  useEffect(() => {
    if (!isStill) return undefined;
    const { current } = clock;
    const stoppedAt = Date.now();
    current.stoppedAt = stoppedAt;
    return () => {
      current.stoppedAt = undefined;
      current.lost += Date.now() - stoppedAt;
    };
  }, [isStill]);

  return () => (clock.current.stoppedAt ?? Date.now()) - clock.current.lost;
}

/** Runs an action at once or, while its component stands still, when that is over. */
export function useWhenAwake() {
  const isStill = use(StandsStill);
  const late = useRef({ isStill, actions: [] as (() => void)[] });
  useEffect(() => {
    const { current } = late;
    current.isStill = isStill;
    if (!isStill) current.actions.splice(0).forEach((action) => action());
  }, [isStill]);
  useEffect(() => {
    const { current } = late;
    return () => void current.actions.splice(0);
  }, []);

  return (action: () => void) => {
    if (late.current.isStill) late.current.actions.push(action);
    else action();
  };
}
