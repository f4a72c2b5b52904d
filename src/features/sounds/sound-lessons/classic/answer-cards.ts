import type { IpaQuestion } from '#/features/sounds/pronunciation/course';
import { isSameAnswer } from '#/utils/answers';

/** The answers to a question about a word that the learner has heard. */
export const answerCards = ({ answer_list = [], correct_answer }: IpaQuestion['data'] = {}) =>
  answer_list.map((title) => ({ title, isCorrect: isSameAnswer(title, correct_answer) }));
