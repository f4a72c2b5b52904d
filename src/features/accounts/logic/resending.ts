import { useState } from 'react';

import { useCountdown } from './countdown';
import { TIME_COUNTDOWN_OTP } from './resend-times';

/** So many codes can be asked for on one screen. The one that led here doesn't count. */
const MOST_REQUESTS = 5;

/** When another code may be asked for. `onRequest` is told of each one as it is asked for. */
export function useResending() {
  const [secondsLeft, restart] = useCountdown(TIME_COUNTDOWN_OTP);
  const [requests, setRequests] = useState(0);

  function onRequest() {
    restart();
    setRequests((count) => count + 1);
  }

  return { secondsLeft, isUsedUp: requests >= MOST_REQUESTS, onRequest };
}

export type Resending = ReturnType<typeof useResending>;
