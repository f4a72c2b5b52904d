import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle } from 'react-native-reanimated';

import { Gradient } from '#/components/graphics/Gradient';
import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import type { TestQuestion } from '#/features/test-requests/questions';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { GivenAnswer, StageTestQuestionProps } from '../question';
import { QuestionFooter } from './QuestionFooter';

/** What a question shows, from top to bottom. */
export interface QuestionParts {
  /** Stands above all. */
  lead?: ReactNode;
  /** What to do. */
  caption?: string | null;
  /** Stands between the caption and the question. */
  sound?: ReactNode;
  /** The question; other than a text, it draws itself. */
  question?: ReactNode;
  /** A second line. */
  detail?: string | null;
  /** Has a place of its own above the answers, and so covers nothing. */
  toast?: ReactNode;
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
  lead,
  caption,
  sound,
  question,
  detail,
  toast,
  panel,
  style,
  headingStyle,
  children,
}: Props<Question>) {
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <Animated.View style={[styles.question, !panel && { paddingBottom }, style]}>
      <View style={styles.room}>
        <ScrollView bounces={false} style={styles.room} contentContainerStyle={styles.content}>
          <Animated.View style={[styles.texts, headingStyle]}>
            {lead}
            {!!caption && <Instruction text={caption} />}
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
        </ScrollView>
        <Gradient angle={180} colors={VEIL} style={styles.veil} />
      </View>
      <QuestionFooter step={step} answer={answer} style={styles.footer} />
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

/** Over the lower edge: whatever goes on beneath it can be seen to do so. */
const VEIL = ['rgba(255, 255, 255, 0)', CommonColors.white];
const VEIL_HEIGHT = ratioW(20);

const styles = StyleSheet.create({
  question: { flex: 1, alignSelf: 'stretch' },
  room: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: ratioW(18), paddingBottom: VEIL_HEIGHT },
  veil: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: VEIL_HEIGHT,
    pointerEvents: 'none',
  },
  footer: { paddingTop: 0 },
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
