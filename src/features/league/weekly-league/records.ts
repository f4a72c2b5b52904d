import type { Id } from '#/utils/id';

/** A learner in a weekly league. */
export interface LeagueRow {
  user_id: number;
  /** Counted from 1. */
  user_position?: number;
  user_name?: string;
  avatar?: string;
  /** The learner's points of this week. */
  user_score?: number;
}

/** The learners who would go up, stay and go down if the week ended now. */
export interface LeagueGroups {
  up_rank_users?: LeagueRow[];
  remain_rank_users?: LeagueRow[];
  down_rank_users?: LeagueRow[];
}

export interface LeagueStanding extends LeagueGroups {
  current_position?: number;
  /** The learner's position before the activity that has just ended. */
  previous_position?: number;
  /** The league's name. */
  rank_name?: string;
  rank_badge?: string;
  remaining_days?: number;
}

/** What a finished activity has earned. */
export interface LearnResult {
  activity_score?: number;
  bonus_score?: number;
  motivation?: { header?: string; description?: string };
  /** Present if the app should show the league next. */
  leaderboard?: LeagueStanding;
}

/** The result of the learner's last week, which may have moved them to another league. */
export interface LeagueMove {
  /** Absent if there is no result to show. */
  rank_id?: Id;
  rank_badge?: string;
  /** "POPUP_STATUS_UP_RANK" if the learner has gone up. */
  popup_type?: string;
  content?: { header?: string; descriptions?: string[] };
}

/** This week's league. */
export interface LeaderboardReply {
  header?: {
    rank_name?: string;
    /** The end of the week, in UTC. */
    expired_time?: string;
    /** The badges of all leagues, the lowest first. */
    rank_badges?: string[];
    /** Absent if the learner isn't in a league. */
    current_rank_index?: number;
  };
  detail?: LeagueGroups & { current_position?: number };
  move_rank_popup?: LeagueMove;
}

/** A page of the rules, which explain how the league works. */
export interface RuleSlide {
  thumbnail?: string;
  title?: string;
  description?: string;
}

/** The profile of a learner in the league (the partner), compared with the learner who has opened it. */
export interface LeaderboardProfileReply {
  partner_name?: string;
  partner_avatar?: string;
  start_learning_time?: string;
  /** The partner's roads. `type` is "GIAO_TIEP" or "TU_VUNG". */
  classifies?: { name?: string; type?: string }[];
  /** The names of the days, from Monday on. */
  week_days?: string[];
  /** The partner's points on each day so far. */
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

/** The scores of the learner and a friend in the same lesson. */
export interface NudgeSummary {
  title?: string;
  /** The lesson's name. */
  description?: string;
  /** A text that suggests reminding the friend. */
  note?: string;
  user?: NudgeLearner;
  partner?: NudgeLearner;
}
