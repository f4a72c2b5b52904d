import { device } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { apiKeepingNulls } from '#/services/http/client';

/**
 * The HTTP client for topics. It removes the nulls from replies, as usual, but not those in a topic's
 * `progress`. This list has one item for each lesson, and null means that nothing is known about the lesson.
 */
export const topicsApi = apiKeepingNulls('progress.*');

/**
 * Fetches the topics of the communication road. `Reply` is the part of the reply that the caller reads.
 * After a push notification, the next request also tells the server what the push was about, such as a kind
 * of lesson.
 */
export function fetchTopics<Reply extends object>(data: object) {
  const { router_button_discovery } = GlobalVariable;
  GlobalVariable.router_button_discovery = null;
  return topicsApi.get<Reply>('communicate/topics', {
    ...data,
    ...device(),
    router_button_discovery,
  });
}
