/*
 * Draws the upper part of a meaning question: the instruction, and below it the sentence with its
 * key words highlighted.
 */
import { StyleSheet, View } from 'react-native';

import { SlideIn } from '#/components/graphics/SlideIn';
import { GlobalLookupHighlightText } from '#/components/markup/GlobalLookupHighlightText';
import { Instruction } from '#/components/steps/Instruction';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import type { MeaningQuestion } from './answers';

/**
 * Maps the `<b>` tag to the style of a key word. The rest of the sentence keeps the style of the
 * text around it.
 */
const LOOKUP = { b: { ...Fonts.BeVietnamProSemiBold, color: CommonColors.blue1 } };

/** The instruction, and the sentence that slides in under it. */
export const MeaningQuestionView = ({ description, sentence }: MeaningQuestion) => (
  <View style={styles.room}>
    <Instruction text={description} />
    <SlideIn from="left">
      <GlobalLookupHighlightText size={24} style={styles.sentence} customLookup={LOOKUP}>
        {sentence}
      </GlobalLookupHighlightText>
    </SlideIn>
  </View>
);

/**
 * `room` grows into the free height of its column and centres its content, which pushes whatever
 * follows it, such as the answer tiles, towards the bottom.
 */
const styles = StyleSheet.create({
  room: { flexGrow: 1, justifyContent: 'center', gap: ratioW(12), paddingVertical: ratioW(24) },
  sentence: {
    paddingHorizontal: ratioW(24),
    lineHeight: ratioW(34),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
});
