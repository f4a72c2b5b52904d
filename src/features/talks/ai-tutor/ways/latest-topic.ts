import type { Id } from '#/utils/id';

/**
 * The topic that the learner opened last, from any screen. The list of topics reloads this topic's tag,
 * because a talk may have changed it.
 */
export const latestTopic: { id?: Id } = {};
