import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** A line at the lower edge of a video that shows how much has been played, from 0 to 1. */
export const TimeLine = ({ share }: { share: number }) => (
  <View style={styles.line}>
    <View style={[styles.played, { width: `${share * 100}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: ratioW(4),
    pointerEvents: 'none',
    backgroundColor: CommonColors.white2,
  },
  played: {
    position: 'absolute',
    bottom: 0,
    height: ratioW(6),
    backgroundColor: CommonColors.theme2,
  },
});
