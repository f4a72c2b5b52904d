import type { IpaLessonItem } from '#/features/account/accounts/store/sound-lesson';
import type {
  CumulativeRetention,
  SpeakCount,
  WeeklyLearnTimeProgress,
} from '#/features/account/accounts/store/statistic';

/** The server composes these records, and only the screen that shows one looks into it. */
export interface Tracked {
  /** The screen posts it back as it is. */
  tracking_data?: object;
}

/** How often the learner had opened their mouth today before the lesson, and how often now. */
export interface SpeakSummary extends Tracked {
  title?: string;
  previous_state?: { speak_count?: number };
  current_state?: { speak_count?: number };
}

export interface WeeklySummary extends Tracked, WeeklyLearnTimeProgress {}

export interface DailySummary extends WeeklySummary {
  status?: 'COMPLETED' | (string & {});
  /** The heading until the day's goal is met; then the two others. */
  description?: string;
  congratulation_title?: string;
  congratulation_subtitle?: string;
}

export interface ReportedSound {
  /** The sound's sign, without slashes. */
  ipa?: string;
  /** In percent. */
  score?: number;
  /** The lesson of a weak sound, as the pronunciation course has it. */
  lesson_ipa_data?: IpaLessonItem;
}

export interface ReportedSounds {
  title?: string;
  ipas?: ReportedSound[];
}

/** What lies in the bottle. */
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
  /** The goal, as the server wants it back. */
  submit_text?: string;
  /** For the first swipe, the second, and the third. */
  sliding_description?: { pending?: string; complete?: string }[];
}

/** The goal for coming back. Titles and descriptions hold markup. */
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
  /** The tutor's answer. */
  response?: string;
  reasons?: string[];
  /** The tutor's last words, for the home. */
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
