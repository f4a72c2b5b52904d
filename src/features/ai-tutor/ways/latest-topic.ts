import type { Id } from '#/features/learn-feed/store/road';

/** What the learner has looked into last, from wherever they came: a talk may have changed its tag. */
export const latestTopic: { id?: Id } = {};
