import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';
import type { RatingMarqueeData } from '#/features/feedback/ratings/marquee/records';
import type { LearnTypeOutline } from '#/features/study/study-lessons/records';
import type { Id } from '#/utils/id';

/** A sentence of the lesson or, as the first of its task, a practice. */
export interface OutlineTaskDetail {
  sentence_en?: string;
  sentence_vi?: string;
  audio?: string;
  is_done?: boolean;
  /** In one of the learner's lesson sets. Absent where it can't be saved. */
  is_saved?: boolean;
  is_mini_produce?: boolean;
  /** The practice is open only where this is `false`. */
  access_disabled?: boolean;
  /** "GPT_PRODUCE" is a situation with the tutor, anything else a free talk. */
  lesson_detail_type?: string;
  /** The step that the practice stands for. */
  mark_lesson_detail_id?: Id;
  /** The situation, which only the tutor's screens read. */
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
  /** The basic part, and after it the extended one where the lesson has one. */
  lesson_details?: OutlinePart[];
}

/** A lesson that the summary leads to. */
export interface ComingLesson extends NamedLesson {
  /** Where the lesson is a level of the learn feed: that level's stage. */
  stage_id?: Id;
  thumbnail?: string;
  title?: string;
  name_en?: string;
  name_vi?: string;
}

/** How near the situation of a topic has come. */
export interface TopicSummary {
  username?: string;
  /** Both counts leave out the situation. */
  done_lesson_number?: number;
  total_lesson_number?: number;
  /** The role-play that the topic's lessons lead up to. */
  situation_lesson?: ComingLesson;
  /** Absent when the situation is next. */
  suggest_lesson?: ComingLesson;
}

export interface LessonLearnSummary extends TopicSummary {
  /** The finished lesson has an extended part. */
  has_learn_extend?: boolean;
  popup?: {
    type?: 'RATE_APP' | 'ONBOARD_OPTIMIZATION_RATTING_APP' | (string & {});
    data?: RatingMarqueeData;
  };
  survey_screen?: { survey_url?: string; description?: string };
}

/** What the extended part of a lesson has taught, and what comes next. */
export interface ExtendedLessonResult {
  phrases?: { word_data?: { word?: string; word_vi?: string; audio?: string } }[];
  next_lesson?: ComingLesson;
}
