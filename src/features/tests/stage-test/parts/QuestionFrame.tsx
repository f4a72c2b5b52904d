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

/** What a question shows, from top to bottom. */
export interface QuestionParts {
  /** Stands above all, from edge to edge. */
  banner?: ReactNode;
  /** Stands above all. */
  lead?: ReactNode;
  /** What to do; other than a text, it draws itself. */
  caption?: ReactNode;
  /** Stands between the caption and the question. */
  sound?: ReactNode;
  /** The question; other than a text, it draws itself. */
  question?: ReactNode;
  /** A second line. */
  detail?: string | null;
  /** Has a place of its own above the answers, and so covers nothing. */
  toast?: ReactNode;
  /** Of the way on. */
  footerStyle?: StyleProp<ViewStyle>;
  /** Stands under the way on. */
  panel?: ReactNode;
  /** Moves the whole question as it comes. */
  style?: AnimatedStyle<ViewStyle>;
  /** Moves what stands above the answers. */
  headingStyle?: AnimatedStyle<ViewStyle>;
}

interface Props<Question> extends QuestionParts {
  step: StageTestQuestionProps<Question>;
  /** Reads the answer when it is handed over; absent while there is none. */
  answer?: () => GivenAnswer<Question>;
  /** The answers. */
  children?: ReactNode;
}

/**
 * What all questions of the test share: the question above, its answers below, and the way on. Where
 * there is too little room, all but the way on scrolls.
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

/** Of the question, also where it draws itself. */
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
