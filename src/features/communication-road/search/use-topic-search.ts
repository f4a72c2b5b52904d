import { useEffect, useEffectEvent, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { GESTURE } from '#/constants/tracking';
import { requestSearchTopic, type TopicSearchReply } from '#/features/study-requests/actions';
import { trackingData } from '#/services/tracking';
import { useRequest } from '#/store/use-request';

import { SEARCH_SCREEN } from './tracking';

const trackNoResult = () =>
  trackingData({
    screen_name: SEARCH_SCREEN,
    gesture: GESTURE.TAP,
    widget_type: 'screen',
    widget_name: 'no_result',
  });

/** Searches at every change. The worker waits until the learner has stopped typing. */
export function useTopicSearch(keyword: string, category?: string) {
  const [send, isSearching] = useRequest(requestSearchTopic);
  const [found, setFound] = useState<Required<TopicSearchReply>>();
  const [isFailed, setFailed] = useState(false);

  const search = () =>
    send({
      data: { ...(category && { category }), ...(keyword && { keyword }), isDelay: true },
      onSuccess({ topics, categories }) {
        setFound({ topics: topics ?? [], categories: categories ?? [] });
        setFailed(false);
        if (!topics?.length) trackNoResult();
      },
      onFail({ message }) {
        setFailed(true);
        showError({ title: message });
      },
    });

  const searchAnew = useEffectEvent(search);
  useEffect(() => searchAnew(), [keyword, category]);

  return {
    /** What the last search that succeeded has found; a failed one changes nothing. */
    found,
    /** The search has not begun yet when the screen is first drawn. */
    isSearching: isSearching || (!found && !isFailed),
    isFailed,
    search,
  };
}
