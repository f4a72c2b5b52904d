import { useEffect, useState } from 'react';

import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';

/**
 * Monitoring hears how long the learner waits for a picture, which gets what this gives. Given the
 * `link`, it also hears which picture has failed, and why.
 */
export function usePictureWatch(name: string, link?: string) {
  // Through state: a picture that is drawn ahead may come before the wait begins.
  const [outcome, setOutcome] = useState<'loaded' | { error: string }>();
  const [about] = useState({
    service: DD_RUM_SERVICE.IMAGE,
    interaction_flow: name,
    source: 'api',
  });

  useEffect(() => monitoring.startAction(name, about), [name, about]);
  useEffect(() => {
    if (outcome === 'loaded') monitoring.stopAction(name, about);
    else if (outcome) {
      const details = link && { link, ...outcome };
      monitoring.addError(name, { ...about, message: 'image_error', ...details });
    }
  }, [outcome, name, about, link]);

  return {
    onLoad: () => setOutcome('loaded'),
    onError: ({ error }: { error: string }) => setOutcome({ error }),
  };
}
