import { useEffect, useState } from 'react';

import { useTimers } from '#/hooks/timers';

/** A hint that shows the hidden words for `duration` milliseconds. */
export function useHint(duration: number) {
  const [showHint, setShowHint] = useState(false);

  const after = useTimers();
  useEffect(
    () => (showHint ? after(duration, () => setShowHint(false)) : undefined),
    [showHint, duration, after],
  );

  return {
    showHint,
    hintPress: () => setShowHint((isOn) => !isOn),
    hideHint: () => setShowHint(false),
  };
}
