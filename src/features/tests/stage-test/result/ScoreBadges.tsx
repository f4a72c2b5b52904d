import { StyleSheet, View } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';

import { Staged } from '#/components/graphics/Staged';
import { Image } from '#/platform/drawing/image';
import { ratioW } from '#/theme/scale';

import { Pictures } from '../pictures';
import { badgesFor, badgeTime } from './timeline';

const BADGES = [
  [Pictures.score_badge_left, Pictures.score_badge_left_active],
  [Pictures.score_badge_center, Pictures.score_badge_center_active],
  [Pictures.score_badge_right, Pictures.score_badge_right_active],
];
const FLASH_MS = 150;

/** Three badges that light up one after another. The score decides how many do. */
export function ScoreBadges({ score, time }: { score: number; time: SharedValue<number> }) {
  const lit = badgesFor(score);

  return (
    <View accessible accessibilityLabel={`${lit} trên 3 huy hiệu`} style={styles.badges}>
      {BADGES.map(([face, litFace], index) => (
        <View key={index} style={index === 1 ? styles.center : styles.side}>
          <Image source={face} style={styles.badge} />
          {index < lit && (
            <Staged
              time={time}
              from={badgeTime(index)}
              to={badgeTime(index) + FLASH_MS}
              style={StyleSheet.absoluteFill}
            >
              <Image source={litFace} style={styles.badge} />
            </Staged>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  badges: { flexDirection: 'row', justifyContent: 'center' },
  badge: { width: ratioW(92), height: ratioW(108) },
  center: { zIndex: 1, marginHorizontal: -ratioW(5) },
  side: { marginTop: ratioW(20) },
});
