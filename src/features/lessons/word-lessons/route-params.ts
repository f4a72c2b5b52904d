import type { SCREEN_NAME } from '#/constants/route-names';
import type { LearnType } from '#/constants/server-codes';
import type { TransitionParams } from '#/features/course/learn-feed/route-params';
import type { Id } from '#/utils/id';

/** A lesson of words or phrases. */
export interface LearnWordParams {
  level_id?: Id | null;
  /** To learn, or to review. */
  type?: LearnType;
  level_mission_user_id?: Id;
  /** The review of the same level, to which the words count as well. */
  level_mission_user_id_vocabulary?: Id;
  level_view_id?: string;
  /** The lesson leads on to the making of the learner's path, with `data`. */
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
    /** Counts the word that a learning path's first lesson has ended on. */
    [SCREEN_NAME.CREATE_STAGE_ABTESTING_SCREEN]: LearnWordParams['data'] & { word: string };
  }
}
