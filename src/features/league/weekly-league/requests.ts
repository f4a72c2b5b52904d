import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { records, type Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { earning } from '#/store/saves/earning';
import type { Id } from '#/utils/id';

import type {
  LeaderboardProfileReply,
  LeaderboardReply,
  LearnResult,
  NudgeSummary,
  RuleSlide,
} from './records';

const groups: Shape = (v) =>
  v.optional(
    v.object({
      up_rank_users: records(v),
      remain_rank_users: records(v),
      down_rank_users: records(v),
    }),
  );

export const requestLearnBroadResultLearn = request('REQUEST_LEARNBROAD_RESULT_LEARN', {
  send: earning(
    'SAVE_POINTS',
    (data: { activity: string; activity_turn_play?: Id; lesson_id?: Id; conversation_id?: Id }) =>
      api.get<LearnResult | undefined>('/leaderboard/learn_result', { ...data, ...guestDevice() }),
    { isPoints: true },
  ),
  shape: (v) => v.optional(v.object({ leaderboard: groups(v) })),
});

export const requestLeaderboard = request('REQUEST_LEADERBOARD', {
  send: () => api.authGet<LeaderboardReply | undefined>('/leaderboard', device()),
  shape: (v) => v.optional(v.object({ header: v.optional(v.object({})), detail: groups(v) })),
});

/** Loads the rules, which explain how the league works. */
export const requestLeaderboardMechanism = request('REQUEST_LEADERBOARD_MECHANISM', {
  send: () => api.authGet<RuleSlide[] | undefined>('/leaderboard/mechanism', device()),
  shape: (v) => v.optional(v.array(v.object({}))),
});

export const requestLeaderboardProfile = request('REQUEST_LEADERBOARD_PROFILE', {
  send: (data: { user_id: Id }) =>
    api.authGet<LeaderboardProfileReply | undefined>('/leaderboard/profile', {
      ...data,
      ...device(),
    }),
  shape(v) {
    const scores = v.optional(v.array(v.number()));
    return v.optional(
      v.object({
        classifies: records(v),
        partner_scores: scores,
        user_scores: scores,
        statistics: records(v),
      }),
    );
  },
});

/** Loads the scores of the learner and a friend in the same lesson. */
export const requestResultLearn = request('REQUEST_SUMMARY_RESULT', {
  send: afterSaves((data: { lesson_id?: Id; turn_play?: Id; conversation_id?: Id }) =>
    api.get<NudgeSummary | undefined>('/communicate/nudge_summary_result', data),
  ),
});

/**
 * `NUDGE` reminds the friend to learn. `OPEN_LESSON` reports that the learner has opened the lesson offered
 * by a friend's reminder.
 */
export const requestRemindFriend = request('REQUEST_REMIND_FRIEND', {
  isChange: true,
  send: (data: { action: 'NUDGE' | 'OPEN_LESSON' }) => api.put('/communicate/nudge_action', data),
});
