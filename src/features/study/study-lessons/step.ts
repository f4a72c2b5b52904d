import type { ReactNode, RefObject } from 'react';

import type { ScreenType } from '#/constants/study-step-codes';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { GlobalReportHandle } from '#/features/feedback/reports-and-surveys/GlobalReport';
import type { Id } from '#/utils/id';

import type { LessonData, StepRecord } from './records';

/** Fields that a step adds to its save. */
export type ResultFields = Record<string, unknown>;

/**
 * Ends the step. Only the first call counts.
 *
 * If `callback` is a function, this also ends the lesson: the function runs once the step has been saved,
 * and leads on from there. It is ignored in missions, for steps that save themselves, and for a last step
 * after which the learner gets the return flow, which sums up their day.
 *
 * Anything but a function is always ignored, so that this can be a button's `onPress`.
 */
export type NextAction = (
  callback?: unknown,
  fields?: ResultFields,
  is_correct_at_first_try?: boolean,
) => void;

/** The props that the lesson passes to every step. Each player picks what it needs. */
export interface StudyStepProps<Data = object> extends OfPlan {
  /** The step's record. Its `data` is always an object, but any field of it may be missing. */
  data: StepRecord<Data>;
  onNext: NextAction;
  /** Saves the step, as often as wanted, without moving on. */
  saveData: (fields?: ResultFields, is_correct_at_first_try?: boolean) => void;
  /** Starts the step again from its beginning. */
  learnAgain: () => void;
  /** Counts a right answer. Nothing uses the count yet. */
  handleUpdateCount: () => void;

  lesson_data: LessonData;
  lesson_id?: Id;
  lesson_detail_id?: Id;
  turnPlay?: number;
  level_mission_user_id?: Id;
  /** Whether this is the last step of the lesson. */
  isLastLesson: boolean;
  /** Whether this is the first step of its type in the lesson. */
  isFirst: boolean;
  isOnboardFlow?: boolean;

  /** Asks whether to stop, as the header's close icon does. */
  handleClose: () => void;
  /** Leaves the lesson without asking whether to stop. */
  handleCloseWithChat: () => void;
  /** Opens the report sheet, as the report button in the header does. */
  onReport: () => void;
  reportRef: RefObject<GlobalReportHandle | null>;
}

/**
 * A component that plays one type of step. Its props declare the content of that type: `(step:
 * StudyStepProps<Card>) => <… />`.
 */
export type StepPlayer = (step: StudyStepProps<never>) => ReactNode;

export type StepPlayers = Partial<Record<ScreenType, StepPlayer>>;

/** What the lesson must know about a type of step before the step's code has loaded. */
export interface StepRules {
  /**
   * Whether the learner can finish the step without speaking, although it has a record button. Other steps
   * with a record button can be skipped while the learner can't be heard.
   */
  hasOwnWayOn?: boolean;
  /** Whether the step fills the whole screen. It then has its own way out, if it needs one. */
  hidesHeader?: boolean;
  /** The event that analytics receives when the header's close icon is pressed. */
  closeEvent?: readonly [screen: string, widget: string];
}

export interface StepFamily {
  rules: Partial<Record<ScreenType, StepRules>>;
  load: () => Promise<{ default: StepPlayers }>;
  /** Tells the report sheet which problems to offer. Only needed if the family has problems of its own. */
  reportFeature?: string;
}

/**
 * Declares the types of steps that a feature plays, with their rules. `load` is a lazy import of a module
 * with a player for each type.
 */
export const stepFamily = <Type extends ScreenType>(
  rules: Record<Type, StepRules>,
  load: () => Promise<{ default: Record<NoInfer<Type>, StepPlayer> }>,
): StepFamily => ({ rules, load });

declare module '#/services/feature' {
  interface Feature {
    /**
     * The types of study steps that the feature plays. Their code loads when a lesson contains one of them.
     */
    steps?: StepFamily;
  }
}
