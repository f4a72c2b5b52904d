/*
 * Defines two requests: one posts a situation to open a conversation, and the other fetches
 * suggested topics. Each pairs a `send` function with a `shape` that describes the reply.
 */
import { aiRequest, listsOf } from '#/features/talks/voice-chat/ai-request';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

import type { OwnSituationOpening, SituationRequest, SituationSurvey } from '../situations';

export interface SuggestionTopic {
  topic_id: Id;
  is_show_popup?: boolean;
  popup_name?: string;
  elements?: { title?: string; description?: string; icon?: string }[];
}

export interface SuggestionReply {
  topics?: SuggestionTopic[];
  input?: { title?: string; element?: { place_holder?: string }[] };
  popup?: SituationSurvey;
}

export const createConversation = aiRequest('CREATE_SITUATION_CONVERSTATION', {
  send: (situation: SituationRequest) =>
    api.post<OwnSituationOpening>('gpt_personalization/conversation', situation),
  shape: listsOf('messages'),
});

export const getSuggestionTopics = aiRequest('GET_SUGGESTION_TOPICS', {
  send: () => api.get<SuggestionReply>('gpt_personalization/suggest_topics'),
  // Describes only the nesting of lists and objects. A reply without topics, or a topic without
  // elements, matches, but `topics` as a string doesn't. The fields inside an element aren't
  // described, so readers must expect them to be absent.
  shape: (v) =>
    v.optional(
      v.object({
        topics: v.optional(v.array(v.object({ elements: v.optional(v.array(v.object({}))) }))),
        input: v.optional(v.object({ element: v.optional(v.array(v.object({}))) })),
      }),
    ),
});
