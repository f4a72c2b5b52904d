import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import type { Id } from '#/utils/id';

import { aiRequest, listsOf } from './ai-request';
import type { OfMessage } from './records';

export interface GrammarCorrection {
  /** Absent or empty if there is nothing to improve. */
  fixed_sentence?: string;
  fixed_sentence_audio?: string;
  /** The learner's own recording. */
  user_audio?: string;
  explanation?: string;
}

/** The criteria by which talks or tests are scored. */
export interface ScoringMechanism {
  mechanism?: { title?: string; content?: string }[];
}

interface GrammarRequest extends OfMessage {
  ai_lumora_topic_id?: Id | null;
  conversation_id?: Id;
}

interface OwnGrammarRequest extends OfMessage {
  topic_id?: Id | null;
  is_default_topic?: boolean;
  conversation_id?: Id;
}

const correct =
  (path: string) =>
  ({ ai_lumora_topic_id, message_id, conversation_id }: GrammarRequest) =>
    api.post<GrammarCorrection>(path, {
      ai_lumora_topic_id,
      message_id,
      conversation_id,
      ...device(),
    });

export const requestGrammar = aiRequest('GET_GRAMMAR', {
  send: correct('ai_conversation/grammar'),
});

export const requestGrammarPractice = aiRequest('GET_GRAMMAR_PRACTICE', {
  send: correct('communicate/practice_structure/grammar'),
});

/** Requests the correction of a turn in a situation that learners have made up. */
export const requestGrammarUser = aiRequest('GET_GRAMMAR_USER', {
  send: ({ topic_id, message_id, is_default_topic, conversation_id }: OwnGrammarRequest) =>
    api.post<GrammarCorrection>('gpt_personalization/grammar', {
      topic_id,
      message_id,
      is_default_topic,
      conversation_id,
      ...device(),
    }),
});

export const getMechanism = aiRequest('GET_MECHANISM', {
  send: (data: { isTest?: boolean }) =>
    api.get<ScoringMechanism>(
      data.isTest ? 'level_test/summary/mechanism' : 'ai_conversation/summary/mechanism',
      data,
    ),
  shape: listsOf('mechanism'),
});
