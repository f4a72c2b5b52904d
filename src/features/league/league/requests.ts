import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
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

/** A change of league waits to be shown where it has a `rank_id`. */
export interface LeaderboardReply {
  move_rank_popup?: { rank_id?: number };
  [part: string]: unknown;
}

const learnResult: Shape = (v) => {
  const rows = v.optional(v.array(v.object({})));
  const standing = v.object({
    up_rank_users: rows,
    remain_rank_users: rows,
    down_rank_users: rows,
  });
  return v.nullish(v.object({ leaderboard: v.optional(standing) }));
};

export const requestLearnBroadResultLearn = request('REQUEST_LEARNBROAD_RESULT_LEARN', {
  send: (data: {
    activity: string;
    activity_turn_play?: Id;
    lesson_id?: Id;
    conversation_id?: Id;
  }) =>
    api.get<LearnResult | undefined>('/leaderboard/learn_result', { ...data, ...guestDevice() }),
  shape: learnResult,
});

export const requestLeaderboard = request('REQUEST_LEADERBOARD', {
  send: () => api.authGet<LeaderboardReply | undefined>('/leaderboard', device()),
});

// Nobody sends these yet.

/** How the league works. */
export const requestLeaderboardMechanism = request('REQUEST_LEADERBOARD_MECHANISM', {
  send: () => api.authGet('/leaderboard/mechanism', device()),
});

export const requestLeaderboardProfile = request('REQUEST_LEADERBOARD_PROFILE', {
  send: (data: { user_id: Id }) => api.authGet('/leaderboard/profile', { ...data, ...device() }),
});

/** How the learner and a friend have done in the same lesson. */
export const requestResultLearn = request('REQUEST_SUMMARY_RESULT', {
  send: (data: { lesson_id?: Id; turn_play?: Id; conversation_id?: Id }) =>
    api.get('/communicate/nudge_summary_result', data),
});

/** Reminds the friend, or tells that the lesson which the friend suggested has been opened. */
export const requestRemindFriend = request('REQUEST_REMIND_FRIEND', {
  send: (data: { action: 'NUDGE' | 'OPEN_LESSON' }) => api.put('/communicate/nudge_action', data),
});
