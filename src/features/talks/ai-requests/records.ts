import type { Id } from '#/utils/id';

/** What the tutor says in one go. A feature may add fields of its own: they reach its rows. */
export interface BotMessage {
  content?: string;
  /** Its voice. The file may come a little later than the message. */
  audio?: string;
  /** The conversation ends with it. */
  is_finish_message?: boolean;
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
  messages?: BotMessage[];
  /** Asks for the first hint. */
  bot_suggest_message_id?: Id;
}

/** What else opens a situation that the learner has made. */
export interface OwnSituationOpening extends ConversationOpening {
  situation?: string;
  tasks?: { text?: string }[];
  bot_error_response?: BotErrorResponse;
  avatar?: string;
  background?: string;
  background_audio?: string;
  show_instruction_tooltip?: boolean;
  extend_paragraph_topic_id?: Id;
}

/** A spoken turn as the server has heard it. */
export interface ChatAudioResult {
  /** Empty where nothing was recognised. */
  content?: string;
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

/** One line of a role-play. */
export interface RolePlayMessage {
  /** "CHAT" is said by the character. Any other line tells the learner something. */
  type?: 'CHAT' | (string & {});
  text_en?: string;
  text_vi?: string;
  text_audio?: string;
  /** Of a line that isn't said. */
  text?: string;
}

export interface RolePlayAnswer {
  /** The role-play is over once these messages have been shown. */
  is_finish_message?: boolean;
  /** Whether the learner's turn was right. */
  is_correct?: boolean;
  messages?: RolePlayMessage[];
}

/** A sentence that the learner may say next. */
export interface ChatHint {
  content?: string;
}

export interface GrammarCorrection {
  /** Empty where there is nothing to improve. */
  fixed_sentence?: string;
  fixed_sentence_audio?: string;
  /** The learner's own recording. */
  user_audio?: string;
  explanation?: string;
}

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

/** How the scores are given. */
export interface ScoringMechanism {
  mechanism?: { title?: string; content?: string }[];
}

/** The world record of the role-play world, which alone knows what is inside. */
export type RolePlayWorld = Record<string, unknown>;

/** Worlds to play in, for the top of the tutor's home. */
export interface QuiboWorldTopics {
  title?: string;
  description?: string;
  topics?: QuiboWorldTopic[];
  is_show_experiment_button?: boolean;
}

export interface QuiboWorldTopic {
  topic_id: Id;
  title?: string;
  /** The character's picture. */
  image?: string;
  /** A survey for whoever leaves the world. */
  typeform_url?: string;
}

/** Sentences for a situation, by what they are good for. */
export interface SentencePattern {
  title?: string;
  lesson_thumbnail?: string;
  sentence_samples?: {
    group_icon?: string;
    group_description?: string;
    samples?: SentenceSample[];
  }[];
}

export interface SentenceSample {
  sentence_en?: string;
  sentence_vi?: string;
  audio?: string;
  /** The learner has used it already. */
  is_done?: boolean;
}
