import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';
import { encodeSpecialCharacter, plainText } from '#/utils/texts';

import type { AITopicGroup, AITopicItem } from '../situations';

export interface SituationSearch {
  group_id?: Id;
  keyword?: string;
  page?: number;
}

export interface SituationSearchPage {
  groups?: AITopicGroup[];
  topics?: AITopicItem[];
  total_page?: number;
  current_page?: number;
}

export const requestGetListSearchQuibo = aiRequest('GET_LIST_SEARCH_QUIBO', {
  /**
   * Escapes `_`, `[`, `]` and `%` in the keyword. The server expects that in addition to the usual URL
   * encoding.
   */
  send: ({ keyword, ...data }: SituationSearch) =>
    api.get<SituationSearchPage>('ai_conversation/topics/search', {
      ...data,
      keyword: encodeSpecialCharacter(plainText(keyword)) || undefined,
      ...device(),
    }),
  shape: listsOf('groups', 'topics'),
  afterPause: true,
});
