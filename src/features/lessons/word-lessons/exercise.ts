import type { RefObject } from 'react';

import type { Counter } from '#/components/steps/counters';
import type { LearnType } from '#/constants/server-codes';
import type { LessonLearn } from '#/constants/word-lesson-codes';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { LearnedKind } from '#/features/lessons/lesson-base/requests';
import type { Id } from '#/utils/id';

/** The numbers of an exercise's four options. */
export type Slot = 1 | 2 | 3 | 4;

type OptionFields = Partial<
  Record<`${'word_en' | 'word_vi' | 'answer_' | 'answer_vi_'}${Slot}`, string>
>;

/** An answer in English, and its translation. */
export interface Option {
  en?: string;
  vi?: string;
}

/** The content of an exercise. Each step reads the fields that it needs. Any of them may be missing. */
export interface LearnStepData extends OptionFields {
  word_id?: Id;
  /** The English word or phrase that the exercise is about. */
  word?: string;
  /** The instruction for the learner. */
  description?: string;
  audio?: string;
  /** The address of a picture or a video. */
  thumbnail?: string;
  video?: string;
  /** The picture that the learner names. */
  image?: string;
  /** A sentence that contains the word, or underscores in place of the word. */
  sentence?: string;
  sentence_vi?: string;
  meaning_vi?: string;
  pronunciation?: string;
  /** A video that shows how the word is pronounced. */
  suggest?: string;
  word_type?: string;
  /** The pieces to arrange, or the sentences to choose from. */
  answers?: (string | Option)[];
  true_answer?: string;
  /**
   * The sentence to complete. Underscores mark its gap, or each place where the learner may put the word.
   */
  question?: string;
  /** The sentence of `question` with the word in the right place. */
  answer?: string;
  /**
   * The grammatical roles of the words that the result highlights, joined by "+", such as "Art + Adj + N".
   */
  structure?: string;
  /** Whether the learner may mark the word as known in a review, instead of practising it. */
  is_show_skip_button?: boolean;
  right_answer_highlight?: string;
  wrong_answer_highlight?: string;
}

/** One form of an exercise. Many exercises have two: one to answer by voice, and one to answer by touch. */
export interface LearnExercise {
  type: LessonLearn;
  data?: LearnStepData;
  /** Whether the exercise is about a word or a phrase. Only set in reviews. */
  learn_type?: LearnedKind;
  /**
   * Fun facts to show between two words or phrases. A title and a content with the same index belong
   * together.
   */
  fun_title?: (string | null)[];
  fun_content?: (string | null)[];
  fun_image?: string;
}

/**
 * Says whether an exercise teaches a word or a phrase. Some steps get the code of the mission, such as
 * "hoc_tu", others the kind itself, such as "WORD".
 */
export type LessonKind = LearnType | LearnedKind;

/** All props that a player can pass to its steps. Each step picks those that it needs. */
export interface LearnStepProps {
  data?: LearnStepData;
  /** Called once, when the exercise is done. Never called after the step has unmounted. */
  onNext?: () => void;
  isLoading?: boolean;
  /**
   * Counts the exercises that were right, or nearly, at the first try. After three of them, the app offers
   * to skip the word.
   */
  numberCorrect?: Counter;
  /** Counts the exercises in a row that were right at the first try. */
  totalCorrect?: Counter;
  /**
   * Whether the learner answers by touch (choosing, arranging or typing) instead of by voice. They can
   * change this while the step is shown.
   */
  isTyping?: boolean;
  turnPlay?: number;
  /** The ID of the mission that practice results count for. */
  levelMissionId?: Id;
  /** The ID of the mission that the speak step's results count for. */
  level?: Id;
  type?: LessonKind;
  /** The same as `type`, but for the speak step. */
  typeWord?: LessonKind;
  /**
   * Whether the exercise practises a word that has been taught before. If so, the step saves whether the
   * learner knew the word.
   */
  isPractice?: boolean;
  isRelearn?: boolean;
  isTitleVN?: boolean;
  /**
   * Whether the learner has three tries. Otherwise, they have a single try at choosing, or unlimited tries
   * at speaking.
   */
  isChooseFull?: boolean;
  isSubmit?: boolean;
  isShowIconPractice?: boolean;
  /** Called instead of `onNext` if the learner seems to know the word already. */
  handleShowSkip?: (data?: LearnStepData) => void;
  /** Called when a recording has ended. */
  finishTurn?: () => void;
  /** The sheet for problem reports. It receives the learner's last recording. */
  reportRef?: RefObject<GlobalReportHandle | null>;
}

/** The props of a step: `data`, `onNext`, and those named in `Names`. */
export type StepProps<Names extends keyof LearnStepProps = never> = Pick<
  LearnStepProps,
  'data' | 'onNext' | Names
>;
