import type { YearEndReviewBlock } from '#/features/account/new-year/store/actions';

import type { IpaLessonItem } from './sound-lesson';

export interface LearnFeedProgress {
  /** The place on the road in levels, from 0. */
  current_level?: number;
  complete_level?: number;
  not_complete_level?: number;
  stage_level?: { stage?: number; level_quantity?: number }[];
}

export interface LevelProgress {
  badge?: string;
  level_title?: string;
  /** Towards the next level, from 0 to 100. */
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
  /** Without slashes. */
  ipa?: string;
  /** From 0 to 100. */
  score?: number;
}

export interface SoundStatistic {
  average_score?: number;
  good_ipa?: ScoredSound[];
  bad_ipa?: ScoredSound[];
}

/** How many words, or sentence patterns, the learner remembers how well. */
export type MemoryCounts = Partial<Record<string, number>>;

export type StatisticItem =
  { type: 'vocab' | 'structure'; data?: MemoryCounts } | { type: 'ipa'; data?: SoundStatistic };

/** What the share sheet says, and its poster. */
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

/** One value beside that of the day before. */
export interface DailyPoint {
  score?: number;
  /** In place of a score, where words are counted. */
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
  /** The same sentence as the learner said it on both days. */
  sentence?: {
    yesterday_sentence_text?: string;
    yesterday_sentence_audio?: string;
    today_sentence_text?: string;
    today_sentence_audio?: string;
  };
}

export interface IpaLearnData {
  data?: DailyPoint[];
  /** The lesson for the weakest sound. */
  lesson_ipa_data?: IpaLessonItem;
}

/** How long the learner has talked, in minutes. */
export interface WeeklyLearnTimeProgress {
  target_title?: string;
  target_subtitle?: string;
  current_cumulative_learn_time?: number;
  previous_cumulative_learn_time?: number;
  daily_learn_time_target?: number;
  /** This week's days from Monday on. */
  progress?: { week_day?: string; is_completed?: boolean }[];
}

/** How often the learner has spoken today; texts may hold markup. */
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

/** The learner's numbers, as the server last sent them. Each block of the Profile tab has its own. */
export interface ProfileStatistic {
  statistics?: StatisticItem[];
  learn_feed_progress?: LearnFeedProgress;
  level_progress?: LevelProgress;
  is_show_test_level_entry?: boolean;
  leaderboard_info?: LeaderboardInfo;
  /** The year-end review is waiting. */
  year_end_review_block?: YearEndReviewBlock | null;

  title?: string;
  date?: string;
  user_daily_summary?: DailySummary;
  weekly_progress?: WeeklyLearnTimeProgress;
  summary_speak_count_data?: SpeakCount;
  learn_ipa_data?: IpaLearnData;
  cumulative_retention?: CumulativeRetention;
}
