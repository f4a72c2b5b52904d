import type { Shape } from '#/store/reply-shape';

const listOf =
  (name: string): Shape =>
  (v) =>
    v.nullish(v.object({ [name]: v.optional(v.array(v.object({}))) }));

export const topicDetail = listOf('practice_types');
export const exercises = listOf('practice_details');
export const summary = listOf('buttons');
export const topics = listOf('topics');
export const found = listOf('communicate_topic');
