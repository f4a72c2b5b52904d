import { useShallowEqualSelector } from '#/store/selectors';
import type { RootState } from '#/store/state';
import { store } from '#/store/store';

/** The optional parts of the app that the learner gets. Their experiment groups decide. */
export interface Flows {
  /** A lesson is followed by the return flow, which sums up the learner's day. */
  isRetentionFlow: boolean;
  /** The server picks plans that fit the learner's energy. */
  isLearningEnergy: boolean;
  /** The learner can put together plans of their own. */
  isLearningChoiceFlow: boolean;
}

const flowsOf = ({ level }: RootState): Flows => ({
  isRetentionFlow: level.retention_ab_type === 'B',
  isLearningEnergy: level.learning_energy_ab_type === 'B',
  isLearningChoiceFlow: level.learning_by_choice_ab_type === 'B',
});

/**
 * The current flows, for code outside of components, such as a way on that runs after the lesson's screen
 * has closed.
 */
export const currentFlows = () => flowsOf(store.getState());

/** The current flows, for a component. It renders again when they change. */
export const useFlows = () => useShallowEqualSelector(flowsOf);
