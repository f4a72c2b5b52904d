import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { actionRenderLearnfeed, onUpdateLoadingHome } from '#/store/flags';
import { useSelector } from '#/store/selectors';

/**
 * Calls `load` when the road opens, and again when the learner presses its tab or a lesson has changed what
 * the road shows. If another screen is above the road, it waits until the learner comes back, and then loads
 * once.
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
      // Two roads may be open, so the flags are cleared only after both have seen them.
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
