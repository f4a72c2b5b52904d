import type { LockType } from '#/constants/listening-codes';
import type { Id } from '#/utils/id';

export interface ListeningStageEntry {
  stage_id?: Id;
  name?: string;
  description?: string;
  thumbnail?: string;
  completed_lessons?: number;
  total_lessons?: number;
}

export interface ListeningCourseReply {
  stages?: ListeningStageEntry[];
  current_stage_id?: Id;
  current_lesson_id?: Id;
}

export interface ListeningLessonEntry {
  lesson_id?: Id;
  name?: string;
  description?: string;
  is_done?: boolean;
  /** Absent for an open lesson. */
  lock_type?: LockType;
  course_stage_id?: Id;
}

/** A stage as the path of stages shows it. */
export interface ListeningStage {
  id?: Id;
  name?: string;
  description?: string;
  total_quantity?: number;
  is_lock?: boolean;
  is_done?: boolean;
}
