import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';
import type { RatingMarqueeData } from '#/features/feedback/ratings/marquee/records';
import type { LearnTypeOutline } from '#/features/study/study-lessons/records';
import type { Id } from '#/utils/id';

/** A sentence of a task. If the task is a practice talk, its first entry describes the talk instead. */
export interface OutlineTaskDetail {
  sentence_en?: string;
  sentence_vi?: string;
  audio?: string;
  is_done?: boolean;
  /** Whether the sentence is in one of the learner's lesson sets. Absent if it can't be saved. */
  is_saved?: boolean;
  is_mini_produce?: boolean;
  /** The learner can only start the practice if this is `false`. */
  access_disabled?: boolean;
  /** `GPT_PRODUCE` for a talk with the tutor. Any other type is a free talk. */
  lesson_detail_type?: string;
  /** The id of the step that the practice opens. */
  mark_lesson_detail_id?: Id;
  /** The situation of a talk with the tutor. Only the tutor's screens read it. */
  quibo_topic?: object;
}

export interface OutlineTask {
  task_description?: string;
  task_details?: OutlineTaskDetail[];
}

export interface OutlinePart {
  learn_type?: LearnTypeOutline;
  lesson_detail_id?: Id;
  data?: { tasks?: OutlineTask[] };
}

export interface LessonOutline {
  lesson_id?: Id;
  lesson_turn_play?: number;
  lesson_thumbnail?: string;
  lesson_name_en?: string;
  is_onboard_lesson?: boolean;
  /** The basic part, followed by the extended part if there is one. */
  lesson_details?: OutlinePart[];
}

/** A lesson to which a summary leads. */
export interface ComingLesson extends NamedLesson {
  /**
   * The stage of the road that contains the lesson. Only set in the summary of the learner's first
   * situation.
   */
  stage_id?: Id;
  thumbnail?: string;
  title?: string;
  name_en?: string;
  name_vi?: string;
}

/** The learner's progress through a topic's lessons towards its situation, the role-play at the end. */
export interface TopicSummary {
  username?: string;
  /** The number of lessons done. Neither this nor the total includes the situation. */
  done_lesson_number?: number;
  total_lesson_number?: number;
  /** The role-play for which the topic's lessons prepare the learner. */
  situation_lesson?: ComingLesson;
  /** The next lesson. Absent if the situation comes next. */
  suggest_lesson?: ComingLesson;
}

export interface LessonLearnSummary extends TopicSummary {
  /** Whether the finished lesson has an extended part that the learner hasn't done yet. */
  has_learn_extend?: boolean;
  popup?: {
    type?: 'RATE_APP' | 'ONBOARD_OPTIMIZATION_RATTING_APP' | (string & {});
    data?: RatingMarqueeData;
  };
  survey_screen?: { survey_url?: string; description?: string };
}

/** The phrases that the extended part of a lesson has taught, and the next lesson. */
export interface ExtendedLessonResult {
  phrases?: { word_data?: { word?: string; word_vi?: string; audio?: string } }[];
  next_lesson?: ComingLesson;
}
