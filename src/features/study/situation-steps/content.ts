import type { Id } from '#/utils/id';

/** A list. The server sends some lists as objects whose values are the items. */
export type Listed<Item> = Item[] | Record<string, Item>;

/** The explanation of one wrong answer, and the answers to the question that follows it. */
export interface AnswerTip {
  answer_tips?: string[];
  answer_feedbacks?: Listed<{
    answer_feedback?: string;
    /** Shown instead of `answer_feedback`. */
    text?: string;
    is_true_answer?: boolean;
  }>;
}

/** The part of an explanation that is the same for every wrong answer of a step. */
export interface StepTip {
  title_tips?: string;
  title_feedback?: string;
  sentence_feedback?: string;
}

export interface ChoiceAnswer {
  answer?: string;
  /** Shown instead of `answer`. */
  text?: string;
  is_true_answer?: boolean;
  tip?: AnswerTip;
}

export interface DialogueMessage {
  type?: 'text' | 'hint' | 'audio' | (string & {});
  /** Who says the message: "lumora" is the tutor, anything else the learner. */
  message_owner?: string;
  /** In a hint, words between underscores are blanks. */
  content_en?: string;
  content_vi?: string;
  audio?: string;
}

/** The content of a "CHOOSE_ANSWER_QNA" step. */
export interface ChooseAnswerData {
  title?: string;
  messages?: DialogueMessage[];
  answers?: Listed<ChoiceAnswer>;
  tip?: StepTip;
}

/** The content of a "TRANSLATE_VA" step. */
export interface TranslatePhraseData {
  description?: string;
  sentence?: string;
  /** The model recording, which plays after the answer. */
  audio?: string;
  answers?: Listed<ChoiceAnswer>;
}

/** The content of a "PICK_IMAGE" step. */
export interface PickImageData {
  title?: string;
  sentence_en?: string;
  sentence_vi?: string;
  images?: { image?: string; is_true_image?: boolean }[];
}

/** The content of a "CODE_SWITCH_CHOOSE_MEANING" step. */
export interface ChooseMeaningData {
  /** A picture, or a film if the address ends in ".mp4". */
  media?: string;
  title?: string;
  sentence?: string;
  answers?: Listed<ChoiceAnswer>;
  tip?: StepTip;
}

/** The content of an "OUTLINE_PRACTICE_SPEAK" step. */
export interface IntroductionData {
  lesson_id?: Id;
  lesson_name_en?: string;
  lesson_thumbnail?: string;
  sentences?: { sentence_en?: string; sentence_vi?: string; audio?: string; is_done?: boolean }[];
}

/** The content of a "WATCH_VIDEO" step. */
export interface WatchVideoData {
  link?: string;
}

/** The content of a "BREAK" step. */
export interface BreakData {
  /** A picture, or a film if the address ends in ".mp4". */
  image?: string;
  title?: string;
  content?: string;
}

/** The content of an "INSTRUCTION_FINISH_V2" step. */
export interface ExplanationData {
  is_show_instruction?: boolean;
  thumbnail?: string;
  text_1?: string;
  question_highlight_en?: string;
  question_highlight_vi?: string;
  text_2?: string;
  text_3?: string;
  text_4?: string;
  text_5?: string;
  audio_text_1?: string;
  audio_question_highlight?: string;
  audio_text_2?: string;
  audio_text_3?: string;
  audio_text_5?: string;
}
