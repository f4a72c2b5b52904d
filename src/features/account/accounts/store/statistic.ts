import type { YearEndReviewBlock } from '#/features/account/new-year/store/actions';

import type { IpaLessonItem } from './sound-lesson';

export interface LearnFeedProgress {
  /** The number of levels before the learner's current one. */
  current_level?: number;
  complete_level?: number;
  not_complete_level?: number;
  stage_level?: { stage?: number; level_quantity?: number }[];
}

export interface LevelProgress {
  badge?: string;
  level_title?: string;
  /** The progress towards the next level, from 0 to 100. */
  progress?: number;
  elements?: {
    icon?: string;
    title?: string;
    description?: string;
    current_quantity?: number;
    total_quantity?: number;
    unit?: string;
  }[];
}

export interface ScoredSound {
  /** The sound's phonetic symbol, without slashes. */
  ipa?: string;
  /** From 0 to 100. */
  score?: number;
}

export interface SoundStatistic {
  average_score?: number;
  good_ipa?: ScoredSound[];
  bad_ipa?: ScoredSound[];
}

/**
 * The number of words or sentence patterns, by how well the learner remembers them. A key is, for example,
 * `new_vocab` or `memorize_structure`.
 */
export type MemoryCounts = Partial<Record<string, number>>;

export type StatisticItem =
  { type: 'vocab' | 'structure'; data?: MemoryCounts } | { type: 'ipa'; data?: SoundStatistic };

/** The texts of the share sheet, and the poster that is shared. */
export interface Sharing {
  action_sheet?: { header?: string; description?: string };
  share_poster?: { description?: string; achievement_image?: string };
}

export interface LeaderboardInfo {
  rank_block?: Sharing & {
    rank_badge?: string;
    rank_name?: string;
    remaining_days?: number;
    up_rank_type?: string;
    up_rank_description?: string;
  };
  score_block?: Sharing & { total_score?: number };
  on_top_block?: Sharing & { on_top_times?: number };
}

/** A result, such as the pronunciation score, and how it has changed since an earlier day. */
export interface DailyPoint {
  score?: number;
  /** Sent instead of `score` if the result is a number of words. */
  word_count?: number;
  change_direction?: string;
  score_change?: number | string;
  achievement_badge?: string;
  text?: string;
}

export interface DailySummary {
  sub_title_day_summary?: string;
  pronunciation_point?: DailyPoint;
  word_in_sentence?: DailyPoint;
  /** The sentence that the learner said best on each of the two days. */
  sentence?: {
    yesterday_sentence_text?: string;
    yesterday_sentence_audio?: string;
    today_sentence_text?: string;
    today_sentence_audio?: string;
  };
}

export interface IpaLearnData {
  data?: DailyPoint[];
  /** A lesson about one of the learner's weak sounds. */
  lesson_ipa_data?: IpaLessonItem;
}

/**
 * The minutes that the learner has studied today, the daily target, and the days of this week on which they
 * have reached it.
 */
export interface WeeklyLearnTimeProgress {
  target_title?: string;
  target_subtitle?: string;
  current_cumulative_learn_time?: number;
  previous_cumulative_learn_time?: number;
  daily_learn_time_target?: number;
  /** The days of this week, from Monday. */
  progress?: { week_day?: string; is_completed?: boolean }[];
}

/** How often the learner has spoken in one day. The texts may contain markup. */
export interface SpeakCount {
  description?: string;
  quantity?: string;
  unit?: string;
}

export interface RetentionGauge {
  title?: string;
  quantity?: string;
  progress?: number;
}

export interface CumulativeRetention {
  hour_retention?: RetentionGauge;
  day_retention?: RetentionGauge;
}

/**
 * The learner's statistics as the server last sent them. Each block of the Profile tab has its own field.
 */
export interface ProfileStatistic {
  statistics?: StatisticItem[];
  learn_feed_progress?: LearnFeedProgress;
  level_progress?: LevelProgress;
  is_show_test_level_entry?: boolean;
  leaderboard_info?: LeaderboardInfo;
  /** Present while the review of the year is available. */
  year_end_review_block?: YearEndReviewBlock | null;

  title?: string;
  date?: string;
  user_daily_summary?: DailySummary;
  weekly_progress?: WeeklyLearnTimeProgress;
  summary_speak_count_data?: SpeakCount;
  learn_ipa_data?: IpaLearnData;
  cumulative_retention?: CumulativeRetention;
}
