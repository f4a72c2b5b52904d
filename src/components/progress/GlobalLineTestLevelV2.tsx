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
/** The road moves on while the bar is still filling. */
const STEP_DONE_MS = 200;
const FIRST_FILL_MS = 300;
/** The phase before this one celebrates its end first. */
const TAKE_OVER_MS = 1200;
/** The dot grows in this time, and shrinks again in the same. */
const PULSE_MS = 500;
const TITLE_MS = 300;

export interface GlobalLineTestLevelHandle {
  /** Fills one step more. `done` runs when the road may move on. */
  onNext: (done?: () => void) => void;
  onBack: (done?: () => void) => void;
}

interface Props {
  data?: {
    title?: string;
    /** How many steps the phase has. */
    quantity?: number;
    widthItemLine?: number;
    /** The step at which the learner begins: 0 before the phase, `quantity` + 1 after it. */
    initSelectedIndex?: number;
  };
  stateLine?: StateLine;
  /** Shared by the phases of one road: whether the first of them has been shown already. */
  isBeginAnimationRef?: RefObject<boolean>;
  ref?: Ref<GlobalLineTestLevelHandle>;
}

/** One phase of a lesson's road: a dot, a bar that fills with its steps, and a title. */
export function GlobalLineTestLevelV2({
  data: { title = 'Nạp cụm', quantity = 4, widthItemLine = 2, initSelectedIndex = 0 } = {},
  stateLine = 'INACTIVE',
  isBeginAnimationRef,
  ref,
}: Props) {
  const full = quantity + 1;
  const [shown, setShown] = useState<StateLine>('INACTIVE');
  const [start] = useState(initSelectedIndex === full ? full : 0);
  /** The steps that the bar shows, or is on its way to. */
  const done = useRef(start);
  const filled = useSharedValue(start);
  const scale = useSharedValue(1);
  const titled = useSharedValue(0);
  const after = useTimers();

  function fillTo(steps: number, duration: number) {
    done.current = steps;
    filled.set(duration ? withTiming(steps, { duration }) : steps);
  }

  /** The title comes, or goes, when the dot has come to rest. */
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
    // The learner has come back into a phase that was full.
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

/** How far the title stands above the dot. */
const RISE = 15;
const TITLE_WIDTH = ratioW(120);

/** How a bar, its dot and its title look. */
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
  /** Where the title comes to rest. */
  risen: { transform: [{ translateY: -RISE - 2 }], pointerEvents: 'none' },
  title: { fontSize: 12, color: CommonColors.blue1 },
});
