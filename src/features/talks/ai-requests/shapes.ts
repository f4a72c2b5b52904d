/*
 * Describes the least that a reply must look like before a screen may loop over its lists. Each
 * shape is a function that receives the validator and builds a schema from it.
 */
import type { Shape } from '#/store/reply-shape';

// All of these may lack their `data`, or any field of it: a conversation goes on without.

const listsOf =
  (...names: string[]): Shape =>
  (v) =>
    v.nullish(
      v.object(Object.fromEntries(names.map((name) => [name, v.optional(v.array(v.object({})))]))),
    );

/**
 * Accepts null, an empty object or a list of objects, but not messages that are null or a string.
 */
export const messages = listsOf('messages');
export const topics = listsOf('topics');

export const suggestions: Shape = (v) =>
  v.nullish(
    v.object({
      topics: v.optional(v.array(v.object({ elements: v.optional(v.array(v.object({}))) }))),
    }),
  );

export const mechanism = listsOf('mechanism');

/**
 * The words have to be strings; a single number among them fails the reply.
 */
export const summary: Shape = (v) =>
  v.nullish(
    v.object({
      fix_sentences: v.optional(v.array(v.object({}))),
      improve_words: v.optional(v.array(v.string())),
    }),
  );

export const sentencePattern: Shape = (v) =>
  v.nullish(
    v.object({
      sentence_samples: v.optional(
        v.array(v.object({ samples: v.optional(v.array(v.object({}))) })),
      ),
    }),
  );
