import { store } from '#/store/store';

/** The learner's ways of learning, which decide what follows a talk. */
export interface Flows {
  /** A summary of the learner's days comes first. */
  isRetentionFlow: boolean;
  isLearningEnergy: boolean;
  isLearningChoiceFlow: boolean;
}

/** As they stand now: a way on may also run from the points screen, when the talk's own is gone. */
export function currentFlows(): Flows {
  const { level } = store.getState();
  return {
    isRetentionFlow: level.retention_ab_type === 'B',
    isLearningEnergy: level.learning_energy_ab_type === 'B',
    isLearningChoiceFlow: level.learning_by_choice_ab_type === 'B',
  };
}
