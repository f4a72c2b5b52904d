import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { usePages, type Pages } from '#/components/paged-list/use-pages';
import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { DD_RUM_SERVICE } from '#/constants/tracking';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { useRequest } from '#/store/use-request';

import type { AITopicGroup } from '../situations';
import { latestTopic } from '../ways/latest-topic';
import { topicsOfPage, type ListedTopic } from './logic/topic-rows';
import { requestListTopicAI, type AITopicListReply } from './requests';

const FAILURE = `${SCREEN_TRACKING.HOME_AI}_loading_list_topic_fail`;

const noteFailure = (error: Failure) =>
  monitoring.addError(FAILURE, {
    error,
    error_code: error.status ?? FAILURE,
    service: DD_RUM_SERVICE.QUIBO_GPT,
    interaction_flow: FAILURE,
  });

/**
 * Loads the topics of the tutor's home. `latest` is the whole last reply, because it contains more than
 * topics.
 */
export function useTopics() {
  const groups = useRef<AITopicGroup[]>([]);
  const [latest, setLatest] = useState<AITopicListReply>();
  const pages = usePages(requestListTopicAI, {
    dataOf: (page) => ({ page }),
    read(reply, page) {
      if (reply.groups?.length) groups.current = reply.groups;
      const items = topicsOfPage(reply.topics, page, groups.current);
      return { items, totalPages: reply.total_page };
    },
    idOf: ({ id }) => id,
    onLoaded: setLatest,
    onFail: noteFailure,
  });
  useFreshTag(pages);
  return { pages, latest };
}

/**
 * When the learner comes back, updates the tag of the topic that was opened last, without reloading the
 * whole list.
 */
function useFreshTag({ items, edit }: Pages<ListedTopic>) {
  const isFocused = useIsFocused();
  const [ask] = useRequest(requestListTopicAI);

  const refresh = useEffectEvent(() => {
    const opened = items.find(({ id }) => id === latestTopic.id);
    if (!opened || opened.tag === 'LEARNED') return;
    ask({
      data: { page: opened.page },
      onSuccess({ topics }) {
        const fresh = topics.find(({ id }) => id === opened.id);
        if (!fresh) return;
        edit((all) =>
          all.map((item) => (item.id === fresh.id ? { ...item, tag: fresh.tag } : item)),
        );
      },
    });
  });
  useEffect(() => {
    if (isFocused) refresh();
  }, [isFocused]);
}
