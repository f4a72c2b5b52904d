import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { StandsStill } from './timers';

/**
 * Continues from a screen without a press: runs `leadOn`, the way on, as soon as `isDue` is true. While a
 * window or another screen covers this one, it waits until that has closed.
 */
export function useLeadOn(isDue: boolean, leadOn: () => void) {
  const isInFront = useIsFocused() && !use(StandsStill);
  const go = useEffectEvent(leadOn);
  useEffect(() => {
    if (isDue && isInFront) go();
  }, [isDue, isInFront]);
}
