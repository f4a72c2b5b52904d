import { useEffect } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { hitSlop } from '#/theme/sizes';

interface Props {
  /** The opacity to which the text fades. `duration` is how long that takes, in milliseconds. */
  lowest: number;
  duration: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** A blinking text that the learner presses to continue. */
export function BlinkingPrompt({ lowest, duration, style, onPress }: Props) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    opacity.set(withRepeat(withTiming(lowest, { duration }), -1, true));
    return () => cancelAnimation(opacity);
  }, [opacity, lowest, duration]);
  const blinking = useAnimatedStyle(() => ({ opacity: opacity.value }));

  return (
    <Pressable hitSlop={hitSlop} style={[styles.prompt, style]} onPress={onPress}>
      <Animated.View style={blinking}>
        <Text size={16} weight="semibold" style={styles.text}>
          Nhấn để tiếp tục
        </Text>
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  prompt: { alignSelf: 'center' },
  text: { color: CommonColors.gray12, textAlign: 'center' },
});
