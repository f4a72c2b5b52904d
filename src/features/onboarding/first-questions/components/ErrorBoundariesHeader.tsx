import { StyleSheet, View } from 'react-native';

import { BrokenPage } from '#/components/failures/BrokenPage';
import type { FallbackProps } from '#/components/failures/GlobalErrorBoundries';
import { CommonColors } from '#/theme/colors';

/** Shown in place of a screen that has failed to render. */
export const ErrorBoundariesHeader = (props: FallbackProps) => (
  <View style={styles.screen}>
    <BrokenPage {...props} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
