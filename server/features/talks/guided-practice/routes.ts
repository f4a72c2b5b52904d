/*
 * Joins the calls for listening and storytelling with those of the quick talks into one table for
 * guided practice.
 */
import type { Routes } from '../../../core/routes';
import { checkAnswer, longSentence, saveAnswer } from './answers';
import { reflexTalk } from './reflex/routes';

export const guidedPractice: Routes = {
  'POST /kivo/api/v1/communicate/practice/listen/check_answer': checkAnswer,
  'POST /kivo/api/v1/communicate/save_lesson_detail_history': saveAnswer,
  'GET /kivo/api/v1/communicate/practice/speak/long_sentence': longSentence,
  ...reflexTalk,
};
