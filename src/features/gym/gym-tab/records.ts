import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';

export interface GymCourse {
  type?: string;
  name?: string;
  thumbnail?: string;
  total_quantity?: number;
  /** The lesson opens the vocabulary course. */
  lock_popup?: { type?: string; communicate_lesson?: NamedLesson };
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
