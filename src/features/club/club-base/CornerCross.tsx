import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The close button in the upper right corner of a window. */
export const CornerCross = ({ onPress }: { onPress: () => void }) => (
  <View style={styles.corner}>
    <HeaderIcon
      icon={<Icon name="x" color={CommonColors.gray11} />}
      label="Đóng"
      onPress={onPress}
    />
  </View>
);

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: ratioW(16), right: ratioW(16) },
});
