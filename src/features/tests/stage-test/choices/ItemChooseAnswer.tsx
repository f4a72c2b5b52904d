import { ItemButton, type StateType } from '../parts/ItemButton';
import type { ChoiceAnswer } from '../records';

interface Props {
  item: ChoiceAnswer;
  /** Whether the learner has chosen this answer. */
  clicked?: boolean;
  /** Marks the answer if it is right, or if it is wrong and the learner chose it (`is_selected`). */
  isShowResult?: boolean;
  onPress: (item: ChoiceAnswer) => void;
}

function lookOf({ item, clicked, isShowResult }: Omit<Props, 'onPress'>): StateType {
  if (!isShowResult) return clicked ? 'SELECTED' : 'ACTIVE';
  if (item.is_correct) return 'CORRECT';
  return item.is_selected ? 'INCORRECT' : 'ACTIVE';
}

/** One answer to a question that marks the learner's choice in its list of answers (`is_selected`). */
export const ItemChooseAnswer = ({ onPress, ...answer }: Props) => (
  <ItemButton
    isLow
    item={answer.item}
    stateType={lookOf(answer)}
    handleClickItem={answer.isShowResult ? undefined : onPress}
  />
);
