import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

import type { LeaderboardReply, LearnResult } from './records';
import type { ShareSheetData } from './share/share-data';

/** What a finished activity tells the points screen. */
export interface UserRankingAddExpParams {
  /** The attempt: the number of a lesson's turn, or the id of a conversation. */
  id?: Id;
  /** The code under which the server scores the activity. */
  typeLearn?: string;
  lessonId?: Id | null;
  conversation_id?: Id;
  is_practice?: boolean;
  /** The study lesson in which a conversation took place. */
  lessonData?: { lesson_id?: Id; lesson_turn_play?: number; isFromLearnfeed?: boolean };
  /** Where the learner goes when the league has nothing to show. */
  handleNext?: () => void;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN]: UserRankingAddExpParams | undefined;
    [SCREEN_NAME.USER_RANKING_SCREEN]: { data: LearnResult };
    /** The league as the server has sent it, and what a shared picture of the climb says. */
    [SCREEN_NAME.LEADERBOARD_RESULT_SCREEN]: LeaderboardReply & ShareSheetData;
    [SCREEN_NAME.PROFILE_USER_OTHER_SCREEN]: { data: { user_id: number } };
  }
}
