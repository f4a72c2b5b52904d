import { subscribeToTopicAsync, unsubscribeFromTopicAsync } from 'expo-notifications';

import type { PushTopics } from './push-topics';

export const pushTopics: PushTopics | undefined = {
  subscribe: async (topic) => void (await subscribeToTopicAsync(topic)),
  unsubscribe: async (topic) => void (await unsubscribeFromTopicAsync(topic)),
};
