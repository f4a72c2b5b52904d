import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { TitleRow } from '../rows';

export const StageTitle = ({ row }: { row: TitleRow }) => (
  <View style={[styles.block, row.indexItem === 0 && styles.first]}>
    <Text size={12} weight="bold" style={styles.order}>
      {row.stage_order_view?.toUpperCase()}
    </Text>
    <Text accessibilityRole="header" size={24} weight="semibold" style={styles.name}>
      {row.name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  block: {
    height: ratioW(160) + 15,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(4),
  },
  first: { height: ratioW(60) + 15 },
  order: { letterSpacing: 1, color: CommonColors.jade_green5 },
  name: {
    maxWidth: CommonSize.srcWidth - 80,
    lineHeight: ratioW(32),
    textAlign: 'center',
    color: CommonColors.text1,
  },
});
