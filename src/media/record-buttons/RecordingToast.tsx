import { useEffect, useState } from 'react';

import { WrapToast, type ToastLook } from './WrapToast';

/** How long a recording has to last, in milliseconds, before the bubble says how to stop it. */
const HINT_AFTER = 2000;

interface Props extends ToastLook {
  title?: string;
  Bubble?: typeof WrapToast;
}

/** A bubble that says that a recording is in progress, and after a while how to stop it. */
export function RecordingToast({ title = 'Đang thu...', Bubble = WrapToast, ...look }: Props) {
  const [isLong, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLong, HINT_AFTER, true);
    return () => clearTimeout(timer);
  }, []);
  return <Bubble {...look} title={isLong ? 'Nhấn để dừng' : title} />;
}
