import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** Marks an exercise about a word that the learner has learned before. */
export const PracticeBadge = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.pill, style]}>
    <Icon name="refresh" size={ratioW(14)} strokeWidth={2.5} color={CommonColors.orange4} />
    <Text size={12} weight="semibold" style={styles.text}>
      ÔN TẬP TỪ VỰNG
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    height: ratioW(32),
    paddingHorizontal: ratioW(14),
    borderRadius: ratioW(16),
    backgroundColor: 'rgba(255, 242, 230, 0.5)',
  },
  text: { color: CommonColors.orange4 },
});
