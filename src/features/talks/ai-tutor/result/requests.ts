import { earning } from '#/components/saves/after-saves';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import type { Shape } from '#/store/reply-shape';
import { request } from '#/store/request';
import type { Id } from '#/utils/id';

export interface FixedSentence {
  user_sentence?: string;
  fixed_sentence?: string;
  explanation?: string;
  /** Absent: the sentence can't be saved. */
  is_saved?: boolean;
  separated_sentences?: string[];
}

/** How a conversation went. */
export interface ConversationSummary {
  heading?: string;
  title?: string;
  thumbnail?: string;
  skills_detail?: {
    /** From 0 to 100. */
    pronunciation?: { score?: number };
    /** Levels of the CEFR scale. */
    grammar?: { level?: string };
    vocabulary?: { level?: string };
  };
  fix_sentences?: FixedSentence[];
  /** Words whose pronunciation is worth some practice. */
  improve_words?: string[];
  /** Shown once, on the way out. */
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

/** There may be no summary at all. */
export const summaryShape: Shape = (v) =>
  v.nullish(
    v.object({
      fix_sentences: v.optional(v.array(v.object({}))),
      improve_words: v.optional(v.array(v.string())),
    }),
  );

export const conversationSummary = request('CONVERSATION_SUMMARY', {
  // A talk counts as done when it has been judged.
  send: earning('SAVE_TALK', (data: SummaryRequest) => {
    const path = data.fromCreateSituation
      ? 'gpt_personalization/summary'
      : 'ai_conversation/summary';
    // The open path takes the fields as a body.
    return GlobalVariable.accessToken
      ? api.get<ConversationSummary | undefined>(path, data)
      : api.post<ConversationSummary | undefined>(path, data);
  }),
  shape: summaryShape,
});
