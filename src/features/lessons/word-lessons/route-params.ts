import type { SCREEN_NAME } from '#/constants/route-names';
import type { LearnType } from '#/constants/server-codes';
import type { TransitionParams } from '#/features/course/learn-feed/route-params';
import type { Id } from '#/utils/id';

/** The route parameters of a lesson of words or phrases. */
export interface LearnWordParams {
  level_id?: Id | null;
  /**
   * The mission's code, such as "hoc_tu". It says whether the lesson is about words or phrases, and whether
   * the learner learns or reviews them.
   */
  type?: LearnType;
  level_mission_user_id?: Id;
  /** The ID of the level's review mission. The results of most practice exercises are saved for it. */
  level_mission_user_id_vocabulary?: Id;
  level_view_id?: string;
  /**
   * Whether the lesson ends with the screen that congratulates the learner on their first words, instead of
   * the result screen.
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
    /** Congratulates the learner on their first words. `word` is the last word of the lesson. */
    [SCREEN_NAME.CREATE_STAGE_ABTESTING_SCREEN]: LearnWordParams['data'] & { word: string };
  }
}
