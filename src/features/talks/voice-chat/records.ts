import type { Id } from '#/utils/id';

import type { BubbleContent } from './chat-bubble';

/** Names a message, or a group of them, by the id that an earlier reply gave. */
export interface OfMessage {
  message_id?: Id;
}

/** What the tutor says in one go. A feature may add fields of its own: they reach its rows. */
export interface BotMessage {
  content?: string;
  /** Its voice. The file may come a little later than the message. */
  audio?: string;
  /** The conversation ends with it. */
  is_finish_message?: boolean;
  /** A new part begins with it, once the learner wants to go on. */
  opens_part?: boolean;
  /** One of the learner's lesson sets holds it. */
  is_saved?: boolean;
  /** Its sentences, where they are saved one by one. */
  separated_sentences?: string[];
  [field: string]: unknown;
}

/** What the tutor says when something has failed: one of the phrases of that kind. */
export type BotErrorResponse = {
  /** An answer that didn't come, a take that wasn't heard, or the second failure in a row. */
  type?: 'GPT' | 'WHISPER' | 'FINISH' | (string & {});
  text?: string[];
}[];

export interface ConversationOpening {
  /** Goes with every turn. */
  conversation_id?: Id;
  /** What was said in an earlier sitting, oldest first. It shows at once, and isn't heard. */
  history?: BubbleContent[];
  messages?: BotMessage[];
  /** Asks for the first hint. */
  bot_suggest_message_id?: Id;
}

/** What the learner has written instead of speaking. */
export interface TypedTurn {
  conversation_id?: Id;
  message: string;
}

/** A turn as the server has heard or read it. */
export interface ChatAudioResult {
  /** Empty where nothing was recognised. */
  content?: string;
  /** Tells the learner why it is empty. */
  message?: string;
  user_message_id?: Id;
  /** The stored recording. */
  user_audio?: string;
  /** Asks for the tutor's answer. */
  group_bot_message_id?: Id;
  /** Asks for the hint for the next turn. */
  bot_suggest_message_id?: Id;
}

export interface BotAnswer {
  messages?: BotMessage[];
}

/** A sentence that the learner may say next. */
export interface ChatHint {
  content?: string;
}
