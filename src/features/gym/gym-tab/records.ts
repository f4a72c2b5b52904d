import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';

export interface GymCourse {
  type?: string;
  name?: string;
  thumbnail?: string;
  total_quantity?: number;
  /** Set while the vocabulary course is locked. `communicate_lesson` is the lesson that unlocks it. */
  lock_popup?: { type?: string; communicate_lesson?: NamedLesson };
}

/** A tool for self-study. Its `id` says which one. */
export interface GymToolItem {
  id?: number;
  name?: string;
  description?: string;
  thumbnail?: string;
  /** Used if `thumbnail` is empty. */
  image?: string;
  is_new?: boolean;
}

/** The content of the Gym tab. */
export interface GymHub {
  course_foundation?: { data?: GymCourse[] };
  entertainment_library?: { data?: GymToolItem[] };
  common_media_url?: { url?: string[]; version?: number | string };
}
