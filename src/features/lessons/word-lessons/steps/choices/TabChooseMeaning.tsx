import type { StepProps } from '../../exercise';
import { meaningCards } from './cards';
import { ChooseOneOfFour } from './ChooseOneOfFour';
import { WordQuestion } from './WordQuestion';

export type TabChooseMeaningProps = StepProps<'isLoading' | 'totalCorrect' | 'isTitleVN'>;

/** What does this word or phrase mean? */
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
