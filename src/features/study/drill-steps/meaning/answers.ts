import type { Hint } from './ModalSuggestTypeModal';

export interface MeaningAnswer extends Hint {
  text?: string;
  /** The label if there is no `text`. */
  answer?: string;
  is_true_answer?: boolean;
}

export interface MeaningQuestion {
  description?: string;
  /** The key words are in `<b>` tags. */
  sentence?: string;
  /** A list, or an object with an answer under each key. */
  answers?: (MeaningAnswer | null)[] | Record<string, MeaningAnswer>;
}

export const labelOf = ({ text, answer }: MeaningAnswer) => text || answer;

/** The answers that have a label. An answer without one gets no tile. */
export const answersOf = ({ answers = [] }: MeaningQuestion) =>
  Object.values(answers).filter((answer): answer is MeaningAnswer => !!answer && !!labelOf(answer));

export const hasRightAnswer = (question: MeaningQuestion) =>
  answersOf(question).some((answer) => answer.is_true_answer);
