import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import type { FallbackProps } from '#/components/failures/GlobalErrorBoundries';
import { ScreenContent } from '#/components/ScreenContent';
import { STACK_NAME } from '#/constants/route-names';
import { TAB_NAMES, TAB_SCREENS } from '#/constants/tab-routes';
import { popToTop } from '#/services/navigation';
import { useShallowEqualSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';

import { TAB_RELOADS } from './tab-reloads';

/** Stands in for a screen that could not be drawn. A tab's first screen also heeds its tab. */
export function BrokenScreen({ onRetry }: FallbackProps) {
  const dispatch = useDispatch();
  const { name } = useRoute();
  const lowest = useNavigation().getState()?.routes[0]?.name;
  const tab = TAB_NAMES.find((each) => TAB_SCREENS[each][0] === name);
  const reload = tab && TAB_RELOADS[tab];
  const isAsked = useShallowEqualSelector(({ loading }) => !!reload && loading[reload.flag]);

  const retry = useEffectEvent(onRetry);
  useEffect(() => {
    if (!reload || !isAsked) return;
    dispatch(reload.update(false));
    retry();
  }, [dispatch, isAsked, reload]);

  return (
    <View style={styles.screen}>
      <ScreenContent
        isFailed
        onReload={onRetry}
        hasWayOut={!tab && name !== STACK_NAME.BOTTOM_TAB}
        // Past what lies between: that may be a lesson which is over.
        onLeave={lowest === STACK_NAME.BOTTOM_TAB ? popToTop : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
