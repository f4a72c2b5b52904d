let holders = 0;

/** A layer keeps touches away from now on, until the result is called: something is about to open. */
export function holdTouches() {
  holders += 1;
  return () => void (holders -= 1);
}

/** Whether the learner waits for what they have pressed for. */
export const isHeld = () => holders > 0;
