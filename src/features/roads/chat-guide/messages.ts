import type { Id } from '#/utils/id';

/** "ONBOARDING_DROP": with somebody who has left the onboarding halfway. */
export type ConversationType = 'ONBOARDING_DROP' | 'SUPPORT';

export interface ChatGuideLesson {
  thumbnail?: string;
  description?: string;
  name?: string;
}

export interface ScoreDetail {
  title?: string;
  /** "ACCURACY", "PRONOUNCE", or something of which less is better. */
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
  /** The learner has written it. */
  isUser?: boolean;
}

export interface ClosingButton {
  text?: string;
  direct_type?: 'EXIT' | 'COMMUNICATE_LESSON_LEARN' | 'COMMUNICATE_LESSON_PRODUCE';
  lesson_id?: Id;
}

/** Something that the learner may answer, or a way out. All of a turn's are of one type. */
export interface ChatGuideAction {
  type?: 'MULTIPLE_CHOICE' | 'TYPING' | 'SCHEDULE' | 'END_FLOW' | 'EXIT_FLOW';
  message_id?: Id;
  data?: { text?: string; buttons?: ClosingButton[]; button_text?: string };
}

/** One turn of the bot. Only the first tells who it is. */
export interface ChatGuideReply {
  conversation_id?: Id;
  bot_name?: string;
  bot_avatar?: string;
  bot_mood?: string;
  bot_chat_messages?: ChatGuideMessage[];
  user_action_messages?: ChatGuideAction[];
}

/** What the learner has answered: an option by its id alone, anything else with what they gave. */
export interface ChatGuideAnswer {
  message_id?: Id;
  input_data?: { text: string } | { notification_time: string; topic_name: string };
}
