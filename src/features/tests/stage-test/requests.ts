import { api, apiKeepingNulls } from '#/services/http/client';
import type { Valibot } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { earning } from '#/store/saves/earning';
import { progressRequest } from '#/store/saves/save-progress';
import type { Id } from '#/utils/id';

import { demandQuestions } from './demand-questions';
import type { AnswerMark, TestQuestion } from './records';

const SECTIONS = ['vocabulary', 'grammar', 'listening', 'speaking', 'make_sentence'] as const;

/** The sections of a test, as the server names them. */
export type TestSection = (typeof SECTIONS)[number];

export type TestModule = Partial<Record<TestSection, TestQuestion[]>>;

/** The test at the end of a stage. The reply contains its sections in the order in which they are played. */
export interface StageTest extends TestModule {
  /** The number of this attempt. It is sent with every answer. */
  turn_play?: number;
}

/** An answer, as a question submits it. */
export interface StageTestAnswer<Question = TestQuestion> {
  question_id: Id;
  /**
   * The question's record, including the learner's answer. It must be complete, because a later look back
   * shows the question from this record.
   */
  data: Question & { content_status: AnswerMark };
  /** 1 for a right answer, 0 for a wrong one. A spoken answer has its best score, from 0 to 1. */
  score: number;
}

export interface SavedAnswer extends StageTestAnswer {
  turn_play?: number;
  type: TestSection;
  stage_id?: Id | null;
}

export interface StageTestResult {
  /** The answered questions, as they were saved. */
  module?: TestModule;
  /**
   * The score of the whole test, from 0 to 100. A section's score below is absent if the section wasn't
   * tested.
   */
  total_score?: number;
  vocabulary_score?: number;
  speaking_score?: number;
  make_sentence_score?: number;
  listening_score?: number;
}

const sections = (v: Valibot) =>
  Object.fromEntries(SECTIONS.map((name) => [name, v.optional(v.array(v.object({})))]));

/** Keeps the nulls in the questions, because a question's record is sent back with its answer. */
const testApi = apiKeepingNulls(...SECTIONS.map((name) => `${name}.*`));

export const requestTestFinish = request('REQUEST_TEST_FINISH', {
  send: afterSaves((data: { stage_id?: Id | null }) =>
    demandQuestions(testApi.get<StageTest>('/stage_test', data)),
  ),
  shape: (v) => v.object(sections(v)),
});

export const saveDataTestFinishAction = progressRequest(
  'SAVE_DATA_TEST_FINISH',
  (data: SavedAnswer) => api.post('/stage_test/save_result/', data),
);

export const summaryTestFinishAction = request('SUMMARY_TEST_FINISH', {
  // This request also completes the mission, so it is repeated until the server has replied.
  send: earning(
    'SAVE_TEST_RESULT',
    (data: { turn_play?: number; level_mission_user_id?: Id; stage_id?: Id | null }) =>
      api.get<StageTestResult>('/stage_test/final_result', data),
  ),
  shape: (v) =>
    v.object({
      module: v.object(sections(v)),
      total_score: v.union([v.number(), v.pipe(v.string(), v.decimal())]),
    }),
});
