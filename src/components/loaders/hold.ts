let holders = 0;

/**
 * Notes that a layer blocks touches, because something is about to open. Call the returned function when the
 * layer has gone.
 */
export function holdTouches() {
  holders += 1;
  return () => void (holders -= 1);
}

/** Whether something is about to open that the learner has pressed for. Touches are blocked until then. */
export const isHeld = () => holders > 0;
