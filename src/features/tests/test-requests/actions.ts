import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

import type { AnswerMark, TestQuestion } from './questions';

/** The sections of a test, by the keys of its reply. */
export type TestSection = 'vocabulary' | 'grammar' | 'listening' | 'speaking' | 'make_sentence';

export type TestModule = Partial<Record<TestSection, TestQuestion[] | null>>;

/** The test at the end of a stage. Its sections come in the order in which they are played. */
export interface StageTest extends TestModule {
  /** The attempt to which every answer belongs. */
  turn_play?: number;
}

/** What a question hands over when it has been answered. */
export interface StageTestAnswer<Question = TestQuestion> {
  question_id: Id;
  /** The question with the answer written into it: this is all that a later look back has. */
  data: Question & { content_status: AnswerMark };
  /** 1 or 0. What was said has its best score, as a fraction of 1. */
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
  /** From 0 to 100, as those of the sections are. A section that was not tested has none. */
  total_score?: number;
  vocabulary_score?: number;
  speaking_score?: number;
  make_sentence_score?: number;
  listening_score?: number;
}

export const requestTestFinish = requestAction<{ stage_id?: Id | null }, StageTest>(
  'REQUEST_TEST_FINISH',
);
/** The worker sends it once more when it fails, and then tells the learner. */
export const saveDataTestFinishAction = requestAction<SavedAnswer>('SAVE_DATA_TEST_FINISH');
export const summaryTestFinishAction = requestAction<
  { turn_play?: number; level_mission_user_id?: Id; stage_id?: Id | null },
  StageTestResult
>('SUMMARY_TEST_FINISH');
