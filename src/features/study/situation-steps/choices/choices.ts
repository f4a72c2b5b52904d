import type { AnswerTip, ChoiceAnswer, Listed, PickImageData } from '../content';

/** What can be picked: a text, or a picture. */
export interface Choice {
  /** Those of the same name are revealed together. */
  name: string;
  text?: string;
  image?: string;
  isRight: boolean;
  /** Of a wrong answer: what explains it. */
  tip?: AnswerTip;
}

/** An answer without a text can't be chosen. */
export const choicesOf = (answers: Listed<ChoiceAnswer> = []): Choice[] =>
  Object.values(answers).flatMap(({ answer, text, is_true_answer, tip }) => {
    const shown = text || answer;
    return shown ? [{ name: answer || shown, text: shown, isRight: !!is_true_answer, tip }] : [];
  });

export const picturesOf = ({ images = [] }: PickImageData): Choice[] =>
  Object.values(images).flatMap(({ image, is_true_image }) =>
    image ? [{ name: image, image, isRight: !!is_true_image }] : [],
  );

/** What the learner is asked after the wrong answer that this belongs to. */
export const followUpsOf = ({ answer_feedbacks = [] }: AnswerTip = {}) =>
  choicesOf(
    Object.values(answer_feedbacks).map(({ answer_feedback, ...each }) => ({
      answer: answer_feedback,
      ...each,
    })),
  );
