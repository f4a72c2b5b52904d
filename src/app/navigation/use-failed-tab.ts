import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import { TAB_NAMES, TAB_SCREENS } from '#/constants/tab-routes';
import { useShallowEqualSelector } from '#/store/selectors';

import { TAB_RELOADS } from './tab-reloads';

/**
 * If a tab's first screen has failed to load or render, lets a press on the tab try again. Returns the tab,
 * or undefined if the current screen isn't the first one of a tab.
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
