import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { Images } from '#/assets/images';
import { BrokenPart } from '#/components/failures/BrokenPart';
import type { FallbackProps } from '#/components/failures/GlobalErrorBoundries';
import { clearStage } from '#/features/account/way-in/actions';
import { Image } from '#/platform/drawing/image';
import { monitoring } from '#/services/monitoring';
import { onUpdateLoadingHome } from '#/store/flags';
import { useSelector } from '#/store/selectors';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

const VIEW = 'homescreen_homeheader';

/**
 * Replaces the road if it throws an error while rendering. The learner can load the road again with the
 * button here or by pressing the tab.
 */
export function HomeFallback({ onRetry }: FallbackProps) {
  const dispatch = useDispatch();
  const isAsked = useSelector(({ loading }) => loading.isLoadingHome);

  useEffect(() => {
    monitoring.startView(VIEW, { name: 'HomeScreen_Header', actionName: 'render' });
    monitoring.stopView(VIEW, { name: 'HomeScreen_Header', actionName: 'render' });
  }, []);

  function loadAgain() {
    dispatch(onUpdateLoadingHome({ data: { isLoadingHome: false } }));
    // The stored data of the road may have caused the error. It is cleared because it would be rendered
    // again before the new data has loaded.
    dispatch(clearStage());
    onRetry();
  }

  const answerTab = useEffectEvent(loadAgain);
  useEffect(() => {
    if (isAsked) answerTab();
  }, [isAsked]);

  return (
    <View style={styles.screen}>
      <View style={styles.header}>
        <Image source={Images.img_logo_on_light} style={styles.logo} contentFit="contain" />
      </View>
      <BrokenPart onRetry={loadAgain} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: {
    justifyContent: 'flex-end',
    height: ratioH(94),
    paddingHorizontal: ratioW(16),
    paddingBottom: ratioH(8),
    backgroundColor: CommonColors.white,
  },
  logo: { width: ratioW(120), height: ratioW(32) },
});
