import { StyleSheet } from 'react-native';

import { Text } from '#/components/Text';
import type { StepRecord } from '#/features/study/study-lessons/records';
import type { NextAction } from '#/features/study/study-lessons/step';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { PickImageData } from '../content';
import { picturesOf } from './choices';
import { ChoiceStep } from './ChoiceStep';
import { useOneTry } from './one-try';
import { Sentence, Title } from './Prompt';

const STAYS = 3000;

interface Props {
  data: StepRecord<PickImageData>;
  toNextModule?: NextAction;
}

/** The learner picks the picture that shows what a sentence says. @public */
export function ChooseAIllustrationSentenceTab({ data: { data }, toNextModule }: Props) {
  const question = useOneTry(picturesOf(data), { stays: STAYS, toNextModule });
  const { title, sentence_en, sentence_vi } = data;
  return (
    <ChoiceStep name="choose_illustration_sentence" {...{ question, toNextModule }}>
      <Title text={title} />
      <Sentence text={sentence_en} />
      {!!sentence_vi && (
        <Text
          aria-hidden={!question.isAnswered}
          size={16}
          // The translation takes up its space from the start, so that nothing moves when it appears.
          style={[styles.meaning, !question.isAnswered && styles.unseen]}
        >
          {sentence_vi}
        </Text>
      )}
    </ChoiceStep>
  );
}

const styles = StyleSheet.create({
  meaning: {
    lineHeight: ratioW(20),
    paddingHorizontal: ratioW(24),
    color: CommonColors.gray4,
    textAlign: 'center',
  },
  unseen: { opacity: 0 },
});
