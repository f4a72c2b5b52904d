/** Push topics. A push to a topic reaches every device that has subscribed to it. */
export interface PushTopics {
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;
}

/**
 * Undefined except on Android (see `push-topics.android.ts`). On iOS, the library's functions would succeed
 * without subscribing to anything.
 */
export const pushTopics = undefined as PushTopics | undefined;
