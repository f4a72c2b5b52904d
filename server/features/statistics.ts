/*
 * Answers the requests for the weekly leaderboard, for the profile of someone on it, and for a
 * learner's own statistics. The points come from `scores`: the routes add them up for a total, and
 * a profile also returns them unsummed. The word and structure statistics are empty lists.
 */
import type { Call } from '../call';
import { pictureOf } from '../media';
import { Refusal, type Routes } from '../routes';
import { LEAGUE, ownOf, remainingDays, rivalsOf, scores, sum, tableOf } from './league';

/** Midnight before next Monday. */
function weekEnd() {
  const now = new Date();
  // A day past the end of the month rolls over: on 30 January with 3 days left, day 33 becomes 2
  // February. Midnight is in the server's time zone, and `toISOString` then writes it in UTC.
  return new Date(now.getFullYear(), now.getMonth(), now.getDate() + remainingDays());
}

const league = (call: Call) => ({
  header: {
    rank_name: LEAGUE,
    expired_time: weekEnd().toISOString(),
    rank_badges: [pictureOf(call, 'league-badge')],
    current_rank_index: 0,
  },
  detail: tableOf(call, sum(scores(call.learner))),
  move_rank_popup: {},
});

function leagueProfile(call: Call) {
  // The learner isn't among the rivals, so they are added here to make their own profile open too.
  // Both score lists are then the same.
  const partner = [...rivalsOf(call), { ...ownOf(call), scores: scores(call.learner) }].find(
    ({ user_id }) => user_id === Number(call.query.user_id),
  );
  // A missing `user_id` becomes NaN, which equals no id, and so ends here as well.
  if (!partner) throw new Refusal(100, 'Không tìm thấy học viên này.');
  return {
    partner_name: partner.user_name,
    partner_avatar: partner.avatar,
    classifies: [],
    week_days: ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'],
    partner_scores: partner.scores,
    user_scores: scores(call.learner),
    statistics: [
      {
        type: 'STATISTIC_LEADERBOARD_SCORE',
        quantity: sum(partner.scores),
        description: 'điểm KN tuần này',
      },
    ],
  };
}

export const statistics: Routes = {
  // Which words and sounds a learner knows is not kept here.
  'GET /kivo/api/v1/personal/statistic': ({ learner }) => ({
    statistics: [],
    leaderboard_info: {
      rank_block: { rank_name: LEAGUE, remaining_days: remainingDays() },
      score_block: { total_score: sum(scores(learner)) },
      on_top_block: { on_top_times: 0 },
    },
  }),

  'GET /kivo/api/v1/personal/word_statistic': () => ({
    new_vocab: [],
    practice_vocab: [],
    close_memorize_vocab: [],
    memorize_vocab: [],
  }),

  'GET /kivo/api/v1/personal/structure_statistic': () => ({
    new_structure: [],
    practice_structure: [],
    close_memorize_structure: [],
    memorize_structure: [],
  }),

  'GET /kivo/api/v1/leaderboard': league,
  'GET /kivo/api/v1/leaderboard/profile': leagueProfile,

  'GET /kivo/api/v1/leaderboard/mechanism': () => [
    {
      title: 'Bảng xếp hạng tuần',
      description:
        'Mỗi bài học và mỗi phút học đều cho bạn điểm KN. Bảng xếp hạng bắt đầu lại vào thứ Hai.',
    },
  ],
};
