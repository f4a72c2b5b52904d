import type { Id } from '#/utils/id';

/** A list; some of the server's answers come as an object whose values are the list. */
export type Listed<Item> = Item[] | Record<string, Item>;

/** A wrong answer's own share of the lesson that follows it. */
export interface AnswerTip {
  answer_tips?: string[];
  answer_feedbacks?: Listed<{
    answer_feedback?: string;
    /** Shown in its place. */
    text?: string;
    is_true_answer?: boolean;
  }>;
}

/** What that lesson says after any of the wrong answers. */
export interface StepTip {
  title_tips?: string;
  title_feedback?: string;
  sentence_feedback?: string;
}

export interface ChoiceAnswer {
  answer?: string;
  /** Shown in its place. */
  text?: string;
  is_true_answer?: boolean;
  tip?: AnswerTip;
}

export interface DialogueMessage {
  type?: 'text' | 'hint' | 'audio' | (string & {});
  /** "lumora" is the tutor; anybody else is the learner. */
  message_owner?: string;
  /** In a hint, words between underscores are blanks. */
  content_en?: string;
  content_vi?: string;
  audio?: string;
}

/** "CHOOSE_ANSWER_QNA" */
export interface ChooseAnswerData {
  title?: string;
  messages?: DialogueMessage[];
  answers?: Listed<ChoiceAnswer>;
  tip?: StepTip;
}

/** "TRANSLATE_VA" */
export interface TranslatePhraseData {
  description?: string;
  sentence?: string;
  /** The model, heard after the answer. */
  audio?: string;
  answers?: Listed<ChoiceAnswer>;
}

/** "PICK_IMAGE" */
export interface PickImageData {
  title?: string;
  sentence_en?: string;
  sentence_vi?: string;
  images?: { image?: string; is_true_image?: boolean }[];
}

/** "CODE_SWITCH_CHOOSE_MEANING" */
export interface ChooseMeaningData {
  /** A picture, or a film where it ends in ".mp4". */
  media?: string;
  title?: string;
  sentence?: string;
  answers?: Listed<ChoiceAnswer>;
  tip?: StepTip;
}

/** "OUTLINE_PRACTICE_SPEAK" */
export interface IntroductionData {
  lesson_id?: Id;
  lesson_name_en?: string;
  lesson_thumbnail?: string;
  sentences?: { sentence_en?: string; sentence_vi?: string; audio?: string; is_done?: boolean }[];
}

/** "WATCH_VIDEO" */
export interface WatchVideoData {
  link?: string;
}

/** "BREAK" */
export interface BreakData {
  /** A picture, or a film where it ends in ".mp4". */
  image?: string;
  title?: string;
  content?: string;
}

/** "INSTRUCTION_FINISH_V2" */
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
