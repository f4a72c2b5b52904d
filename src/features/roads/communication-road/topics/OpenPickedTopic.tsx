import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import { resetSearchStatus } from '#/features/course/learn-feed/store/hand-overs';

/** Milliseconds in which the road comes to rest at the topic. */
const ARRIVAL = 500;

/** Opens the topic that the learner has picked in the search, and has the search forget it. */
export function OpenPickedTopic({ onOpen }: { onOpen?: () => void }) {
  const dispatch = useDispatch();
  const open = useEffectEvent(() => {
    onOpen?.();
    dispatch(resetSearchStatus());
  });

  useEffect(() => {
    let frame = 0;
    const timer = setTimeout(() => {
      frame = requestAnimationFrame(() => open());
    }, ARRIVAL);
    return () => {
      clearTimeout(timer);
      cancelAnimationFrame(frame);
    };
  }, []);

  return null;
}
