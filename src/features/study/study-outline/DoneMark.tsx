import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';

/** A tick that marks something as learnt. `size` is in points. */
export const DoneMark = ({ size }: { size: number }) => (
  <View
    accessible
    role="img"
    aria-label="Đã học"
    style={[styles.mark, { width: size, height: size, borderRadius: size / 2 }]}
  >
    <Icon name="check" size={size * 0.62} color={CommonColors.white} strokeWidth={3.5} />
  </View>
);

const styles = StyleSheet.create({
  mark: { alignItems: 'center', justifyContent: 'center', backgroundColor: CommonColors.green },
});
