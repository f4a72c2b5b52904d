import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';

export type LearningMode = 'LOW_ENERGY' | 'MEDIUM_ENERGY' | 'HIGH_ENERGY';

export interface LearningEnergyTask {
  title?: string;
  description?: string;
  /** The two quantities are only shown on the plan's progress screen. */
  completed_quantity?: number;
  total_quantity?: number;
}

/** A plan for a certain level of energy. */
export interface LearningEnergyPlan {
  learning_mode?: LearningMode | (string & {});
  mode_description?: string;
  quantity_title?: string;
  time_description?: string;
  tasks?: LearningEnergyTask[];
  is_current?: boolean;
  lesson_data?: NamedLesson;
}

export interface LearningEnergyPlanList {
  greeting?: string;
  /** Sorted from the least energy to the most. */
  plans?: LearningEnergyPlan[];
}

/** The progress of the current plan. */
export interface LearningEnergySummary {
  learning_mode?: LearningMode | (string & {});
  mode_description?: string;
  is_completed?: boolean;
  quantity_title?: string;
  time_description?: string;
  /** The heading of a plan that is done. */
  completion_title?: string;
  /** Whether a finished plan leads to a new choice of plans. Otherwise it leads home. */
  is_enable_new_plan?: boolean;
  tasks?: LearningEnergyTask[];
  next_lesson?: NamedLesson;
}
