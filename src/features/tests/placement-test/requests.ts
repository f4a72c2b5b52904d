import { demandQuestions } from '#/features/tests/stage-test/demand-questions';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { progressRequest } from '#/store/saves/save-progress';

import { SECTIONS, type LevelTest, type LevelTestAnswer } from './records';

/** Identifies one attempt at the test. */
export interface LevelTestTurn {
  device_id?: string;
  turn_play?: number;
  question_code?: string;
}

export interface LevelTestSummary {
  /** All four scores are from 0 to 100. */
  listening_score?: number;
  grammar_score?: number;
  vocabulary_score?: number;
  pronunciation_score?: number;
  convert_score?: {
    /** The name of the level, such as "A2". */
    level?: string;
    improve_task?: string[];
    /** The same level, as the onboarding's answers name it. */
    level_route_symbol?: string;
  };
}

export const requestTesting = request('REQUEST_TESTING', {
  send: () =>
    demandQuestions(
      api.authGet<LevelTest>('/aptitude-test', { ...device(), is_new_version: true }),
    ),
  shape: (v) => v.object(Object.fromEntries(SECTIONS.map((name) => [name, v.array(v.object({}))]))),
});

export const saveDataTestLevelAction = progressRequest(
  'SAVE_DATA_TEST_LEVEL',
  (data: LevelTestTurn & LevelTestAnswer) => api.post('/aptitude-test/save-result', data),
);

export const summaryTestLevelAction = request('SUMMARY_TEST_LEVEL', {
  send: afterSaves((data: LevelTestTurn) =>
    api.get<LevelTestSummary>('/aptitude-test/final-result', data),
  ),
  shape: (v) => v.object({}),
});
