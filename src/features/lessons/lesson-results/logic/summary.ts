import type { ResultRequest } from '#/features/lessons/lesson-base/requests';

import type { FinishLearningParams } from '../route-params';

export interface LevelSummaryWord {
  word_data?: { word?: string; meaning_vi?: string; audio?: string };
  /** Days until the word is to be reviewed; below 0 when that is overdue. */
  interval?: number;
}

/** A review of due words belongs to no level. */
export const summaryRequestOf = (lesson: FinishLearningParams): ResultRequest => ({
  turn_play: lesson.turnPlay,
  type_learn: lesson.type_learn,
  consecutive_correct_answers: lesson.maxComboCorrect || 0,
  ...(!lesson.isPractice && {
    level_id: lesson.levelId ?? undefined,
    leaderboard_activity_learn_type: lesson.isRelearn ? 'HOC_LAI' : 'HOC_MOI',
  }),
});
