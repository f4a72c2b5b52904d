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

/** Who would go up, stay and go down if the week ended now. */
export interface LeagueGroups {
  up_rank_users?: LeagueRow[];
  remain_rank_users?: LeagueRow[];
  down_rank_users?: LeagueRow[];
}

export interface LeagueStanding extends LeagueGroups {
  current_position?: number;
  /** Before the activity that has just ended. */
  previous_position?: number;
  /** The tier. */
  rank_name?: string;
  rank_badge?: string;
  remaining_days?: number;
}

/** What a finished activity has earned. */
export interface LearnResult {
  activity_score?: number;
  bonus_score?: number;
  motivation?: { header?: string; description?: string };
  /** Comes when the learner is to see the league. */
  leaderboard?: LeagueStanding;
}

/** The learner has come to another league. */
export interface LeagueMove {
  /** Present while the change waits to be shown. */
  rank_id?: Id;
  rank_badge?: string;
  /** "POPUP_STATUS_UP_RANK" for a climb. */
  popup_type?: string;
  content?: { header?: string; descriptions?: string[] };
}

/** The whole league of this week. */
export interface LeaderboardReply {
  header?: {
    rank_name?: string;
    /** The end of the week, in UTC. */
    expired_time?: string;
    /** One for each league, the lowest first. */
    rank_badges?: string[];
    /** Absent while the learner is in no league. */
    current_rank_index?: number;
  };
  detail?: LeagueGroups & { current_position?: number };
  move_rank_popup?: LeagueMove;
}

/** How the league works, on one page of its rules. */
export interface RuleSlide {
  thumbnail?: string;
  title?: string;
  description?: string;
}

/** One learner of the league, the partner, as the learner sees them. */
export interface LeaderboardProfileReply {
  partner_name?: string;
  partner_avatar?: string;
  start_learning_time?: string;
  /** The roads that they follow: "GIAO_TIEP" or "TU_VUNG". */
  classifies?: { name?: string; type?: string }[];
  /** From Monday on. */
  week_days?: string[];
  /** The points of each day so far. */
  partner_scores?: number[];
  user_scores?: number[];
  statistics?: { quantity?: number; description?: string; type?: string }[];
}

export interface NudgeLearner {
  username?: string;
  /** In percent. */
  score?: number;
  avatar?: string;
}

/** How the learner and a friend have done in the same lesson. */
export interface NudgeSummary {
  title?: string;
  /** The lesson. */
  description?: string;
  /** Invites to remind the friend. */
  note?: string;
  user?: NudgeLearner;
  partner?: NudgeLearner;
}
