import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';

import { Gradient } from '#/components/graphics/Gradient';
import { CommonColors } from '#/theme/colors';
import { ratioH } from '#/theme/scale';

import type { Stage } from './stages';

interface Props extends Stage {
  /** How far the whole progress bar is filled, in levels. */
  animateValue: SharedValue<number>;
  /** The level at which the marker is shown. */
  iconPercent: number;
  iconPosition: ReactNode;
  isIconPosition: boolean;
}

/** The width of the fill in one stage. `filled` is how far the whole progress bar is filled, in levels. */
const useAnimateLineStyle = (filled: SharedValue<number>, begin: number, end: number) =>
  useAnimatedStyle(() => ({
    width: `${interpolate(filled.value, [begin, end], [0, 100], Extrapolation.CLAMP)}%`,
  }));

/** One stage of the road, as a part of its progress bar. The more levels the stage has, the wider it is. */
export function LineProgress({
  animateValue,
  begin,
  end,
  iconPercent,
  iconPosition,
  isIconPosition,
}: Props) {
  const fill = useAnimateLineStyle(animateValue, begin, end);
  const isHere = begin <= iconPercent && iconPercent < end;
  return (
    <View style={{ flex: end - begin }}>
      <View style={styles.track}>
        <Animated.View style={[styles.fill, fill]}>
          <Gradient
            colors={[CommonColors.jade_green, CommonColors.jade_green1]}
            locations={[0.2541, 0.9479]}
            angle={286.34}
            style={styles.paint}
          />
        </Animated.View>
      </View>
      {isIconPosition && isHere && (
        <View
          style={[styles.marker, { left: `${((iconPercent - begin) / (end - begin)) * 100}%` }]}
        >
          {iconPosition}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    height: ratioH(8),
    borderRadius: 2,
    overflow: 'hidden',
    backgroundColor: CommonColors.gray14,
  },
  fill: { height: '100%', overflow: 'hidden' },
  paint: { flex: 1 },
  // A width of 0 centres the marker on its `left` position.
  marker: { position: 'absolute', top: ratioH(-30), width: 0, alignItems: 'center' },
});
