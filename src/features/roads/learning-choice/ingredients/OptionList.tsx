import { useEffect, useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type {
  LearningChoiceOption,
  LearningChoiceStep,
} from '#/features/course/learning-plans/records';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import { ARRIVAL, type Side } from './cooking';

interface Props {
  question: LearningChoiceStep;
  /** The side from which the list slides in. */
  from: Side;
  isTaken: boolean;
  disabled: boolean;
  onTake: (option: LearningChoiceOption, place: number, from: View | null) => void;
}

/**
 * The list of options for a later question. In the first two questions, the mascot holds out the options in
 * its arms instead.
 */
export function OptionList({ question, from, isTaken, disabled, onTake }: Props) {
  const { text_option, options = [] } = question;
  const away = useSharedValue(1);
  useEffect(() => away.set(withTiming(0, { duration: ARRIVAL })), [away]);
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateX: (from === 'left' ? -1 : 1) * CommonSize.srcWidth * away.get() }],
  }));

  return (
    <Animated.View style={[styles.card, isTaken && styles.taken, sliding]}>
      <Text size={12} weight="bold" style={styles.caption}>
        {text_option?.toUpperCase()}
      </Text>
      <ScrollView contentContainerStyle={styles.rows} alwaysBounceVertical={false}>
        {options.map((option, index) => (
          <Row
            key={option.choice_answer}
            option={option}
            disabled={disabled}
            onTake={(row) => onTake(option, index + 1, row)}
          />
        ))}
      </ScrollView>
    </Animated.View>
  );
}

interface RowProps {
  option: LearningChoiceOption;
  disabled: boolean;
  onTake: (from: View | null) => void;
}

function Row({ option: { icon, text }, disabled, onTake }: RowProps) {
  const row = useRef<View>(null);
  return (
    <Pressable ref={row} style={styles.row} disabled={disabled} onPress={() => onTake(row.current)}>
      <Image source={{ uri: icon }} style={styles.icon} resizeMode="contain" />
      <Text size={16} weight="semibold" style={styles.text}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexShrink: 1,
    width: ratioW(295),
    alignSelf: 'center',
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(16)}px ${CommonColors.shadow}`,
  },
  taken: { opacity: 0 },
  caption: {
    paddingTop: ratioW(16),
    textAlign: 'center',
    letterSpacing: 0.5,
    color: CommonColors.jade_green5,
  },
  rows: { padding: ratioW(16), gap: ratioW(8) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(12),
    borderRadius: ratioW(16),
    borderWidth: 1,
    borderColor: CommonColors.gray18,
  },
  icon: { width: ratioW(32), height: ratioW(32) },
  text: { flex: 1, lineHeight: ratioW(22) },
});
