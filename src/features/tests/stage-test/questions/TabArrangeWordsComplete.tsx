import { useShuffled } from '#/hooks/shuffled';

import type { StageTestQuestionProps } from '../question';
import type { QuestionOf } from '../records';
import { ArrangeStep } from './ArrangeStep';

type Question = QuestionOf<'vocabulary_arrange_word'> | QuestionOf<'make_sentence_arrange_word'>;

export function TabArrangeWordsComplete(step: StageTestQuestionProps<Question>) {
  const { answers, description, question } = step.data;
  const words = useShuffled(answers);
  return <ArrangeStep step={step} words={words} caption={description} question={question} />;
}
