import { device } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { apiKeepingNulls } from '#/services/http/client';

/** A topic's progress has a place for each lesson, also for one of which nothing is known. */
export const topicsApi = apiKeepingNulls('progress.*');

/**
 * The topics that there are to talk about, with what the caller reads of them. A tapped push may
 * have named a place on the road: that is sent once.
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
