import { useState } from 'react';

import { usePages } from '#/components/paged-list/use-pages';
import { showFailure } from '#/components/toasts/show-failure';
import { isSuccess } from '#/store/answer';

import type { AITopicGroup, AITopicItem } from '../situations';
import { requestGetListSearchQuibo } from './requests';
import { trackNoResult } from './tracking';

/**
 * Searches each time the keyword or the category changes. The request is debounced, so it waits for a pause
 * in typing.
 */
export function useFetchDataSearch(keyword: string, group_id?: AITopicGroup['id']) {
  const [categories, setCategories] = useState<AITopicGroup[]>();
  const found = usePages(requestGetListSearchQuibo, {
    dataOf: (page) => ({
      ...(group_id !== undefined && { group_id }),
      ...(keyword && { keyword }),
      ...(page > 1 && { page }),
    }),
    read(reply) {
      if (!isSuccess(reply)) return undefined;
      const { topics = [], total_page } = reply.data ?? {};
      return { items: topics, totalPages: total_page };
    },
    idOf: ({ id }: AITopicItem) => id,
    onLoaded({ data = {} }, page) {
      if (page > 1) return;
      setCategories(data.groups ?? []);
      if (!data.topics?.length) trackNoResult();
    },
    // Only a failed first page shows an error toast. For later pages, the list itself offers to try again.
    onFail: (failure, page) => page === 1 && showFailure(failure),
  });

  return { found, categories };
}
