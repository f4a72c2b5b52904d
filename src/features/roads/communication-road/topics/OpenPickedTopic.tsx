import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import { resetSearchStatus } from '#/features/course/learn-feed/store/hand-overs';
import { useLeadOn } from '#/hooks/lead-on';
import { useTimers } from '#/hooks/timers';

/** How long the road takes to scroll to the topic and settle there, in milliseconds. */
const ARRIVAL = 500;

/**
 * Opens the topic that the learner picked on another screen, and then clears `idSearch`. If a popup covers
 * the road, the topic opens once the popup has closed.
 */
export function OpenPickedTopic({ onOpen }: { onOpen: () => void }) {
  const dispatch = useDispatch();
  const after = useTimers();
  const [hasArrived, setArrived] = useState(false);

  useEffect(() => after(ARRIVAL, () => setArrived(true)), [after]);
  useLeadOn(hasArrived, () => {
    onOpen();
    dispatch(resetSearchStatus());
  });

  return null;
}
