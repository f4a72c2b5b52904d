import type { Routes } from '../../../core/routes';
import { outlineRecord } from '../study-lessons/records';
import { situationSummary } from './situation-levels';
import { extendSummary, lessonSummary } from './summaries';

/** The routes for the outline before a lesson, and for the summaries after it. */
export const studyOutline: Routes = {
  'GET /kivo/api/v1/communicate/lesson_outline': (call) =>
    outlineRecord(call, call.query.lesson_id),

  'GET /kivo/api/v1/communicate/lesson_learn_summary': lessonSummary,
  'GET /kivo/api/v1/communicate/extend_phrase_summary': extendSummary,
  'GET /kivo/api/v1/learnfeed/situation_summary': situationSummary,
};
