import { useEffect, useRef } from 'react';

/** Milliseconds between sending back one word and the next. */
const STEP = 200;

/** Sends the words back to the bank, one after another. */
export function useSendHome(send: (index: number) => void) {
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const stop = () => timers.current.forEach(clearTimeout);
  useEffect(() => stop, []);

  return {
    stop,
    start(count: number) {
      stop();
      timers.current = Array.from({ length: count }, (_, index) =>
        setTimeout(send, STEP * index, index),
      );
    },
    /** Leaves a word where it is, because the learner has moved it. */
    leave: (index: number) => clearTimeout(timers.current[index]),
  };
}
