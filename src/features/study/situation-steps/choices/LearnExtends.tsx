import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { SlideIn } from '#/components/graphics/SlideIn';
import { TapShield } from '#/components/TapShield';
import { Text } from '#/components/Text';
import type { NextAction } from '#/features/study/study-lessons/step';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { AnswerTip, StepTip } from '../content';
import { followUpsOf } from './choices';
import { PLAIN, useOneTry } from './one-try';
import { Sentence, Title } from './Prompt';
import { QuestionFrame } from './QuestionFrame';

const STAYS = 2250;

interface Props {
  /** The explanation of the wrong answer. */
  data: AnswerTip;
  /** The part of the explanation that is the same for every wrong answer. */
  tip?: StepTip;
  toNextModule?: NextAction;
}

/** Replaces a question that was answered wrongly. It explains the mistake, and asks a follow-up question. */
export function LearnExtends({ data, tip = {}, toNextModule }: Props) {
  const question = useOneTry(followUpsOf(data), { comments: PLAIN, stays: STAYS, toNextModule });
  const { answer_tips = [] } = data;
  const { title_tips, title_feedback, sentence_feedback } = tip;
  return (
    <SlideIn from="below" style={styles.panel}>
      <QuestionFrame hasBlueAnswers question={question}>
        {(!!title_tips || answer_tips.length > 0) && (
          <View style={styles.card}>
            <View style={styles.light}>
              <Icon name="idea" size={ratioW(72)} color={CommonColors.orange1} />
            </View>
            {!!title_tips && (
              <Text size={16} weight="semibold" style={styles.cardTitle}>
                {title_tips}
              </Text>
            )}
            {answer_tips.map((line, place) => (
              <Text key={place} size={14} style={styles.line}>
                {line}
              </Text>
            ))}
          </View>
        )}
        <View style={styles.question}>
          <Title text={title_feedback} />
          <Sentence text={sentence_feedback} faint={CommonColors.white4} />
        </View>
      </QuestionFrame>
      {/* The new answers appear where the old ones were. The shield keeps a second tap from pressing one
          of them by accident. */}
      <TapShield />
    </SlideIn>
  );
}

const styles = StyleSheet.create({
  panel: { flex: 1, backgroundColor: CommonColors.white },
  card: {
    gap: ratioW(8),
    marginHorizontal: ratioW(16),
    padding: ratioW(16),
    overflow: 'hidden',
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.orange5,
  },
  light: { position: 'absolute', right: -ratioW(8), bottom: -ratioW(12), opacity: 0.35 },
  cardTitle: { lineHeight: ratioW(24), color: CommonColors.orange },
  line: { lineHeight: ratioW(22) },
  question: { flexGrow: 1, justifyContent: 'center', gap: ratioW(16), paddingTop: ratioW(24) },
});
