import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { actionRenderLearnfeed, onUpdateLoadingHome } from '#/store/flags';
import { useSelector } from '#/store/selectors';

/**
 * Loads when the home opens, and when it is asked to: by a press on its tab, or by a lesson that has
 * changed what the road shows.
 */
export function useReloads(load: () => void) {
  const dispatch = useDispatch();
  const isAsked = useSelector(
    ({ loading, render }) => loading.isLoadingHome || render.isRenderLearnFeed,
  );
  const hasLoaded = useRef(false);
  const loadNow = useEffectEvent(load);

  useEffect(() => {
    if (hasLoaded.current && !isAsked) return;
    hasLoaded.current = true;
    loadNow();
    if (!isAsked) return;
    // Two homes may be open: the flags stay until both have seen them.
    queueMicrotask(() => {
      dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } }));
      dispatch(actionRenderLearnfeed({ data: { isRenderLearnFeed: false } }));
    });
  }, [dispatch, isAsked]);
}
