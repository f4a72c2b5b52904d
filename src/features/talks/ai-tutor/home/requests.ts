import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import type { AITopicGroup, AITopicItem } from '../situations';

/** One page of the tutor's home. */
export interface AITopicListReply {
  groups?: AITopicGroup[];
  topics: AITopicItem[];
  total_page?: number;
  product_name?: string;
  personalized_gpt_topic_block?: { title?: string; description?: string };
  is_show_button_search_topic?: boolean;
}

/** The worlds of role-plays at the top of the tutor's home. */
export interface QuiboWorldTopics {
  title?: string;
  description?: string;
  topics?: QuiboWorldTopic[];
  is_show_experiment_button?: boolean;
}

export interface QuiboWorldTopic {
  topic_id: Id;
  title?: string;
  /** A picture of a character from the world. */
  image?: string;
  /** The address of a survey, which opens when the learner leaves the world. */
  typeform_url?: string;
}

const named: Shape = (v) => v.array(v.object({ id: v.union([v.string(), v.number()]) }));

export const requestListTopicAI = request('REQUEST_LIST_TOPIC_AI', {
  send: ({ page }: { page: number }) =>
    api.get<AITopicListReply>('ai_conversation/topics', { page, ...device() }),
  shape: (v) => v.object({ groups: v.optional(named(v)), topics: named(v) }),
  replaces: 'none',
});

export const getQuiboWorldAction = aiRequest('GET_QUIBO_WORLD_ACTION', {
  send: () => api.get<QuiboWorldTopics>('ai_conversation/quibo_world_topics', device()),
  shape: listsOf('topics'),
});
