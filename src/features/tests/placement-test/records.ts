import type { Id } from '#/utils/id';

/** In the order in which they are played. */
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
  /** What to do. */
  description?: string;
  /** What is asked, or said. In "knowledge1" each blank is a run of fourteen "_". */
  question?: string;
  /** The word bank, or the options. */
  answer_obfuscate?: string[];
  /** The words of the blanks in reading order, every right option, or one whole sentence. */
  answer_right?: string[];
  image?: string;
  /** Stands in place of a picture. */
  video?: string;
  audio?: string;
}

export type LevelTestSections = Record<LevelTestSection, LevelTestQuestion[]>;

export interface LevelTest extends LevelTestSections {
  /** The attempt, and the code of these questions: both go with every answer. */
  turn_play?: number;
  question_code?: string;
}

/** What a question hands over when it has been answered. */
export interface LevelTestAnswer {
  question_id: Id;
  type: LevelQuestionType;
  /** 1 or 0. What was said has its score, as a fraction of 1. */
  scored: number;
}

/** What every question of the test is given. */
export interface LevelTestTabProps {
  data: LevelTestQuestion;
  /** Hands over the answer, once. The test goes on by itself. */
  onSubmit: (answer: LevelTestAnswer) => void;
  /** The test may end with this question. */
  isComplete: boolean;
  /** The harder questions have begun: their longer answers are aligned to the left. */
  isAdvance: boolean;
  /** Harder questions follow: the last spoken one says so before it hands over its answer. */
  isShowPopUp: boolean;
}
