import { StyleSheet, View } from 'react-native';

import { TypingDots } from '#/components/chat/ChatDots';
import { GradientText } from '#/components/graphics/GradientText';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { Caption } from './use-role-play';

interface Props extends Partial<Caption> {
  /** Shows dots until the first line arrives. */
  isWaiting?: boolean;
}

/** The card over the scene, with the character's current line or a message to the learner. */
export const BotContent = ({ content, contentVi, isHighlight, isWaiting = false }: Props) => (
  <View style={[styles.card, isHighlight && styles.highlighted]}>
    {isWaiting && <TypingDots isWhite style={styles.dots} />}
    {isHighlight ? (
      <GradientText
        useAngle
        angle={285.44}
        colors={[CommonColors.jade_green, CommonColors.jade_green1]}
        locations={[0.28, 0.87]}
        accessibilityLiveRegion="polite"
        size={16}
        weight="semibold"
        style={styles.text}
      >
        {content}
      </GradientText>
    ) : (
      <Text size={16} weight="semibold" style={styles.text}>
        {content}
      </Text>
    )}
    {!!contentVi && <Text style={[styles.text, styles.meaning]}>{contentVi}</Text>}
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    alignSelf: 'center',
    gap: ratioW(8),
    width: ratioW(343),
    padding: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: '#00000080',
  },
  highlighted: { backgroundColor: CommonColors.white },
  dots: { width: ratioW(44), height: ratioW(22) },
  text: { color: CommonColors.white, textAlign: 'center' },
  meaning: { color: '#FFFFFFA1' },
});
