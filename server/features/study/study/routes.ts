import { progressOf } from '../../../core/progress';
import { forAnyone, type Routes } from '../../../core/routes';
import { weakCard } from '../speaking-drills/weak-card';
import { situationSummary } from '../study-outline/situation-levels';
import { extendSummary, lessonSummary } from '../study-outline/summaries';
import { openLesson } from './access';
import { lessonRecord, outlineRecord } from './records';
import { saveAnswer, saveCard, saveStep } from './saves';

export const studyLessons: Routes = {
  'GET /kivo/api/v1/communicate/lesson_outline': (call) =>
    outlineRecord(call, call.query.lesson_id),

  'GET /kivo/api/v1/communicate/lesson_detail_data': (call) =>
    lessonRecord(call, call.query.lesson_id, call.query.learn_type),

  'PUT /kivo/api/v1/communicate/update_current_learn_lesson': (call) => {
    progressOf(call.learner).begun = openLesson(call, call.body.lesson_id).lesson_id;
    return {};
  },

  'POST /kivo/api/v1/communicate/save_lesson_detail_complete': saveStep,
  'POST /kivo/api/v1/communicate/save_learning_card_result': saveCard,
  'POST /kivo/api/v1/communicate/learn_lesson_detail_response_speech': saveAnswer,

  'GET /kivo/api/v1/communicate/weak_card_detail': weakCard,

  'GET /kivo/api/v1/communicate/lesson_learn_summary': lessonSummary,
  'GET /kivo/api/v1/communicate/extend_phrase_summary': extendSummary,

  'GET /kivo/api/v1/learnfeed/situation_summary': situationSummary,

  // Where the form in `pages/survey/` sends its answers.
  'POST /survey': forAnyone(({ body }) => {
    console.log(`A learner answers the survey: ${JSON.stringify(body)}`);
    return {};
  }),
};
