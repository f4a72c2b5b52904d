/*
 * Maps the three stage test requests to their paths. Only the fetching of the test goes through
 * the client that keeps nulls, for everything under `data`.
 */
import { api, apiKeepingNulls, type Params } from '#/services/http/client';

import type { SavedAnswer, StageTest, StageTestResult } from './actions';

const endPoints = {
  SAVE_DATA_TEST_FINISH: '/stage_test/save_result/',
  SUMMARY_TEST_FINISH: '/stage_test/final_result',
  REQUEST_TEST_FINISH: '/stage_test',
} as const;

/** Its questions go back as they came. */
const testApi = apiKeepingNulls('data.*');

export const testFinishEndPoints = {
  requestDataTestFinish: (data: Params) =>
    testApi.get<StageTest>(endPoints.REQUEST_TEST_FINISH, data),

  // The body is the whole saved answer, including the question with the answer written into it.
  saveDataTestFinish: (data: SavedAnswer) => api.post(endPoints.SAVE_DATA_TEST_FINISH, { ...data }),

  summryTestFinish: (data: Params) => api.get<StageTestResult>(endPoints.SUMMARY_TEST_FINISH, data),
};
