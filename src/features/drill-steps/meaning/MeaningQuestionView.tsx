/*
 * Lays out a question as a caption with a sentence below it, and moves the sentence in from the
 * left when the view mounts. A shared value holds the horizontal offset: an effect animates it to
 * zero, and the animated style turns each value into a transform.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Instruction } from '#/components/steps/Instruction';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { MeaningQuestion } from './answers';

const SLIDE = { duration: 400, easing: Easing.out(Easing.cubic) };
const LOOKUP = { b: { ...Fonts.BeVietnamProSemiBold, color: CommonColors.blue1 } };

/** The caption, and the sentence that slides in under it. */
export function MeaningQuestionView({ description, sentence }: MeaningQuestion) {
  const offset = useSharedValue(-CommonSize.srcWidth);
  // The shared value keeps its identity across renders, so this runs on mount. A new sentence in
  // the same mounted view appears in place without sliding; it needs a remount, for example
  // through a new key, to slide again.
  useEffect(() => offset.set(withTiming(0, SLIDE)), [offset]);
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));

  return (
    <View style={styles.room}>
      <Instruction text={description} />
      <Animated.View style={sliding}>
        <GlobalLookupHighlightText size={24} style={styles.sentence} customLookup={LOOKUP}>
          {sentence}
        </GlobalLookupHighlightText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flexGrow: 1, justifyContent: 'center', gap: ratioW(12), paddingVertical: ratioW(24) },
  sentence: {
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(34),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
});
