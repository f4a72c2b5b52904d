import { useIsFocused } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';

import { StandsStill } from './timers';

/** The way on from a screen that moves by itself. What lies above it is left alone until it goes. */
export function useLeadOn(isDue: boolean, leadOn: () => void) {
  const isInFront = useIsFocused() && !use(StandsStill);
  const go = useEffectEvent(leadOn);
  useEffect(() => {
    if (isDue && isInFront) go();
  }, [isDue, isInFront]);
}
