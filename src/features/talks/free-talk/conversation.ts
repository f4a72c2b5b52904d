import type { Id } from '#/utils/id';

export interface ConversationMessage {
  /** "introduce" sets the scene; anything else is said by the bot. */
  type?: string;
  conversation_text?: string;
  conversation_text_translated?: string;
  conversation_audio_url?: string;
  conversation_language_id?: string;
  conversation_status?: 'CHAT' | 'END';
  /** One of the learner's lesson sets holds it. Absent: it can't be saved. */
  is_saved?: boolean;
  /** Its sentences, where they can be saved one by one. */
  separated_sentences?: string[];
  /** Where the video of a filmed talk says this, in milliseconds. */
  message_video_start_time?: number;
  message_video_end_time?: number;
}

/** A word, or a sentence in the other names of the same things, with the video that teaches it. */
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

/** A word that the learner should practise, and how they said it. Scores run from 0 to 100. */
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
  /** The learner has just said what the lesson is about. */
  is_main_answer?: boolean;
  show_congratulation?: boolean;
  bad_pronounced_words_with_audio_url?: BadWord[];
  suggest_improve_word?: SuggestedWord;
  summary_result?: ConversationResult;
  /** In percent. */
  progress?: number;
  /** Of a filmed talk: the stretch in which the character listens, in milliseconds. */
  record_video_start_time?: number;
  record_video_end_time?: number;
  /** The learner's last answer was right. */
  check_correct_answer?: boolean;
}

/** The opening of a talk with a bot; the reply to a turn has only `content`. */
export interface ConversationRecord {
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
  lesson_thumbnail?: string;
  content?: ConversationContent;
}

/** What the learner has said in one turn. */
export interface ConversationTurnData {
  device_id?: string;
  lesson_id?: Id;
  lesson_detail_id?: Id;
  lesson_turn_play?: number;
  conversation_id?: Id;
  level_id?: Id | null;
  message: string;
  message_url?: string;
  /** In seconds; a filmed talk tells them as a text with one decimal. */
  response_time: number | string;
}
