import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { actionRenderLearnfeed, onUpdateLoadingHome } from '#/store/flags';
import { useSelector } from '#/store/selectors';

/**
 * Loads when the home opens, and when it is asked to: by a press on its tab, or by a lesson that has
 * changed what the road shows. Beneath the lesson it waits for the learner, and then loads once.
 */
export function useReloads(load: () => void) {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isAsked = useSelector(
    ({ loading, render }) => loading.isLoadingHome || render.isRenderLearnFeed,
  );
  const hasLoaded = useRef(false);
  const isDue = useRef(true);
  const loadNow = useEffectEvent(load);

  useEffect(() => {
    if (isAsked) {
      isDue.current = true;
      // Two homes may be open: the flags stay until both have seen them.
      queueMicrotask(() => {
        dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } }));
        dispatch(actionRenderLearnfeed({ data: { isRenderLearnFeed: false } }));
      });
    }
    if (!isDue.current || (hasLoaded.current && !isFocused)) return;
    hasLoaded.current = true;
    isDue.current = false;
    loadNow();
  }, [dispatch, isAsked, isFocused]);
}
