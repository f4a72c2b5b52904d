import type { SCREEN_NAME } from '#/constants/route-names';
import type { ScreenType } from '#/constants/study-step-codes';
import type { Id } from '#/utils/id';

/** The two parts of a lesson with an outline. */
export const LEARN_TYPE_OUTLINE = { BASIC: 'BASIC', EXTEND: 'EXTEND' } as const;
export type LearnTypeOutline = keyof typeof LEARN_TYPE_OUTLINE;

export type OfLesson = { lesson_id?: Id };
export type OfStep = { lesson_detail_id?: Id };

/** What the lesson itself reads of any step's content. */
export interface StepData {
  /** The lesson's part ends with this step. */
  is_back_to_outline?: boolean;
  /** Shown on the way to a talk with the tutor. */
  loading_screen?: { image?: string; title?: string; sub_title?: string };
}

export interface StepRecord<Data = object> {
  lesson_detail_id?: Id;
  /** A newer server may know types that this app doesn't. */
  type?: ScreenType | (string & {});
  /** Where the takes lie of which a score tells only the path. */
  storage_host?: string;
  data: Data;
}

export interface LessonData {
  lesson_id?: Id;
  /** The number of this attempt: every save carries it. */
  lesson_turn_play?: number;
  lesson_details?: StepRecord[];
  /** The lesson has phases, which its header shows. */
  progress_bar?: {
    elements?: { description?: string; quantity?: number }[];
    current_position?: number;
  };
  is_show_drop_survey?: boolean;
  is_onboard_lesson?: boolean;
  /** Of an onboarding lesson. */
  next_lesson?: { lesson_id?: Id; has_outline?: boolean };
  feedback_data?: Record<string, unknown>;
}

/** A step is done. It may add fields of its own. */
export interface SaveResultData {
  lesson_id?: Id;
  lesson_turn_play?: number;
  lesson_detail_id?: Id;
  device_id?: string;
  consecutive_correct_answers?: number;
  is_correct_at_first_try?: boolean;
  [field: string]: unknown;
}

/** A take whose pronunciation has been scored. */
export interface SpokenCard {
  lesson_turn_play?: number;
  lesson_detail_id?: Id;
  result: unknown;
  is_use_socket?: boolean;
  device_id?: string;
}

/** A take whose words have been recognised. */
export interface SpokenAnswer {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
  message?: string;
  message_url?: string | null;
  is_right_answer: boolean;
}

/** A phrase that the learner has said badly before. */
export interface WeakCard {
  title?: string;
  phrase?: string;
  ipa?: string;
  meaning_vi?: string;
  audio?: string;
}

/** A newcomer's answer in their own words. */
export interface OnBoardAnswer {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
  answer: string;
  answer_url?: string;
  /** Seconds from the end of the question to the first take. */
  response_time: number;
}

export interface StudyScreenParams {
  lesson_id?: Id | null;
  learn_type?: LearnTypeOutline;
  /** The mission that holds the lesson. */
  data?: { level_mission_user_id?: Id };
  /** A lesson that the caller has fetched already. */
  dataSave?: LessonData;
  /** False: the lesson earns no points in the league. */
  isCountScore?: boolean;
  fromLearningPlan?: boolean;
  fromLearningChoice?: boolean;
  /** Callers tell these two; the lesson's record decides. */
  isFromLearnFeed?: boolean;
  isOnboardFlow?: boolean;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.STUDY_SCREEN]: StudyScreenParams;
  }
}
