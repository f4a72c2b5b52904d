import { useEffect, useEffectEvent } from 'react';

import { monitoring } from '#/services/monitoring';
import { getCurrentRoute } from '#/services/navigation';

/** Reports to the monitoring, once, on which screen a microphone is shown. */
export function useMicView(name: string, place?: { source: string; service: string }) {
  const report = useEffectEvent(() => {
    if (!place) return;
    const view = `${getCurrentRoute()}_${name}`;
    monitoring.startView(view, place);
    monitoring.stopView(view, { interaction_reason: 'render_mic', service: place.service });
  });
  useEffect(() => report(), []);
}
