import { useState } from 'react';

import { usePages } from '#/components/paged-list/use-pages';
import { showError } from '#/components/toasts/toast-facade';
import { GESTURE } from '#/constants/tracking';
import { trackingData } from '#/services/tracking';

import { requestSearchTopic, type TopicSearchReply } from '../requests';
import { SEARCH_SCREEN } from './tracking';

const trackNoResult = () =>
  trackingData({
    screen_name: SEARCH_SCREEN,
    gesture: GESTURE.TAP,
    widget_type: 'screen',
    widget_name: 'no_result',
  });

/**
 * Searches for topics whenever the keyword or the category changes. `requestSearchTopic` is debounced. Its
 * reply contains all results, so there is only one page.
 */
export function useTopicSearch(keyword: string, category?: string) {
  const [categories, setCategories] = useState<TopicSearchReply['categories']>();
  const found = usePages(requestSearchTopic, {
    dataOf: () => ({ ...(category && { category }), ...(keyword && { keyword }), isDelay: true }),
    read: (reply) => ({ items: reply?.topics ?? [] }),
    idOf: ({ id }) => id,
    onLoaded(reply) {
      setCategories(reply?.categories ?? []);
      if (!reply?.topics?.length) trackNoResult();
    },
    onFail: ({ message }) => showError({ title: message }),
  });

  return { found, categories };
}
