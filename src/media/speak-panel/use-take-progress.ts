import { useEffect, useRef } from 'react';

/** A finished recording is on its way to the score by then (ms). */
const SENT_WITHIN = 100;

/**
 * For the host of a record button that has its recordings scored. Tells true from the start of a
 * recording until its score, or until it is clear that none will come.
 */
export function useTakeProgress(tell: (isUnderWay: boolean) => void) {
  const giveUp = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(giveUp.current), []);

  return {
    /** A recording that could not begin, or came to nothing, is never sent: the host goes on. */
    followRecording(isOn: boolean) {
      clearTimeout(giveUp.current);
      if (isOn) tell(true);
      else giveUp.current = setTimeout(tell, SENT_WITHIN, false);
    },
    followUpload(isSending: boolean) {
      clearTimeout(giveUp.current);
      tell(isSending);
    },
  };
}
