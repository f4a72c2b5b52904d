import type { Id } from '#/utils/id';

export interface ConversationMessage {
  /** "introduce" for a text that sets the scene. All other messages are said by the bot. */
  type?: string;
  conversation_text?: string;
  conversation_text_translated?: string;
  conversation_audio_url?: string;
  conversation_language_id?: string;
  conversation_status?: 'CHAT' | 'END';
  /** Whether one of the learner's lesson sets contains the message. Absent if it can't be saved. */
  is_saved?: boolean;
  /** The message's sentences, if they can be saved one by one. */
  separated_sentences?: string[];
  /** When the message is said in the video of a filmed talk, in milliseconds from the video's start. */
  message_video_start_time?: number;
  message_video_end_time?: number;
}

/**
 * A word or sentence to practise, and the video that teaches it. Sentences have fields of their own, such as
 * `sentence_en` instead of `word`.
 */
export interface PracticeItem {
  thumbnail?: string;
  video?: string;
  link_video?: string;
  word?: string;
  sentence_en?: string;
  ipa?: string;
  meaning_vi?: string;
  sentence_vi?: string;
}

/**
 * A word that the learner should practise, and how well they have pronounced it. Scores go from 0 to 100.
 */
export interface SuggestedWord {
  practice_data?: PracticeItem;
  letters?: { letter?: string; letter_score?: number }[];
  score?: number;
}

export interface BadWord {
  word?: string;
  audio?: string;
}

export interface ConversationResult {
  number_of_true_sentence?: number;
  number_of_total_sentence?: number;
  /** From 0 to 1. */
  pronounce_score?: number;
}

export interface ConversationContent {
  conversation_id?: Id;
  /** In the order in which they are spoken. */
  conversation_messages?: ConversationMessage[];
  /**
   * Whether the server counts the learner's latest turn as their main answer. At the end of the talk, the
   * app sends the main answer back to get a word to practise.
   */
  is_main_answer?: boolean;
  show_congratulation?: boolean;
  bad_pronounced_words_with_audio_url?: BadWord[];
  suggest_improve_word?: SuggestedWord;
  summary_result?: ConversationResult;
  /** How much of the talk is done, in percent. At 100 the talk ends. */
  progress?: number;
  /**
   * The part of a filmed talk's video in which the character listens, in milliseconds from the video's
   * start.
   */
  record_video_start_time?: number;
  record_video_end_time?: number;
  /** Whether the learner's last answer was right. */
  check_correct_answer?: boolean;
}

/** The reply that opens a talk with a bot. Replies to a turn contain only `content`. */
export interface ConversationRecord {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
  lesson_thumbnail?: string;
  content?: ConversationContent;
}

/** One turn of the learner, as it is sent to the server. */
export interface ConversationTurnData {
  device_id?: string;
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
  conversation_id?: Id;
  level_id?: Id | null;
  message: string;
  message_url?: string;
  /**
   * In seconds. A filmed talk sends how long the learner took, as text with one decimal. A free talk always
   * sends the same number.
   */
  response_time: number | string;
}
