/*
 * Joins two question tables; where both hold a subtype, otherQuestions wins.
 */
import { choiceQuestions } from './choices/questions';
import type { QuestionTable } from './question';
import { otherQuestions } from './questions/questions';

export const questions: QuestionTable = { ...choiceQuestions, ...otherQuestions };
