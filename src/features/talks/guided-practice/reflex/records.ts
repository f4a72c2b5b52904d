import type { Id } from '#/utils/id';

export interface ReflexData {
  practice_reflex_group_id?: Id;
}

export interface ReflexMessage {
  /** Absent for a text message. */
  type?: 'IMAGE' | (string & {});
  content?: { text?: string; audio?: string; images?: string[] };
  /** The address of the speaker's picture. */
  avatar?: string;
}

export interface ReflexConversation {
  conversation_id?: Id;
  messages?: ReflexMessage[];
  /** The hint for the first answer. Without it, the talk has no hints. */
  suggest?: string;
  total_question_quantity?: number;
}

export interface ReflexBotReply {
  messages?: ReflexMessage[];
  suggest?: string;
  /** Whether the talk ends with these messages. */
  is_finish_message?: boolean;
  /** The number of the current question, counted from 1. */
  current_question_quantity?: number;
}
