import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import { earning } from '#/store/saves/earning';
import type { Id } from '#/utils/id';

export interface FixedSentence {
  user_sentence?: string;
  fixed_sentence?: string;
  explanation?: string;
  /** Whether one of the learner's lesson sets contains the sentence. Absent if it can't be saved. */
  is_saved?: boolean;
  separated_sentences?: string[];
}

/** The server's judgement of a talk. */
export interface ConversationSummary {
  heading?: string;
  title?: string;
  thumbnail?: string;
  skills_detail?: {
    /** From 0 to 100. */
    pronunciation?: { score?: number };
    /** This level and the one for vocabulary are levels of the CEFR scale, such as "A2". */
    grammar?: { level?: string };
    vocabulary?: { level?: string };
  };
  fix_sentences?: FixedSentence[];
  /** Words whose pronunciation the learner should practise. */
  improve_words?: string[];
  /** A survey that the result's main button opens, once. Popups of other types are only reported as seen. */
  popup?: { type?: string; data?: { survey_url?: string } };
}

interface SummaryRequest {
  conversation_id?: Id;
  ai_lumora_topic_id?: Id | null;
  topic_id?: Id | null;
  is_active_ending?: boolean;
  fromCreateSituation?: boolean;
  is_default_topic?: boolean;
  onboard_lesson_id?: Id;
}

export const summaryShape: Shape = (v) =>
  v.optional(
    v.object({
      fix_sentences: v.optional(v.array(v.object({}))),
      improve_words: v.optional(v.array(v.string())),
    }),
  );

export const conversationSummary = request('CONVERSATION_SUMMARY', {
  // The server counts a talk as done when it judges it. So this request is repeated until it arrives, like a
  // save.
  send: earning('SAVE_TALK', (data: SummaryRequest) => {
    const path = data.fromCreateSituation
      ? 'gpt_personalization/summary'
      : 'ai_conversation/summary';
    // For guests, the client adds `/kivo-open` to the path. That endpoint expects a POST with the fields in
    // its body.
    return GlobalVariable.accessToken
      ? api.get<ConversationSummary | undefined>(path, data)
      : api.post<ConversationSummary | undefined>(path, data);
  }),
  shape: summaryShape,
});
