/*
 * Maps the study requests to their handlers: loading a lesson builds its record, and the three
 * save requests report what the learner did in it.
 */
import { progressOf } from '../../../core/progress';
import type { Routes } from '../../../core/routes';
import { openLesson } from './access';
import { lessonRecord } from './records';
import { saveAnswer, saveCard, saveStep } from './saves';

export const study: Routes = {
  'GET /kivo/api/v1/communicate/lesson_detail_data': (call) =>
    lessonRecord(call, call.query.lesson_id, call.query.learn_type),

  'PUT /kivo/api/v1/communicate/update_current_learn_lesson': (call) => {
    // Keeps the id that `openLesson` returns, not the value in the request body.
    progressOf(call.learner).begun = openLesson(call, call.body.lesson_id).lesson_id;
    return {};
  },

  'POST /kivo/api/v1/communicate/save_lesson_detail_complete': saveStep,
  'POST /kivo/api/v1/communicate/save_learning_card_result': saveCard,
  'POST /kivo/api/v1/communicate/learn_lesson_detail_response_speech': saveAnswer,
};
