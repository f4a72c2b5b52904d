import { choiceQuestions } from './choices/questions';
import type { QuestionTable } from './question';
import { otherQuestions } from './questions/questions';

/** The one that is missing is never shown. */
export const questions: QuestionTable = {
  ...choiceQuestions,
  ...otherQuestions,
} satisfies Required<Omit<QuestionTable, 'vocabulary_joining_word'>>;
