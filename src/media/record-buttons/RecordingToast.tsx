import { useEffect, useState } from 'react';

import { WrapToast, type ToastLook } from './WrapToast';

/** By then (ms) the learner may wonder how to stop. */
const HINT_AFTER = 2000;

interface Props extends ToastLook {
  title?: string;
  Bubble?: typeof WrapToast;
}

/** Says that a recording is under way, and after a while how to stop it. */
export function RecordingToast({ title = 'Đang thu...', Bubble = WrapToast, ...look }: Props) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLong, HINT_AFTER, true);
    return () => clearTimeout(timer);
  }, []);
  return <Bubble {...look} title={isLong ? 'Nhấn để dừng' : title} />;
}
