import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /** From 0 to 100. */
  progress?: number;
  height?: number;
  widthProgress?: number;
  trackColor?: string;
}

/** A bar that shows how much of a mission or topic is done. */
export const Progress = ({
  progress = 0,
  height = 2,
  widthProgress = ratioW(80),
  trackColor = CommonColors.BW20,
}: Props) => (
  <View style={[styles.track, { width: widthProgress, height, backgroundColor: trackColor }]}>
    <View style={[styles.fill, { width: (progress * widthProgress) / 100, height }]} />
  </View>
);

const styles = StyleSheet.create({
  track: { borderRadius: 4 },
  fill: { borderRadius: 20, backgroundColor: CommonColors.orange4 },
});
