import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';
import type { LessonData, OfStep } from '#/features/study/study-lessons/records';
import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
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
  next_lesson?: NamedLesson;
  parent_name?: string;
  lesson_detail_id_to_re_study?: Id;
  /** Of an onboarding lesson: the right answers, the pronunciation and the time, like "2/3". */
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
    v.nullish(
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

/** A lesson that may follow the talk. */
export const fetchLesson = (lesson_id?: Id) =>
  api.get<LessonData>('communicate/lesson_detail_data', { ...device(), lesson_id });
