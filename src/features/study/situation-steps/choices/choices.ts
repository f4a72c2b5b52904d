import type { AnswerTip, ChoiceAnswer, Listed, PickImageData } from '../content';

/** An answer that the learner can pick: a text or a picture. */
export interface Choice {
  /** Identifies the answer. Answers with the same name reveal their verdicts together. */
  name: string;
  text?: string;
  image?: string;
  isRight: boolean;
  /** The explanation of a wrong answer. */
  tip?: AnswerTip;
}

/** Returns the answers that the learner can pick. An answer without a text is left out. */
export const choicesOf = (answers: Listed<ChoiceAnswer> = []): Choice[] =>
  Object.values(answers).flatMap(({ answer, text, is_true_answer, tip }) => {
    const shown = text || answer;
    return shown ? [{ name: answer || shown, text: shown, isRight: !!is_true_answer, tip }] : [];
  });

export const picturesOf = ({ images = [] }: PickImageData): Choice[] =>
  Object.values(images).flatMap(({ image, is_true_image }) =>
    image ? [{ name: image, image, isRight: !!is_true_image }] : [],
  );

/** Returns the answers to the question that follows a wrong answer. */
export const followUpsOf = ({ answer_feedbacks = [] }: AnswerTip = {}) =>
  choicesOf(
    Object.values(answer_feedbacks).map(({ answer_feedback, ...each }) => ({
      answer: answer_feedback,
      ...each,
    })),
  );
