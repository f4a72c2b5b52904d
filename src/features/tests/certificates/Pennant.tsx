import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';

interface Props {
  width: number;
  /** Height of the rectangular part. `point` is the height of the triangle below it. */
  band: number;
  point: number;
  color?: string;
}

/** A dark pennant that hangs from the top, behind the badge of a level. */
export const Pennant = ({ width, band, point, color = CommonColors.blue1 }: Props) => (
  <View pointerEvents="none" style={styles.place}>
    <View style={{ width, height: band, backgroundColor: color }} />
    <View
      style={[
        styles.point,
        {
          borderLeftWidth: width / 2,
          borderRightWidth: width / 2,
          borderTopWidth: point,
          borderTopColor: color,
        },
      ]}
    />
  </View>
);

const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, left: 0 },
  point: {
    width: 0,
    height: 0,
    borderLeftColor: CommonColors.transparent,
    borderRightColor: CommonColors.transparent,
  },
});
