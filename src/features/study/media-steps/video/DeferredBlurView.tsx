import { BlurView, type BlurViewProps } from 'expo-blur';
import { useEffect, useState } from 'react';

import { osName } from '#/platform/device';

/** Android can blur only what has been laid out: there the blur comes one draw later. */
export function DeferredBlurView(props: BlurViewProps) {
  const [isDue, setDue] = useState(osName !== 'android');
  useEffect(() => {
    const timer = setTimeout(() => setDue(true), 0);
    return () => clearTimeout(timer);
  }, []);

  return isDue && <BlurView blurMethod="dimezisBlurViewSdk31Plus" {...props} />;
}
