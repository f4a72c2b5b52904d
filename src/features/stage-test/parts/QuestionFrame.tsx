import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { Text } from '#/components/Text';
import type { TestQuestion } from '#/features/test-requests/questions';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import type { GivenAnswer, StageTestQuestionProps } from '../question';
import { QuestionFooter } from './QuestionFooter';

interface Props<Question> {
  step: StageTestQuestionProps<Question>;
  /** Reads the answer when it is handed over; absent while there is none. */
  answer?: () => GivenAnswer<Question>;
  /** What to do. */
  caption?: string | null;
  /** Stands between the caption and the question. */
  sound?: ReactNode;
  /** The question; other than a text, it draws itself. */
  question?: ReactNode;
  /** A second line. */
  detail?: string | null;
  /** Floats just above the answers. */
  toast?: ReactNode;
  /** Stands under the way on. */
  panel?: ReactNode;
  /** The answers. They keep in reach; where there is too little room, they scroll. */
  children?: ReactNode;
}

/** What all questions of the test share: the question above, its answers below, and the way on. */
export function QuestionFrame<Question extends Pick<TestQuestion, 'question_id'>>({
  step,
  answer,
  caption,
  sound,
  question,
  detail,
  toast,
  panel,
  children,
}: Props<Question>) {
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <View style={[styles.question, !panel && { paddingBottom }]}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={styles.heading}
        contentContainerStyle={styles.texts}
      >
        {!!caption && <Instruction text={caption} />}
        {sound}
        {typeof question === 'string' ? (
          <Text size={24} weight="semibold" style={styles.text}>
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
      </ScrollView>
      <View style={styles.answers}>
        {toast && <View style={styles.toast}>{toast}</View>}
        <ScrollView bounces={false} style={styles.scroll} contentContainerStyle={styles.list}>
          {children}
        </ScrollView>
      </View>
      <QuestionFooter step={step} answer={answer} />
      {panel}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { flex: 1, alignSelf: 'stretch' },
  heading: { flexGrow: 1, flexShrink: 1 },
  texts: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(16),
    paddingHorizontal: ratioW(24),
  },
  text: { lineHeight: ratioW(34), color: CommonColors.gray1, textAlign: 'center' },
  detail: { lineHeight: ratioW(24), color: CommonColors.gray4, textAlign: 'center' },
  answers: { flexShrink: 1 },
  toast: {
    position: 'absolute',
    bottom: '100%',
    alignSelf: 'center',
    paddingBottom: ratioW(4),
    pointerEvents: 'none',
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  list: { paddingHorizontal: ratioW(18), paddingVertical: ratioW(4) },
});
