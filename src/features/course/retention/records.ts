import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import type {
  CumulativeRetention,
  SpeakCount,
  WeeklyLearnTimeProgress,
} from '#/features/account/accounts/store/statistic';

/** The common part of the records that the server composes for the screens of the return flow. */
export interface Tracked {
  /** The record's screen sends this back to the server unchanged, to report that it has been shown. */
  tracking_data?: object;
}

/** How often the learner has opened their mouth to speak today, before the lesson and after it. */
export interface SpeakSummary extends Tracked {
  title?: string;
  previous_state?: { speak_count?: number };
  current_state?: { speak_count?: number };
}

export interface WeeklySummary extends Tracked, WeeklyLearnTimeProgress {}

export interface DailySummary extends WeeklySummary {
  status?: 'COMPLETED' | (string & {});
  /** The heading until the day's goal is reached. After that, the two texts below are shown. */
  description?: string;
  congratulation_title?: string;
  congratulation_subtitle?: string;
}

export interface ReportedSound {
  /** The sound's phonetic symbol, without slashes. */
  ipa?: string;
  /** In percent. */
  score?: number;
  /** The lesson about this sound in the pronunciation course. Only weak sounds have one. */
  lesson_ipa_data?: IpaLessonItem;
}

export interface ReportedSounds {
  title?: string;
  ipas?: ReportedSound[];
}

/** A report on the learner's day, which they find in a bottle on `WAVE_SCREEN`. */
export interface DailyReport extends Tracked {
  title?: string;
  date?: string;
  summary_speak_count_data?: SpeakCount;
  cumulative_retention?: CumulativeRetention;
  weekly_progress?: WeeklyLearnTimeProgress;
  good_ipa?: ReportedSounds;
  bad_ipa?: ReportedSounds;
}

export interface GoalOption {
  text?: string;
  /** What the app sends to the server when the learner chooses this goal. */
  submit_text?: string;
  /** The texts before and after each of the three swipes with which the learner promises the goal. */
  sliding_description?: { pending?: string; complete?: string }[];
}

/** The goals that the learner can set for coming back. Titles and descriptions contain markup. */
export interface ReturnGoal extends Tracked {
  title?: string;
  repeating_title?: string;
  question?: string;
  target_prefix?: string;
  target?: GoalOption[];
  target_repetition?: { description?: string };
}

export interface EmotionOption {
  type?: string;
  description?: string;
  /** The tutor's answer to this mood. */
  response?: string;
  reasons?: string[];
  /** The tutor's last words, which the home screen shows. */
  popup?: { avatar?: string; text?: string };
}

export interface RetentionEmotion {
  avatar?: string;
  description?: string;
  emotions?: EmotionOption[];
}

/** What the return flow has to show: a record for each of its screens, or null. */
export interface RetentionSummary {
  speakSummary: SpeakSummary | null;
  dailyRetentionSummary: DailySummary | null;
  weeklySummaryBottle: WeeklySummary | null;
  retentionSummaryBottle: DailyReport | null;
  returnGoal: ReturnGoal | null;
  retentionEmotion: RetentionEmotion | null;
  notificationEnable: object | null;
}
