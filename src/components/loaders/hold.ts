let holders = 0;

/**
 * Call this when a layer begins to block touches, because something is about to open. Windows that open
 * without a press then wait. Call the returned function when the layer has gone.
 */
export function holdTouches() {
  holders += 1;
  return () => void (holders -= 1);
}

/** Whether touches are blocked because something that the learner has pressed for is about to open. */
export const isHeld = () => holders > 0;
