import type { SectionLine } from '#/components/progress/GlobalGroupLinesTestLevel';
import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

import type { PlacedQuestion } from './logic/sections';

/** The mission that the test belongs to, and its stage. */
export interface MissionOfStage {
  stage_id?: Id | null;
  level_mission_user_id?: Id;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.BEGIN_TEST_SCREEN]: MissionOfStage;
    [SCREEN_NAME.FINISH_TEST_SCREEN]: MissionOfStage & {
      /** The number of the attempt, and its questions. */
      data: { turn_play?: number; module: PlacedQuestion[] };
      data_line: SectionLine[];
      /** Whether the learner looks back at an answered test. */
      isDetail?: boolean;
      re_learn?: boolean;
    };
    [SCREEN_NAME.DONE_FINISH_TEST_SCREEN]: MissionOfStage & {
      turn_play?: number;
      /**
       * Set when the learner looks up the result of a completed mission. They can then take the test again.
       */
      re_learn?: boolean;
    };
  }
}
