import { useSelector } from '#/store/selectors';

import { stageRequests, stageWordsRequests, type RoadRequests } from './requests';
import { stageActions, stageWordsActions, type RoadActions } from './store/road-actions';

/** The slice that contains a road, and the actions that load and change it. */
export interface Road {
  slice: 'stage' | 'stageWords';
  actions: RoadActions & RoadRequests;
}

/** The road of the Learn tab. */
export const learnTabRoad: Road = {
  slice: 'stage',
  actions: { ...stageActions, ...stageRequests },
};
/**
 * The vocabulary road outside the Learn tab. Both roads may be open at once, each with its own selected
 * stage and level.
 */
export const vocabularyOnlyRoad: Road = {
  slice: 'stageWords',
  actions: { ...stageWordsActions, ...stageWordsRequests },
};

/** The road from which the current screen was opened, for screens that both roads open. */
export const useRoadInFront = () =>
  useSelector(({ ab }) => (ab.isFocusTuVung ? vocabularyOnlyRoad : learnTabRoad));

/**
 * Whether lessons lead back to the vocabulary road outside the Learn tab. They do if it is open and the
 * learner is in group B of its experiment.
 */
export function useAbTestingTuVung() {
  const isNewFollowTuVung = useSelector(({ ab }) => ab.abTestingTuVung === 'B' && ab.isFocusTuVung);
  return { isNewFollowTuVung };
}
