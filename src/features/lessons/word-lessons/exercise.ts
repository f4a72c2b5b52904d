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
  /** The English word or phrase that the learner types, arranges, says or chooses. */
  word?: string;
  /** The instruction for the learner. */
  description?: string;
  audio?: string;
  /** The address of a picture or a video. */
  thumbnail?: string;
  video?: string;
  /** The picture that the learner names. */
  image?: string;
  /** A sentence with the word, or with a gap of "_" in its place. */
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
  /** A sentence with gaps. */
  question?: string;
  /** The sentence of `question` with its gap filled correctly. */
  answer?: string;
  /** The grammatical roles of the parts of the sentence's key group, joined by "+". */
  structure?: string;
  /** Whether the learner may skip the word in a review, because they know it already. */
  is_show_skip_button?: boolean;
  right_answer_highlight?: string;
  wrong_answer_highlight?: string;
}

/** One exercise, in the form for one answer mode. */
export interface LearnExercise {
  type: LessonLearn;
  data?: LearnStepData;
  /** Whether an exercise of a review is about a word or a phrase. */
  learn_type?: LearnedKind;
  /** The fun facts of a phrase. They come with its code-switching exercise. */
  fun_title?: (string | null)[];
  fun_content?: (string | null)[];
  fun_image?: string;
}

/** What an exercise teaches: the code of its mission, such as "hoc_tu", or a kind, such as "WORD". */
export type LessonKind = LearnType | LearnedKind;

/** All props that a player can pass to its steps. Each step picks those that it needs. */
export interface LearnStepProps {
  data?: LearnStepData;
  /** Called once, when the exercise is done. Never called after the step has unmounted. */
  onNext?: () => void;
  isLoading?: boolean;
  /** Counts the right first tries that lead to the offer to skip the word. */
  numberCorrect?: Counter;
  /** Counts the right first tries in a row. */
  totalCorrect?: Counter;
  /**
   * Whether the learner answers by touch (choosing, arranging or typing) and not by voice. It may change
   * while the step is shown.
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
   * Whether the exercise practises a word from an earlier lesson. The step then saves whether the learner
   * knew it.
   */
  isPractice?: boolean;
  isRelearn?: boolean;
  isTitleVN?: boolean;
  /**
   * Gives the learner three tries. Without it, a single choice decides the exercise, and spoken tries don't
   * end until one is right.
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
