import { createContext, use, useEffect, useRef, useState } from 'react';

/**
 * Whether the components inside are at rest, for example because a window covers their screen. Their timers,
 * players and voices then pause. Pass late replies through `useWhenAwake`.
 */
export const StandsStill = createContext(false);

interface Timer {
  action: () => void;
  /** The milliseconds that were left at the time `since`. */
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
    /** Starts a timer. Returns a function that cancels it. */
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
    /** Pauses all timers. Returns a function that resumes them. */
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
 * Timers that are cancelled when their component unmounts, and pause while it is at rest. The action sees
 * the props and state from when the timer was set.
 *
 *     const after = useTimers();
 *     after(300, play);
 */
export function useTimers() {
  const [timers] = useState(makeTimers);
  const isStill = use(StandsStill);
  useEffect(() => timers.open(), [timers]);
  useEffect(() => (isStill ? timers.hold() : undefined), [isStill, timers]);
  return timers.after;
}

/**
 * A clock in milliseconds that stops while its component is at rest. It measures how long a learner thinks.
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

/**
 * Returns a function that runs an action at once. If its component is at rest, the action waits until that
 * is over.
 */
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
