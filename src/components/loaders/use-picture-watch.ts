import { useEffect, useState } from 'react';

import { DD_RUM_SERVICE } from '#/constants/tracking';
import { monitoring } from '#/services/monitoring';

/**
 * Reports to monitoring how long the learner waits for a picture. Pass the returned callbacks to the
 * picture. With `link`, the report of a failure also contains the picture's address and the error.
 */
export function usePictureWatch(name: string, link?: string) {
  // Whether the picture has loaded or failed. The callbacks don't report this themselves, because they may
  // run before the first effect below has started measuring. The second effect reports it.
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
