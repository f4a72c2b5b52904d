import { choiceQuestions } from './choices/questions';
import type { QuestionTable } from './question';
import { otherQuestions } from './questions/questions';

/**
 * The component that plays each type of question. `vocabulary_joining_word` has none, because it is never
 * shown.
 */
export const questions: QuestionTable = {
  ...choiceQuestions,
  ...otherQuestions,
} satisfies Required<Omit<QuestionTable, 'vocabulary_joining_word'>>;
