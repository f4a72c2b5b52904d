import type { StatusLearn } from '#/constants/server-codes';
import type { Id } from '#/utils/id';

/** Who may open a lesson. Any other value, or none, counts as `DEVICE`. */
export const ACCESS_TYPE = {
  /** Everybody, including guests. */
  DEVICE: 'DEVICE',
  /** These two need an account. */
  USER: 'USER',
  PRO: 'PRO',
} as const;
export type AccessType = keyof typeof ACCESS_TYPE;

/** The kind of lesson. Types that aren't listed here mean an ordinary lesson. */
export type LessonType =
  | 'GPT_PRODUCE'
  | 'DELIBERATE_PRACTICE'
  | 'PRACTICE'
  | 'VIDEO'
  | 'PRODUCE'
  | 'SALE_PRODUCE'
  | (string & {});

export interface TopicLesson {
  lesson_id: Id;
  type?: LessonType;
  status?: StatusLearn;
  access_type?: AccessType;
  has_outline?: boolean;
  thumbnail?: string;
  lesson_number?: number;
  description?: string;
  name_en?: string;
  name_vi?: string;
  /** The icon and the title above the first lesson of a group. */
  group_icon?: string;
  group_title?: string;
}

/** The lesson that the learner should take next. */
export interface SuggestLesson {
  lesson_id?: Id;
  lesson_name?: string;
  lesson_name_vi?: string;
  thumbnail?: string;
  topic_id?: Id;
  access_type?: AccessType;
  lesson_type?: LessonType;
  has_outline?: boolean;
  /** The learner has already begun the lesson's topic. */
  is_continue?: boolean;
  is_first_lesson?: boolean;
  button_text?: string;
}

/** The very first lesson. Until the learner has done it, they can't open any other. */
export interface OnboardTopic {
  stage_name?: string;
  name?: string;
  button_text?: string;
  thumbnail?: string;
  current_lesson?: { lesson_id?: Id };
}

/** A popup that greets the learner on the road. Its type decides which other fields it has. */
export interface HomePopup {
  type?: string;
  title?: string;
  description?: string;
  thumbnail?: string;
  info?: string;
  data?: Record<string, unknown>;
  [field: string]: unknown;
}
