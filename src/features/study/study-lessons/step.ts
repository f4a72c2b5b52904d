import type { ReactNode, RefObject } from 'react';

import type { ScreenType } from '#/constants/study-step-codes';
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
export interface StudyStepProps<Data = object> {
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
  fromLearningPlan?: boolean;
  fromLearningChoice?: boolean;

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

export interface StepFamily {
  types: readonly ScreenType[];
  load: () => Promise<{ default: StepPlayers }>;
}

/** The types that a feature plays, and one lazy import with a player for each. */
export const stepFamily = <Type extends ScreenType>(
  types: readonly Type[],
  load: () => Promise<{ default: Record<NoInfer<Type>, StepPlayer> }>,
): StepFamily => ({ types, load });

declare module '#/services/feature' {
  interface Feature {
    /** Steps of study lessons. Their code loads when a lesson holds one of them. */
    steps?: StepFamily;
  }
}
