import type { StepProps } from '../../exercise';
import { meaningCards } from './cards';
import { ChooseOneOfFour } from './ChooseOneOfFour';
import { WordQuestion } from './WordQuestion';

export type TabChooseMeaningProps = StepProps<'isLoading' | 'totalCorrect' | 'isTitleVN'>;

/** The learner chooses what a word or phrase means. */
export const TabChooseMeaning = ({
  data,
  onNext,
  isLoading,
  totalCorrect,
  isTitleVN,
}: TabChooseMeaningProps) => (
  <ChooseOneOfFour
    cards={meaningCards(data, { isTitleVN })}
    isLoading={isLoading}
    totalCorrect={totalCorrect}
    onNext={onNext}
  >
    <WordQuestion data={data} isLoading={isLoading} />
  </ChooseOneOfFour>
);
