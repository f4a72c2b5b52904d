import type { RefObject } from 'react';

import type { Counter } from '#/components/steps/counters';
import type { LearnType } from '#/constants/server-codes';
import type { LessonLearn } from '#/constants/word-lesson-codes';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { LearnedKind } from '#/features/lessons/lesson-base/requests';
import type { Id } from '#/utils/id';

/** The places of an exercise's four options. */
export type Slot = 1 | 2 | 3 | 4;

type OptionFields = Partial<
  Record<`${'word_en' | 'word_vi' | 'answer_' | 'answer_vi_'}${Slot}`, string>
>;

/** An answer in English, with what it means. */
export interface Option {
  en?: string;
  vi?: string;
}

/** What an exercise holds. Each step reads the fields that it needs; any may be missing. */
export interface LearnStepData extends OptionFields {
  word_id?: Id;
  /** The English word or phrase: what is typed, arranged, said or chosen. */
  word?: string;
  /** What to do. */
  description?: string;
  audio?: string;
  /** A picture or a video. */
  thumbnail?: string;
  video?: string;
  /** The picture to name. */
  image?: string;
  /** Holds the word, or a gap of "_" in its place. */
  sentence?: string;
  sentence_vi?: string;
  meaning_vi?: string;
  pronunciation?: string;
  /** A clip that shows how the word is said. */
  suggest?: string;
  word_type?: string;
  /** Pieces to arrange, or sentences to choose from. */
  answers?: (string | Option)[];
  true_answer?: string;
  /** A sentence with gaps. */
  question?: string;
  /** The question, rightly filled. */
  answer?: string;
  /** The roles of the parts of the sentence's key group, joined by "+". */
  structure?: string;
  /** In a review: the learner may say that the word needs no more practice. */
  is_show_skip_button?: boolean;
  right_answer_highlight?: string;
  wrong_answer_highlight?: string;
}

/** One exercise, in the form of one answer mode. */
export interface LearnExercise {
  type: LessonLearn;
  data?: LearnStepData;
  /** What a review's exercise is about. */
  learn_type?: LearnedKind;
  /** Fun facts come with the code-switching exercise of a phrase. */
  fun_title?: (string | null)[];
  fun_content?: (string | null)[];
  fun_image?: string;
}

/** The mission's code, or what a practice exercise is about. */
export type LessonKind = LearnType | LearnedKind;

/** All that a host can give a step. Each step picks its own, and has a default for each. */
export interface LearnStepProps {
  data?: LearnStepData;
  /** The exercise is done. Runs once, and never after the step has gone. */
  onNext?: () => void;
  isLoading?: boolean;
  /** Right first tries on this word; three of them lead to the offer to skip it. */
  numberCorrect?: Counter;
  /** The run of right first tries. */
  totalCorrect?: Counter;
  /** The answer is chosen, arranged or typed, not said. May change while the step is shown. */
  isTyping?: boolean;
  turnPlay?: number;
  /** The mission that practice results count for. */
  levelMissionId?: Id;
  /** The mission that the speak step's posts count for. */
  level?: Id;
  type?: LessonKind;
  /** As `type`, for the speak step. */
  typeWord?: LessonKind;
  /** The step saves whether the word was known. */
  isPractice?: boolean;
  isRelearn?: boolean;
  isTitleVN?: boolean;
  /** The learner chooses again after a wrong choice. */
  isChooseFull?: boolean;
  isSubmit?: boolean;
  isShowIconPractice?: boolean;
  /** Runs in place of `onNext` when the learner seems to know the word. */
  handleShowSkip?: (data?: LearnStepData) => void;
  /** A recording has ended. */
  finishTurn?: () => void;
  /** Gets the learner's last recording. */
  reportRef?: RefObject<GlobalReportHandle | null>;
}

/** The props of a step: its content, its end, and these. */
export type StepProps<Names extends keyof LearnStepProps = never> = Pick<
  LearnStepProps,
  'data' | 'onNext' | Names
>;
