import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { resetSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { useLeadOn } from '#/hooks/lead-on';
import { useTimers } from '#/hooks/timers';

/** Milliseconds in which the road comes to rest at the topic. */
const ARRIVAL = 500;

/**
 * Opens the topic that the learner has picked in the search, and has the search forget it. What comes up
 * over the road in between is seen first.
 */
export function OpenPickedTopic({ onOpen }: { onOpen?: () => void }) {
  const dispatch = useDispatch();
  const after = useTimers();
  const [hasArrived, setArrived] = useState(false);

  useEffect(() => after(ARRIVAL, () => setArrived(true)), [after]);
  useLeadOn(hasArrived, () => {
    onOpen?.();
    dispatch(resetSearchStatus());
  });

  return null;
}
