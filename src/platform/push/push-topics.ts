import { subscribeToTopicAsync, unsubscribeFromTopicAsync } from 'expo-notifications';

/** Topics bring a push to everybody who has subscribed. */
export interface PushTopics {
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;
}

export const pushTopics: PushTopics | undefined = {
  subscribe: async (topic) => void (await subscribeToTopicAsync(topic)),
  unsubscribe: async (topic) => void (await unsubscribeFromTopicAsync(topic)),
};
