import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Text } from '#/components/Text';
import { useTimers } from '#/hooks/timers';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

interface Props {
  /** How full the bar is at first, and how full it becomes, in percent. */
  from: number;
  to: number;
  /** The minutes that the lesson has added. The bar shows them until it moves. */
  added: number;
  animation: boolean;
  delayTime: number;
  animationTime: number;
  onAnimationFinish: () => void;
  /** The star at the right end. */
  children: ReactNode;
}

/** Below this percentage, the fill isn't at its full height yet. It grows from a dot. */
const FULL_HEIGHT_FROM = 10;

const SCALE = ["0'", "5'", "10'"];

export function TimeBar({
  from,
  to,
  added,
  animation,
  delayTime,
  animationTime,
  onAnimationFinish,
  children,
}: Props) {
  const percent = useSharedValue(from);
  const [hasMoved, setMoved] = useState(false);
  const after = useTimers();

  const finish = useEffectEvent(onAnimationFinish);
  const move = useEffectEvent(() => {
    if (!animation) {
      percent.set(to);
      return undefined;
    }
    return after(delayTime, () => {
      setMoved(true);
      const timing = { duration: animationTime, easing: Easing.linear };
      percent.set(withTiming(to, timing, (isOver) => isOver && scheduleOnRN(finish)));
    });
  });
  useEffect(() => move(), [animation, to]);

  const fill = useAnimatedStyle(() => ({
    width: `${percent.value}%`,
    height: `${Math.min(1, percent.value / FULL_HEIGHT_FROM) * 100}%`,
    backgroundColor: percent.value >= 100 ? CommonColors.yellow8 : CommonColors.jade_green8,
  }));

  return (
    <View style={styles.place}>
      <View style={styles.track}>
        <View style={styles.inside}>
          <Animated.View style={[styles.fill, fill]} />
          {!hasMoved && to < 100 && added > 0 && (
            <Text size={14} weight="bold" style={styles.added}>
              {`+${Math.round(added)}`}
            </Text>
          )}
        </View>
        <View style={styles.star}>{children}</View>
      </View>
      <View style={styles.scale}>
        {SCALE.map((label) => (
          <Text key={label} size={12} style={styles.label}>
            {label}
          </Text>
        ))}
      </View>
    </View>
  );
}

const HEIGHT = ratioW(40);

const styles = StyleSheet.create({
  // Lets the star fly above the elements that follow the bar.
  place: { zIndex: 1, width: ratioW(295), gap: ratioH(4) },
  track: {
    height: HEIGHT,
    padding: 3,
    borderRadius: HEIGHT / 2,
    backgroundColor: CommonColors.jade_green9,
  },
  inside: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  fill: { borderRadius: HEIGHT / 2 },
  added: { marginLeft: ratioW(6), color: CommonColors.jade_green },
  star: {
    position: 'absolute',
    top: 3,
    right: 3,
    width: ratioW(32),
    height: ratioW(32),
    alignItems: 'center',
    justifyContent: 'center',
  },
  scale: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { color: CommonColors.text10 },
});
