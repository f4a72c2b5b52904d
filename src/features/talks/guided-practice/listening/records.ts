interface Blanks {
  /** The text, in which each blank is written as "__". */
  question?: string;
  audio?: string;
  /** Tells the learner what to do. */
  title?: string;
}

interface Heard {
  question?: string;
  question_audio?: string;
  title?: string;
  /** The voice of the sentence that the question is about. It is played before the question. */
  sentence_audio?: string;
}

/**
 * A sentence with several blanks. `words` has the right words in the order of the blanks, and the learner
 * chooses from the same words.
 */
export interface FillChoosingData extends Blanks {
  words?: string[];
  sentence?: string;
}

export interface FillTypingData extends Blanks {
  answer?: string;
}

export interface Choice {
  text?: string;
  is_true_answer?: boolean;
}

export interface ChoiceData extends Heard {
  answers?: Choice[];
}

interface SpeakData extends Heard {
  /** The text of the hint. */
  sentence_suggest?: string;
}

export type ListenQuestion =
  | { type: 'MIX_LISTEN_FILL_CHOOSING'; data: FillChoosingData }
  | { type: 'MIX_LISTEN_CHOICE'; data: ChoiceData }
  | { type: 'MIX_LISTEN_SPEAK'; data: SpeakData }
  | { type: 'MIX_LISTEN_FILL_TYPING'; data: FillTypingData };

/** What the tutor says after an answer. */
export interface Reaction {
  text?: string;
  audio?: string;
}

export interface MixListenData {
  activity?: ListenQuestion[];
  /** The tutor's picture. */
  avatar?: string;
  correct_responses?: Reaction[];
  wrong_responses?: Reaction[];
  /** The reactions to a wrong answer at the last try. */
  last_wrong_responses?: Reaction[];
}
