import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Text } from '../Text';
import { lineStyles } from './GlobalLineTestLevelV2';
import { PhaseDot } from './PhaseDot';
import { filledPercent, type StateLine } from './road';

const MOVE_MS = 100;

interface Props {
  /** How many questions the section has. */
  length?: number;
  /** How many questions show as done, including the current one. */
  step?: number;
  stateLine?: StateLine;
  title?: string;
}

/**
 * One section of a test: a dot, a bar that fills with the section's questions, and, if this is the current
 * section, its title.
 */
export function GlobalLineTestLevel({
  length = 1,
  step = 0,
  stateLine = 'INACTIVE',
  title = 'Nghe hiểu',
}: Props) {
  const percent = filledPercent(step, length);
  const filled = useSharedValue(percent);
  useEffect(() => filled.set(withTiming(percent, { duration: MOVE_MS })), [filled, percent]);
  const fill = useAnimatedStyle(() => ({ width: `${filled.value}%` }));

  return (
    <View style={[lineStyles.line, { flex: length }]}>
      <View style={lineStyles.track}>
        <Animated.View testID="section-fill" style={[lineStyles.fill, fill]} />
      </View>
      <View style={lineStyles.dot}>
        <PhaseDot state={stateLine} />
      </View>
      {stateLine === 'SELECTED' && (
        <View style={[lineStyles.titlePlace, lineStyles.risen]}>
          <Text numberOfLines={1} weight="medium" style={lineStyles.title}>
            {title}
          </Text>
        </View>
      )}
    </View>
  );
}
