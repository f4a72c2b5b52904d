/** Topics bring a push to everybody who has subscribed. */
export interface PushTopics {
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;
}

/** Only Android has them. On iOS the toolkit's calls succeed, and subscribe to nothing. */
export const pushTopics = undefined as PushTopics | undefined;
