import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  percent?: number;
  /** The text beside the bar. */
  contentRight?: string;
  containerStyle?: StyleProp<ViewStyle>;
  lineContainer?: StyleProp<ViewStyle>;
}

/** A thin progress bar, with its value as a text beside it. */
export const ProgressLine = ({
  percent = 0,
  contentRight,
  containerStyle,
  lineContainer,
}: Props) => (
  <View style={[styles.row, containerStyle]}>
    <View style={[styles.track, lineContainer]}>
      <Gradient
        colors={[CommonColors.jade_green, CommonColors.jade_green1]}
        locations={[0.25, 0.95]}
        angle={286}
        style={[styles.fill, { width: `${Math.min(percent, 100)}%` }]}
      />
    </View>
    {!!contentRight && (
      <Text size={12} style={styles.figures}>
        {contentRight}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ratioW(6) },
  track: {
    width: '100%',
    height: ratioW(6),
    borderRadius: ratioW(20),
    overflow: 'hidden',
    backgroundColor: CommonColors.white1,
  },
  fill: { height: '100%', borderRadius: ratioW(20) },
  figures: { flexShrink: 1, color: CommonColors.gray4 },
});
