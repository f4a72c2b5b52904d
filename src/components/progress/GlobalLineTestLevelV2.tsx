import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type Ref,
  type RefObject,
} from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useTimers } from '#/hooks/timers';
import { gradientStyle } from '#/platform/drawing/gradient';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { linearGradient } from '../graphics/Gradient';
import { Text } from '../Text';
import { DOT_SIZE, PhaseDot } from './PhaseDot';
import { filledPercent, type StateLine } from './road';

const STEP_MS = 500;
/** How soon after a step the next one may begin, in milliseconds. The bar is still filling then. */
const STEP_DONE_MS = 200;
const FIRST_FILL_MS = 300;
/** Milliseconds that a new phase waits, while the one before it plays its final animation. */
const TAKE_OVER_MS = 1200;
/** How long the dot takes to grow, in milliseconds. It shrinks again just as fast. */
const PULSE_MS = 500;
const TITLE_MS = 300;

export interface GlobalLineTestLevelHandle {
  /** Fills one more step. `done` is called when the next step may begin. */
  onNext: (done?: () => void) => void;
  onBack: (done?: () => void) => void;
}

interface Props {
  data?: {
    title?: string;
    /** How many steps the phase has. */
    quantity?: number;
    widthItemLine?: number;
    /**
     * The step of this phase at which the learner begins. 0 if the phase is still ahead, `quantity` + 1 if
     * it is done.
     */
    initSelectedIndex?: number;
  };
  stateLine?: StateLine;
  /**
   * Whether the lesson has already shown a current phase. The first one appears at once, while later ones
   * wait for the previous phase's animation. All phases of a lesson share this ref.
   */
  isBeginAnimationRef?: RefObject<boolean>;
  ref?: Ref<GlobalLineTestLevelHandle>;
}

/** One phase of a lesson: a dot, a bar that fills with its steps, and a title. */
export function GlobalLineTestLevelV2({
  data: { title = 'Nạp cụm', quantity = 4, widthItemLine = 2, initSelectedIndex = 0 } = {},
  stateLine = 'INACTIVE',
  isBeginAnimationRef,
  ref,
}: Props) {
  const full = quantity + 1;
  const [shown, setShown] = useState<StateLine>('INACTIVE');
  const [start] = useState(initSelectedIndex === full ? full : 0);
  /** The number of steps that the bar shows, or is moving to. */
  const done = useRef(start);
  const filled = useSharedValue(start);
  const scale = useSharedValue(1);
  const titled = useSharedValue(0);
  const after = useTimers();

  function fillTo(steps: number, duration: number) {
    done.current = steps;
    filled.set(duration ? withTiming(steps, { duration }) : steps);
  }

  /** Makes the dot grow and shrink, then fades the title in or out. */
  function pulse(wait: number, isTitled: boolean) {
    const duration = PULSE_MS;
    scale.set(
      withDelay(wait, withSequence(withTiming(1.2, { duration }), withTiming(1, { duration }))),
    );
    titled.set(
      withDelay(wait + 2 * PULSE_MS, withTiming(Number(isTitled), { duration: TITLE_MS })),
    );
  }

  const select = useEffectEvent(() => {
    const isFirst = isBeginAnimationRef?.current === false;
    const wait = isFirst ? 0 : TAKE_OVER_MS;
    if (!isBeginAnimationRef?.current) fillTo(Math.max(0, initSelectedIndex - 1), FIRST_FILL_MS);
    // The learner has gone back into a phase that was done.
    else if (done.current === full) fillTo(quantity - 1, STEP_MS);
    if (isFirst && isBeginAnimationRef) isBeginAnimationRef.current = true;
    pulse(wait, true);
    return wait;
  });
  const finish = useEffectEvent(() => {
    if (done.current !== full) fillTo(full, 0);
    pulse(0, false);
  });
  const rest = useEffectEvent(() => {
    if (titled.get() > 0) pulse(0, false);
    else titled.set(0);
  });

  useEffect(() => {
    if (stateLine === 'ACTIVE') finish();
    if (stateLine === 'INACTIVE') rest();
    const wait = stateLine === 'SELECTED' ? select() : 0;
    const timer = setTimeout(setShown, wait, stateLine);
    return () => clearTimeout(timer);
  }, [stateLine, initSelectedIndex]);

  useImperativeHandle(ref, () => {
    const tellSoon = (tell?: () => void) => {
      if (tell) after(STEP_DONE_MS, tell);
    };
    return {
      onNext(tell) {
        if (done.current <= quantity) fillTo(done.current + 1, STEP_MS);
        tellSoon(tell);
      },
      onBack(tell) {
        if (done.current > 0) fillTo(done.current - 1, STEP_MS);
        tellSoon(tell);
      },
    };
  });

  const fill = useAnimatedStyle(() => ({ width: `${filledPercent(filled.value, quantity)}%` }));
  const dot = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  const rising = useAnimatedStyle(() => ({
    opacity: titled.value,
    transform: [{ translateY: -RISE - 2 * titled.value }],
  }));

  return (
    <View style={[lineStyles.line, { width: widthItemLine }]}>
      <View style={lineStyles.track}>
        <Animated.View testID="phase-fill" style={[lineStyles.fill, fill]} />
      </View>
      <Animated.View style={[lineStyles.dot, dot]}>
        <PhaseDot state={shown} />
      </Animated.View>
      <Animated.View
        testID="phase-title"
        style={[lineStyles.titlePlace, rising]}
        pointerEvents="none"
      >
        <Text numberOfLines={1} weight="medium" style={lineStyles.title}>
          {title}
        </Text>
      </Animated.View>
    </View>
  );
}

/** How far the title is above the dot before it fades in. */
const RISE = 15;
const TITLE_WIDTH = ratioW(120);

/** The styles of a bar, its dot and its title. `GlobalLineTestLevel` uses them, too. */
export const lineStyles = StyleSheet.create({
  line: { height: ratioH(6), justifyContent: 'center' },
  track: { height: ratioH(4), backgroundColor: CommonColors.gray7, overflow: 'hidden' },
  fill: {
    height: '100%',
    borderRadius: ratioW(2),
    ...gradientStyle(
      linearGradient({ colors: [CommonColors.jade_green1, CommonColors.jade_green], angle: 137 }),
    ),
  },
  dot: { position: 'absolute', left: -DOT_SIZE / 2 },
  titlePlace: {
    position: 'absolute',
    left: -TITLE_WIDTH / 2,
    width: TITLE_WIDTH,
    alignItems: 'center',
  },
  /** The title's final position. */
  risen: { transform: [{ translateY: -RISE - 2 }], pointerEvents: 'none' },
  title: { fontSize: 12, color: CommonColors.blue1 },
});
