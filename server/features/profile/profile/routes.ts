import type { LeaderboardInfo } from '../../../../src/features/account/accounts/store/statistic';
import type { Call } from '../../../core/call';
import { pictureOf } from '../../../core/media';
import type { Routes } from '../../../core/routes';
import { sum } from '../../../core/sum';
import { scores } from '../../league/league/earnings';
import { LEAGUE, remainingDays } from '../../league/league/table';
import { memoryCounts } from '../books/books';
import {
  dailySummary,
  header,
  learnedSoFar,
  speakCount,
  weeklyProgress,
} from '../daily-profile/habits';
import { isReadyForTest, roadProgress } from './road';
import { soundProgress, soundStatistic } from './sounds';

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

export const profile: Routes = {
  'GET /kivo/api/v1/personal/statistic': statistic,
};
