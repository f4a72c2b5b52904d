import { StatusBar } from 'expo-status-bar';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { ElementAnimation } from '#/components/graphics/ElementAnimation';
import { Text } from '#/components/Text';
import { Confetti } from '#/features/lessons/lesson-results/components/FeastPicture';
import { POP_MS, PopIn } from '#/features/lessons/lesson-results/components/PopIn';
import { useTimers } from '#/hooks/timers';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { LeagueStanding } from '../records';
import { DaysLeft } from './DaysLeft';

/** The phases of the animation in their order, and how long each of them takes, in milliseconds. */
const BEAT_MS = { grow: POP_MS, rise: 500, name: 350, days: 350, rest: 1500, fade: 1000 };
type Beat = keyof typeof BEAT_MS;
const BEATS = Object.keys(BEAT_MS) as Beat[];

/** How far the badge rises, to make room for the texts. */
const RISE = 85;

interface Props {
  standing: LeagueStanding;
  onDone: () => void;
}

/** Presents the learner's league on the whole screen, and then fades out. */
export function AnimationRank({ standing, onDone }: Props) {
  const [beat, setBeat] = useState<Beat>('grow');
  const lift = useSharedValue(0);
  const opacity = useSharedValue(1);
  const hasBegun = (other: Beat) => BEATS.indexOf(beat) >= BEATS.indexOf(other);

  const after = useTimers();
  const finish = useEffectEvent(onDone);
  useEffect(() => {
    const duration = BEAT_MS[beat];
    if (beat === 'rise') lift.set(withTiming(RISE, { duration }));
    if (beat === 'fade') opacity.set(withTiming(0, { duration }));
    const next = BEATS[BEATS.indexOf(beat) + 1];
    return after(duration, () => (next ? setBeat(next) : finish()));
  }, [beat, lift, opacity, after]);

  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }));
  const rising = useAnimatedStyle(() => ({ transform: [{ translateY: -lift.value }] }));

  return (
    <Animated.View style={[styles.layer, fading]}>
      <StatusBar style="dark" />
      <Confetti />
      <Animated.View style={[styles.block, rising]}>
        <PopIn>
          <Image
            source={standing.rank_badge}
            contentFit="contain"
            style={styles.badge}
            aria-hidden
          />
        </PopIn>
        <ElementAnimation isShow={hasBegun('name')} duration={BEAT_MS.name}>
          <Text size={26} weight="bold" style={styles.name}>
            {standing.rank_name}
          </Text>
        </ElementAnimation>
        <ElementAnimation isShow={hasBegun('days')} duration={BEAT_MS.days}>
          <DaysLeft days={standing.remaining_days} />
        </ElementAnimation>
      </Animated.View>
    </Animated.View>
  );
}

const BADGE = ratioW(220);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: CommonColors.bg1 },
  // Puts the badge in the middle of the screen at first, however much space the texts below it need.
  block: {
    position: 'absolute',
    top: '50%',
    left: ratioW(24),
    right: ratioW(24),
    marginTop: -BADGE / 2,
    alignItems: 'center',
    gap: ratioW(8),
  },
  badge: { width: BADGE, height: BADGE },
  name: { lineHeight: ratioW(36), textAlign: 'center' },
});
