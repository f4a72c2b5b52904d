import type { NamedLesson } from '#/features/course/learn-feed/open-lesson';

export type LearningMode = 'LOW_ENERGY' | 'MEDIUM_ENERGY' | 'HIGH_ENERGY';

export interface LearningEnergyTask {
  title?: string;
  description?: string;
  /** In the summary. */
  completed_quantity?: number;
  total_quantity?: number;
}

/** A way of studying, for a learner with so much energy. */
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
  /** From the least energy to the most. */
  plans?: LearningEnergyPlan[];
}

/** How far the current plan has come. */
export interface LearningEnergySummary {
  learning_mode?: LearningMode | (string & {});
  mode_description?: string;
  is_completed?: boolean;
  quantity_title?: string;
  time_description?: string;
  /** The heading of a plan that is done. */
  completion_title?: string;
  /** A plan that is done leads to a new choice of plans, or else home. */
  is_enable_new_plan?: boolean;
  tasks?: LearningEnergyTask[];
  next_lesson?: NamedLesson;
}
