import { SlideIn } from '#/components/graphics/SlideIn';
import type { StepRecord } from '#/features/study/study-lessons/records';
import type { NextAction } from '#/features/study/study-lessons/step';

import type { ChooseMeaningData } from '../content';
import { choicesOf } from './choices';
import { ChoiceStep } from './ChoiceStep';
import { PLAIN, useOneTry } from './one-try';
import { Sentence, Title } from './Prompt';
import { Scene } from './Scene';

const STAYS = 2250;

interface Props {
  data: StepRecord<ChooseMeaningData>;
  toNextModule?: NextAction;
}

/** The learner sees a scene and a sentence, and picks what the highlighted words mean. */
export function LearnMeaningImage({ data: { data }, toNextModule }: Props) {
  const { media, title, sentence, answers, tip } = data;
  const question = useOneTry(choicesOf(answers), { comments: PLAIN, stays: STAYS, toNextModule });
  return (
    <ChoiceStep hasBlueAnswers name="learn_meaning_image" {...{ question, tip, toNextModule }}>
      {!!media && <Scene media={media} />}
      <Title text={title} />
      <SlideIn from="left">
        <Sentence text={sentence} />
      </SlideIn>
    </ChoiceStep>
  );
}
