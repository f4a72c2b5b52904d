import { useEffect, useRef } from 'react';

/** Milliseconds between one word and the next. */
const STEP = 200;

/** Sends words home one after the other. */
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
    /** The learner has moved this word, so it stays where it is now. */
    leave: (index: number) => clearTimeout(timers.current[index]),
  };
}
