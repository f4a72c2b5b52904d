import { useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import type { WeeklyLearnTimeProgress } from '#/features/account/accounts/store/statistic';
import { useTimers } from '#/hooks/timers';
import { measureOnScreen, type ScreenPlace } from '#/platform/drawing/place-on-screen';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const GOLD = '#FDB022';
const GREY = '#D0D5DD';
const SLOT = ratioW(32);
const BIG = ratioW(26);
const SMALL = ratioW(24);

/** A gold star. The white disc behind it makes it visible on a full bar, which is gold as well. */
export const GoldStar = () => (
  <View style={[styles.slot, styles.gold]}>
    <Icon name="star" filled size={BIG} color={GOLD} />
  </View>
);

/** How long the star waits before it flies, in milliseconds. */
const FLIGHT_AFTER = 800;
const FLIGHT_MS = 1000;
const SHRINK_MS = 8000;

interface FlyingProps {
  /** Today's star in the week, where the flying star lands. */
  today: Ref<View> & { current: View | null };
}

/**
 * The star at the end of the bar that shows today's study time. Once the day's target is met, it flies to
 * today's place in the week and stays there.
 */
export function FlyingStar({ today }: FlyingProps) {
  const slot = useRef<View>(null);
  const after = useTimers();
  const callOff = useRef<() => void>(undefined);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const scale = useSharedValue(1);

  function fly(from: ScreenPlace, to: ScreenPlace) {
    const middle = (place: ScreenPlace) => [
      place.px + place.width / 2,
      place.py + place.height / 2,
    ];
    const [fromX = 0, fromY = 0] = middle(from);
    const [toX = 0, toY = 0] = middle(to);
    x.set(withTiming(toX - fromX, { duration: FLIGHT_MS, easing: Easing.linear }));
    y.set(withTiming(toY - fromY, { duration: FLIGHT_MS, easing: Easing.bounce }));
    scale.set(withTiming(SMALL / BIG, { duration: SHRINK_MS, easing: Easing.out(Easing.bounce) }));
  }

  function prepare() {
    callOff.current?.();
    callOff.current = after(FLIGHT_AFTER, () =>
      measureOnScreen(slot.current, (from) =>
        measureOnScreen(today.current, (to) => fly(from, to)),
      ),
    );
  }

  const flying = useAnimatedStyle(() => ({
    transform: [{ translateX: x.value }, { translateY: y.value }, { scale: scale.value }],
  }));

  return (
    <View ref={slot} style={styles.slot} onLayout={prepare}>
      <View style={styles.emptied}>
        <Icon name="check" size={ratioW(18)} color={CommonColors.white} strokeWidth={3} />
      </View>
      <Animated.View testID="flying-star" style={flying}>
        <GoldStar />
      </Animated.View>
    </View>
  );
}

interface WeekProps {
  days: NonNullable<WeeklyLearnTimeProgress['progress']>;
  todayIndex: number;
  today: Ref<View>;
}

/** A star for each day of the week. Today's is always grey, because the star from the bar lands on it. */
export const WeekRow = ({ days, todayIndex, today }: WeekProps) => (
  <View style={styles.week}>
    {days.map(({ week_day, is_completed }, index) => {
      const isToday = index === todayIndex;
      return (
        <View key={index} style={styles.day}>
          <View ref={isToday ? today : undefined} collapsable={false}>
            <Icon name="star" filled size={SMALL} color={is_completed && !isToday ? GOLD : GREY} />
          </View>
          <Text size={12} weight="medium" style={isToday ? styles.today : styles.label}>
            {week_day}
          </Text>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  slot: { width: SLOT, height: SLOT },
  gold: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SLOT / 2,
    backgroundColor: CommonColors.white,
  },
  emptied: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  week: { width: ratioW(295), flexDirection: 'row', justifyContent: 'space-between' },
  day: { alignItems: 'center', gap: 4 },
  label: { color: CommonColors.text11 },
  today: { color: CommonColors.yellow8 },
});
