import type { LessonRealisticListen, LockType, StepListen } from '#/constants/listening-codes';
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
  /** Absent or null if the lesson isn't locked. */
  lock_type?: LockType;
  course_stage_id?: Id;
}

/** A stage as `ListLevelScreen` shows it. */
export interface ListeningStage {
  id?: Id;
  name?: string;
  description?: string;
  total_quantity?: number;
  is_lock?: boolean;
  is_done?: boolean;
}

export type ListenStepType = StepListen | LessonRealisticListen;

export interface ListenStep<Data = object> {
  type_learn?: ListenStepType;
  /** Sent back as `course_lesson_detail_id`. */
  id?: Id;
  data?: Data;
}

export interface ListeningLesson {
  lesson_data?: ListenStep[];
  /** The number of this run. It is sent back with every result. */
  turn_play?: number;
  /**
   * The ids of the lesson and its stage. Only a mission's lesson needs them from the reply, because any
   * other lesson is opened with these ids.
   */
  lesson_id?: Id;
  stage_id?: Id;
}

export interface ListenStepResult {
  /** From 0 to 100. */
  score: number;
  turn_play?: number;
  course_lesson_detail_id?: Id;
  type_learn: ListenStepType;
  course_stage_lesson_id?: Id;
}

export interface ListenFinish {
  course_stage_id?: Id;
  course_stage_lesson_id?: Id;
  turn_play?: number;
  level_mission_user_id: Id | null;
  /** The longest streak of steps that were right at the first try. */
  consecutive_correct_answers: number;
}

export interface ListenFinishResult {
  score?: number;
  is_show_popup?: boolean;
  is_stage_up?: boolean;
  is_stage_down?: boolean;
  focus_stage_id?: Id;
  focus_stage_title?: string;
  focus_stage_content?: string;
}
