import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { StandsStill } from './timers';

/**
 * Runs `leadOn`, the way on from a screen that continues without a press, once `isDue` is true. While a
 * window or another screen is above, it waits until that has closed.
 */
export function useLeadOn(isDue: boolean, leadOn: () => void) {
  const isInFront = useIsFocused() && !use(StandsStill);
  const go = useEffectEvent(leadOn);
  useEffect(() => {
    if (isDue && isInFront) go();
  }, [isDue, isInFront]);
}
