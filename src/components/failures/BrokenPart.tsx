import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Text } from '../Text';

/** Stands in the room of a part of a screen that could not be drawn: for `GlobalErrorBoundries`. */
export const BrokenPart = () => (
  <View style={styles.room}>
    <Text size={14} weight="semibold" style={styles.text}>
      Đã có lỗi xảy ra, bạn vui lòng báo lỗi và khởi động lại ứng dụng nhé.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  room: { flexGrow: 1, justifyContent: 'center', padding: ratioW(28) },
  text: { lineHeight: ratioW(22), textAlign: 'center', color: CommonColors.gray1 },
});
