import { device } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { apiKeepingNulls } from '#/services/http/client';

/**
 * Keeps the nulls in a topic's `progress`, which has one item for each lesson. Null means that nothing is
 * known about the lesson.
 */
export const topicsApi = apiKeepingNulls('progress.*');

/**
 * Fetches the topics of the communication road. `Reply` is the part of the reply that the caller reads. If
 * the learner has tapped a push notification that names a place on the road, the next request passes that
 * place on, once.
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
