/*
 * Defines the request for a topic's sample sentences and the types of its reply, which the screen
 * and its components read.
 */
import { aiRequest } from '#/features/talks/voice-chat/ai-request';
import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

/** Sample sentences for a situation, grouped by their purpose. */
export interface SentencePattern {
  title?: string;
  lesson_thumbnail?: string;
  sentence_samples?: {
    group_icon?: string;
    group_description?: string;
    samples?: SentenceSample[];
  }[];
}

export interface SentenceSample {
  sentence_en?: string;
  sentence_vi?: string;
  audio?: string;
  /** Whether the learner has already used the sentence. */
  is_done?: boolean;
}

export const getSentencePattern = aiRequest('GET_SENTENCE_PATTERN', {
  // The topic is spread after the device facts, so it wins if both have a field of the same name.
  send: (data: { topic_id: Id }) =>
    api.get<SentencePattern>('ai_conversation/sentence_sample', { ...device(), ...data }),
  // Covers the two nested lists that the screen maps over. Either may be absent, but a value that
  // isn't a list doesn't match.
  shape: (v) =>
    v.optional(
      v.object({
        sentence_samples: v.optional(
          v.array(v.object({ samples: v.optional(v.array(v.object({}))) })),
        ),
      }),
    ),
});
