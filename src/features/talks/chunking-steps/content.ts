/** A line of a written dialogue. The first character speaks on the left, the second one on the right. */
export interface DialogueLine {
  character_1?: string;
  character_2?: string;
  audio?: string;
  /** The speaker's picture. */
  icon?: string;
}

/** The content of an "OPEN_DIALOGUE" step: a dialogue to listen to. */
export interface OpenDialogueData {
  image?: string;
  title?: string;
  sentence_en?: string;
  sentence_vi?: string;
  conversations?: DialogueLine[];
}

/** The content of a "CHOOSE_PICTURE" step: the learner picks the picture that fits a sentence. */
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

/** The content of a "WARM_UP" step: a question about a spoken sentence. */
export interface WarmUpData {
  title?: string;
  audio?: string;
  sentence_en?: string;
  answer?: WarmUpAnswer[];
}

/** The content of a "WRAP_UP_KNOWLEDGE" step: a question, and how it can be answered. */
export interface WrapUpData {
  sentence_en?: string;
  sentence_vi?: string;
  text?: string;
  answers?: { answer?: string }[];
}

/** The content of a "ROLE_PLAY" step. The server sends the lines during the role-play. */
export interface RolePlayData {
  background?: string;
}

export interface SpokenReply {
  text?: string;
  audio?: string;
}

/** The content of an "ANSWER_WITH_PICTURE" step: the learner answers a question about a picture. */
export interface AnswerWithPictureData {
  title?: string;
  /** The character's picture. */
  icon?: string;
  sentence_en?: string;
  audio?: string;
  image?: string;
  /** The sentence that the learner has to say. */
  full_sentence?: string;
  correct_responses?: SpokenReply[];
  wrong_responses?: SpokenReply[];
  last_wrong_responses?: SpokenReply[];
}

export interface GapLine extends DialogueLine {
  /** Whether the learner has to say the words that are missing at `GAP`. */
  is_check_answer?: boolean;
  title_conversion?: string;
  /** The complete line, without a gap. */
  sentence_correct?: string;
}

/** Marks the place in a line where words are missing. */
export const GAP = '_ _ _ _ _';

/** The content of a "CONVERSATION_COMPLETED" step: a conversation with missing words. */
export interface ConversationCompletedData {
  title?: string;
  conversation?: GapLine[];
}
