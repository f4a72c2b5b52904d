import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** How far the video has come, from 0 to 1, along its lower edge. */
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
