import type { SCREEN_NAME } from '#/constants/route-names';
import type { Id } from '#/utils/id';

import type { LeaderboardReply, LearnResult } from './records';
import type { ShareSheetData } from './share/share-data';

/** What the points screen needs to know about a finished activity. */
export interface UserRankingAddExpParams {
  /** The `turn_play` of a lesson, or the id of a conversation. */
  id?: Id;
  /** The activity's code, by which the server decides on the points. */
  typeLearn?: string;
  lessonId?: Id | null;
  conversation_id?: Id;
  is_practice?: boolean;
  /** The lesson that a talk belongs to. Ignored unless `isFromLearnfeed` is true. */
  lessonData?: { lesson_id?: Id; lesson_turn_play?: number; isFromLearnfeed?: boolean };
  /** Called when the learner continues and there is no league to show. */
  handleNext?: () => void;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.USER_RANKING_ADD_EXP_SCREEN]: UserRankingAddExpParams | undefined;
    [SCREEN_NAME.USER_RANKING_SCREEN]: { data: LearnResult };
    /** The league as the server has sent it, and what the learner can share if they have gone up. */
    [SCREEN_NAME.LEADERBOARD_RESULT_SCREEN]: LeaderboardReply & ShareSheetData;
    [SCREEN_NAME.PROFILE_USER_OTHER_SCREEN]: { data: { user_id: number } };
  }
}
