import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { HeaderIcon } from '#/components/headers/HeaderIcon';
import { ratioW } from '#/theme/scale';

/** How far the arrow sways to each side, in points. */
const WAY = 3;
const LEG = { duration: 600 };

/** The button for the next topic, with an arrow that sways. */
export const NextTopic = ({ onPress }: { onPress: () => void }) => (
  <HeaderIcon icon={<Arrow />} label="Chủ đề sau" onPress={onPress} />
);

function Arrow() {
  const shift = useSharedValue(0);
  useEffect(() => {
    shift.set(withSequence(withTiming(WAY, LEG), withRepeat(withTiming(-WAY, LEG), -1, true)));
  }, [shift]);
  const swaying = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  return (
    <Animated.View style={[styles.faint, swaying]}>
      <Icon name="right" size={ratioW(30)} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ faint: { opacity: 0.2 } });
