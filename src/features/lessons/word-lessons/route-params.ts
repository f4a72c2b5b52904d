import type { SCREEN_NAME } from '#/constants/route-names';
import type { LearnType } from '#/constants/server-codes';
import type { TransitionParams } from '#/features/course/learn-feed/route-params';
import type { Id } from '#/utils/id';

/** The route parameters of a lesson of words or phrases. */
export interface LearnWordParams {
  level_id?: Id | null;
  /** The code of the mission. It tells words from phrases, and learning from reviewing. */
  type?: LearnType;
  level_mission_user_id?: Id;
  /** The ID of the mission that reviews the same level. The words count for it as well. */
  level_mission_user_id_vocabulary?: Id;
  level_view_id?: string;
  /**
   * After the lesson, opens the screen with the reward for the first words instead of the result screen. It
   * gets `data`.
   */
  isSkipFinish?: boolean;
  data?: Omit<TransitionParams, 'toScreen' | 'paramsToScreen'> &
    Pick<
      LearnWordParams,
      'level_mission_user_id' | 'level_mission_user_id_vocabulary' | 'level_view_id'
    >;
  isRelearn?: boolean;
  isPractice?: boolean;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.LEARN_WORD_SCREEN]: LearnWordParams;
    [SCREEN_NAME.LEARN_PHRASE_SCREEN]: LearnWordParams;
    /** The screen with the reward for the first words. `word` is the last word of the lesson. */
    [SCREEN_NAME.CREATE_STAGE_ABTESTING_SCREEN]: LearnWordParams['data'] & { word: string };
  }
}
