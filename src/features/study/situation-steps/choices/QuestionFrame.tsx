import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { AnswerRow } from '#/components/answers/AnswerRow';
import { PictureTile } from '#/components/answers/PictureTile';
import { STEP_FOOT } from '#/components/steps/StepFrame';
import { ratioW } from '#/theme/scale';

import type { OneTry } from './one-try';
import { PopupV2 } from './PopupV2';

interface Props {
  question: OneTry;
  hasBlueAnswers?: boolean;
  /** The texts and pictures above the answers. */
  children: ReactNode;
}

/** A question above its answers, on a page that scrolls if they don't fit. */
export const QuestionFrame = ({ question, hasBlueAnswers, children }: Props) => (
  // The comment on the learner's answer is a sticky header, so that it stays visible even if the pressed
  // answer is far down.
  <ScrollView bounces={false} stickyHeaderIndices={[1]} contentContainerStyle={styles.page}>
    <View style={styles.question}>{children}</View>
    <View style={styles.comment}>{question.comment && <PopupV2 type={question.comment} />}</View>
    <View style={styles.answers}>
      {question.answers.map((choice, place) => {
        const answer = {
          verdict: question.verdictOf(choice),
          isDisabled: question.isAnswered,
          onPress: () => question.pick(choice),
        };
        return choice.image ? (
          <PictureTile key={place} image={choice.image} label={`Tranh ${place + 1}`} {...answer} />
        ) : (
          <View key={place} style={styles.row}>
            <AnswerRow text={choice.text} isBlue={hasBlueAnswers} {...answer} />
          </View>
        );
      })}
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  question: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: ratioW(12),
    paddingVertical: ratioW(16),
  },
  comment: {
    minHeight: ratioW(53),
    alignItems: 'center',
    pointerEvents: 'none',
  },
  answers: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: ratioW(12),
    width: ratioW(351),
    alignSelf: 'center',
    paddingBottom: STEP_FOOT,
  },
  row: { width: '100%' },
});
