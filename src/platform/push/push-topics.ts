/** Push topics. A push to a topic reaches every device that has subscribed to it. */
export interface PushTopics {
  subscribe(topic: string): Promise<void>;
  unsubscribe(topic: string): Promise<void>;
}

/** Only available on Android. On iOS, the library's functions succeed without subscribing to anything. */
export const pushTopics = undefined as PushTopics | undefined;
