import { ItemButton, type StateType } from '../parts/ItemButton';
import type { ChoiceAnswer } from '../records';

interface Props {
  item: ChoiceAnswer;
  /** It is chosen now. */
  clicked?: boolean;
  /** Shows how it was, by its own mark. */
  isShowResult?: boolean;
  onPress: (item: ChoiceAnswer) => void;
}

function lookOf({ item, clicked, isShowResult }: Omit<Props, 'onPress'>): StateType {
  if (!isShowResult) return clicked ? 'SELECTED' : 'ACTIVE';
  if (item.is_correct) return 'CORRECT';
  return item.is_selected ? 'INCORRECT' : 'ACTIVE';
}

/** An answer that bears the mark of its choice itself. */
export const ItemChooseAnswer = ({ onPress, ...answer }: Props) => (
  <ItemButton
    isLow
    item={answer.item}
    stateType={lookOf(answer)}
    handleClickItem={answer.isShowResult ? undefined : onPress}
  />
);
