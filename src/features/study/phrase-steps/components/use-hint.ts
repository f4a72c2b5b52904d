import { useEffect, useState } from 'react';

/** A peek at the hidden words, which ends by itself after so many milliseconds. */
export function useHint(duration: number) {
  const [showHint, setShowHint] = useState(false);

  useEffect(() => {
    if (!showHint) return undefined;
    const timer = setTimeout(setShowHint, duration, false);
    return () => clearTimeout(timer);
  }, [showHint, duration]);

  return {
    showHint,
    hintPress: () => setShowHint((isOn) => !isOn),
    hideHint: () => setShowHint(false),
  };
}
