import { useShallowEqualSelector } from '#/store/selectors';
import type { RootState } from '#/store/state';
import { store } from '#/store/store';

/** The learner's ways of learning, which decide what follows a lesson. */
export interface Flows {
  /** A summary of the learner's days comes first. */
  isRetentionFlow: boolean;
  /** They learn by plans that fit their energy. */
  isLearningEnergy: boolean;
  /** They make up plans of their own. */
  isLearningChoiceFlow: boolean;
}

const flowsOf = ({ level }: RootState): Flows => ({
  isRetentionFlow: level.retention_ab_type === 'B',
  isLearningEnergy: level.learning_energy_ab_type === 'B',
  isLearningChoiceFlow: level.learning_by_choice_ab_type === 'B',
});

/** As they stand now: a way on may also run from the points screen, when the lesson's own is gone. */
export const currentFlows = () => flowsOf(store.getState());

/** The same for a component, which draws anew when they change. */
export const useFlows = () => useShallowEqualSelector(flowsOf);
