import type { Id } from '#/utils/id';

/** The sections of the test, in the order in which they are played. */
export const SECTIONS = ['vocabulary', 'grammar', 'listening', 'pronunciation', 'advance'] as const;

export type LevelTestSection = (typeof SECTIONS)[number];

export type LevelQuestionType =
  | 'listening1'
  | 'listening2'
  | 'knowledge1'
  | 'knowledge2'
  | 'knowledge3'
  | 'knowledge4'
  | 'speaking1';

export interface LevelTestQuestion {
  question_id: Id;
  type: LevelQuestionType;
  /** The instruction. */
  description?: string;
  /** The question, or the sentence to say. In "knowledge1", each blank is written as fourteen "_". */
  question?: string;
  /** The words of the word bank, or the answers to choose from. */
  answer_obfuscate?: string[];
  /**
   * Depending on the type of question: the words for the blanks, in order; all right answers; or the whole
   * sentence.
   */
  answer_right?: string[];
  image?: string;
  /** Shown if there is no picture. */
  video?: string;
  audio?: string;
}

export type LevelTestSections = Record<LevelTestSection, LevelTestQuestion[]>;

export interface LevelTest extends LevelTestSections {
  /**
   * The number of this attempt. It is sent with every answer, as is `question_code`, which identifies this
   * set of questions.
   */
  turn_play?: number;
  question_code?: string;
}

/** An answer, as a question submits it. */
export interface LevelTestAnswer {
  question_id: Id;
  type: LevelQuestionType;
  /** 1 for a right answer, 0 for a wrong one. A spoken answer has its score, from 0 to 1. */
  scored: number;
}

/** The props of every question in the test. */
export interface LevelTestTabProps {
  data: LevelTestQuestion;
  /** Submits the answer. Call it once: the test then moves on by itself. */
  onSubmit: (answer: LevelTestAnswer) => void;
  /**
   * Set for the last spoken question, after which the test may end, and for the last of the harder
   * questions.
   */
  isComplete: boolean;
  /** Whether this is one of the harder questions. Their answers are longer, and therefore left-aligned. */
  isAdvance: boolean;
  /**
   * Whether the learner has scored enough for the harder questions. If so, the last spoken question
   * announces them before it submits its answer.
   */
  isShowPopUp: boolean;
}
