import type { Hint } from './ModalSuggestTypeModal';

export interface MeaningAnswer extends Hint {
  text?: string;
  /** The label, where there is no `text`. */
  answer?: string;
  is_true_answer?: boolean;
}

export interface MeaningQuestion {
  description?: string;
  /** Its key words are tagged "b". */
  sentence?: string;
  /** A list, or an object with an answer under each key. */
  answers?: (MeaningAnswer | null)[] | Record<string, MeaningAnswer>;
}

export const labelOf = ({ text, answer }: MeaningAnswer) => text || answer;

/** One that has come without a label gets no tile. */
export const answersOf = ({ answers = [] }: MeaningQuestion) =>
  Object.values(answers).filter((answer): answer is MeaningAnswer => !!answer && !!labelOf(answer));

export const hasRightAnswer = (question: MeaningQuestion) =>
  answersOf(question).some((answer) => answer.is_true_answer);
