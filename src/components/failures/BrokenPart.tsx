/*
 * Draws a centred message above a retry button, and the button hands its press straight to the
 * `onRetry` it was given. `GlobalErrorBoundries` passes only `onRetry`, so the default texts show
 * whenever this component is its direct fallback.
 */
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { GlobalButton } from '../buttons/GlobalButton';
import { Text } from '../Text';
import type { FallbackProps } from './GlobalErrorBoundries';

/**
 * A wrapper such as `BrokenPage` sets its own text here and passes `onRetry` on.
 */
interface Props extends FallbackProps {
  text?: string;
  buttonText?: string;
}

/** Replaces a part of a screen that has failed to render. Pass it to `GlobalErrorBoundries`. */
export const BrokenPart = ({
  text = 'Đã có lỗi xảy ra, bạn vui lòng báo lỗi và khởi động lại ứng dụng nhé.',
  buttonText = 'Thử lại',
  onRetry,
}: Props) => (
  <View style={styles.room}>
    <Text size={14} weight="semibold" style={styles.text}>
      {text}
    </Text>
    <GlobalButton isLinear text={buttonText} onPress={onRetry} />
  </View>
);

const styles = StyleSheet.create({
  room: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(20),
    padding: ratioW(28),
  },
  text: { lineHeight: ratioW(22), textAlign: 'center', color: CommonColors.gray1 },
});
