import { requestAction } from '#/store/requests';
import type { Id } from '#/utils/id';

/** One learner of a weekly league. */
export interface LeagueRow {
  user_id: number;
  /** From 1. */
  user_position?: number;
  user_name?: string;
  avatar?: string;
  /** The points of this week. */
  user_score?: number;
}

export interface LeagueStanding {
  current_position?: number;
  /** Before the activity that has just ended. */
  previous_position?: number;
  /** The tier. */
  rank_name?: string;
  rank_badge?: string;
  remaining_days?: number;
  /** Who would go up, stay and go down if the week ended now. */
  up_rank_users?: LeagueRow[];
  remain_rank_users?: LeagueRow[];
  down_rank_users?: LeagueRow[];
}

/** What a finished activity has earned. */
export interface LearnResult {
  activity_score?: number;
  bonus_score?: number;
  motivation?: { header?: string; description?: string };
  /** Comes when the learner is to see the league. */
  leaderboard?: LeagueStanding;
}

export interface LearnResultRequest {
  activity: string;
  activity_turn_play?: Id;
  lesson_id?: Id;
  conversation_id?: Id;
}

export interface NudgeSummaryRequest {
  lesson_id?: Id;
  turn_play?: Id;
  conversation_id?: Id;
}

/** Reminds the friend, or tells that the lesson which the friend suggested has been opened. */
export interface NudgeAction {
  action: 'NUDGE' | 'OPEN_LESSON';
}

export const requestLearnBroadResultLearn = requestAction<
  LearnResultRequest,
  LearnResult | undefined
>('REQUEST_LEARNBROAD_RESULT_LEARN');

/** How the learner and a friend have done in the same lesson. */
export const requestResultLearn = requestAction<NudgeSummaryRequest>('REQUEST_SUMMARY_RESULT');
export const requestRemindFriend = requestAction<NudgeAction>('REQUEST_REMIND_FRIEND');
