import { BlurView, type BlurViewProps } from 'expo-blur';
import { useEffect, useState } from 'react';

import { osName } from '#/platform/device';

/** A blurred layer. Android can only blur what has been laid out, so there it appears one render later. */
export function DeferredBlurView(props: BlurViewProps) {
  const [isDue, setDue] = useState(osName !== 'android');
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), 0);
    return () => clearTimeout(timer);
  }, []);

  return isDue && <BlurView blurMethod="dimezisBlurViewSdk31Plus" {...props} />;
}
