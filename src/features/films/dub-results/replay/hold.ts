import { useImperativeHandle, useRef, type Ref } from 'react';

export interface HeldFilm {
  /** Something else wants the learner's attention, or gives it back: then the film goes on if it did. */
  hold: (isHeld: boolean) => void;
}

export function useHold(
  ref: Ref<HeldFilm> | undefined,
  isPaused: boolean,
  pause: (isPaused: boolean) => void,
) {
  const wasPlaying = useRef(false);
  useImperativeHandle(ref, () => ({
    hold(isHeld) {
      if (isHeld) wasPlaying.current = !isPaused;
      if (wasPlaying.current) pause(isHeld);
    },
  }));
}
