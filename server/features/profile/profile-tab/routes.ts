import type { Call } from '../../../core/call';
import type { Routes } from '../../../core/routes';
import { leagueBlock } from '../../league/weekly-league/block';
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

/** The statistics for both variants of the Profile tab. */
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
    year_end_review_block: learner.yearReview,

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
