/** A line of a written dialogue. The first character stands on the left, the second on the right. */
export interface DialogueLine {
  character_1?: string;
  character_2?: string;
  audio?: string;
  /** The speaker's picture. */
  icon?: string;
}

/** "OPEN_DIALOGUE" */
export interface OpenDialogueData {
  image?: string;
  title?: string;
  sentence_en?: string;
  sentence_vi?: string;
  conversations?: DialogueLine[];
}

/** "CHOOSE_PICTURE" */
export interface ChoosePictureData {
  title?: string;
  sentence_en?: string;
  sentence_vi?: string;
  answer?: { answer_image?: string; is_checked?: boolean }[];
}

export interface WarmUpAnswer {
  answer?: string;
  is_checked?: boolean;
  image_explain?: string;
  title_explain?: string;
  phrase_explain?: string;
}

/** "WARM_UP" */
export interface WarmUpData {
  title?: string;
  audio?: string;
  sentence_en?: string;
  answer?: WarmUpAnswer[];
}

/** "WRAP_UP_KNOWLEDGE" */
export interface WrapUpData {
  sentence_en?: string;
  sentence_vi?: string;
  text?: string;
  answers?: { answer?: string }[];
}

/** "ROLE_PLAY". The rest is a conversation with the server. */
export interface RolePlayData {
  background?: string;
}

export interface SpokenReply {
  text?: string;
  audio?: string;
}

/** "ANSWER_WITH_PICTURE" */
export interface AnswerWithPictureData {
  title?: string;
  /** The character's picture. */
  icon?: string;
  sentence_en?: string;
  audio?: string;
  image?: string;
  /** What the learner is to say. */
  full_sentence?: string;
  correct_responses?: SpokenReply[];
  wrong_responses?: SpokenReply[];
  last_wrong_responses?: SpokenReply[];
}

export interface GapLine extends DialogueLine {
  /** The learner says what is missing at `GAP`. */
  is_check_answer?: boolean;
  title_conversion?: string;
  /** The line without its gap. */
  sentence_correct?: string;
}

/** Stands in a gap line's text where words are missing. */
export const GAP = '_ _ _ _ _';

/** "CONVERSATION_COMPLETED" */
export interface ConversationCompletedData {
  title?: string;
  conversation?: GapLine[];
}
