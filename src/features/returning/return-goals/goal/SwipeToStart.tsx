import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { onArrowKeys } from '#/platform/input/arrow-keys';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  text?: string;
  /** While this is true, the knob stays at the end of the track. Afterwards it returns to the start. */
  isComplete: boolean;
  onSwipeEnd: () => void;
}

/** A track with a knob. To complete a swipe, the learner must drag the knob to the end and let go there. */
export function SwipeToStart({ text, isComplete, onSwipeEnd }: Props) {
  const place = useSharedValue(0);
  const placed = useAnimatedStyle(() => ({ transform: [{ translateX: place.value }] }));
  useEffect(() => place.set(withSpring(isComplete ? WAY : 0)), [place, isComplete]);

  /**
   * Where the learner touched the knob, as a horizontal position on the screen. The distance is measured
   * from here, because the gesture itself only begins with the first movement.
   */
  const start = useSharedValue(0);
  const drag = Gesture.Pan()
    .withTestId('swipe')
    .enabled(!isComplete)
    .activeOffsetX([-1, 1])
    .onBegin(({ absoluteX }) => start.set(absoluteX))
    .onUpdate(({ absoluteX }) => place.set(Math.min(Math.max(absoluteX - start.get(), 0), WAY)))
    .onEnd(({ absoluteX }, isReleased) => {
      if (isReleased && absoluteX - start.get() > WAY) scheduleOnRN(onSwipeEnd);
      else place.set(withSpring(0));
    });

  /** Does the same as a swipe, for learners who use a keyboard or a screen reader. */
  const swipe = () => {
    if (!isComplete) onSwipeEnd();
  };

  return (
    <View style={[styles.track, isComplete && styles.completeTrack]}>
      <Text
        size={16}
        weight="semibold"
        style={[styles.text, isComplete && styles.completeText]}
        accessibilityLiveRegion="polite"
      >
        {text}
      </Text>
      <GestureDetector gesture={drag} userSelect="none">
        <Animated.View
          accessible
          tabIndex={0}
          accessibilityRole="adjustable"
          accessibilityLabel={text || 'Vuốt sang phải'}
          aria-valuemin={0}
          aria-valuemax={1}
          aria-valuenow={isComplete ? 1 : 0}
          accessibilityActions={[{ name: 'increment' }]}
          onAccessibilityAction={swipe}
          {...onArrowKeys((by) => by > 0 && swipe(), 'horizontal')}
          style={[styles.knob, isComplete && styles.completeKnob, placed]}
        >
          <Icon
            name={isComplete ? 'check' : 'arrow-right'}
            size={ratioW(28)}
            color={CommonColors.white}
            strokeWidth={3}
          />
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const WIDTH = ratioW(295);
const KNOB = ratioW(60);
const GAP = ratioW(8);
/** How far the knob travels. */
const WAY = WIDTH - KNOB - 2 * GAP;

const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: KNOB + 2 * GAP,
    paddingLeft: KNOB + GAP,
    justifyContent: 'center',
    borderRadius: KNOB / 2 + GAP,
    backgroundColor: '#E5FFF1',
    // A shadow instead of a border, because a border would move the knob.
    boxShadow: 'inset 0 0 0 1px #C8FFE1',
  },
  completeTrack: {
    paddingLeft: 0,
    paddingRight: KNOB + GAP,
    backgroundColor: '#FFFAEB',
    boxShadow: 'inset 0 0 0 1px #FEDF89',
  },
  text: {
    paddingHorizontal: ratioW(12),
    lineHeight: ratioW(22),
    textAlign: 'center',
    color: CommonColors.jade_green8,
  },
  completeText: { color: CommonColors.yellow8 },
  knob: {
    position: 'absolute',
    top: GAP,
    left: GAP,
    width: KNOB,
    height: KNOB,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: KNOB / 2,
    backgroundColor: CommonColors.jade_green1,
  },
  completeKnob: { backgroundColor: CommonColors.yellow8 },
});
