import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { TitleRow } from '../rows';

/** Where a stage of the road begins. */
export const StageTitle = ({ row }: { row: TitleRow }) => (
  <View style={[styles.block, row.indexItem === 0 && styles.first]}>
    <Text style={styles.order}>{row.stage_order_view?.toUpperCase()}</Text>
    <Text accessibilityRole="header" style={styles.name}>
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
  order: {
    ...Fonts.BeVietnamProBold,
    fontSize: ratioW(12),
    letterSpacing: 1,
    color: CommonColors.jade_green5,
  },
  name: {
    ...Fonts.BeVietnamProSemiBold,
    maxWidth: CommonSize.srcWidth - 80,
    fontSize: ratioW(24),
    lineHeight: ratioW(32),
    textAlign: 'center',
    color: CommonColors.text1,
  },
});
