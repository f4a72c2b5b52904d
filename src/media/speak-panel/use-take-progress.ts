import { useEffect, useRef } from 'react';

/** The longest time from the end of a recording to the start of its upload, in milliseconds. */
const SENT_WITHIN = 100;

/**
 * Tracks whether a take is in progress, for a component with a record button that scores speech. Calls
 * `tell` with true when a recording starts, and with false when its score has come, or when it is clear that
 * there will be no score. `tell` may get the same value several times in a row.
 */
export function useTakeProgress(tell: (isUnderWay: boolean) => void) {
  const giveUp = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(giveUp.current), []);

  return {
    /**
     * Call this when a recording begins or ends. If no upload follows shortly after the end, because the
     * recording has failed, the take is over.
     */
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
