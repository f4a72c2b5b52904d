/*
 * Describes courses and pages of stories as data. Every field but a story's id is optional, so
 * readers must cope with missing lists and names.
 */
import type { Id } from '#/features/learn-feed/store/road';

export interface GymCourse {
  type?: string;
  name?: string;
  thumbnail?: string;
  total_quantity?: number;
  lock_popup?: { type?: string; communicate_lesson?: unknown };
}

/** What the Gym tab offers. */
export interface GymHub {
  course_foundation?: { data?: GymCourse[] };
}

export interface StorySummary {
  id: Id;
  favorite_point?: number;
}

export interface StoryPage {
  stories?: StorySummary[];
  has_more?: boolean;
}
