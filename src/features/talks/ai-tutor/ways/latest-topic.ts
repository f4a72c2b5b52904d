import type { Id } from '#/utils/id';

/** What the learner has looked into last, from wherever they came: a talk may have changed its tag. */
export const latestTopic: { id?: Id } = {};
