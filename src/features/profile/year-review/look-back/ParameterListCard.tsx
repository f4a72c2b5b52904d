import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { clipped } from '#/platform/drawing/clipped';
import { CommonSize } from '#/theme/sizes';

import type { ReviewElement } from '../records';
import { ParameterCard } from './ParameterCard';
import { linesOf, type LookBack } from './turn-pages';

const WIDTH = CommonSize.srcWidth;

/** The pages of the review, side by side. They are turned by the buttons, not by swiping. */
export function ParameterListCard({ data, state }: { data: ReviewElement[]; state: LookBack }) {
  const { page, seen, isOpen } = state;
  const place = useSharedValue(0);
  useEffect(() => place.set(withTiming(page)), [place, page]);
  const turning = useAnimatedStyle(() => ({ transform: [{ translateX: -WIDTH * place.get() }] }));

  return (
    <View style={[styles.window, clipped]}>
      <Animated.View style={[styles.row, turning]}>
        {data.map((element, index) => (
          <ParameterCard
            key={index}
            element={element}
            lines={linesOf(state, index)}
            isFocus={index === page}
            isCounting={isOpen && index < seen}
          />
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: { width: WIDTH },
  row: { flexDirection: 'row' },
});
