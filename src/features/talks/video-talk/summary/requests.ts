import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';
import type { LessonData, OfStep } from '#/features/study/study-lessons/records';
import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

/** The result of a talk with a filmed character. */
export interface ProduceVideoSummary {
  summary_data?: {
    true_sentence?: { question?: string; user_correct_audio?: string }[];
    /**
     * `lesson_id` is the lesson that teaches the sentence. `completed` is true if the learner has repeated
     * that lesson since the talk.
     */
    wrong_sentence?: { question?: string; lesson_id?: Id; completed?: boolean }[];
    /** The number of questions. */
    total_sentence?: number;
    /** From 0 to 1. */
    pronounce_score?: number;
    /** The average, in seconds. */
    response_time?: number;
  };
  /** The same as `summary_data.true_sentence`. The screen only checks whether it is empty. */
  true_sentence?: unknown[];
  bad_pronounce_words?: { word?: string }[];
  /** `lesson_id` is -1 if there is no next lesson. */
  next_lesson?: NamedLesson;
  parent_name?: string;
  lesson_detail_id_to_re_study?: Id;
  /**
   * Results for onboarding lessons, such as "2/3": the right answers, the pronunciation and the response
   * time.
   */
  elements?: { category?: string; result?: string; description?: string }[];
}

export const requestProduceVideoSummary = request('REQUEST_PRODUCE_VIDEO_SUMMARY', {
  send: ({
    conversation_id,
    lesson_detail_id,
    is_onboard_lesson,
  }: OfStep & { conversation_id?: Id; is_onboard_lesson?: boolean }) =>
    api.get<ProduceVideoSummary | undefined>('communicate/video_produce_summary', {
      conversation_id,
      lesson_detail_id,
      ...guestDevice(),
      is_onboard_lesson: is_onboard_lesson || undefined,
    }),
  shape: (v) =>
    v.optional(
      v.object({
        summary_data: v.optional(
          v.object({
            true_sentence: records(v),
            wrong_sentence: records(v),
            pronounce_score: v.optional(v.number()),
            response_time: v.optional(v.number()),
          }),
        ),
        bad_pronounce_words: records(v),
        elements: records(v),
      }),
    ),
});

/** Loads the lesson that follows the talk. */
export const fetchLesson = (lesson_id?: Id) =>
  api.get<LessonData>('communicate/lesson_detail_data', { ...device(), lesson_id });
