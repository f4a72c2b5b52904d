import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** How many days this week's league still lasts. */
export function DaysLeft({ days }: { days?: number }) {
  if (typeof days !== 'number') return null;
  return (
    <View style={styles.row}>
      <Icon name="clock" size={ratioW(16)} color={CommonColors.orange4} />
      <Text size={15} weight="semibold" style={styles.days}>
        {days} ngày
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(6),
    paddingVertical: ratioW(3),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
  },
  days: { lineHeight: ratioW(22), color: CommonColors.orange4 },
});
