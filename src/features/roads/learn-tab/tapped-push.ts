import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { whenUncovered } from '#/components/windows/window-stack';
import { onClearNoti } from '#/features/account/notifications/store/actions';
import { markLearner } from '#/services/in-front';
import { useSelector } from '#/store/selectors';

import { onOpenNoti } from './open-noti';

/** How long the Learn tab gets to settle before a push opens another screen, in milliseconds. */
const PATIENCE = 2000;

/**
 * Opens what a tapped push is about, once no window is open. If the learner taps several pushes, each of
 * them is opened.
 */
export function useTappedPush() {
  const dispatch = useDispatch();
  const notiData = useSelector(({ noti }) => noti.notiData);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    if (!notiData) return;
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      const isSameLearner = markLearner();
      whenUncovered(() => isSameLearner() && onOpenNoti(notiData));
      dispatch(onClearNoti());
    }, PATIENCE);
    timers.current.add(timer);
  }, [dispatch, notiData]);

  useEffect(() => {
    const waiting = timers.current;
    return () => waiting.forEach(clearTimeout);
  }, []);
}
