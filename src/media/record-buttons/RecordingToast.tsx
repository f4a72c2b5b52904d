import { useEffect, useState } from 'react';

import { ToastOffMic, ToastRecording, type ToastLook } from './WrapToast';

/** By then (ms) the learner may wonder how to stop. */
const HINT_AFTER = 2000;

/** Says that a recording is under way, and after a while how to stop it. */
export function RecordingToast(look: ToastLook) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLong, HINT_AFTER, true);
    return () => clearTimeout(timer);
  }, []);
  return isLong ? <ToastOffMic {...look} /> : <ToastRecording {...look} />;
}
