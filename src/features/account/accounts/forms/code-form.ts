import { useState } from 'react';

import { useCountdown } from './countdown';

/** Seconds until the learner can have another code sent in the same way. */
const TIME_COUNTDOWN_OTP = 30;
/** Seconds until a learner who is waiting for a message or a call can have a plain SMS sent instead. */
export const TIME_COUNTDOWN_OTP_SMS = 45;

/** How many more codes can be requested on one screen, after the one that was sent before it opened. */
const MOST_REQUESTS = 5;

/**
 * The state of a screen that takes a one-time code: the code, its error, and whether another code can be
 * requested.
 */
export function useCodeForm() {
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [secondsLeft, restart] = useCountdown(TIME_COUNTDOWN_OTP);
  const [requests, setRequests] = useState(0);

  return {
    code,
    setCode,
    /** The error of the last code. */
    error,
    /** Clears the code, so that the learner can type another one. Returns the error that they see. */
    refuse(reason?: string) {
      const shown = reason || 'Đã có lỗi xảy ra, bạn vui lòng thử lại nhé!';
      setCode('');
      setError(shown);
      return shown;
    },
    /** Seconds until another code can be requested. */
    secondsLeft,
    isUsedUp: requests >= MOST_REQUESTS,
    /** Must be called for each request for another code. */
    onRequest() {
      restart();
      setRequests((count) => count + 1);
    },
  };
}

export type CodeForm = ReturnType<typeof useCodeForm>;
