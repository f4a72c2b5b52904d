import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedReaction,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { AnimationRegistry } from '#/assets/animations';
import { GlobalButton } from '#/components/buttons/GlobalButton';
import { PaleButton } from '#/components/buttons/PaleButton';
import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { AnimationPlayer } from '#/platform/drawing/animation-player';
import { CommonColors } from '#/theme/colors';
import { isIphoneX, ratioH, ratioW } from '#/theme/scale';

/** The footer's default height. */
export const wrapHeight = ratioH(isIphoneX() ? 250 : 280);

interface Props {
  /** The footer's position: 0 is below the screen, 1 is in its place. */
  timingAnimation: SharedValue<number>;
  onFinish: () => void;
  title?: string;
  /** Shown under the title. */
  text?: string;
  /** Shown above the title instead of the tick. */
  picture?: ReactNode;
  height?: number;
  hasFireworks?: boolean;
  /** Replaces the button's usual text. */
  way?: string;
  /** Makes the button a main button, with a gradient, instead of a pale one. */
  isWayMain?: boolean;
  /** The id of the talk that continues this one. If it is set, the button says "Tiếp tục". */
  continueData?: unknown;
  /** Makes the button say "Hoàn thành" instead of "Xem kết quả". */
  isShowFinish?: boolean;
  /** Unused: a survey about the talk's topic. */
  data?: unknown;
}

/** The footer at the end of a talk, with the way on. It rises over the record button. */
export function FooterFinishTask({
  timingAnimation,
  onFinish,
  title = 'Hoàn thành tình huống',
  text,
  picture,
  height = wrapHeight,
  way,
  isWayMain = false,
  continueData,
  isShowFinish,
  hasFireworks = !continueData,
}: Props) {
  // The footer isn't rendered while it is below the screen. Otherwise the Tab key would reach its button
  // there.
  const [isInSight, setInSight] = useState(false);
  useAnimatedReaction(
    () => timingAnimation.value > 0,
    (isIn, wasIn) => {
      if (isIn !== wasIn) scheduleOnRN(setInSight, isIn);
    },
  );
  const rising = useAnimatedStyle(() => ({
    transform: [{ translateY: height * (1 - timingAnimation.value) }],
  }));

  if (!isInSight) return null;
  const WayButton = isWayMain ? GlobalButton : PaleButton;
  const toResult = isShowFinish ? 'Hoàn thành' : 'Xem kết quả';
  return (
    <Animated.View style={[styles.footer, { height }, rising]}>
      {hasFireworks && (
        <View style={styles.sky}>
          {FIREWORKS.map((speed) => (
            <AnimationPlayer
              key={speed}
              source={AnimationRegistry.finish_task_ailumora}
              speed={speed}
              style={styles.firework}
            />
          ))}
        </View>
      )}
      {picture ?? <Tick />}
      <Text size={text ? 20 : 24} weight="semibold" style={styles.title}>
        {title}
      </Text>
      {!!text && (
        <Text size={14} style={styles.text}>
          {text}
        </Text>
      )}
      <WayButton
        isLinear={isWayMain}
        text={way ?? (continueData ? 'Tiếp tục' : toResult)}
        containerStyle={styles.button}
        onPress={onFinish}
      />
    </Animated.View>
  );
}

const Tick = () => (
  <View style={styles.icon}>
    <Icon name="check" size={ratioW(30)} strokeWidth={3} color={CommonColors.white} />
  </View>
);

/**
 * The speeds of the fireworks, from left to right. They differ, so that the two don't burst at the same
 * time.
 */
const FIREWORKS = [0.7, 0.9];

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 2,
    alignItems: 'center',
  },
  sky: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  firework: { width: `${100 / 2.2}%`, height: 250 },
  icon: {
    width: ratioW(50),
    height: ratioW(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(25),
    backgroundColor: CommonColors.jade_green,
  },
  title: { marginTop: ratioW(12), textAlign: 'center', color: CommonColors.white },
  text: {
    marginTop: ratioW(8),
    paddingHorizontal: ratioW(40),
    textAlign: 'center',
    color: CommonColors.white,
  },
  button: { marginTop: ratioW(40) },
});
