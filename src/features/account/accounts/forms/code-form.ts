import { useState } from 'react';

import { useCountdown } from './countdown';

/** Seconds until the learner can have another code sent in the same way. */
const TIME_COUNTDOWN_OTP = 30;
/**
 * Seconds until a learner who is waiting for a Zalo message or a phone call can choose a plain SMS instead.
 */
export const TIME_COUNTDOWN_OTP_SMS = 45;

/**
 * After this many requests for another code, the link that requests one stays disabled. `SmsOffer` still
 * works.
 */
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
    /** Why the last code was refused. */
    error,
    /**
     * Clears the refused code, so that the learner can type another one, and shows the reason. Returns the
     * shown text.
     */
    refuse(reason?: string) {
      const shown = reason || 'Đã có lỗi xảy ra, bạn vui lòng thử lại nhé!';
      setCode('');
      setError(shown);
      return shown;
    },
    /** Seconds until another code can be requested. */
    secondsLeft,
    isUsedUp: requests >= MOST_REQUESTS,
    /** Call this each time another code is requested. */
    onRequest() {
      restart();
      setRequests((count) => count + 1);
    },
  };
}

export type CodeForm = ReturnType<typeof useCodeForm>;
