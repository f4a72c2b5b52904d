import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';

import { useIntoSight } from '#/components/steps/into-sight';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const FADE_IN = 300;

/**
 * The translation of an exercise's sentence. Its space is reserved from the start, so that nothing moves
 * when it appears.
 */
export function SentenceMeaning({ text, isShown }: { text: string; isShown: boolean }) {
  const fading = useAnimatedStyle(() => ({
    opacity: withTiming(isShown ? 1 : 0, { duration: FADE_IN }),
  }));
  return (
    <Animated.View ref={useIntoSight(isShown)} aria-hidden={!isShown} style={[styles.box, fading]}>
      <Text size={16} style={styles.text}>
        {text}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignSelf: 'center',
    marginTop: ratioW(22),
    paddingVertical: ratioW(10),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(12),
    backgroundColor: CommonColors.gray3,
  },
  text: { lineHeight: ratioW(24), color: CommonColors.gray4, textAlign: 'center' },
});
