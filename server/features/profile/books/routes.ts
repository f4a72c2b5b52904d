import type { Routes } from '../../../core/routes';
import { relearnAll } from '../../lessons/lesson-base/memory';
import { bookOf } from './books';

export const books: Routes = {
  'GET /kivo/api/v1/personal/word_statistic': (call) => bookOf(call, 'vocab'),
  'GET /kivo/api/v1/personal/structure_statistic': (call) => bookOf(call, 'structure'),
  'PUT /kivo/api/v1/learnfeed/level/reset-deepl-status': ({ learner }) => {
    relearnAll(learner);
    return {};
  },
};
