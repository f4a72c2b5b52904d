import type { Routes } from '../../../core/routes';
import { bookOf } from './books';

export const books: Routes = {
  'GET /kivo/api/v1/personal/word_statistic': (call) => bookOf(call, 'vocab'),
  'GET /kivo/api/v1/personal/structure_statistic': (call) => bookOf(call, 'structure'),
};
