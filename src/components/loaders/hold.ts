let holders = 0;

/**
 * Call this when a loading layer begins to block touches. Until the returned function is called, windows
 * that would open without a press wait.
 */
export function holdTouches() {
  holders += 1;
  return () => void (holders -= 1);
}

/** Whether touches are blocked because something that the learner has pressed for is about to open. */
export const isHeld = () => holders > 0;
