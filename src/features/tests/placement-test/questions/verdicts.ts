import { isSameAnswer, isSameInAnyCase } from '#/utils/answers';

import type { LevelTestQuestion } from '../records';

type Question = Pick<LevelTestQuestion, 'answer_right'>;

/** Whether each blank has its right word. Capitals don't count. */
export const areRightWords = ({ answer_right = [] }: Question, words: readonly string[]) =>
  answer_right.every((right, blank) => isSameInAnyCase(words[blank], right));

/** Whether the learner's choice is one of the right answers. Capitals count. */
export const isRightChoice = ({ answer_right = [] }: Question, answer: string) =>
  answer_right.some((right) => isSameAnswer(answer, right));

/** Whether the learner has understood a recording. Capitals don't count. */
export const isUnderstood = ({ answer_right = [] }: Question, answer: string) =>
  isSameInAnyCase(answer, answer_right[0]);
