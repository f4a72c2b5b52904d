import type { IpaQuestion } from '#/features/sounds/pronunciation/course';
import { plainText } from '#/utils/texts';

/** The answers to a question about a word that the learner has heard. */
export const answerCards = ({ answer_list = [], correct_answer }: IpaQuestion['data'] = {}) =>
  answer_list.map((title) => ({
    title,
    isCorrect: plainText(title) === plainText(correct_answer),
  }));
