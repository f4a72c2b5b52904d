import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import type { FallbackProps } from '#/components/failures/GlobalErrorBoundries';
import { ScreenContent } from '#/components/ScreenContent';
import { STACK_NAME } from '#/constants/route-names';
import { popToTop } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';

import { useFailedTab } from './use-failed-tab';

/** Shown in place of a screen that has failed to render. */
export function BrokenScreen({ onRetry }: FallbackProps) {
  const { name } = useRoute();
  const lowest = useNavigation().getState()?.routes[0]?.name;
  const tab = useFailedTab(true, onRetry);

  return (
    <View style={styles.screen}>
      <ScreenContent
        isFailed
        onReload={onRetry}
        hasWayOut={!tab && name !== STACK_NAME.BOTTOM_TAB}
        // Goes straight to the tabs. The screens in between may belong to a lesson that is over.
        onLeave={lowest === STACK_NAME.BOTTOM_TAB ? popToTop : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
