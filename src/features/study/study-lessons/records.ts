import type { ScreenType } from '#/constants/study-step-codes';
import type { SatisfactionSurvey } from '#/features/feedback/satisfaction-survey/records';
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
  feedback_data?: SatisfactionSurvey;
}
