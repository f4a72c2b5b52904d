import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import { TAB_NAMES, TAB_SCREENS } from '#/constants/tab-routes';
import { useShallowEqualSelector } from '#/store/selectors';

import { TAB_RELOADS } from './tab-reloads';

/**
 * Returns the tab whose first screen this is, if there is one. A failed screen can't react to a press on its
 * tab, so this hook does, and tries again.
 */
export function useFailedTab(isFailed: boolean, onRetry: () => void) {
  const dispatch = useDispatch();
  const { name } = useRoute();
  const tab = TAB_NAMES.find((each) => TAB_SCREENS[each][0] === name);
  const reload = tab && TAB_RELOADS[tab];
  const isAsked = useShallowEqualSelector(({ loading }) => !!reload && loading[reload.flag]);

  const retry = useEffectEvent(onRetry);
  useEffect(() => {
    if (!isFailed || !reload || !isAsked) return;
    dispatch(reload.update(false));
    retry();
  }, [dispatch, isAsked, isFailed, reload]);

  return tab;
}
