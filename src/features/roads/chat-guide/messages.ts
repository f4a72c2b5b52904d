import type { Id } from '#/utils/id';

/** In "ONBOARDING_DROP", the bot talks to a learner who has left the onboarding halfway. */
export type ConversationType = 'ONBOARDING_DROP' | 'SUPPORT';

export interface ChatGuideLesson {
  thumbnail?: string;
  description?: string;
  name?: string;
}

export interface ScoreDetail {
  title?: string;
  /**
   * The kind of score, which decides its colour. Except for "ACCURACY" and "PRONOUNCE", lower values are
   * better.
   */
  type?: string;
  value?: number;
  unit?: string;
}

export interface ChatGuideMessage {
  type?: 'TEXT' | 'IMAGE' | 'LESSON_REDIRECT' | 'SCORE';
  data?: {
    text?: string;
    image?: string;
    lessons?: ChatGuideLesson[];
    score_details?: ScoreDetail[];
  };
  /** Whether the learner has written the message. */
  isUser?: boolean;
}

export interface ClosingButton {
  text?: string;
  direct_type?: 'EXIT' | 'COMMUNICATE_LESSON_LEARN' | 'COMMUNICATE_LESSON_PRODUCE';
  lesson_id?: Id;
}

/**
 * An answer that the learner can give, or a way to leave the chat. All actions in a reply have the same
 * type.
 */
export interface ChatGuideAction {
  type?: 'MULTIPLE_CHOICE' | 'TYPING' | 'SCHEDULE' | 'END_FLOW' | 'EXIT_FLOW';
  message_id?: Id;
  data?: { text?: string; buttons?: ClosingButton[]; button_text?: string };
}

/** One turn of the bot. Only the bot's first turn says who the bot is. */
export interface ChatGuideReply {
  conversation_id?: Id;
  bot_name?: string;
  bot_avatar?: string;
  bot_mood?: string;
  bot_chat_messages?: ChatGuideMessage[];
  user_action_messages?: ChatGuideAction[];
}

/**
 * The learner's answer. For a chosen option, the id is enough. A typed text or a picked time is in
 * `input_data`.
 */
export interface ChatGuideAnswer {
  message_id?: Id;
  input_data?: { text: string } | { notification_time: string; topic_name: string };
}
