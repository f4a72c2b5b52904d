/*
 * Fills the screen with a white view that holds a message and a way to try again. `onRetry` comes
 * from the error boundary and goes on to `BrokenPart` unchanged.
 */
import { StyleSheet, View } from 'react-native';

import { BrokenPart } from '#/components/failures/BrokenPart';
import type { FallbackProps } from '#/components/failures/GlobalErrorBoundries';
import { CommonColors } from '#/theme/colors';

/** What is left of a screen that could not be drawn. */
export const ErrorBoundariesHeader = ({ onRetry }: FallbackProps) => (
  <View style={styles.screen}>
    <BrokenPart
      text="Đã có lỗi xảy ra, bạn vui lòng khởi động lại ứng dụng nhé."
      onRetry={onRetry}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonColors.white },
});
