import type { Id } from '#/utils/id';

import type { BubbleContent } from './chat-bubble';

/** Refers to a message, or to a group of them, by the id that an earlier reply contained. */
export interface OfMessage {
  message_id?: Id;
}

/** One message of the tutor. A feature may add its own fields, which are copied to the message's row. */
export interface BotMessage {
  content?: string;
  /** The address of the message's voice. The file may come a little later than the message. */
  audio?: string;
  /**
   * Set if the tutor ends the conversation with this message. Other messages of the same answer may follow,
   * but the learner can't begin another turn.
   */
  is_finish_message?: boolean;
  /**
   * Set if a new part of a test begins with this message. The message waits until the learner wants to begin
   * the part.
   */
  opens_part?: boolean;
  /** Set if one of the learner's lesson sets contains the message. */
  is_saved?: boolean;
  /** The message's sentences, if the learner can save them one by one. */
  separated_sentences?: string[];
  [field: string]: unknown;
}

/** Phrases for the tutor to say when something has failed. One of the right type is picked at random. */
export type BotErrorResponse = {
  /**
   * `GPT`: no answer came. `WHISPER`: a turn couldn't be uploaded. `FINISH`: the second failure in a row.
   */
  type?: 'GPT' | 'WHISPER' | 'FINISH' | (string & {});
  text?: string[];
}[];

export interface ConversationOpening {
  /** Sent with every turn. */
  conversation_id?: Id;
  /** Messages of an earlier visit, oldest first. They show at once, without their voices. */
  history?: BubbleContent[];
  messages?: BotMessage[];
  /** The id for requesting the first hint. */
  bot_suggest_message_id?: Id;
}

/** A turn that the learner has typed instead of speaking. */
export interface TypedTurn {
  conversation_id?: Id;
  message: string;
}

/** What the server has understood of a turn. */
export interface ChatAudioResult {
  /** The text. Empty if nothing was understood. */
  content?: string;
  /** Tells the learner why `content` is empty. */
  message?: string;
  user_message_id?: Id;
  /** The address of the stored recording. */
  user_audio?: string;
  /** The id for requesting the tutor's answer. */
  group_bot_message_id?: Id;
  /** The id for requesting the next hint. */
  bot_suggest_message_id?: Id;
}

export interface BotAnswer {
  messages?: BotMessage[];
}

/** A sentence that the learner may say next. */
export interface ChatHint {
  content?: string;
}
