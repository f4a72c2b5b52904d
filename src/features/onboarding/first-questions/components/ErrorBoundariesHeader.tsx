import { StyleSheet, View } from 'react-native';

import { BrokenPage } from '#/components/failures/BrokenPage';
import type { FallbackProps } from '#/components/failures/GlobalErrorBoundries';
import { CommonColors } from '#/theme/colors';

/** What is left of a screen that could not be drawn. */
export const ErrorBoundariesHeader = (props: FallbackProps) => (
  <View style={styles.screen}>
    <BrokenPage {...props} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
