import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

/** What is left of a screen that could not be drawn. */
export function ErrorBoundariesHeader() {
  const insets = useSafeAreaPadding();
  return (
    <View style={[styles.screen, insets]}>
      <Text size={16} weight="bold" style={styles.text}>
        Đã có lỗi xảy ra, bạn vui lòng khởi động lại ứng dụng nhé.
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', backgroundColor: 'white' },
  text: { margin: ratioW(24), textAlign: 'center' },
});
