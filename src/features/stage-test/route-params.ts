import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/features/learn-feed/store/road';
import type { TestQuestion } from '#/features/test-requests/questions';

/** The mission that the test is, on a stage. */
export interface MissionOfStage {
  stage_id?: Id | null;
  level_mission_user_id?: Id;
}

/** A section on the line above the questions. Places count all questions of the test, from 1. */
export interface SectionLine {
  title?: string;
  length: number;
  begin: number;
  end: number;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.BEGIN_TEST_SCREEN]: MissionOfStage;
    [SCREEN_NAME.FINISH_TEST_SCREEN]: MissionOfStage & {
      /** The attempt, and its questions between the markers of their sections. */
      data: { turn_play?: number; module: (TestQuestion | { subtype: string })[] };
      data_line: SectionLine[];
      /** The learner looks back at an answered test. */
      isDetail?: boolean;
      re_learn?: boolean;
    };
    [SCREEN_NAME.DONE_FINISH_TEST_SCREEN]: MissionOfStage & {
      turn_play?: number;
      /** The mission was done before: the learner may take the test again. */
      re_learn?: boolean;
    };
  }
}
