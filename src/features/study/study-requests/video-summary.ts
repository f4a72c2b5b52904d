import type { Id } from '#/utils/id';

/** How a talk with a filmed character went. */
export interface ProduceVideoSummary {
  summary_data?: {
    true_sentence?: { question?: string; user_correct_audio?: string }[];
    /** `lesson_id` teaches the sentence, and `completed` tells that the learner has been there. */
    wrong_sentence?: { question?: string; lesson_id?: Id; completed?: boolean }[];
    /** So many answers were asked for. */
    total_sentence?: number;
    /** From 0 to 1. */
    pronounce_score?: number;
    /** In seconds, on an average. */
    response_time?: number;
  };
  /** Once more, for two decisions of the screen. */
  true_sentence?: unknown[];
  bad_pronounce_words?: { word?: string }[];
  /** -1 where there is none. */
  next_lesson?: { lesson_id?: Id; has_outline?: boolean };
  parent_name?: string;
  lesson_detail_id_to_re_study?: Id;
  /** Of an onboarding lesson: the right answers, the pronunciation and the time, like "2/3". */
  elements?: { category?: string; result?: string; description?: string }[];
}
