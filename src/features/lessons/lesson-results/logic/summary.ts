import type { ResultRequest } from '#/features/lessons/lesson-base/requests';

import type { FinishLearningParams } from '../route-params';

export interface LevelSummaryWord {
  word_data?: { word?: string; meaning_vi?: string; audio?: string };
  /** Days until the word's next review. Below 0 if the word is known and won't be reviewed again. */
  interval?: number;
}

/**
 * The request for what a lesson has taught. A review of due words doesn't belong to a level, so its request
 * leaves out the level.
 */
export const summaryRequestOf = (lesson: FinishLearningParams): ResultRequest => ({
  turn_play: lesson.turnPlay,
  type_learn: lesson.type_learn,
  consecutive_correct_answers: lesson.maxComboCorrect || 0,
  ...(!lesson.isPractice && {
    level_id: lesson.levelId ?? undefined,
    leaderboard_activity_learn_type: lesson.isRelearn ? 'HOC_LAI' : 'HOC_MOI',
  }),
});
