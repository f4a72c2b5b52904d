import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

export const RatingStar = ({ numOfStar = 1 }: { numOfStar?: number }) => (
  <View accessible role="img" aria-label={`${numOfStar} sao`} style={styles.row}>
    {Array.from({ length: numOfStar }, (_, index) => (
      <Icon key={index} filled name="star" size={ratioW(16)} color={CommonColors.yellow5} />
    ))}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: ratioW(2) } });
