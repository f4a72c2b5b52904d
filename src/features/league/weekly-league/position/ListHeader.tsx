import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { Text } from '#/components/Text';
import { FeastPicture } from '#/features/lessons/lesson-results/components/FeastPicture';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { LeagueStanding } from '../records';
import { DaysLeft } from './DaysLeft';

const PICTURE = ratioW(230);
const GAP = ratioW(12);
export const HEADER_HEIGHT = PICTURE + GAP;

/** How long the badge takes for half a rotation. Then it rotates back. */
const TURN_MS = 2000;

/** The learner's league, shown above the list of its learners. */
export function ListHeader({ standing }: { standing: LeagueStanding }) {
  const degrees = useSharedValue(0);

  useEffect(() => {
    degrees.set(
      withRepeat(withTiming(180, { duration: TURN_MS, easing: Easing.linear }), -1, true),
    );
    return () => cancelAnimation(degrees);
  }, [degrees]);

  const turning = useAnimatedStyle(() => ({ transform: [{ rotateY: `${degrees.value}deg` }] }));

  return (
    <FeastPicture style={styles.header}>
      {/* Without a view of its own around it, iPhones would hide the half of the badge that is turned behind
          the picture. */}
      <View collapsable={false}>
        <Animated.View style={turning}>
          <Image
            source={standing.rank_badge}
            contentFit="contain"
            style={styles.badge}
            aria-hidden
          />
        </Animated.View>
      </View>
      <Text
        accessibilityRole="header"
        numberOfLines={2}
        size={22}
        weight="bold"
        style={styles.name}
      >
        {standing.rank_name}
      </Text>
      <DaysLeft days={standing.remaining_days} />
    </FeastPicture>
  );
}

const styles = StyleSheet.create({
  header: { height: PICTURE, marginBottom: GAP, paddingBottom: ratioW(22), gap: ratioW(8) },
  badge: { width: ratioW(80), height: ratioW(80) },
  name: {
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(30),
    textAlign: 'center',
    color: CommonColors.white,
  },
});
