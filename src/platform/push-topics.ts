import { subscribeToTopicAsync, unsubscribeFromTopicAsync } from 'expo-notifications';

/** Topics bring a push to everybody who has subscribed. */
export const pushTopics = {
  subscribe: async (topic: string) => void (await subscribeToTopicAsync(topic)),
  unsubscribe: async (topic: string) => void (await unsubscribeFromTopicAsync(topic)),
};
