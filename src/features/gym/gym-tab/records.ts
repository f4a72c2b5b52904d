import type { Id } from '#/utils/id';

/** The lesson that opens the vocabulary course. */
export interface FirstLesson {
  lesson_id?: Id;
  lesson_type?: string;
  has_outline?: boolean;
}

export interface GymCourse {
  type?: string;
  name?: string;
  thumbnail?: string;
  total_quantity?: number;
  lock_popup?: { type?: string; communicate_lesson?: FirstLesson };
}

/** A tool for learning by oneself. Its number tells which. */
export interface GymToolItem {
  id?: number;
  name?: string;
  description?: string;
  thumbnail?: string;
  /** In place of an empty `thumbnail`. */
  image?: string;
  is_new?: boolean;
}

/** What the Gym tab offers. */
export interface GymHub {
  course_foundation?: { data?: GymCourse[] };
  entertainment_library?: { data?: GymToolItem[] };
  common_media_url?: { url?: string[]; version?: number | string };
}
