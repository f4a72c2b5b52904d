interface Blanks {
  /** Each blank is written as "__". */
  question?: string;
  audio?: string;
  /** Tells what to do. */
  title?: string;
}

interface Heard {
  question?: string;
  question_audio?: string;
  title?: string;
  /** The sentence that the question is about. It is heard before the question. */
  sentence_audio?: string;
}

/** The right words, in the order of their blanks, are also the ones that are offered. */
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

export interface SpeakData extends Heard {
  /** What the hint shows. */
  sentence_suggest?: string;
}

export type ListenQuestion =
  | { type: 'MIX_LISTEN_FILL_CHOOSING'; data: FillChoosingData }
  | { type: 'MIX_LISTEN_CHOICE'; data: ChoiceData }
  | { type: 'MIX_LISTEN_SPEAK'; data: SpeakData }
  | { type: 'MIX_LISTEN_FILL_TYPING'; data: FillTypingData };

/** What the tutor says to an answer. */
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
  /** After the last try. */
  last_wrong_responses?: Reaction[];
}
