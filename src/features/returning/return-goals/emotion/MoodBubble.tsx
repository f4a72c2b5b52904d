import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { EmotionOption } from '#/features/course/retention/records';
import { looping } from '#/platform/drawing/looping';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { moodOf } from './moods';

/** A ring that spreads from the bubble and fades. */
const Ring = looping(
  { opacity: 0.99, transform: [{ scale: 1 }] },
  { opacity: 0, transform: [{ scale: 1.18 }] },
);
const ROUND = 1800;
/** Where in the animation each ring starts, from 0 to 1. The second ring is one second behind the first. */
const RINGS = [0, (ROUND - 1000) / ROUND];

interface Props {
  emotion: EmotionOption;
  disabled: boolean;
  onPress: () => void;
}

export function MoodBubble({ emotion, disabled, onPress }: Props) {
  const mood = moodOf(emotion);
  const color = mood && { backgroundColor: mood.color };
  return (
    <Pressable disabled={disabled} activeOpacity={0.85} style={styles.bubble} onPress={onPress}>
      {RINGS.map((startAt) => (
        <Ring key={startAt} ms={ROUND} startAt={startAt} style={[styles.disc, color]} />
      ))}
      <View style={[styles.disc, color]} />
      <Text size={18} weight="semibold" style={[styles.text, !mood && styles.plain]}>
        {emotion.description}
      </Text>
    </Pressable>
  );
}

export const BUBBLE = ratioW(130);

const styles = StyleSheet.create({
  bubble: { width: BUBBLE, height: BUBBLE, alignItems: 'center', justifyContent: 'center' },
  disc: { ...StyleSheet.absoluteFill, borderRadius: BUBBLE / 2 },
  text: {
    paddingHorizontal: ratioW(12),
    lineHeight: ratioW(24),
    textAlign: 'center',
    color: CommonColors.white,
  },
  plain: { color: CommonColors.text9 },
});
