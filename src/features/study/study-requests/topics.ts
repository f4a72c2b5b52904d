import type { StatusLearn } from '#/constants/server-codes';
import type { Id } from '#/utils/id';

/** Who may open a lesson; any other value, or none, counts as "DEVICE". */
export const ACCESS_TYPE = {
  /** Anyone. */
  DEVICE: 'DEVICE',
  /** These two need an account. */
  USER: 'USER',
  PRO: 'PRO',
} as const;
export type AccessType = keyof typeof ACCESS_TYPE;

/** Other types are ordinary lessons. */
export type LessonType =
  | 'GPT_PRODUCE'
  | 'DELIBERATE_PRACTICE'
  | 'PRACTICE'
  | 'VIDEO'
  | 'PRODUCE'
  | 'SALE_PRODUCE'
  | (string & {});

/** A situation to talk in. */
export interface TopicRecord {
  id: Id;
  name?: string;
  thumbnail?: string;
  level?: string;
  /** One flag for each lesson: whether it is done. */
  progress?: (boolean | null)[];
  status?: 'NEW' | 'UPCOMING' | (string & {});
  /** In search results. */
  stage_name?: string;
}

export interface TopicStage {
  name?: string;
  stage_order_view?: string;
  topics?: TopicRecord[];
}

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
  /** A tag above the first lesson of a group. */
  group_icon?: string;
  group_title?: string;
}

/** What the learner should take next. */
export interface SuggestLesson {
  lesson_id?: Id;
  lesson_name?: string;
  lesson_name_vi?: string;
  thumbnail?: string;
  topic_id?: Id;
  access_type?: AccessType;
  lesson_type?: LessonType;
  has_outline?: boolean;
  /** The learner has begun it. */
  is_continue?: boolean;
  is_first_lesson?: boolean;
  button_text?: string;
}

/** The first lesson of all; until it is done, no other opens. */
export interface OnboardTopic {
  stage_name?: string;
  name?: string;
  button_text?: string;
  thumbnail?: string;
  current_lesson?: { lesson_id?: Id };
}

export interface TargetLevelProgress {
  level_badge?: string;
  level?: string;
  level_description?: string;
  /** A whole percentage. */
  progress?: number;
}

/** Greets the learner on the road; what else it holds depends on its type. */
export interface HomePopup {
  type?: string;
  title?: string;
  description?: string;
  thumbnail?: string;
  info?: string;
  data?: Record<string, unknown>;
  [field: string]: unknown;
}

/** An exercise with the sentence patterns that the learner has met. */
export interface StructurePractice {
  background?: string;
  avatar?: string;
  [field: string]: unknown;
}

/** The whole communication road. */
export interface SituationHomeReply {
  stages: TopicStage[];
  suggest_lesson?: SuggestLesson;
  structure_practice?: StructurePractice;
  onboard_topic?: OnboardTopic;
  popups?: HomePopup[];
  target_level_progress?: TargetLevelProgress;
  is_show_switch_classify_button?: boolean;
  is_show_button_search_topic?: boolean;
  is_show_support_chat_box?: boolean;
  discovery_mission_entry_button_type?: string;
  is_show_year_end_review_signal?: boolean;
  is_show_learning_energy_entry?: boolean;
  is_show_learning_by_choice_entry?: boolean;
}

/** How far a locked review lesson is, and what comes before it. */
export interface LockState {
  number_of_remaining_lesson?: number;
  suggest_lesson?: {
    lesson_id?: Id;
    name_en?: string;
    name_vi?: string;
    thumbnail?: string;
    has_outline?: boolean;
  };
}
