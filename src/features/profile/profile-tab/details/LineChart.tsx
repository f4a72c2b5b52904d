import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** An entry in the legend of a ring chart. */
export const LineChart = ({ iconColor, title }: { iconColor: string; title: string }) => (
  <View style={styles.entry}>
    <View style={[styles.color, { backgroundColor: iconColor }]} />
    <Text size={12} numberOfLines={1} style={styles.title}>
      {title}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  entry: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: ratioW(4) },
  color: { width: ratioW(12), height: ratioW(12), borderRadius: ratioW(4) },
  title: { flexShrink: 1, color: CommonColors.black },
});
