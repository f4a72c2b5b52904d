import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';

import { Icon } from '#/components/graphics/Icon';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

import type { ChatGuideLesson } from '../messages';

/** The description of a practice lesson. Its card looks locked at first. */
const PRACTICE = 'THỰC HÀNH';
/** How long a practice lesson looks locked, and how long the lock takes to fade, in milliseconds. */
const LOCKED = 3000;
const UNLOCKING = 1000;

/**
 * The lessons that the bot suggests. These cards don't open them, but the buttons at the end of the chat do.
 */
export const ChatGuideLessonCard = ({ data }: { data: ChatGuideLesson[] }) =>
  data.map((lesson, index) => <LessonRow key={index} {...lesson} />);

function LessonRow({ thumbnail, description, name }: ChatGuideLesson) {
  const isPractice = description === PRACTICE;
  return (
    <TapSurface activeOpacity={0.7} style={styles.row}>
      <Image source={thumbnail} style={styles.picture} />
      <View style={[styles.texts, isPractice && styles.besideLock]}>
        <Text size={10} style={styles.description}>
          {description}
        </Text>
        <Text size={14} weight="semibold">
          {name}
        </Text>
      </View>
      {isPractice && <LockVeil />}
    </TapSurface>
  );
}

function LockVeil() {
  const opacity = useSharedValue(1);
  useEffect(() => {
    const fadeOut = withTiming(0, { duration: UNLOCKING });
    opacity.set(withDelay(LOCKED, fadeOut, ReduceMotion.Never));
  }, [opacity]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.value }));

  return (
    <Animated.View pointerEvents="none" style={[styles.veil, fading]}>
      <Icon name="lock" size={ratioW(20)} color={CommonColors.white} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    maxWidth: ratioW(251),
    marginTop: ratioW(8),
    padding: ratioW(8),
    borderRadius: ratioW(16),
    overflow: 'hidden',
    backgroundColor: CommonColors.white,
  },
  picture: {
    width: ratioW(48),
    height: ratioW(48),
    borderRadius: ratioW(12),
    backgroundColor: '#F5EBDC',
  },
  texts: { flex: 1 },
  besideLock: { paddingRight: ratioW(28) },
  description: { textTransform: 'uppercase', color: CommonColors.gray4 },
  veil: {
    position: 'absolute',
    ...absoluteStyle,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: ratioW(12),
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
});
