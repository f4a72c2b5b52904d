import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { GivenAnswer, StageTestQuestionProps } from '../question';
import type { TestQuestion } from '../records';
import { QuestionFooter } from './QuestionFooter';
import { ScrolledRoom } from './ScrolledRoom';

/** The parts that a question can have, from top to bottom. */
export interface QuestionParts {
  /** Shown at the very top, from edge to edge. */
  banner?: ReactNode;
  /** Shown above the caption. */
  lead?: ReactNode;
  /** The instruction. An element must bring its own text style. */
  caption?: ReactNode;
  /** Plays the recording. Shown between the caption and the question. */
  sound?: ReactNode;
  /** The question. An element must bring its own text style, such as `questionText`. */
  question?: ReactNode;
  /** A second line, below the question. */
  detail?: string | null;
  /** Notices to the learner. They have a place of their own above the answers, and so cover nothing. */
  toast?: ReactNode;
  /** The style of the footer with the way on. */
  footerStyle?: StyleProp<ViewStyle>;
  /** Shown at the bottom, below the way on. */
  panel?: ReactNode;
  /** Animates the whole question when it appears. */
  style?: AnimatedStyle<ViewStyle>;
  /** Animates the texts above the answers. */
  headingStyle?: AnimatedStyle<ViewStyle>;
}

interface Props<Question> extends QuestionParts {
  step: StageTestQuestionProps<Question>;
  /** Returns the learner's answer when they submit it. Absent while there is nothing to submit. */
  answer?: () => GivenAnswer<Question>;
  /** The answers. */
  children?: ReactNode;
}

/**
 * The layout of almost all questions in the stage test and the placement test: the question, its answers,
 * and the way on at the bottom. If there is too little room, everything above the way on scrolls.
 */
export function QuestionFrame<Question extends Pick<TestQuestion, 'question_id'>>({
  step,
  answer,
  banner,
  lead,
  caption,
  sound,
  question,
  detail,
  toast,
  footerStyle,
  panel,
  style,
  headingStyle,
  children,
}: Props<Question>) {
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <Animated.View style={[styles.question, !panel && { paddingBottom }, style]}>
      <ScrolledRoom contentStyle={styles.content}>
        {banner && <View style={styles.banner}>{banner}</View>}
        <Animated.View style={[styles.texts, headingStyle]}>
          {lead}
          {typeof caption === 'string' ? caption && <Instruction text={caption} /> : caption}
          {sound}
          {typeof question === 'string' ? (
            <Text size={24} weight="semibold" style={questionText}>
              {question}
            </Text>
          ) : (
            question
          )}
          {!!detail && (
            <Text size={16} style={styles.detail}>
              {detail}
            </Text>
          )}
        </Animated.View>
        {toast && <View style={styles.toast}>{toast}</View>}
        {children}
      </ScrolledRoom>
      <QuestionFooter step={step} answer={answer} style={footerStyle} />
      {panel}
    </Animated.View>
  );
}

/** The text style of questions. Elements that draw a question themselves can use it too. */
export const questionText: TextStyle = {
  lineHeight: ratioW(34),
  color: CommonColors.gray1,
  textAlign: 'center',
};

const MARGIN = ratioW(18);

const styles = StyleSheet.create({
  question: { flex: 1, alignSelf: 'stretch' },
  content: { flexGrow: 1, paddingHorizontal: MARGIN, paddingBottom: ratioW(4) },
  banner: { marginHorizontal: -MARGIN },
  texts: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(16),
    paddingHorizontal: ratioW(6),
  },
  detail: { lineHeight: ratioW(24), color: CommonColors.gray4, textAlign: 'center' },
  toast: { height: ratioW(56), marginBottom: ratioW(4), justifyContent: 'center' },
});
