import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GradientText } from '#/components/graphics/GradientText';
import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Separator } from './LessonParts';

interface Props {
  number: string;
  title?: string;
  question?: string;
  subTitle?: string;
  image: ReactNode;
  icon: ReactNode;
  buttonTitle?: string;
  onPress: () => void;
}

const JADE = {
  colors: [CommonColors.jade_green, CommonColors.jade_green1],
  locations: [0.12, 0.97],
  useAngle: true,
  angle: 288.36,
};

/** The card of the lesson that the learner should take next. */
export const StartLearning = ({
  number,
  title,
  question,
  subTitle,
  image,
  icon,
  buttonTitle,
  onPress,
}: Props) => (
  // A tap anywhere on the card opens the lesson, but screen readers find only the button.
  <TapSurface style={styles.card} onPress={onPress}>
    <View style={styles.row}>
      {image}
      <View style={styles.texts}>
        <View style={styles.line}>
          <GradientText {...JADE} size={12}>
            {number}
          </GradientText>
          <Separator />
          <GradientText {...JADE} numberOfLines={1} size={12} style={styles.title}>
            {title}
          </GradientText>
          <View style={styles.icon}>{icon}</View>
        </View>
        <Text size={16} weight="semibold" style={styles.question}>
          {question}
        </Text>
        <Text size={14} style={styles.subTitle}>
          {subTitle}
        </Text>
      </View>
    </View>
    <GlobalButton
      isLinear
      text={buttonTitle || 'Bắt đầu học'}
      borderRadius={ratioW(16)}
      containerStyle={styles.button}
      onPress={onPress}
    />
  </TapSurface>
);

const MARGIN = 12;

/** The height of a card whose texts take one line each, including the margin below it. */
export const START_HEIGHT = ratioW(140) + MARGIN;

const styles = StyleSheet.create({
  card: {
    width: ratioW(327),
    marginBottom: MARGIN,
    padding: ratioW(12) - 1,
    gap: ratioW(12),
    borderRadius: ratioW(24),
    borderWidth: 1,
    borderColor: '#24D0A3',
    backgroundColor: CommonColors.white,
  },
  row: { flexDirection: 'row', gap: ratioW(12) },
  texts: { flex: 1, justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'center', marginBottom: 2 },
  title: { flexShrink: 1 },
  icon: { marginLeft: 5 },
  question: { maxWidth: ratioW(231), lineHeight: ratioW(22), color: CommonColors.text1 },
  subTitle: { maxWidth: ratioW(231), lineHeight: ratioW(20), color: CommonColors.text8 },
  button: { width: ratioW(303), height: ratioW(40) },
});
