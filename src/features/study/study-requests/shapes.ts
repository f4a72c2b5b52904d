/*
 * Tells the least that a study reply must hold to be usable. Each shape is a function that builds
 * its check from the validator `v`, so small ones such as `topics` and `records` can be used
 * inside larger ones. Fields that aren't named here are not checked, even if their type promises
 * them.
 */
import type { Shape } from '#/store/reply-shape';

/**
 * The places in `progress` may hold null, so their values are left open.
 */
const topics: Shape = (v) =>
  v.optional(v.array(v.object({ progress: v.optional(v.array(v.unknown())) })));

const records: Shape = (v) => v.optional(v.array(v.object({})));

/**
 * Only `stages` is required: an empty list passes, a missing one doesn't.
 */
export const road: Shape = (v) =>
  v.object({
    stages: v.array(v.object({ stage_order_view: v.optional(v.string()), topics: topics(v) })),
    onboard_topic: v.optional(v.object({ stage_name: v.optional(v.string()) })),
    popups: records(v),
  });

export const home: Shape = (v) => v.object({ lessonSituation: road(v) });

export const topicLessons: Shape = (v) => v.object({ lessons: records(v) });

export const search: Shape = (v) => v.object({ topics: topics(v), categories: records(v) });

export const outline: Shape = (v) => v.object({ lesson_details: records(v) });

export const ipaGuide: Shape = (v) => v.array(v.object({}));

export const summary: Shape = (v) => v.object({});

/**
 * Null or no reply at all is valid here, so callers must expect it.
 */
export const extendedResult: Shape = (v) =>
  v.nullish(v.object({ phrases: records(v), next_lesson: v.optional(v.object({})) }));

/** The list of the learner's sets, or one of them. */
export const lessonSets: Shape = (v) =>
  v.nullish(v.union([v.array(v.object({})), v.object({ sentences: records(v) })]));

export const weakCard: Shape = (v) => v.nullish(v.object({}));

export const videoSummary: Shape = (v) =>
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
  );
