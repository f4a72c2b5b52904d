import type { OnboardingChoice } from '../records';
import { offeredTo } from './question-flow';
import { TickList } from './TickList';

interface Props {
  data: readonly OnboardingChoice[];
  /** The learner's age group. Some answers are only offered to certain groups. */
  age: string;
  onNext?: (codes: string) => void;
}

export const SelectItem = ({ data, age, onNext }: Props) => (
  <TickList data={offeredTo(age, data)} onNext={onNext} />
);
