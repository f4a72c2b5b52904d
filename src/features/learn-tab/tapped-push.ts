import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { onOpenNoti } from '#/features/notifications/open-noti';
import { onClearNoti } from '#/features/notifications/store/actions';
import { useSelector } from '#/store/selectors';

/** Milliseconds that the home gets to settle before a push leads away from it. */
const PATIENCE = 2000;

/** Leads to what a tapped push is about. Each push that is tapped meanwhile is led to as well. */
export function useTappedPush() {
  const dispatch = useDispatch();
  const notiData = useSelector(({ noti }) => noti.notiData);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());

  useEffect(() => {
    if (!notiData) return;
    const timer = setTimeout(() => {
      timers.current.delete(timer);
      onOpenNoti(notiData);
      dispatch(onClearNoti());
    }, PATIENCE);
    timers.current.add(timer);
  }, [dispatch, notiData]);

  useEffect(() => {
    const waiting = timers.current;
    return () => waiting.forEach(clearTimeout);
  }, []);
}
