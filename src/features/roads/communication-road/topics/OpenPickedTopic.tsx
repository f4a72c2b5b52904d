import { useEffect, useState } from 'react';

import { useLeadOn } from '#/hooks/lead-on';
import { useTimers } from '#/hooks/timers';

/** How long the road takes to scroll to the topic and settle there, in milliseconds. */
const ARRIVAL = 500;

/**
 * Opens the topic that the learner picked on another screen. If a popup covers the road, the topic opens once
 * the popup has closed.
 */
export function OpenPickedTopic({ onOpen }: { onOpen: () => void }) {
  const after = useTimers();
  const [hasArrived, setArrived] = useState(false);

  useEffect(() => after(ARRIVAL, () => setArrived(true)), [after]);
  useLeadOn(hasArrived, onOpen);

  return null;
}
