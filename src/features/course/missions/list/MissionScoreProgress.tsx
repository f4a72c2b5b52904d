import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';

/** How many of the missions' points the learner has collected. */
export function MissionScoreProgress({ score = 0, total = 0 }: { score?: number; total?: number }) {
  const share = total > 0 ? Math.min(score / total, 1) : 0;
  return (
    <View style={styles.row}>
      <View style={styles.bar}>
        <View style={[styles.filled, { width: `${share * 100}%` }]} />
      </View>
      <Image source={Pictures.point} style={styles.point} aria-hidden />
      <Text size={12} weight="bold" style={styles.text}>
        {`${score}/${total}`}
      </Text>
    </View>
  );
}

const HEIGHT = ratioW(16);
const POINT = ratioW(28);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    marginTop: ratioW(16),
    marginLeft: POINT / 2,
  },
  bar: {
    width: ratioW(143),
    height: HEIGHT,
    overflow: 'hidden',
    borderTopRightRadius: HEIGHT / 2,
    borderBottomRightRadius: HEIGHT / 2,
    backgroundColor: 'rgba(255, 255, 255, 0.3)',
  },
  filled: { height: '100%', backgroundColor: CommonColors.yellow },
  point: { position: 'absolute', left: -POINT / 2, width: POINT, height: POINT },
  text: { color: CommonColors.white },
});
