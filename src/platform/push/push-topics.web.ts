import type { PushTopics } from './push-topics';

/** Browsers know no push topics. */
export const pushTopics = undefined as PushTopics | undefined;
