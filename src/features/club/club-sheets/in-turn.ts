import { useState } from 'react';

/** A window of the room that comes by itself. */
export interface SelfOpening {
  /** The learner has opened something, and may be writing in it. */
  isBusy?: boolean;
}

/** Such a window waits until the learner is done. Once it is there, it stays for as long as it is due. */
export function useInTurn(isDue: boolean, isBusy = false) {
  const [isThere, setThere] = useState(false);
  const isVisible = isDue && (isThere || !isBusy);
  if (isVisible !== isThere) setThere(isVisible);
  return isVisible;
}
