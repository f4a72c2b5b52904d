/*
 * Defines the requests that load a lesson's outline and the summaries shown after lessons. Each
 * one goes through `afterSaves` and adds facts about the device to the caller's data. Those facts
 * are spread last, so they win over a field of the same name.
 */
import type { OfLesson } from '#/features/study/study-lessons/records';
import { device, guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import type { Id } from '#/utils/id';

import type {
  ExtendedLessonResult,
  LessonLearnSummary,
  LessonOutline,
  TopicSummary,
} from './records';

export const requestOutLine = request('REQUEST_OUT_LINE', {
  send: afterSaves((data: OfLesson) =>
    api.get<LessonOutline>('/communicate/lesson_outline', { ...data, ...device() }),
  ),
  tellsOf: 'lesson sets',
  // Names only the list of parts. The other fields of `LessonOutline` are optional, so readers
  // must cope without them.
  shape: (v) => v.object({ lesson_details: records(v) }),
});

export const requestLessonResult = request('REQUEST_LESSON_RESULT', {
  send: afterSaves((data: OfLesson) =>
    api.get<LessonLearnSummary>('communicate/lesson_learn_summary', { ...data, ...device() }),
  ),
  shape: (v) => v.object({}),
});

/**
 * The reply itself may be `undefined`, which both its type and its shape allow.
 */
export const requestLessonExtendResult = request('REQUEST_LESSON_EXTEND_RESULT', {
  send: afterSaves((data: OfLesson & { turn_play?: number }) =>
    api.get<ExtendedLessonResult | undefined>('communicate/extend_phrase_summary', {
      ...data,
      ...device(),
    }),
  ),
  shape: (v) =>
    v.optional(v.object({ phrases: records(v), next_lesson: v.optional(v.object({})) })),
});

/**
 * Takes the id of a situation instead of a lesson, and sends `guestDevice()` where the others send
 * `device()`.
 */
export const requestSituationSummary = request('GET_SITUATION_SUMMARY', {
  send: afterSaves((data: { situation_id?: Id }) =>
    api.get<TopicSummary>('learnfeed/situation_summary', { ...data, ...guestDevice() }),
  ),
  shape: (v) => v.object({}),
});
