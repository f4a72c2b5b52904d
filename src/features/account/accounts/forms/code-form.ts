import { useState } from 'react';

import { useCountdown } from './countdown';

/** Seconds before a code can be asked for again the same way. */
const TIME_COUNTDOWN_OTP = 30;
/** Seconds before a learner who waits for a message or a call is offered a plain SMS. */
export const TIME_COUNTDOWN_OTP_SMS = 45;

/** So many codes can be asked for on one screen. The one that led here doesn't count. */
const MOST_REQUESTS = 5;

/** What the screens that take a one-time code share: the code, and when to ask for another one. */
export function useCodeForm() {
  const [code, setCode] = useState('');
  const [error, setError] = useState('');
  const [secondsLeft, restart] = useCountdown(TIME_COUNTDOWN_OTP);
  const [requests, setRequests] = useState(0);

  return {
    code,
    setCode,
    /** What was wrong with the last code. */
    error,
    /** Makes room for another code. Returns what the learner is told. */
    refuse(reason?: string) {
      const shown = reason || 'Đã có lỗi xảy ra, bạn vui lòng thử lại nhé!';
      setCode('');
      setError(shown);
      return shown;
    },
    /** Until another code may be asked for. */
    secondsLeft,
    isUsedUp: requests >= MOST_REQUESTS,
    /** Is to be told of each request for another code. */
    onRequest() {
      restart();
      setRequests((count) => count + 1);
    },
  };
}

export type CodeForm = ReturnType<typeof useCodeForm>;
