import type { ReactNode, RefObject } from 'react';

import type { ScreenType } from '#/constants/study-step-codes';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { Id } from '#/utils/id';

import type { LessonData, StepRecord } from './records';

/** What a step adds to its save. */
export type ResultFields = Record<string, unknown>;

/**
 * Finishes the step; only the first call counts. A `callback` that is a function runs after the
 * save. Anything else is ignored, so that this can be a button's `onPress`.
 */
export type NextAction = (
  callback?: unknown,
  fields?: ResultFields,
  is_correct_at_first_try?: boolean,
) => void;

/** All that a lesson offers to a step. Each player picks what it needs. */
export interface StudyStepProps<Data = object> extends OfPlan {
  /** The step's record. Its own `data` is an object, but may lack any field. */
  data: StepRecord<Data>;
  onNext: NextAction;
  /** Saves the step, as often as wanted, without moving on. */
  saveData: (fields?: ResultFields, is_correct_at_first_try?: boolean) => void;
  /** Starts the step afresh. */
  learnAgain: () => void;
  /** To be called for each right answer. */
  handleUpdateCount: () => void;

  lesson_data: LessonData;
  lesson_id?: Id;
  lesson_detail_id?: Id;
  turnPlay?: number;
  level_mission_user_id?: Id;
  /** The lesson ends with this step. */
  isLastLesson: boolean;
  /** No step of this type has come before. */
  isFirst: boolean;
  isOnboardFlow?: boolean;

  /** Asks whether to stop, as the header's close icon does. */
  handleClose: () => void;
  /** Leaves the lesson without a question. */
  handleCloseWithChat: () => void;
  /** Opens the report sheet, as the header's flag does. */
  onReport: () => void;
  reportRef: RefObject<GlobalReportHandle | null>;
}

/** A component. It names the content of its type: `(step: StudyStepProps<Card>) => <… />`. */
export type StepPlayer = (step: StudyStepProps<never>) => ReactNode;

export type StepPlayers = Partial<Record<ScreenType, StepPlayer>>;

/** What the lesson has to know of a step before the step's code is there. */
export interface StepRules {
  /**
   * It is answered by voice alone, and has no way past it of its own: the lesson leads past it while
   * nobody can hear the learner.
   */
  needsVoice: boolean;
  /** It fills the screen, and has its own way out where it needs one. */
  hidesHeader?: boolean;
  /** What analytics is told of a press on the header's close icon. */
  closeEvent?: readonly [screen: string, widget: string];
}

export interface StepFamily {
  rules: Partial<Record<ScreenType, StepRules>>;
  load: () => Promise<{ default: StepPlayers }>;
  /** Names the problems that the report sheet offers, where the family has its own. */
  reportFeature?: string;
}

/** The types that a feature plays, with their rules, and one lazy import with a player for each. */
export const stepFamily = <Type extends ScreenType>(
  rules: Record<Type, StepRules>,
  load: () => Promise<{ default: Record<NoInfer<Type>, StepPlayer> }>,
): StepFamily => ({ rules, load });

declare module '#/services/feature' {
  interface Feature {
    /** Steps of study lessons. Their code loads when a lesson holds one of them. */
    steps?: StepFamily;
  }
}
