import { useEffect, useEffectEvent } from 'react';

import { useLearnHome } from './learn-home';

/** Stands for a screen that a campaign has opened, and that has nothing to show then. */
export function LeadHome() {
  const goHome = useEffectEvent(useLearnHome());
  useEffect(() => goHome(), []);
  return null;
}
