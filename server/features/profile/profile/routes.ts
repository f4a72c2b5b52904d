import type { LeaderboardInfo } from '../../../../src/features/account/accounts/store/statistic';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import { Refusal, type Routes } from '../../../core/routes';
import {
  LEAGUE,
  ownOf,
  remainingDays,
  rivalsOf,
  scores,
  sum,
  tableOf,
} from '../../league/league/routes';
import { bookOf, memoryCounts } from '../books/books';
import {
  dailySummary,
  header,
  learnedSoFar,
  speakCount,
  weeklyProgress,
} from '../daily-profile/habits';
import { isReadyForTest, roadProgress } from './road';
import { soundProgress, soundStatistic } from './sounds';

/** Midnight before next Monday. */
function weekEnd() {
  const now = new Date();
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
  const partner = [...rivalsOf(call), { ...ownOf(call), scores: scores(call.learner) }].find(
    ({ user_id }) => user_id === Number(call.query.user_id),
  );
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

const leagueBlock = (call: Call): LeaderboardInfo => ({
  rank_block: {
    rank_name: LEAGUE,
    rank_badge: pictureOf(call, 'league-badge'),
    remaining_days: remainingDays(),
  },
  score_block: { total_score: sum(scores(call.learner)) },
  on_top_block: { on_top_times: 0 },
});

/** Both variants of the profile read from it. */
function statistic(call: Call) {
  const { learner } = call;
  return {
    ...roadProgress(call),
    statistics: [
      { type: 'ipa', data: soundStatistic(learner) },
      { type: 'vocab', data: memoryCounts(learner, 'vocab') },
      { type: 'structure', data: memoryCounts(learner, 'structure') },
    ],
    leaderboard_info: leagueBlock(call),
    is_show_test_level_entry: isReadyForTest(learner),

    ...header(learner),
    user_daily_summary: dailySummary(call),
    weekly_progress: weeklyProgress(learner),
    summary_speak_count_data: speakCount(learner),
    learn_ipa_data: soundProgress(learner),
    cumulative_retention: learnedSoFar(learner),
  };
}

export const statistics: Routes = {
  'GET /kivo/api/v1/personal/statistic': statistic,
  'GET /kivo/api/v1/personal/word_statistic': (call) => bookOf(call, 'vocab'),
  'GET /kivo/api/v1/personal/structure_statistic': (call) => bookOf(call, 'structure'),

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
