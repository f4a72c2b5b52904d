import type { ScreenType } from '#/constants/study-step-codes';
import type { SatisfactionSurvey } from '#/features/feedback/satisfaction-survey/records';
import type { Id } from '#/utils/id';

/** The two parts of a lesson with an outline. */
export const LEARN_TYPE_OUTLINE = { BASIC: 'BASIC', EXTEND: 'EXTEND' } as const;
export type LearnTypeOutline = keyof typeof LEARN_TYPE_OUTLINE;

export type OfLesson = { lesson_id?: Id };
export type OfStep = { lesson_detail_id?: Id };

/** The fields that the lesson itself reads from a step's content, whatever the step's type. */
export interface StepData {
  /** Whether the lesson, or the current part of it, ends with this step. */
  is_back_to_outline?: boolean;
  /** A screen that is shown for a moment before a talk with the tutor. */
  loading_screen?: { image?: string; title?: string; sub_title?: string };
}

export interface StepRecord<Data = object> {
  lesson_detail_id?: Id;
  /** A newer server may know types that this app doesn't. */
  type?: ScreenType | (string & {});
  /** The address to put before the path of a take's recording, if the score contains only that path. */
  storage_host?: string;
  data: Data;
}

export interface LessonData {
  lesson_id?: Id;
  /** The number of this run. Every save includes it. */
  lesson_turn_play?: number;
  lesson_details?: StepRecord[];
  /** The lesson's phases, which its header shows. Absent if it has none. */
  progress_bar?: {
    elements?: { description?: string; quantity?: number }[];
    current_position?: number;
  };
  is_show_drop_survey?: boolean;
  is_onboard_lesson?: boolean;
  /** The lesson that follows an onboarding lesson. Absent after the last one. */
  next_lesson?: { lesson_id?: Id; has_outline?: boolean };
  feedback_data?: SatisfactionSurvey;
}
